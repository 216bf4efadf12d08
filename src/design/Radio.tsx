import { Pressable } from "@/platform/Pressable";
import { ZelvoSelectionTickVisualParams } from "./constants";
import { LabelledControl, TickMark, useOwnSelection } from "./Selection";

const { size } = ZelvoSelectionTickVisualParams;

/** The round control alone: what stands around it says role and state. */
export const AnimatedRadio = ({
  checked = false,
  onPress,
  disabled = false
}: {
  checked?: boolean;
  onPress?: () => void;
  disabled?: boolean;
}) => (
  <Pressable
    accessible={false}
    tabIndex={onPress ? 0 : -1}
    disabled={disabled}
    onPress={onPress}
    testID="AnimatedRadioInput"
  >
    <TickMark checked={checked} radius={size / 2} />
  </Pressable>
);

interface RadioButtonLabelProps {
  label: string;
  checked?: boolean;
  disabled?: boolean;
  onValueChange?: (value: boolean) => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

export const RadioButtonLabel = ({ checked, onValueChange, ...label }: RadioButtonLabelProps) => {
  const { isChecked, toggle } = useOwnSelection(checked, onValueChange);
  return (
    <LabelledControl
      {...label}
      role="radio"
      testID="AnimatedRadioButton"
      checked={isChecked}
      onPress={toggle}
      control={<TickMark checked={isChecked} radius={size / 2} />}
    />
  );
};
