/**
 * What outlives the app's end of payments through the payment manager: the one under way, those that may still be
 * open there, and how earlier ones went.
 */
import { combineReducers, createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { RptId } from "@/core/codecs/paymentNotice";
import { isDeepEqual } from "@/core/equality";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { type CardInsertionState, creditCardInsertionReducer } from "./cardInsertion";
import { type PaymentsHistoryState, paymentsHistoryReducer } from "./history";
import { isOutcomeUnknown } from "./outcomeCodes";
import {
  type DeletedPayment,
  type KnownPayment,
  paymentCompletedFailure,
  paymentCompletedSuccess,
  paymentExecuteStart,
  paymentFoundClosed,
  paymentFoundOpen,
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
    .addCase(paymentFoundClosed, (state, { payload }) =>
      state.kind === "ACTIVATED" && state.activationData.idPayment === payload ? unstarted : state
    )
    .addMatcher(
      isAnyOf(paymentInitializeState, paymentCompletedSuccess, differentProfileLoggedIn),
      () => unstarted
    )
);

type OpenPayment = (KnownPayment | { readonly rptId: RptId; readonly idPayment?: undefined }) & {
  /** the bank's page was open for it, and has told of no refusal */
  readonly isAtBank?: boolean;
};
/** the newest last, maybe without an identifier yet */
export type OpenPayments = ReadonlyArray<OpenPayment>;

/** what can't be deleted doesn't pile up */
const MOST_OPEN = 5;

export const paymentsOpenReducer = createReducer<OpenPayments>([], builder =>
  builder
    .addCase(paymentVerifica.request, (open, { payload: { rptId } }) =>
      [...open.filter(({ idPayment }) => idPayment !== undefined), { rptId }].slice(-MOST_OPEN)
    )
    .addCase(paymentIdPolling.success, (open, { payload }) =>
      open.map(({ idPayment = payload, ...payment }) => ({ ...payment, idPayment }))
    )
    .addCase(paymentExecuteStart.success, open => {
      const payment = open.at(-1);
      if (payment) {
        payment.isAtBank = true;
      }
    })
    .addCase(paymentCompletedFailure, (open, { payload: { outcomeCode = "", paymentId } }) => {
      const payment = open.find(({ idPayment }) => idPayment === paymentId);
      if (payment) {
        payment.isAtBank = isOutcomeUnknown(outcomeCode);
      }
    })
    .addCase(paymentFoundOpen, (open, { payload }) =>
      [...open.slice(0, -1), payload, ...open.slice(-1)].slice(-MOST_OPEN)
    )
    .addCase(paymentFoundClosed, (open, { payload }) =>
      open.filter(({ idPayment }) => idPayment !== payload)
    )
    .addCase(paymentCompletedSuccess, (open, { payload }) =>
      open.filter(({ rptId }) => !isDeepEqual(rptId, payload.rptId))
    )
    .addCase(differentProfileLoggedIn, () => [])
);

export const paymentsLastDeletedReducer = createReducer<DeletedPayment | null>(null, builder =>
  builder
    .addCase(paymentsLastDeletedSet, (_, { payload }) => payload)
    .addCase(differentProfileLoggedIn, () => null)
);

export interface LegacyPaymentsState {
  readonly current: PaymentsCurrentState;
  /** neither paid nor deleted, as far as the app knows */
  readonly open: OpenPayments;
  /** by the app itself */
  readonly lastDeleted: DeletedPayment | null;
  readonly history: PaymentsHistoryState;
  readonly creditCardInsertion: CardInsertionState;
}

export const legacyPaymentsReducer = combineReducers({
  current: paymentsCurrentReducer,
  open: paymentsOpenReducer,
  lastDeleted: paymentsLastDeletedReducer,
  history: paymentsHistoryReducer,
  creditCardInsertion: creditCardInsertionReducer
});

export const paymentsCurrentStateSelector = ({ payments }: GlobalState): PaymentsCurrentState =>
  payments.current;
export const openPaymentsSelector = ({ payments }: GlobalState) => payments.open;
/** @public */
export const paymentsLastDeletedStateSelector = ({ payments }: GlobalState) => payments.lastDeleted;
