/** Texts keep their designed size, unless a screen lets them follow the phone's. */
import { type Ref, useContext } from "react";
import {
  Text as PlatformText,
  TextInput as PlatformTextInput,
  StyleSheet,
  unstable_TextAncestorContext as TextAncestorContext,
  type TextInputProps,
  type TextProps,
  type View
} from "react-native";
import { withLatinDigits } from "@/core/text";
import { os } from "@/platform/os";
import { Pressable } from "@/platform/Pressable";

export type Text = PlatformText;
export type TextInput = PlatformTextInput;

type OwnTextProps = TextProps & { ref?: Ref<PlatformText> };

const isOfLetters = ([name]: [string, unknown]) =>
  /^(?:color|font|include|letter|line|text|user|vertical|writing)/.test(name);

/** An iPhone's reader presses a scrolled text where it first stood. Put into a box, it is pressed where it is now. */
const PressedText = ({ ref, style, ...text }: OwnTextProps) => {
  const styles = Object.entries(StyleSheet.flatten(style) ?? {});
  const { onPress, role, accessibilityRole = role ? undefined : "link" } = text;
  return (
    <Pressable
      ref={ref as Ref<View>}
      role={role}
      accessibilityRole={accessibilityRole}
      accessibilityLabel={text.accessibilityLabel}
      accessibilityHint={text.accessibilityHint}
      onPress={onPress}
      style={Object.fromEntries(styles.filter(entry => !isOfLetters(entry)))}
    >
      <PlatformText {...text} style={Object.fromEntries(styles.filter(isOfLetters))} />
    </Pressable>
  );
};

export const Text = ({ allowFontScaling = false, ...props }: OwnTextProps) => {
  const isWithinText = useContext(TextAncestorContext);
  const Own = os.isIos && props.onPress && !isWithinText ? PressedText : PlatformText;
  return <Own {...props} allowFontScaling={allowFontScaling} />;
};

/** Android's reader says of a field that is filled only what it holds, and its hint. */
const spokenHint = ({ value, accessibilityLabel, accessibilityHint }: TextInputProps) =>
  os.isAndroid && value && accessibilityLabel
    ? [accessibilityLabel, accessibilityHint].filter(Boolean).join(", ")
    : accessibilityHint;

/** iPhones type ’ or ‘ for ', which no form takes. */
export const TextInput = ({
  allowFontScaling = false,
  onChangeText,
  ...props
}: TextInputProps & { ref?: Ref<PlatformTextInput> }) => (
  <PlatformTextInput
    {...props}
    accessibilityHint={spokenHint(props)}
    allowFontScaling={allowFontScaling}
    onChangeText={text => onChangeText?.(withLatinDigits(text).replace(/[‘’]/g, "'"))}
  />
);
