import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { VSpacer } from "@/design/Spacers";
import type { InitiativeDataDTO } from "@/features/varek/api/onboarding";
import {
  OnboardingDescriptionMarkdown,
  OnboardingDescriptionMarkdownSkeleton
} from "@/features/varek/components/onboarding/OnboardingDescriptionMarkdown";
import { OnboardingPrivacyAdvice } from "@/features/varek/components/onboarding/OnboardingPrivacyAdvice";
import { OnboardingServiceHeader } from "@/features/varek/components/onboarding/OnboardingServiceHeader";
import { isLoadingSelector, useFlowActor } from "@/features/varek/flows";
import {
  selectInitiative,
  useOnboardingSelector,
  useOnboardingSend,
  VarekOnboardingMachineContext
} from "@/features/varek/onboarding";
import { VarekOnboardingRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

/** A link to another initiative, followed while the flow is open, begins a new run. */
const useStart = () => {
  const actor = useFlowActor(VarekOnboardingMachineContext);
  const params = useScreenParams(VarekOnboardingRoutes.VAREK_ONBOARDING_INITIATIVE_DETAILS);
  useEffect(() => {
    if (params?.serviceId) {
      actor.send({ type: "start-onboarding", serviceId: params.serviceId });
    }
  }, [actor, params]);
};

/** What the initiative is, before the citizen decides to join it. */
export const InitiativeDetailsScreen = () => {
  useStart();
  const send = useOnboardingSend();
  const initiative = useOnboardingSelector(selectInitiative);
  const isLoading = useOnboardingSelector(isLoadingSelector);
  const [drawn, setDrawn] = useState<InitiativeDataDTO>();
  useHeaderSecondLevel({
    title: I18n.t("varek.onboarding.headerTitle"),
    faqCategories: ["bonus_information"],
    contextualHelp: emptyContextualHelp,
    supportRequest: true,
    goBack: () => send({ type: "close" })
  });
  return (
    <ForceScrollDownView
      // each begins at its top
      key={initiative?.initiativeId}
      threshold={50}
      buttonEdges={{ right: 20, bottom: 50 }}
      scrollEnabled={
        initiative !== undefined && (initiative.description === "" || drawn === initiative)
      }
      actions={{
        type: "SingleButton",
        primary: {
          label: I18n.t("global.buttons.continue"),
          onPress: () => send({ type: "next" }),
          loading: isLoading,
          disabled: isLoading
        }
      }}
    >
      <View style={styles.content}>
        <VSpacer size={24} />
        <OnboardingServiceHeader initiative={initiative} />
        <VSpacer size={24} />
        {initiative ? (
          <OnboardingDescriptionMarkdown
            description={initiative.description}
            onLoadEnd={() => setDrawn(initiative)}
          />
        ) : (
          <OnboardingDescriptionMarkdownSkeleton />
        )}
        <VSpacer size={8} />
        <Divider />
        <VSpacer size={16} />
        {initiative && (
          <OnboardingPrivacyAdvice tosUrl={initiative.tcLink} privacyUrl={initiative.privacyLink} />
        )}
      </View>
    </ForceScrollDownView>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
