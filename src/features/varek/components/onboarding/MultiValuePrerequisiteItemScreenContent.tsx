/*
 * Asks the citizen to pick one of several texts and sends the pick to the onboarding flow. The
 * choice lives in local state until the continue button is pressed; only then does it leave the
 * component, together with the type and code of the declaration. Nothing is preselected, and the
 * button stays disabled until there is a choice.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import type { SelfDeclarationMultiDTO } from "@/features/varek/api/onboarding";
import { useOnboardingSend } from "@/features/varek/onboarding";
import { OrderOption } from "@/ui/classic/rows";
import { H4 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { BackAndContinue } from "./BackAndContinue";
import { SelfDeclarationIntro } from "./SelfDeclarationIntro";

/**
 * Holds no state: the parent says whether it is checked, which is what keeps the choices
 * exclusive. The text serves both as the label and as the value of the option.
 */
const CustomListItem = ({
  text,
  isChecked,
  onPress
}: {
  text: string;
  isChecked: boolean;
  onPress: () => void;
}) => (
  <View style={[styles.choice, { borderColor: ZelvoColors[useGroundColors()("greyLight")] }]}>
    <OrderOption text={text} value={text} checked={isChecked} onPress={onPress} />
  </View>
);

/** One question: a statement that the citizen completes by a choice. */
export const MultiValuePrerequisiteItemScreenContent = ({
  selfDeclaration: { _type, code, description, value: choices }
}: {
  selfDeclaration: SelfDeclarationMultiDTO;
}) => {
  const send = useOnboardingSend();
  // Undefined means that nothing has been chosen, which differs from any text in the list. The
  // state survives a change of props, so a page that moves to another question has to remount this
  // component, for instance by a key. Choices are told apart by their text alone and therefore
  // must be distinct.
  const [value, setValue] = useState<string>();
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
        <SelfDeclarationIntro kind="multiPrerequisites" />
        <H4>{description}</H4>
        <View role="radiogroup">
          {choices.map(choice => (
            <CustomListItem
              key={choice}
              text={choice}
              isChecked={choice === value}
              onPress={() => setValue(choice)}
            />
          ))}
        </View>
      </ScrollView>
      <BackAndContinue
        disabled={value === undefined}
        onContinue={() => {
          // Repeats the condition of the disabled button, and narrows the type so that the event
          // carries a string.
          if (value !== undefined) {
            send({ type: "select-multi-consent", data: { _type, value, code } });
          }
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingVertical: 16 },
  choice: { borderBottomWidth: 1 }
});
