/** Texts keep their designed size, unless a screen lets them follow the phone's. */
import type { Ref } from "react";
import {
  Text as PlatformText,
  TextInput as PlatformTextInput,
  type TextInputProps,
  type TextProps
} from "react-native";
import { withLatinDigits } from "@/core/text";

export type Text = PlatformText;
export type TextInput = PlatformTextInput;

export const Text = ({
  allowFontScaling = false,
  ...props
}: TextProps & { ref?: Ref<PlatformText> }) => (
  <PlatformText {...props} allowFontScaling={allowFontScaling} />
);

/** iPhones type ’ or ‘ for ', which no form takes. */
export const TextInput = ({
  allowFontScaling = false,
  onChangeText,
  ...props
}: TextInputProps & { ref?: Ref<PlatformTextInput> }) => (
  <PlatformTextInput
    {...props}
    allowFontScaling={allowFontScaling}
    onChangeText={text => onChangeText?.(withLatinDigits(text).replace(/[‘’]/g, "'"))}
  />
);
