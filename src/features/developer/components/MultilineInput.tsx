import { StyleSheet, type TextInputProps } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useTextScale, useZelvoTheme } from "@/design/contexts";
import { makeFontStyleObject } from "@/design/fonts";
import { TextInput } from "@/platform/Text";

/** Grows with its text up to the `maxHeight` of its style. */
export const MultilineInput = ({
  style,
  ...input
}: TextInputProps & { accessibilityLabel: string }) => {
  const theme = useZelvoTheme();
  const fontSize = 16 * useTextScale();
  return (
    <TextInput
      multiline
      autoCapitalize="none"
      autoCorrect={false}
      {...input}
      placeholderTextColor={ZelvoColors[theme["textBody-tertiary"]]}
      style={[
        styles.input,
        {
          fontSize,
          color: ZelvoColors[theme["textBody-default"]],
          borderColor: ZelvoColors[theme["textBody-tertiary"]]
        },
        style
      ]}
    />
  );
};

/** for browsers: on phones, inputs grow by themselves */
const growing = { fieldSizing: "content" } as object;

const styles = StyleSheet.create({
  input: {
    ...makeFontStyleObject("Regular", false, "TitilliumSansPro"),
    ...growing,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: "continuous",
    textAlignVertical: "top"
  }
});
