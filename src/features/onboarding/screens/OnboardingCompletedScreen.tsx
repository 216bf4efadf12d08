/*
 * Shows the closing page of a first onboarding and ends the flow when the citizen closes it.
 * Closing first records the end of the login from the current store state, then dispatches the
 * completion; the page does no navigation of its own.
 */
import * as O from "fp-ts/Option";
import { currentRouteSelector } from "@/app/store/navigation";
import { trackLoginEnded } from "@/features/login/analytics";
import { trackThankYouPageScreen } from "@/features/onboarding/analytics";
import { useStepBack } from "@/features/onboarding/hooks/useStepHeader";
import { completeOnboarding } from "@/features/onboarding/store/onboardingActions";
import { I18n } from "@/i18n/engine";
import { idpSelector } from "@/session/store/authentication";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const OnboardingCompletedScreen = () => {
  // The store is read when the button is pressed, so the page needs no subscription to values it
  // doesn't draw.
  const { dispatch, getState } = useZelvoStore();
  useOnFirstRender(trackThankYouPageScreen);
  useStepBack();
  const onClose = () => {
    const state = getState();
    // Tracked before the completion is dispatched, so the route and login data are those from
    // before that action. Without an identity provider the name sent is an empty string.
    trackLoginEnded(
      isFastLoginEnabledSelector(state),
      O.toUndefined(idpSelector(state))?.name ?? "",
      "firstOnboarding",
      currentRouteSelector(state)
    );
    dispatch(completeOnboarding());
  };
  return (
    <OperationResultScreenContent
      pictogram="success"
      title={I18n.t("onboarding.thankYouPage.title")}
      action={{ label: I18n.t("global.buttons.close"), onPress: onClose }}
    />
  );
};
