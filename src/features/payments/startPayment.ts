import type { Action, Dispatch } from "@reduxjs/toolkit";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import type { Destination } from "@/navigation/service/screens";
import { initPaymentStateAction, type PaymentStartOptions } from "./store/checkoutActions";
import { PaymentsCheckoutRoutes } from "./store/routes";

/** For callers outside any screen; the checkout is emptied before its first screen shows. */
export const startPaymentFlowWithRptIdWorkaround = (
  rptId: RptId | undefined,
  dispatch: Dispatch<Action>,
  navigate: (
    ...destination: Destination<typeof PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR>
  ) => void,
  options: PaymentStartOptions = {}
): void => {
  if (!rptId) {
    return;
  }
  dispatch(initPaymentStateAction(options));
  navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR, {
    screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL,
    params: { rptId: RptIdFromString.encode(rptId) }
  });
};
