/** Leads to the payment of one notice. */
import type { Action, Dispatch } from "@reduxjs/toolkit";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import type { Destination } from "@/navigation/service/screens";
import { initPaymentStateAction, type PaymentStartOptions } from "./store/checkoutActions";
import { PaymentsCheckoutRoutes } from "./store/routes";

type Navigate = (
  ...destination: Destination<typeof PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR>
) => void;

/** `rptId`: 29 digits. The checkout is emptied before its first screen shows. */
export const startPaymentFlow = (
  rptId: string,
  dispatch: Dispatch<Action>,
  navigate: Navigate,
  options: PaymentStartOptions = {}
): void => {
  dispatch(initPaymentStateAction(options));
  navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR, {
    screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL,
    params: { rptId }
  });
};

/** For callers outside any screen; without a notice nothing happens. */
export const startPaymentFlowWithRptIdWorkaround = (
  rptId: RptId | undefined,
  dispatch: Dispatch<Action>,
  navigate: Navigate,
  options?: PaymentStartOptions
): void => {
  if (rptId) {
    startPaymentFlow(RptIdFromString.encode(rptId), dispatch, navigate, options);
  }
};
