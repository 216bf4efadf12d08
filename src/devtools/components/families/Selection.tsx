import { useState } from "react";
import { View } from "react-native";
import { RadioButtonLabel } from "@/design/Radio";
import { RadioGroup, type RadioItem, type RadioItemWithAmount } from "@/design/RadioGroup";
import {
  AnimatedMessageCheckbox,
  CheckboxLabel,
  type CheckboxLabelProps,
  SwitchLabel
} from "@/design/Selection";
import { Each, Samples } from "@/devtools/components/Samples";

const states: ReadonlyArray<CheckboxLabelProps> = [
  { label: "Non scelto" },
  { label: "Scelto", checked: true },
  { label: "Non disponibile", disabled: true },
  { label: "Scelto, non disponibile", checked: true, disabled: true },
  { label: "Dichiaro di aver letto l’informativa e accetto le condizioni del servizio" }
];

const languages: ReadonlyArray<RadioItem<string>> = [
  { id: "it", value: "Italiano" },
  { id: "de", value: "Deutsch", description: "Alcuni messaggi restano in italiano" },
  { id: "en", value: "English", startImage: { icon: "website" } },
  { id: "sl", value: "Slovenščina", disabled: true },
  { id: "fr", value: "Français", loadingProps: { state: true, skeletonDescription: true } }
];

const offers: ReadonlyArray<RadioItemWithAmount<string>> = [
  {
    id: "a",
    label: "Banca di Ripalta",
    formattedAmountString: "0,50 €",
    isSuggested: true,
    suggestReason: "La più economica"
  },
  { id: "b", label: "Un gestore dal nome troppo lungo", formattedAmountString: "1,00 €" }
];

const Groups = () => {
  const [language, setLanguage] = useState("it");
  const [offer, setOffer] = useState("a");
  return (
    <>
      <Samples title="RadioGroup" isList>
        <View role="radiogroup" aria-label="Lingua">
          <RadioGroup
            type="radioListItem"
            items={languages}
            selectedItem={language}
            onPress={setLanguage}
          />
        </View>
      </Samples>
      <Samples isList>
        <View role="radiogroup" aria-label="Gestore">
          <RadioGroup
            type="radioListItemWithAmount"
            items={offers}
            selectedItem={offer}
            onPress={setOffer}
          />
        </View>
      </Samples>
    </>
  );
};

export const Selection = () => (
  <>
    <Samples title="CheckboxLabel">
      <Each of={CheckboxLabel} samples={states} />
    </Samples>
    <Samples title="RadioButtonLabel">
      <Each of={RadioButtonLabel} samples={states} />
    </Samples>
    <Samples title="SwitchLabel">
      <Each of={SwitchLabel} samples={states} />
    </Samples>
    <Samples title="AnimatedMessageCheckbox" isRow>
      <AnimatedMessageCheckbox />
      <AnimatedMessageCheckbox checked />
    </Samples>
    <Groups />
  </>
);
