import { StyleSheet } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useInteractiveColor, useZelvoTheme } from "@/design/contexts";
import type { ZelvoIcon } from "@/design/Icon";
import { buttonTextFontSize, ControlText } from "@/design/Text";
import { type OnPress, PressableListItemBase, type RowAccessibility, RowIcon } from "./parts";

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
  const primary = useInteractiveColor();
  const color = variant === "primary" ? primary : theme.errorText;
  return (
    <PressableListItemBase {...row} accessibilityLabel={accessibilityLabel || label}>
      {icon && <RowIcon name={icon} color={color} />}
      <ControlText style={[styles.label, { color: ZelvoColors[color] }]}>{label}</ControlText>
    </PressableListItemBase>
  );
};

const styles = StyleSheet.create({
  label: { flex: 1, fontSize: buttonTextFontSize, lineHeight: 20 }
});
