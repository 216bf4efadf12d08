import type { ZelvoIcon } from "@/design/Icon";
import { AnimatedCheckbox, useOwnSelection } from "@/design/Selection";
import { RowIcon, SelectionRow } from "./parts";

interface ListItemCheckboxProps {
  /** the row's text */
  value: string;
  description?: string;
  icon?: ZelvoIcon;
  selected?: boolean;
  disabled?: boolean;
  onValueChange?: (value: boolean) => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

export const ListItemCheckbox = ({
  value,
  description,
  icon,
  selected,
  disabled = false,
  onValueChange,
  accessibilityLabel,
  accessibilityHint
}: ListItemCheckboxProps) => {
  const { isChecked, toggle } = useOwnSelection(selected, onValueChange);
  return (
    <SelectionRow
      testID="ListItemCheckbox"
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={accessibilityLabel || (description ? `${value}, ${description}` : value)}
      accessibilityHint={accessibilityHint}
      disabled={disabled}
      onPress={toggle}
      start={icon && <RowIcon name={icon} color="grey-300" />}
      label={value}
      description={description}
      end={<AnimatedCheckbox checked={isChecked} />}
    />
  );
};
