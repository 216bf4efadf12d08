/** Leads from a message to the payment of its notice. */
import * as E from "fp-ts/Either";
import { pipe } from "fp-ts/function";
import * as O from "fp-ts/Option";
import { isTallixSupportedSelector } from "@/app/status/store/versionInfo";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import { getAmountFromPaymentAmount } from "@/features/payments/amounts";
import { onceEmailIsConfirmed } from "@/features/payments/emailConfirmation";
import { type PaymentStore, payNotice } from "@/features/payments/startPayment";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { addUserSelectedPaymentRptId } from "./store/messagesActions";

/** Leads citizens who can't pay yet to what they lack, or pays if nothing is missing any more. */
const leadToWhatIsMissing = (store: PaymentStore, pay: () => void) => {
  if (!isTallixSupportedSelector(store.getState())) {
    NavigationService.navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR, {
      screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_UPDATE_APP
    });
    return;
  }
  onceEmailIsConfirmed(store, pay);
};

export const initializeAndNavigateToWalletForPayment = (
  isNewPaymentSectionEnabled: boolean,
  messageId: string,
  rptIdString: string,
  /** the notice's check had failed: coming back needn't repeat it */
  skipUserSelection: boolean,
  /** euro cents */
  paymentAmount: number | undefined,
  canNavigateToPayment: boolean,
  store: PaymentStore,
  onPaymentStart?: () => void,
  onDecodeError?: () => void,
  /** calls `start` once what must close first, such as a sheet, has closed */
  onBeforeStart: (start: () => void) => void = start => start()
): void => {
  const decoded = RptIdFromString.decode(rptIdString);
  if (E.isLeft(decoded)) {
    onDecodeError?.();
    return;
  }
  const rptId = decoded.right;
  const pay = () => {
    onPaymentStart?.();
    if (!skipUserSelection) {
      store.dispatch(addUserSelectedPaymentRptId(rptIdString));
    }
    payNotice(store, NavigationService.navigate, {
      rptId,
      initialAmount: pipe(
        O.fromNullable(paymentAmount),
        O.chain(getAmountFromPaymentAmount),
        O.getOrElse(() => "0000")
      ),
      paymentStartOrigin: "message",
      messageId,
      isNew: isNewPaymentSectionEnabled
    });
  };
  onBeforeStart(() => (canNavigateToPayment ? pay() : leadToWhatIsMissing(store, pay)));
};
