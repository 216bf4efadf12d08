import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import type { SelfDeclarationMultiDTO } from "@/features/varek/api/onboarding";
import { useOnboardingSend } from "@/features/varek/onboarding";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { OrderOption } from "@/ui/classic/rows";
import { H4 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { BackAndContinue } from "./BackAndContinue";
import { SelfDeclarationIntro } from "./SelfDeclarationIntro";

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
  const [value, setValue] = useState<string>();
  return (
    <BaseScreenComponent
      goBack={() => send({ type: "back" })}
      headerTitle={I18n.t("varek.onboarding.headerTitle")}
    >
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
          if (value !== undefined) {
            send({ type: "select-multi-consent", data: { _type, value, code } });
          }
        }}
      />
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault },
  choice: { borderBottomWidth: 1 }
});
