/** Leads to the payment of one notice. */
import type { Action, Store } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import { getLookUpId } from "@/features/paymentManager/store/lookUp";
import type { Destination } from "@/navigation/service/screens";
import { initPaymentStateAction, type PaymentStartOptions } from "./store/checkoutActions";
import { PaymentsCheckoutRoutes } from "./store/routes";

type Navigate = (
  ...destination: Destination<typeof PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR>
) => void;

export type PaymentStore = Pick<Store<GlobalState, Action>, "dispatch" | "getState">;

/** `rptId`: 29 digits. The checkout is emptied before its first screen shows. */
export const startPaymentFlow = (
  rptId: string,
  store: PaymentStore,
  navigate: Navigate,
  options: PaymentStartOptions = {}
): void => {
  const lookupId = getLookUpId(store.getState());
  store.dispatch(initPaymentStateAction({ ...options, lookupId }));
  navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR, {
    screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL,
    params: { rptId }
  });
};

/** For callers outside any screen; without a notice nothing happens. */
export const startPaymentFlowWithRptIdWorkaround = (
  rptId: RptId | undefined,
  store: PaymentStore,
  navigate: Navigate,
  options?: PaymentStartOptions
): void => {
  if (rptId) {
    startPaymentFlow(RptIdFromString.encode(rptId), store, navigate, options);
  }
};
