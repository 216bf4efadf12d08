/** What the citizen is told when no saved method can pay, and when they switch the favourite one off. */
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { trackNoActivePayableMethods, trackNoPayableMethods } from "./analytics";

const ask = (
  name: "alertNoPaymentMethods" | "alertNoActivePaymentMethods",
  onContinue: () => void,
  onCancel?: () => void
) =>
  alert.show(I18n.t(`payment.${name}.title`), I18n.t(`payment.${name}.message`), [
    { text: I18n.t(`payment.${name}.buttons.ko`), onPress: onCancel },
    { text: I18n.t(`payment.${name}.buttons.ok`), onPress: onContinue }
  ]);

/** No saved method can pay, whether the citizen allows it or not. */
export const alertNoPayablePaymentMethods = (onContinue: () => void, onCancel?: () => void) => {
  trackNoPayableMethods();
  ask("alertNoPaymentMethods", onContinue, onCancel);
};

/** Some could, but the citizen has allowed none to pay. */
export const alertNoActivePayablePaymentMethods = (
  onContinue: () => void,
  onCancel?: () => void
) => {
  trackNoActivePayableMethods();
  ask("alertNoActivePaymentMethods", onContinue, onCancel);
};

/** Before a payment is given up that the payment manager knows. */
export const askToCancelPayment = (onConfirm: () => void) =>
  alert.show(I18n.t("wallet.ConfirmPayment.confirmCancelTitle"), undefined, [
    {
      text: I18n.t("wallet.ConfirmPayment.confirmCancelPayment"),
      style: "destructive",
      onPress: onConfirm
    },
    { text: I18n.t("wallet.ConfirmPayment.confirmContinuePayment"), style: "cancel" }
  ]);

/** The favourite method is replaced by another one, never switched off. */
export const handleSetFavourite = (isFavourite: boolean, setFavourite: () => void) =>
  isFavourite
    ? setFavourite()
    : alert.show(I18n.t("global.genericAlert"), I18n.t("wallet.alert.favorite"));
