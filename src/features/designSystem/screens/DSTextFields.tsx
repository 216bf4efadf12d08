/*
 * Shows text inputs with formatting, validation, an icon, hidden text and a disabled state. The
 * inputs are controlled, so each kind has a wrapper that holds the text: `value` seeds the state,
 * an edit comes back through `onChangeText`, and the new text is passed down again. `Sample` gives
 * the props a caller may still set, with `value` optional and the change callback removed.
 */
import { type ComponentProps, useState } from "react";
import { VStack } from "@/design/Stack";
import { TextInput, TextInputPassword, TextInputValidation } from "@/design/TextInput";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";

/** The samples keep their text themselves. */
type Sample<Props> = Omit<Props, "value" | "onChangeText"> & { value?: string };

/**
 * The local text and setter come after the spread, so nothing in `field` can replace them. `value`
 * is read on the first render; changing it later does not alter the text shown.
 */
const InputComponentWrapper = ({
  value = "",
  ...field
}: Sample<ComponentProps<typeof TextInput>>) => {
  const [text, setText] = useState(value);
  return <TextInput {...field} value={text} onChangeText={setText} />;
};

/**
 * `errorMessage` is taken out of the input's props and added back as an optional string, so a
 * sample may omit it. "Base input with validation" does so and gets "error"; the sample after it
 * passes "Troppo corto" instead. `onValidate` travels in `field` untouched.
 */
const InputValidationComponentWrapper = ({
  value = "",
  errorMessage = "error",
  ...field
}: Omit<Sample<ComponentProps<typeof TextInputValidation>>, "errorMessage"> & {
  errorMessage?: string;
}) => {
  const [text, setText] = useState(value);
  return (
    <TextInputValidation
      {...field}
      value={text}
      onChangeText={setText}
      errorMessage={errorMessage}
    />
  );
};

/**
 * Follows the same pattern for the password input. Neither sample passes a `value`, so both start
 * empty.
 */
const InputPasswordComponentWrapper = ({
  value = "",
  ...field
}: Sample<ComponentProps<typeof TextInputPassword>>) => {
  const [text, setText] = useState(value);
  return <TextInputPassword {...field} value={text} onChangeText={setText} />;
};

/**
 * Agrees with the hint "almeno 3 caratteri": "ab" has length 2 and fails, "abc" has length 3 and
 * passes. Empty text fails, and spaces count as characters. Change the limit and the hint
 * together.
 */
const isLongEnough = (text: string) => text.length > 2;

export const DSTextFields = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="Base input" space={24}>
        <DSComponentViewerBox reverse name="Base input">
          <InputComponentWrapper placeholder="Base input" />
        </DSComponentViewerBox>
        <DSComponentViewerBox reverse name="Base input with value formatted">
          <InputComponentWrapper
            placeholder="Base input"
            inputType="credit-card"
            bottomMessage="Handles credit card input type"
          />
        </DSComponentViewerBox>
        <DSComponentViewerBox reverse name="Base input with validation">
          <InputValidationComponentWrapper
            placeholder="Base input"
            onValidate={isLongEnough}
            bottomMessage="Inserisci almeno 3 caratteri"
          />
        </DSComponentViewerBox>
        <DSComponentViewerBox reverse name="Base input with validation and error">
          <InputValidationComponentWrapper
            placeholder="Base input"
            onValidate={isLongEnough}
            bottomMessage="Inserisci almeno 3 caratteri"
            errorMessage="Troppo corto"
          />
        </DSComponentViewerBox>
        <DSComponentViewerBox reverse name="Base input with icon">
          <InputComponentWrapper placeholder="Base input" icon="amount" />
        </DSComponentViewerBox>
      </SampleSection>
      <SampleSection title="Secret input">
        <InputPasswordComponentWrapper placeholder="Password" />
      </SampleSection>
      <SampleSection title="Disabled states">
        <InputComponentWrapper disabled placeholder="Base input (Disabled)" />
        <InputComponentWrapper
          disabled
          placeholder="Base input (Disabled with value)"
          value="Some value"
        />
        <InputPasswordComponentWrapper disabled placeholder="Password input (Disabled)" />
        <InputValidationComponentWrapper
          disabled
          placeholder="Validation input (Disabled)"
          onValidate={isLongEnough}
        />
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
