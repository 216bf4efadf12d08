import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import type { ZelvoColor } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import type { ZelvoIcon } from "@/design/Icon";
import { H6 } from "@/design/Text";
import type { Text } from "@/platform/Text";
import { type EndElement, RowEnd } from "./endElement";
import { RowIcon, StaticRow } from "./parts";

interface ListItemHeaderProps {
  label: string;
  iconName?: ZelvoIcon;
  iconColor?: ZelvoColor;
  endElement?: EndElement;
  accessibilityLabel?: string;
  testID?: string;
  /** of the heading */
  ref?: Ref<Text>;
}

/** Heads a section of rows. A button at its end speaks for both. */
export const ListItemHeader = ({
  label,
  iconName,
  iconColor,
  endElement,
  accessibilityLabel,
  testID,
  ref
}: ListItemHeaderProps) => {
  const theme = useZelvoTheme();
  const spoken = accessibilityLabel || label;
  return (
    <StaticRow testID={testID}>
      {iconName && (
        <RowIcon name={iconName} color={iconColor ?? theme["icon-decorative"]} gap={8} />
      )}
      <View
        style={styles.heading}
        aria-hidden={endElement && endElement.type !== "badge" ? true : undefined}
      >
        <H6 ref={ref} role="heading" accessibilityLabel={spoken} color={theme["textBody-tertiary"]}>
          {label}
        </H6>
      </View>
      {endElement && <RowEnd end={endElement} of={spoken} />}
    </StaticRow>
  );
};

const styles = StyleSheet.create({
  heading: { flex: 1 }
});
