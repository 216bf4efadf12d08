/** What outlives the app's end of payments through the payment manager: the one under way, and how earlier ones went. */
import { combineReducers, createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { RptId } from "@/core/codecs/paymentNotice";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { type CardInsertionState, creditCardInsertionReducer } from "./cardInsertion";
import { type PaymentsHistoryState, paymentsHistoryReducer } from "./history";
import {
  type DeletedPayment,
  paymentCompletedSuccess,
  paymentIdPolling,
  paymentInitializeState,
  paymentsLastDeletedSet,
  paymentVerifica
} from "./paymentsActions";

interface OfNotice {
  readonly initializationData: { readonly rptId: RptId };
}
export type PaymentsCurrentState =
  | { readonly kind: "UNSTARTED" }
  | (OfNotice & { readonly kind: "INITIALIZED" })
  /** the payment manager knows it, so it is paid or deleted */
  | (OfNotice & {
      readonly kind: "ACTIVATED";
      readonly activationData: { readonly idPayment: string };
    });

const unstarted: PaymentsCurrentState = { kind: "UNSTARTED" };

export const paymentsCurrentReducer = createReducer<PaymentsCurrentState>(unstarted, builder =>
  builder
    .addCase(paymentVerifica.request, (state, { payload: { rptId } }) =>
      state.kind === "UNSTARTED" ? { kind: "INITIALIZED", initializationData: { rptId } } : state
    )
    .addCase(paymentIdPolling.success, (state, { payload: idPayment }) =>
      state.kind === "INITIALIZED"
        ? {
            kind: "ACTIVATED",
            initializationData: state.initializationData,
            activationData: { idPayment }
          }
        : state
    )
    .addMatcher(
      isAnyOf(paymentInitializeState, paymentCompletedSuccess, differentProfileLoggedIn),
      () => unstarted
    )
);

export const paymentsLastDeletedReducer = createReducer<DeletedPayment | null>(null, builder =>
  builder
    .addCase(paymentsLastDeletedSet, (_, { payload }) => payload)
    .addCase(differentProfileLoggedIn, () => null)
);

export interface LegacyPaymentsState {
  readonly current: PaymentsCurrentState;
  /** by the app itself, as it started */
  readonly lastDeleted: DeletedPayment | null;
  readonly history: PaymentsHistoryState;
  readonly creditCardInsertion: CardInsertionState;
}

export const legacyPaymentsReducer = combineReducers({
  current: paymentsCurrentReducer,
  lastDeleted: paymentsLastDeletedReducer,
  history: paymentsHistoryReducer,
  creditCardInsertion: creditCardInsertionReducer
});

export const paymentsCurrentStateSelector = ({ payments }: GlobalState): PaymentsCurrentState =>
  payments.current;
export const paymentsLastDeletedStateSelector = ({ payments }: GlobalState) => payments.lastDeleted;
