/** Texts keep their designed size, unless a screen lets them follow the phone's. */
import type { Ref } from "react";
import {
  Text as PlatformText,
  TextInput as PlatformTextInput,
  type TextInputProps,
  type TextProps
} from "react-native";

export type Text = PlatformText;
export type TextInput = PlatformTextInput;

export const Text = ({
  allowFontScaling = false,
  ...props
}: TextProps & { ref?: Ref<PlatformText> }) => (
  <PlatformText {...props} allowFontScaling={allowFontScaling} />
);

export const TextInput = ({
  allowFontScaling = false,
  ...props
}: TextInputProps & { ref?: Ref<PlatformTextInput> }) => (
  <PlatformTextInput {...props} allowFontScaling={allowFontScaling} />
);
