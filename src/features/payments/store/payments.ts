/** The payment platform: saved methods, the history of payment attempts, the payments tab. */
import { type Action, combineReducers, createSelector, isAnyOf } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { configSelector, fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";
import type { PersistConfig } from "@/app/store/persistence";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { type AtBankState, atBankAfterLogout, atBankPersistConfig, atBankReducer } from "./atBank";
import { type CheckoutState, checkoutReducer } from "./checkout";
import { isEmailConfirmationAwaitedReducer } from "./emailConfirmation";
import { historyReducer, type PaymentsHistoryState, paymentsHistoryPersistConfig } from "./history";
import { homeReducer, type PaymentsHomeState, paymentsHomePersistConfig } from "./home";
import {
  detailsReducer,
  onboardingReducer,
  paymentOnboardingPersistConfig,
  paymentsWalletPersistConfig,
  walletReducer
} from "./methods";
import { tallixPlatformReducer } from "./platformSession";
import { receiptsReducer } from "./receipts";
import { transactionDetailsReducer } from "./transactionDetails";

export interface PaymentsFeatureState {
  readonly bizEventsTransaction: ReturnType<typeof receiptsReducer>;
  readonly details: ReturnType<typeof detailsReducer>;
  readonly onboarding: ReturnType<typeof onboardingReducer>;
  readonly wallet: ReturnType<typeof walletReducer>;
  readonly checkout: CheckoutState;
  readonly atBank: AtBankState;
  readonly history: PaymentsHistoryState;
  readonly home: PaymentsHomeState;
  readonly isEmailConfirmationAwaited: boolean;
  readonly tallixPlatform: ReturnType<typeof tallixPlatformReducer>;
  readonly transaction: ReturnType<typeof transactionDetailsReducer>;
}

const branches = combineReducers({
  bizEventsTransaction: receiptsReducer,
  details: detailsReducer,
  onboarding: onboardingReducer,
  wallet: walletReducer,
  checkout: checkoutReducer,
  atBank: atBankReducer,
  history: historyReducer,
  home: homeReducer,
  isEmailConfirmationAwaited: isEmailConfirmationAwaitedReducer,
  tallixPlatform: tallixPlatformReducer,
  transaction: transactionDetailsReducer
});

const isCitizenGone = isAnyOf(clearCache, differentProfileLoggedIn);

/** Closed banners stay closed. */
const withClosedBanners = (
  state: PaymentsFeatureState,
  { details, home }: PaymentsFeatureState
): PaymentsFeatureState => ({
  ...state,
  details: { ...state.details, isWalletPayPalBannerClosed: details.isWalletPayPalBannerClosed },
  home
});

/** Whoever comes back finds what they left at their bank, or at a method's provider. */
const withoutCitizen = (state: PaymentsFeatureState): PaymentsFeatureState => {
  const initial = branches(undefined, { type: "INITIAL_STATE" });
  return {
    ...withClosedBanners(initial, state),
    atBank: state.atBank,
    onboarding: { ...initial.onboarding, page: state.onboarding.page }
  };
};

export const paymentsAfterLogout = (
  state: PaymentsFeatureState,
  initial: PaymentsFeatureState
): PaymentsFeatureState => ({
  ...withClosedBanners(initial, state),
  atBank: atBankAfterLogout(state.atBank)
});

export const paymentsFeatureReducer = (
  state: PaymentsFeatureState | undefined,
  action: Action
): PaymentsFeatureState =>
  branches(state && isCitizenGone(action) ? withoutCitizen(state) : state, action);

export const paymentsPersistConfigs: ReadonlyArray<PersistConfig> = [
  paymentsWalletPersistConfig,
  paymentOnboardingPersistConfig,
  paymentsHistoryPersistConfig,
  paymentsHomePersistConfig,
  atBankPersistConfig
];
/** @public */
export const paymentsConfigSelector = createSelector(
  configSelector,
  O.map(({ payments }) => payments)
);

export const preferredPspsByOriginSelector = (state: GlobalState) =>
  fromConfig(state, ({ payments }) => payments.preferredPspsByOrigin);
export const isNewPaymentSectionEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ newPaymentSection }) =>
    supportsAppVersion(newPaymentSection.min_app_version)
  ) ?? false;
export const paymentsFeedbackBannerConfigSelector = (state: GlobalState) =>
  fromConfig(state, ({ newPaymentSection }) => newPaymentSection.feedbackBanner);
export const isPaymentsFeedbackBannerEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ newPaymentSection }) =>
    supportsAppVersion(newPaymentSection.feedbackBanner?.min_app_version)
  ) ?? false;
