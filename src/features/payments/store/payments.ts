/** The payment platform: saved methods, the history of payment attempts, the payments tab. */
import { combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";
import type { PersistConfig } from "@/app/store/persistence";
import { type AtBankState, atBankPersistConfig, atBankReducer } from "./atBank";
import { type CheckoutState, checkoutReducer } from "./checkout";
import { historyReducer, type PaymentsHistoryState, paymentsHistoryPersistConfig } from "./history";
import { homeReducer, type PaymentsHomeState, paymentsHomePersistConfig } from "./home";
import {
  detailsReducer,
  onboardingReducer,
  paymentsWalletPersistConfig,
  walletReducer
} from "./methods";
import { type TallixPlatformState, tallixPlatformReducer } from "./platformSession";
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
  readonly tallixPlatform: TallixPlatformState;
  readonly transaction: ReturnType<typeof transactionDetailsReducer>;
}

export const paymentsFeatureReducer = combineReducers({
  bizEventsTransaction: receiptsReducer,
  details: detailsReducer,
  onboarding: onboardingReducer,
  wallet: walletReducer,
  checkout: checkoutReducer,
  atBank: atBankReducer,
  history: historyReducer,
  home: homeReducer,
  tallixPlatform: tallixPlatformReducer,
  transaction: transactionDetailsReducer
});

export const paymentsPersistConfigs: ReadonlyArray<PersistConfig> = [
  paymentsWalletPersistConfig,
  paymentsHistoryPersistConfig,
  paymentsHomePersistConfig,
  atBankPersistConfig
];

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
