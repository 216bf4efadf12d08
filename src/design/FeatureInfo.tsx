import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useZelvoTheme } from "./contexts";
import { Icon, type ZelvoIcon } from "./Icon";
import { Pictogram, type ZelvoPictogram } from "./Pictogram";
import { HSpacer, VSpacer } from "./Spacers";
import { Body, LabelLink } from "./Text";

interface FeatureInfoProps {
  iconName?: ZelvoIcon;
  pictogramName?: ZelvoPictogram;
  body?: ReactNode;
  actionLabel?: string;
  actionOnPress?: () => void;
}

/** One point of an explanation. */
export const FeatureInfo = ({
  iconName,
  pictogramName,
  body,
  actionLabel,
  actionOnPress
}: FeatureInfoProps) => {
  const theme = useZelvoTheme();
  return (
    <View style={styles.row}>
      <View style={styles.row}>
        {iconName && <Icon name={iconName} size={24} color="grey-300" />}
        {pictogramName && <Pictogram name={pictogramName} size={48} />}
      </View>
      <HSpacer size={24} />
      <View style={styles.text}>
        {typeof body === "string" ? (
          <Body color={theme["textBody-tertiary"]} testID="infoScreenBody">
            {body}
          </Body>
        ) : (
          body
        )}
        {actionLabel && actionOnPress && (
          <>
            {body && <VSpacer size={4} />}
            <LabelLink accessible color={theme["interactiveElem-default"]} onPress={actionOnPress}>
              {actionLabel}
            </LabelLink>
          </>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  text: { flex: 1 }
});
