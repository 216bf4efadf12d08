/** What the screens of the checkout read. A remote value keeps its kind, so that they can tell how it stands. */
import { createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { PaymentMethodResponse } from "@/features/payments/api/catalogue";
import type { WalletInfo } from "@/features/payments/api/checkout/methods";
import { selectCheckout } from "./checkout";
import { hasPaymentFeature, isPaymentMethodExpired, isValidPaymentMethod } from "./methodRules";
/** @public */
export const selectPaymentsCheckoutState = selectCheckout;

export const selectWalletPaymentCurrentStep = (state: GlobalState) =>
  selectCheckout(state).currentStep;
export const walletPaymentRptIdSelector = (state: GlobalState) => selectCheckout(state).rptId;
export const walletPaymentOnSuccessActionSelector = (state: GlobalState) =>
  selectCheckout(state).onSuccess;
/** How the payment was begun. */
export const checkoutBeginningSelector = (state: GlobalState) => selectCheckout(state).beginning;

// the notice

export const walletPaymentDetailsSelector = (state: GlobalState) =>
  selectCheckout(state).paymentDetails;
/** in euro cents */
export const walletPaymentAmountSelector = createSelector(walletPaymentDetailsSelector, details =>
  pot.map(details, ({ amount }) => amount)
);

// the methods

export const walletPaymentUserWalletsSelector = createSelector(
  (state: GlobalState) => selectCheckout(state).userWallets,
  saved => pot.map(saved, ({ wallets = [] }) => wallets)
);
/** those that can pay now */
export const walletPaymentEnabledUserWalletsSelector = createSelector(
  [walletPaymentUserWalletsSelector, (_: GlobalState, now: Date) => now],
  (saved, now) =>
    pot.map(saved, wallets =>
      wallets.filter(
        wallet => !isPaymentMethodExpired(wallet.details, now) && hasPaymentFeature(wallet)
      )
    )
);
export const walletPaymentAllMethodsSelector = createSelector(
  (state: GlobalState) => selectCheckout(state).allPaymentMethods,
  all => pot.map(all, ({ paymentMethods = [] }) => paymentMethods.filter(isValidPaymentMethod))
);

export const walletRecentPaymentMethodSelector = createSelector(
  (state: GlobalState) => selectCheckout(state).recentUsedPaymentMethod,
  walletPaymentEnabledUserWalletsSelector,
  walletPaymentAllMethodsSelector,
  (recent, saved, all): WalletInfo | PaymentMethodResponse | undefined => {
    const last = pot.toUndefined(recent);
    return last && "walletId" in last
      ? pot.toUndefined(saved)?.find(({ walletId }) => walletId === last.walletId)
      : last && pot.toUndefined(all)?.find(({ id }) => id === last.paymentMethodId);
  }
);
/** @public */
export const walletPaymentMethodByIdSelector = createSelector(
  walletPaymentAllMethodsSelector,
  all => (id: string) => pot.toUndefined(all)?.find(method => method.id === id)
);
/** @public */
export const walletPaymentUserWalletByIdSelector = createSelector(
  walletPaymentUserWalletsSelector,
  saved => (id: string) => pot.toUndefined(saved)?.find(({ walletId }) => walletId === id)
);

/** The notice and the saved methods are known, and none of them can pay. */
export const notHasValidPaymentMethodsSelector = (state: GlobalState, now: Date) =>
  pot.toUndefined(walletPaymentEnabledUserWalletsSelector(state, now))?.length === 0 &&
  pot.isSome(walletPaymentDetailsSelector(state));

// what the citizen has chosen

export const walletPaymentSelectedWalletOptionSelector = (state: GlobalState) =>
  selectCheckout(state).selectedWallet;
export const walletPaymentSelectedPaymentMethodOptionSelector = (state: GlobalState) =>
  selectCheckout(state).selectedPaymentMethod;
export const walletPaymentSelectedPaymentMethodIdOptionSelector = (state: GlobalState) => {
  const { selectedWallet, selectedPaymentMethod } = selectCheckout(state);
  return selectedWallet?.paymentMethodId ?? selectedPaymentMethod?.id;
};
export const walletPaymentSelectedWalletIdOptionSelector = (state: GlobalState) =>
  selectCheckout(state).selectedWallet?.walletId;
export const walletPaymentSelectedPaymentMethodManagementOptionSelector = (state: GlobalState) =>
  selectCheckout(state).selectedPaymentMethod?.methodManagement;

export const walletPaymentPspListSelector = (state: GlobalState) => selectCheckout(state).pspList;
export const walletPaymentSelectedPspSelector = (state: GlobalState) =>
  selectCheckout(state).selectedPsp;

// the payment

export const walletPaymentTransactionSelector = (state: GlobalState) =>
  selectCheckout(state).transaction;
export const walletPaymentIsTransactionActivatedSelector = (state: GlobalState) =>
  pot.toUndefined(walletPaymentTransactionSelector(state))?.status === "ACTIVATED";
export const walletPaymentAuthorizationUrlSelector = (state: GlobalState) =>
  selectCheckout(state).authorizationUrl;
