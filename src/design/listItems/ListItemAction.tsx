import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoListItemVisualParams, ZelvoVisualCostants } from "@/design/constants";
import { useInteractiveColor, useZelvoExperimentalDesign, useZelvoTheme } from "@/design/contexts";
import { makeFontStyleObject } from "@/design/fonts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { buttonTextFontSize } from "@/design/Text";
import { Text } from "@/platform/Text";
import { type OnPress, PressableListItemBase, type RowAccessibility } from "./base";

interface ListItemActionProps extends RowAccessibility {
  variant: "primary" | "danger";
  label: string;
  onPress?: OnPress;
  icon?: ZelvoIcon;
}

/** A row that does something. */
export const ListItemAction = ({
  variant,
  label,
  icon,
  accessibilityLabel,
  ...row
}: ListItemActionProps) => {
  const theme = useZelvoTheme();
  const { isExperimental } = useZelvoExperimentalDesign();
  const primary = useInteractiveColor();
  const color = variant === "primary" ? primary : isExperimental ? theme.errorText : "error-600";
  return (
    <PressableListItemBase {...row} accessibilityLabel={accessibilityLabel || label}>
      {icon && (
        <View style={styles.icon}>
          <Icon name={icon} color={color} size={ZelvoListItemVisualParams.iconSize} />
        </View>
      )}
      <Text
        allowFontScaling={isExperimental}
        maxFontSizeMultiplier={ZelvoVisualCostants.maxFontSizeMultiplier}
        style={[
          styles.label,
          isExperimental
            ? makeFontStyleObject("Regular", false, "ReadexPro")
            : makeFontStyleObject("Semibold", false, "TitilliumSansPro"),
          { color: ZelvoColors[color] }
        ]}
      >
        {label}
      </Text>
    </PressableListItemBase>
  );
};

const styles = StyleSheet.create({
  icon: { marginRight: ZelvoListItemVisualParams.iconMargin },
  label: { flex: 1, fontSize: buttonTextFontSize, lineHeight: 20 }
});
