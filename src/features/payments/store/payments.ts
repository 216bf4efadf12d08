/** The payment platform: saved methods, the history of payment attempts, the payments tab. */
import { createReducer } from "@reduxjs/toolkit";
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

export const paymentHistoryPersistConfig: PersistConfig = {
  key: "paymentHistory",
  storage: keyValueStorage,
  whitelist: ["archive", "receiptsOpened"]
};
export const paymentsHomePersistConfig: PersistConfig = {
  key: "paymentsHome",
  storage: keyValueStorage,
  whitelist: ["shouldShowAddMethodsBanner"]
};
