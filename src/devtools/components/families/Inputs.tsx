/*
 * Shows search fields and radio labels in their main states inside a DesignSystemScreen. The
 * editable search fields go through Search, which holds the typed text, while the pressable one
 * and the radio labels are drawn straight from fixed props.
 */
import { useState } from "react";
import { RadioButtonLabel } from "@/design/Radio";
import { SearchInput } from "@/design/SearchInput";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";

/**
 * Texts shared by the three search samples, spread first so that each sample adds its own value or
 * pressable behaviour.
 */
const search = {
  placeholder: "Cerca un servizio",
  accessibilityLabel: "Cerca un servizio",
  cancelButtonLabel: "Annulla",
  clearAccessibilityLabel: "Cancella"
};

/**
 * Each instance keeps its own text, so typing in one field leaves the other unchanged.
 */
const Search = ({ value = "" }: { value?: string }) => {
  // The prop is only the starting text: useState ignores later changes to it. The second sample
  // opens with "Anagrafe" and from then on follows what is typed.
  const [text, setText] = useState(value);
  return <SearchInput {...search} value={text} onChangeText={setText} />;
};

/**
 * The radio samples cover the four combinations of checked and disabled, then a label long enough
 * to test wrapping. They get no change handler, so nothing here updates their checked state.
 */
export const Inputs = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="SearchInput">
        <Search />
        <Search value="Anagrafe" />
        <SearchInput {...search} pressable={{ onPress: () => undefined }} />
      </SampleSection>
      <SampleSection title="RadioButtonLabel">
        <RadioButtonLabel label="Non scelto" />
        <RadioButtonLabel checked label="Scelto" />
        <RadioButtonLabel disabled label="Non disponibile" />
        <RadioButtonLabel checked disabled label="Scelto, non disponibile" />
        <RadioButtonLabel label="Dichiaro di aver letto l’informativa e accetto le condizioni del servizio" />
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
