/** Only who has confirmed their e-mail address is sent the outcome of payments, and can pay. */
import { ROUTES } from "@/app/store/routes";
import { isProfileEmailValidatedSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { alert } from "@/platform/alert";
import type { PaymentStore } from "./startPayment";
import { emailConfirmationAwaited } from "./store/emailConfirmationActions";

/** From there, back leads to where the citizen was. */
export const leadToEmailConfirmation = () =>
  NavigationService.navigate(ROUTES.PROFILE_NAVIGATOR, {
    screen: ROUTES.EMAIL_VERIFICATION_SCREEN,
    params: { sendEmailAtFirstRender: true, isDetour: true }
  });

/** `texts`: what the address is needed for; `lead`: to where it is confirmed */
export const showEmailQuestion = (
  texts: "features.messages.payments.confirmEmail" | "features.kesto.confirmEmail",
  lead: () => void
) => {
  const asking = NavigationService.getCurrentRouteKey();
  alert.show(I18n.t(`${texts}.title`), I18n.t(`${texts}.message`), [
    { text: I18n.t("global.buttons.cancel"), style: "cancel" },
    {
      text: I18n.t("features.messages.payments.confirmEmail.button"),
      onPress: () => {
        // a link may have led elsewhere behind the question
        if (NavigationService.getCurrentRouteKey() === asking) {
          lead();
        }
      }
    }
  ]);
};

const askBeforePayment = () =>
  showEmailQuestion("features.messages.payments.confirmEmail", leadToEmailConfirmation);

/** For what the payment manager refuses to everybody else, and for what tells others the address. */
export const onceEmailIsConfirmed = (
  { dispatch, getState }: PaymentStore,
  act: () => void,
  askToConfirmEmail = askBeforePayment
) => {
  const isConfirmed = () => isProfileEmailValidatedSelector(getState());
  if (isConfirmed()) {
    act();
    return;
  }
  const asking = NavigationService.getCurrentRouteKey();
  const goOn = () => (isConfirmed() ? act : askToConfirmEmail)();
  dispatch(emailConfirmationAwaited(() => NavigationService.onceInFront(asking, goOn)));
};
