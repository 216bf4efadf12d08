/** A PayPal account on its way into the former wallet, through a page of the payment manager. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";

/** A provider that takes payments by PayPal. */
export interface ZelvoPayPalPsp {
  readonly id: string;
  readonly logoUrl: string;
  readonly name: string;
  /** in euro cents; the most that it takes, before there is a payment */
  readonly fee: number;
  readonly privacyUrl?: string;
}

/** Where a new account leads: back to the payment that it was added for, or to its own page. */
export type OnPaypalCompleted = "back" | "payment_method_details";

export const walletAddPaypalStart = createAction<OnPaypalCompleted | undefined>(
  "WALLET_ONBOARDING_PAYPAL_START"
);
export const walletAddPaypalCompleted = createAction("WALLET_ONBOARDING_PAYPAL_COMPLETED");
export const walletAddPaypalBack = createAction("WALLET_ONBOARDING_PAYPAL_BACK");
export const walletAddPaypalCancel = createAction("WALLET_ONBOARDING_PAYPAL_CANCEL");
export const walletAddPaypalFailure = createAction("WALLET_ONBOARDING_PAYPAL_FAILURE");

/** Each account has a token of its own. */
export const paypalFlowBounds = [
  walletAddPaypalStart,
  walletAddPaypalCompleted,
  walletAddPaypalBack,
  walletAddPaypalCancel,
  walletAddPaypalFailure
] as const;

export const searchPaypalPsp = asyncAction("WALLET_ONBOARDING_PAYPAL_PSP_SEARCH")<
  void,
  ReadonlyArray<ZelvoPayPalPsp>,
  NetworkError
>();
export const walletAddPaypalPspSelected = createAction<ZelvoPayPalPsp>(
  "WALLET_ONBOARDING_PAYPAL_PSP_SELECTED"
);
/** Gets the token with which the page opens. */
export const walletAddPaypalRefreshPMToken = asyncAction(
  "WALLET_ONBOARDING_PAYPAL_REFRESH_PM_TOKEN"
)<void, string, Error>();
/** As the page's address told it, if it did. */
export const walletAddPaypalOutcome = createAction<string | undefined>(
  "WALLET_ONBOARDING_PAYPAL_OUTCOME_CODE"
);
