import { useStepBack } from "@/features/onboarding/hooks/useStepHeader";
import { servicesOptinCompleted } from "@/features/onboarding/store/onboardingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const ServicePreferenceCompleteScreen = () => {
  const dispatch = useZelvoDispatch();
  useStepBack();
  return (
    <OperationResultScreenContent
      pictogram="success"
      title={I18n.t("services.optIn.preferences.completed.title")}
      subtitle={I18n.t("services.optIn.preferences.completed.body")}
      action={{
        label: I18n.t("global.buttons.continue"),
        onPress: () => dispatch(servicesOptinCompleted())
      }}
    />
  );
};
