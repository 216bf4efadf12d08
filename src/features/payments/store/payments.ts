/** The payment platform: saved methods, the history of payment attempts, the payments tab. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { configSelector, fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";

export interface PaymentsFeatureState {
  readonly history: {
    readonly archive: ReadonlyArray<unknown>;
    readonly receiptsOpened: ReadonlyArray<string>;
  };
  readonly home: { readonly shouldShowAddMethodsBanner: boolean };
}

const initialState: PaymentsFeatureState = {
  history: { archive: [], receiptsOpened: [] },
  home: { shouldShowAddMethodsBanner: true }
};

const withoutHistory = (state: PaymentsFeatureState): PaymentsFeatureState => ({
  ...state,
  history: initialState.history
});

export const paymentsFeatureReducer = createReducer(initialState, builder =>
  builder.addCase(differentProfileLoggedIn, withoutHistory).addCase(clearCache, withoutHistory)
);

export const paymentsPersistConfigs: ReadonlyArray<PersistConfig> = [
  {
    path: ["features", "payments", "history"],
    key: "paymentHistory",
    storage: keyValueStorage,
    whitelist: ["archive", "receiptsOpened"]
  },
  {
    path: ["features", "payments", "home"],
    key: "paymentsHome",
    storage: keyValueStorage,
    whitelist: ["shouldShowAddMethodsBanner"]
  }
];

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
