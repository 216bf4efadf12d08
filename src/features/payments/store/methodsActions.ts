import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { PaymentMethodsResponse } from "@/features/payments/api/catalogue";
import type {
  WalletCreateResponse,
  WalletInfo,
  Wallets
} from "@/features/payments/api/wallet/records";
import type { OnboardingResult } from "@/features/payments/methodPage";

export const getPaymentsWalletUserMethods = asyncAction("PAYMENTS_WALLET_GET_USER_METHODS")<
  void,
  Wallets,
  NetworkError
>();

// a method that is being added

export const paymentsOnboardingGetMethodsAction = asyncAction("PAYMENTS_GET_ONBOARDING_METHODS")<
  void,
  PaymentMethodsResponse,
  NetworkError
>();
/** `cancel` gives the request up: its answer opens nothing any more. */
export const paymentsStartOnboardingAction = asyncAction("PAYMENTS_START_ONBOARDING")<
  { readonly paymentMethodId: string },
  WalletCreateResponse,
  NetworkError
>();
/** With what there is to know once it is over, though the app may have ended meanwhile. */
export const paymentsOnboardingPageOpenedAction = createAction<{
  readonly knownIds?: ReadonlyArray<string>;
  readonly rptId?: string;
}>("PAYMENTS_ONBOARDING_PAGE_OPENED");
/** The screen that would tell its end has gone: the page may still be open. */
export const paymentsOnboardingScreenLeftAction = createAction("PAYMENTS_ONBOARDING_SCREEN_LEFT");
/** What the page has told where no screen waited for it: that is kept until a screen tells it. */
export const paymentsOnboardingPageEndedAction = createAction<OnboardingResult>(
  "PAYMENTS_ONBOARDING_PAGE_ENDED"
);
/** The page on which it was added is over, whatever that has told. */
export const paymentsOnboardingPageLeftAction = createAction("PAYMENTS_ONBOARDING_PAGE_LEFT");
/** Finds out whether the platform has saved a method besides these, for which it is given a moment. */
export const paymentsFindAddedMethodAction = createAction<{
  readonly knownIds: ReadonlyArray<string>;
  /** gets the new one's id, if there is one, and nothing where the platform doesn't tell */
  readonly onEnd: (found: { readonly walletId?: string } | undefined) => void;
}>("PAYMENTS_FIND_ADDED_METHOD");
/** The notice that waits for a method that can pay it. */
export const paymentsInitOnboardingWithRptIdToResume = createAction<{ readonly rptId: string }>(
  "PAYMENTS_INIT_ONBOARDING_RESUMING_TRANSACTION"
);
export const paymentsResetRptIdToResume = createAction("PAYMENTS_RESET_RPTID_TO_RESUME");

// one saved method

export type MethodDetailsFailure = NetworkError & { readonly walletId: string };
export const paymentsGetMethodDetailsAction = asyncAction("PAYMENTS_GET_METHOD_DETAILS")<
  { readonly walletId: string },
  WalletInfo,
  MethodDetailsFailure
>();

interface MethodChange {
  readonly walletId: string;
  readonly onSuccess?: () => void;
  readonly onFailure?: () => void;
}
/** Success carries the id of the method that is gone, whoever has removed it. */
export const paymentsDeleteMethodAction = asyncAction("PAYMENTS_DELETE_METHOD")<
  MethodChange,
  string,
  NetworkError
>();
/** By the citizen. */
export const methodRemovedAction = createAction<string>("PAYMENTS_METHOD_REMOVED");
/** Switches whether the method may pay notices. Success carries what it may do now. */
export const paymentsToggleTallixCapabilityAction = asyncAction(
  "PAYMENTS_TOGGLE_TALLIX_CAPABILITY"
)<MethodChange, Pick<WalletInfo, "walletId" | "applications">, NetworkError>();

export const paymentsPayPalBannerSetIsClosedAction = createAction<boolean>(
  "PAYMENTS_PAYPAL_BANNER_SET_IS_CLOSED"
);
