import { abortOnboarding } from "@/features/onboarding/store/onboardingActions";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { useZelvoDispatch } from "@/ui/hooks/store";

/** Asks before the citizen loses what they have done so far. */
export const showAbortAlert = (onExit: () => void) =>
  alert.show(I18n.t("onboarding.alert.title"), I18n.t("onboarding.alert.description"), [
    { text: I18n.t("global.buttons.cancel"), style: "cancel" },
    { text: I18n.t("global.buttons.exit"), style: "default", onPress: onExit }
  ]);

export const useOnboardingAbortAlert = () => {
  const dispatch = useZelvoDispatch();
  return { showAlert: () => showAbortAlert(() => dispatch(abortOnboarding())) };
};
