import { Image, type ImageSourcePropType, StyleSheet } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoListItemLogoMargin } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { addCacheTimestampToUri } from "@/design/imageSource";
import { ControlText } from "@/design/Text";
import { PressableModuleBase } from "./parts";

interface ModuleIDPProps {
  name: string;
  /** shipped with the app; wins over the address */
  localLogo?: ImageSourcePropType;
  logo?: string;
  withLooseSpacing?: boolean;
  onPress?: () => void;
  testID?: string;
  accessibilityLabel?: string;
}

/** An identity provider. */
export const ModuleIDP = ({
  name,
  localLogo,
  logo,
  accessibilityLabel,
  ...pressable
}: ModuleIDPProps) => {
  const theme = useZelvoTheme();
  const source = localLogo ?? (logo ? addCacheTimestampToUri({ uri: logo }) : undefined);
  return (
    <PressableModuleBase {...pressable}>
      <ControlText
        accessibilityLabel={accessibilityLabel ?? name}
        style={[styles.name, { color: ZelvoColors[theme["textBody-tertiary"]] }]}
      >
        {name}
      </ControlText>
      {source && (
        <Image
          accessibilityIgnoresInvertColors
          source={source}
          resizeMode="contain"
          style={styles.logo}
        />
      )}
    </PressableModuleBase>
  );
};

const styles = StyleSheet.create({
  name: {
    alignSelf: "center",
    flexShrink: 1,
    fontSize: 12,
    lineHeight: 16,
    textTransform: "uppercase"
  },
  logo: { width: 120, height: 30, marginStart: ZelvoListItemLogoMargin }
});
