/** The progress and the history of payments made through the payment manager. */
import { createReducer } from "@reduxjs/toolkit";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";

export interface LegacyPaymentsState {
  readonly current: { readonly kind: "UNSTARTED" };
  readonly lastDeleted: null;
  readonly history: ReadonlyArray<unknown>;
  readonly creditCardInsertion: ReadonlyArray<unknown>;
}

const initialState: LegacyPaymentsState = {
  current: { kind: "UNSTARTED" },
  lastDeleted: null,
  history: [],
  creditCardInsertion: []
};

const withoutHistory = (state: LegacyPaymentsState): LegacyPaymentsState => ({
  ...state,
  history: [],
  creditCardInsertion: []
});

export const legacyPaymentsReducer = createReducer(initialState, builder =>
  builder.addCase(differentProfileLoggedIn, withoutHistory).addCase(clearCache, withoutHistory)
);
