import { StyleSheet, View } from "react-native";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoBadgeHSpacing, ZelvoBadgeRadius, ZelvoBadgeVSpacing } from "./constants";
import { useIsDark, useZelvoTheme } from "./contexts";
import { ControlText } from "./Text";

/** Text and background; a third colour is the text's when there is no background. */
const variants = {
  default: ["grey-700", "grey-50"],
  info: ["info-850", "info-100"],
  warning: ["warning-850", "warning-100"],
  success: ["success-850", "success-100"],
  error: ["error-850", "error-100"],
  purple: ["hanPurple-500", "hanPurple-100"],
  lightBlue: ["blueZelvo-850", "blueZelvo-50"],
  blue: ["white", "blueZelvo-500"],
  turquoise: ["turquoise-850", "turquoise-50"],
  contrast: ["grey-700", "white", "grey-850"]
} as const satisfies Record<string, readonly [ZelvoColor, ZelvoColor, ZelvoColor?]>;

export interface BadgeProps {
  text: string;
  variant: keyof typeof variants;
  outline?: boolean;
  testID?: string;
}

export const Badge = ({ text, variant, outline = false, testID }: BadgeProps) => {
  const theme = useZelvoTheme();
  const [foreground, fill, outlined = foreground]: readonly [ZelvoColor, ZelvoColor, ZelvoColor?] =
    variant === "blue"
      ? ["white", theme["interactiveElem-default"], theme["interactiveElem-default"]]
      : variants[variant];
  const isDark = useIsDark();
  // the dark inks are made for a light ground: on a dark one the fills take their place
  const line = isDark && variant !== "blue" ? fill : outlined;
  const color = ZelvoColors[outline ? line : foreground];
  return (
    <View
      accessible
      testID={testID}
      style={[
        styles.pill,
        outline ? { borderWidth: 1, borderColor: color } : { backgroundColor: ZelvoColors[fill] }
      ]}
    >
      <ControlText
        accessibilityRole="text"
        accessibilityLabel={text}
        importantForAccessibility="yes"
        numberOfLines={1}
        style={[styles.text, { color }]}
      >
        {text}
      </ControlText>
    </View>
  );
};

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: ZelvoBadgeRadius,
    borderCurve: "continuous",
    paddingHorizontal: ZelvoBadgeHSpacing,
    paddingVertical: ZelvoBadgeVSpacing
  },
  text: {
    flexShrink: 1,
    alignSelf: "center",
    fontSize: 12,
    lineHeight: 16,
    textAlignVertical: "center",
    textTransform: "uppercase"
  }
});
