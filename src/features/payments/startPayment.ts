/** Leads to the payment of one notice. */
import type { Action, Store } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { ROUTES } from "@/app/store/routes";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import { getLookUpId } from "@/features/paymentManager/store/lookUp";
import { paymentInitializeState } from "@/features/paymentManager/store/paymentsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import type { Destination, Screen, ScreenParams } from "@/navigation/service/screens";
import { initPaymentStateAction, type PaymentStartOptions } from "./store/checkoutActions";
import { isNewPaymentSectionEnabledSelector } from "./store/payments";
import { PaymentsCheckoutRoutes } from "./store/routes";

type Checkout = typeof PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR;
type Navigate<To extends Screen = Checkout> = (...destination: Destination<To>) => void;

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

type NoticeToPay = ScreenParams<typeof ROUTES.PAYMENT_TRANSACTION_SUMMARY> &
  Pick<PaymentStartOptions, "onSuccess"> & {
    readonly isNew?: boolean;
    /** gives the payment a look-up id and an event in analytics, as the former payments always do */
    readonly isRecorded?: true;
  };

/** Pays by the present payments, or by the former ones where these serve. */
export const payNotice = (
  store: PaymentStore,
  navigate: Navigate<Checkout | typeof ROUTES.WALLET_NAVIGATOR>,
  {
    onSuccess,
    isNew = isNewPaymentSectionEnabledSelector(store.getState()),
    isRecorded,
    ...notice
  }: NoticeToPay
): void => {
  if (isRecorded || !isNew) {
    store.dispatch(paymentInitializeState());
  }
  if (isNew) {
    const { rptId, paymentStartOrigin: startOrigin } = notice;
    startPaymentFlowWithRptIdWorkaround(rptId, store, navigate, { onSuccess, startOrigin });
    return;
  }
  if (notice.messageId !== undefined) {
    // brings a payment that lies below the message to the front; a stack without a summary isn't a payment's
    NavigationService.raise(ROUTES.WALLET_NAVIGATOR, ROUTES.PAYMENT_TRANSACTION_SUMMARY);
  }
  navigate(ROUTES.WALLET_NAVIGATOR, { screen: ROUTES.PAYMENT_TRANSACTION_SUMMARY, params: notice });
};
