import { StyleSheet, View } from "react-native";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoTagRadius } from "./constants";
import { Icon, type ZelvoIcon } from "./Icon";
import { Chip } from "./Text";

const signs = {
  error: { iconName: "errorFilled", iconColor: "error-600" },
  warning: { iconName: "warningFilled", iconColor: "warning-700" },
  info: { iconName: "infoFilled", iconColor: "info-700" },
  success: { iconName: "success", iconColor: "success-700" },
  legalMessage: { iconName: "legalValue", iconColor: "blue" },
  attachment: { iconName: "attachment", iconColor: "grey-700" },
  qrCode: { iconName: "qrCode", iconColor: "blue" }
} as const satisfies Record<string, { iconName: ZelvoIcon; iconColor: ZelvoColor }>;

interface TagProps {
  variant: keyof typeof signs | "noIcon" | "customIcon";
  text?: string;
  customIconProps?: { iconName: ZelvoIcon; iconColor: ZelvoColor };
  /** for a tag that is an icon alone */
  iconAccessibilityLabel?: string;
  testID?: string;
}

export const Tag = ({
  variant,
  text,
  customIconProps,
  iconAccessibilityLabel,
  testID
}: TagProps) => {
  const sign =
    variant === "noIcon" ? undefined : variant === "customIcon" ? customIconProps : signs[variant];
  return (
    <View testID={testID} style={styles.pill}>
      {sign && (
        <Icon
          name={sign.iconName}
          color={sign.iconColor}
          size={16}
          accessibilityLabel={iconAccessibilityLabel}
        />
      )}
      {text && variant !== "attachment" && (
        <Chip color="grey-700" numberOfLines={2} style={[styles.text, sign && styles.besideSign]}>
          {text}
        </Chip>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    maxWidth: "100%",
    borderWidth: 1,
    borderColor: ZelvoColors["grey-100"],
    borderRadius: ZelvoTagRadius,
    borderCurve: "continuous",
    paddingHorizontal: 8,
    paddingVertical: 2,
    backgroundColor: ZelvoColors.white
  },
  text: { flexShrink: 1, minWidth: 0 },
  besideSign: { marginLeft: 4 }
});
