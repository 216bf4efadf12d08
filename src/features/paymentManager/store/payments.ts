/** The progress and the history of payments made through the payment manager. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";

export interface PaymentManagerPaymentsState {
  /** activated: the payment manager knows it, so it is paid or deleted */
  readonly current: { readonly kind: "UNSTARTED" | "INITIALIZED" | "ACTIVATED" };
  readonly lastDeleted: null;
  readonly history: ReadonlyArray<unknown>;
  readonly creditCardInsertion: ReadonlyArray<unknown>;
}

const initialState: PaymentManagerPaymentsState = {
  current: { kind: "UNSTARTED" },
  lastDeleted: null,
  history: [],
  creditCardInsertion: []
};

const withoutHistory = (state: PaymentManagerPaymentsState): PaymentManagerPaymentsState => ({
  ...state,
  history: [],
  creditCardInsertion: []
});

export const paymentManagerPaymentsReducer = createReducer(initialState, builder =>
  builder.addCase(differentProfileLoggedIn, withoutHistory).addCase(clearCache, withoutHistory)
);

export const isPaymentOngoingSelector = (state: GlobalState) =>
  state.payments.current.kind === "ACTIVATED";
