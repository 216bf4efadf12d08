import { StyleSheet, Text, View } from "react-native";
import { ZelvoColors } from "../colors";
import { ZelvoListItemVisualParams } from "../constants";
import { useInteractiveColor, useZelvoExperimentalDesign, useZelvoTheme } from "../contexts";
import { makeFontStyleObject } from "../fonts";
import { Icon, type ZelvoIcon } from "../Icon";
import { buttonTextFontSize } from "../Text";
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
