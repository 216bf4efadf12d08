import type { TextInputProps } from "react-native";
import { TextInput } from "@/platform/Text";

const places: Readonly<Record<string, RegExp>> = { "9": /\d/, A: /[a-z]/i };

/** "123" in "99/99" is "12/3": what the mask adds comes with the character after it. */
export const applyMask = (text: string, mask: string): string => {
  const typed = [...text];
  let masked = "";
  let added = "";
  for (const place of mask) {
    const accepted = places[place];
    if (!accepted) {
      added += place;
      continue;
    }
    let next = typed.shift();
    while (next !== undefined && !accepted.test(next)) {
      next = typed.shift();
    }
    if (next === undefined) {
      break;
    }
    masked += added + next;
    added = "";
  }
  return masked;
};

export interface MaskedTextInputProps extends Omit<TextInputProps, "onChangeText"> {
  /** "9" takes a digit, "A" a letter; anything else is written as it stands */
  mask: string;
  getRawValue?: (masked: string) => string;
  /** gives `onChangeText` the raw value as well */
  includeRawValueInChangeText?: boolean;
  onChangeText?: (masked: string, rawValue?: string) => void;
}

export const MaskedTextInput = ({
  mask,
  getRawValue = masked => masked,
  includeRawValueInChangeText = false,
  value,
  onChangeText,
  ...input
}: MaskedTextInputProps) => (
  <TextInput
    {...input}
    value={value === undefined ? undefined : applyMask(value, mask)}
    onChangeText={text => {
      const masked = applyMask(text, mask);
      onChangeText?.(masked, includeRawValueInChangeText ? getRawValue(masked) : undefined);
    }}
  />
);
