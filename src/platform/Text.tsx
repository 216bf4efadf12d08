/** Texts keep their designed size, unless a screen lets them follow the phone's, which a browser doesn't know. */
import type { Ref } from "react";
import {
  Text as PlatformText,
  TextInput as PlatformTextInput,
  StyleSheet,
  type TextInputProps,
  type TextProps
} from "react-native";
import { useFontScale } from "@/platform/fontScale";

const useSized = <Props extends TextProps | TextInputProps>({
  allowFontScaling = false,
  ...props
}: Props) => {
  const { maxFontSizeMultiplier: most, style } = props;
  const fontScale = useFontScale();
  const wanted = allowFontScaling ? fontScale : 1;
  const scale = most ? Math.min(wanted, most) : wanted;
  const { fontSize, lineHeight } = scale === 1 ? {} : (StyleSheet.flatten(style) ?? {});
  return {
    ...props,
    allowFontScaling,
    style: [
      style,
      fontSize !== undefined && { fontSize: fontSize * scale },
      lineHeight !== undefined && { lineHeight: lineHeight * scale }
    ]
  };
};

export type Text = PlatformText;
export type TextInput = PlatformTextInput;

export const Text = (props: TextProps & { ref?: Ref<PlatformText> }) => (
  <PlatformText {...useSized(props)} />
);

export const TextInput = (props: TextInputProps & { ref?: Ref<PlatformTextInput> }) => (
  <PlatformTextInput {...useSized(props)} />
);
