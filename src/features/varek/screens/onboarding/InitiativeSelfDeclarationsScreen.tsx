import { Fragment } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { BackAndContinue } from "@/features/varek/components/onboarding/BackAndContinue";
import { SelfDeclarationIntro } from "@/features/varek/components/onboarding/SelfDeclarationIntro";
import { isLoadingSelector } from "@/features/varek/flows";
import {
  areAllSelfDeclarationsToggledSelector,
  boolRequiredCriteriaSelector,
  selectSelfDeclarationBoolAnswers,
  useOnboardingSelector,
  useOnboardingSend
} from "@/features/varek/onboarding";
import { I18n } from "@/i18n/engine";
import { ListItemComponent } from "@/ui/classic/ListItemComponent";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

/** The statements of which each one has to be true. */
export const InitiativeSelfDeclarationsScreen = () => {
  const send = useOnboardingSend();
  const isLoading = useOnboardingSelector(isLoadingSelector);
  const declarations = useOnboardingSelector(boolRequiredCriteriaSelector);
  const answers = useOnboardingSelector(selectSelfDeclarationBoolAnswers);
  const areAllOn = useOnboardingSelector(areAllSelfDeclarationsToggledSelector);
  useHeaderSecondLevel({
    title: I18n.t("varek.onboarding.navigation.header"),
    contextualHelp: emptyContextualHelp,
    supportRequest: true,
    goBack: () => send({ type: "back" })
  });
  return (
    <LoadingSpinnerOverlay isLoading={isLoading}>
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
        <SelfDeclarationIntro kind="boolPrerequisites" />
        {declarations.map(declaration => {
          const isOn = answers[declaration.code] ?? false;
          return (
            <Fragment key={declaration.code}>
              <ListItemComponent
                title={declaration.description}
                useExtendedTitle
                isLongPressEnabled
                switchValue={isOn}
                onSwitchValueChanged={value =>
                  send({ type: "toggle-bool-criteria", criteria: { ...declaration, value } })
                }
                accessibilityRole="switch"
                accessibilityState={{ checked: isOn }}
              />
              <VSpacer size={16} />
            </Fragment>
          );
        })}
      </ScrollView>
      <BackAndContinue disabled={!areAllOn} onContinue={() => send({ type: "next" })} />
    </LoadingSpinnerOverlay>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingVertical: 16 }
});
