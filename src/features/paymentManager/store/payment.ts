/** The payment of a notice through the payment manager, as far as it has come. In memory only. */
import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type {
  PaymentActivationsPostResponse,
  PaymentRequestsGetResponse
} from "@/api/backend/paymentRequests";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never, withLoaded } from "@/app/store/loaded";
import { getErrorFromNetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import type { PspData } from "@/features/paymentManager/api/records";
import {
  type EntrypointRoute,
  type PaymentStartOrigin,
  type PaymentStartPayload,
  paymentAttiva,
  paymentCheck,
  paymentCompletedSuccess,
  paymentDeletePayment,
  paymentExecuteStart,
  paymentIdPolling,
  paymentInitializeEntrypointRoute,
  paymentInitializeState,
  paymentVerifica,
  paymentWebViewEnd,
  pspForPaymentV2,
  pspSelectedForPaymentV2
} from "./paymentsActions";
import { paypalFlowBounds, walletAddPaypalRefreshPMToken } from "./paypalActions";
import {
  addCreditCardWebViewEnd,
  addWalletCreditCardEnd,
  paymentUpdateWalletPsp,
  refreshPMTokenWhileAddCreditCard
} from "./walletsActions";

export interface WalletPaymentState {
  readonly verifica: pot.Pot<PaymentRequestsGetResponse, Detail_v2Enum>;
  readonly attiva: pot.Pot<PaymentActivationsPostResponse, Detail_v2Enum>;
  readonly paymentId: pot.Pot<string, "PAYMENT_ID_TIMEOUT">;
  /** the same, until the payment is done or given up, which may follow after the record was emptied */
  readonly deletableId?: string;
  readonly check: pot.Pot<true, Error>;
  readonly entrypointRoute?: EntrypointRoute;
  readonly startOrigin?: PaymentStartOrigin;
  /** with a token, it opens the bank's page */
  readonly paymentStartPayload?: PaymentStartPayload;
  /** of whichever page is open that logs in to the payment manager */
  readonly pmSessionToken: RemoteValue<string, Error>;
  readonly pspsV2: {
    readonly psps: RemoteValue<ReadonlyArray<PspData>, Error>;
    readonly pspSelected?: PspData;
  };
  /** by method: the provider that was set for it last; "unknown" until an answer tells it */
  readonly pspIds: Readonly<Record<number, number | "unknown">>;
}

const initialState: WalletPaymentState = {
  verifica: pot.none,
  attiva: pot.none,
  paymentId: pot.none,
  check: pot.none,
  pmSessionToken: remoteUndefined,
  pspsV2: { psps: remoteUndefined },
  pspIds: {}
};

const stepsReducer = createReducer(initialState, builder =>
  builder
    .addCase(paymentInitializeState, ({ deletableId }) => ({ ...initialState, deletableId }))
    .addCase(paymentInitializeEntrypointRoute, (state, { payload }) => ({
      ...state,
      entrypointRoute: payload
    }))
    .addCase(
      paymentVerifica.request,
      ({ entrypointRoute, deletableId }, { payload: { startOrigin } }) => ({
        ...initialState,
        entrypointRoute,
        deletableId,
        startOrigin
      })
    )
    .addCase(paymentIdPolling.request, state => ({ ...state, paymentId: pot.noneLoading }))
    .addCase(paymentIdPolling.success, (state, { payload }) => ({
      ...state,
      paymentId: pot.some(payload),
      deletableId: payload
    }))
    .addCase(paymentIdPolling.failure, (state, { payload }) => ({
      ...state,
      paymentId: pot.noneError(payload)
    }))
    .addCase(paymentExecuteStart.request, (state, { payload }) => ({
      ...state,
      paymentStartPayload: payload,
      pmSessionToken: remoteLoading
    }))
    // a payment's page and a new method's share this token: only the one asked for last opens
    .addCase(paymentExecuteStart.success, (state, { payload }) =>
      state.paymentStartPayload ? { ...state, pmSessionToken: remoteReady(payload) } : state
    )
    .addCase(paymentExecuteStart.failure, (state, { payload }) =>
      state.paymentStartPayload
        ? { ...state, paymentStartPayload: undefined, pmSessionToken: remoteError(payload) }
        : state
    )
    .addCase(paymentExecuteStart.cancel, state =>
      state.paymentStartPayload
        ? { ...state, paymentStartPayload: undefined, pmSessionToken: remoteUndefined }
        : state
    )
    .addCase(paymentUpdateWalletPsp.request, (state, { payload: { wallet } }) => ({
      ...state,
      pspIds: { ...state.pspIds, [wallet.idWallet]: "unknown" }
    }))
    .addCase(paymentUpdateWalletPsp.success, (state, { payload: { updatedWallet } }) => ({
      ...state,
      pspIds: { ...state.pspIds, [updatedWallet.idWallet]: updatedWallet.psp?.id ?? "unknown" }
    }))
    .addCase(pspForPaymentV2.request, state => ({ ...state, pspsV2: { psps: remoteLoading } }))
    .addCase(pspForPaymentV2.success, (state, { payload }) => ({
      ...state,
      pspsV2: { ...state.pspsV2, psps: remoteReady(payload) }
    }))
    .addCase(pspForPaymentV2.failure, (state, { payload }) => ({
      ...state,
      pspsV2: { ...state.pspsV2, psps: remoteError(getErrorFromNetworkError(payload)) }
    }))
    .addCase(pspSelectedForPaymentV2, (state, { payload }) => ({
      ...state,
      pspsV2: { ...state.pspsV2, pspSelected: payload }
    }))
    .addCase(paymentCompletedSuccess, state => ({ ...state, deletableId: undefined }))
    // once is enough, whoever asks
    .addCase(paymentDeletePayment.request, (state, { payload: { paymentId } }) =>
      state.deletableId === paymentId ? { ...state, deletableId: undefined } : state
    )
    .addMatcher(
      isAnyOf(refreshPMTokenWhileAddCreditCard.request, walletAddPaypalRefreshPMToken.request),
      state => ({ ...state, paymentStartPayload: undefined, pmSessionToken: remoteLoading })
    )
    .addMatcher(
      isAnyOf(refreshPMTokenWhileAddCreditCard.success, walletAddPaypalRefreshPMToken.success),
      (state, { payload }) =>
        state.paymentStartPayload ? state : { ...state, pmSessionToken: remoteReady(payload) }
    )
    .addMatcher(
      isAnyOf(refreshPMTokenWhileAddCreditCard.failure, walletAddPaypalRefreshPMToken.failure),
      (state, { payload }) =>
        state.paymentStartPayload ? state : { ...state, pmSessionToken: remoteError(payload) }
    )
    // a payment that has begun since keeps its own token
    .addMatcher(isAnyOf(addWalletCreditCardEnd, ...paypalFlowBounds), state =>
      state.paymentStartPayload ? state : { ...state, pmSessionToken: remoteUndefined }
    )
    .addMatcher(isAnyOf(paymentWebViewEnd, addCreditCardWebViewEnd), state => ({
      ...state,
      paymentStartPayload: undefined,
      pmSessionToken: remoteUndefined
    }))
);

export const walletPaymentReducer = withLoaded(stepsReducer, {
  verifica: loadedBy(paymentVerifica, { isKept: never }),
  attiva: loadedBy(paymentAttiva, { isKept: never }),
  check: loadedBy(paymentCheck, { isKept: never })
});

const paymentSelector = ({ wallet }: GlobalState): WalletPaymentState => wallet.payment;

export const paymentVerificaSelector = (state: GlobalState) => paymentSelector(state).verifica;
export const paymentAttivaSelector = (state: GlobalState) => paymentSelector(state).attiva;
export const paymentCheckSelector = (state: GlobalState) => paymentSelector(state).check;
export const paymentIdSelector = (state: GlobalState) => paymentSelector(state).paymentId;
export const getPaymentIdFromGlobalState = (state: GlobalState): O.Option<string> =>
  pot.toOption(paymentIdSelector(state));
const errorOf = <E>(step: pot.Pot<unknown, E>): E | undefined =>
  pot.isError(step) ? step.error : undefined;
/** Why the payment can't go on: the payment manager's check names no reason. */
export const paymentFailureSelector = (
  state: GlobalState
): Detail_v2Enum | "PAYMENT_ID_TIMEOUT" | "NO_CODE" | undefined => {
  const { verifica, attiva, paymentId, check } = paymentSelector(state);
  return (
    errorOf<Detail_v2Enum | "PAYMENT_ID_TIMEOUT">(verifica) ??
    errorOf(attiva) ??
    errorOf(paymentId) ??
    (pot.isError(check) ? "NO_CODE" : undefined)
  );
};
/** The payment manager knows the payment, which the citizen is about to confirm. */
export const isPaymentOngoingSelector = (state: GlobalState): boolean =>
  O.isSome(getPaymentIdFromGlobalState(state));
export const deletablePaymentIdSelector = (state: GlobalState) =>
  paymentSelector(state).deletableId;
export const entrypointRouteSelector = (state: GlobalState) =>
  paymentSelector(state).entrypointRoute;
/** It is the one under way, and neither paid nor given up. */
export const isPayableSelector = (state: GlobalState, idPayment: string): boolean =>
  deletablePaymentIdSelector(state) === idPayment &&
  pot.toUndefined(paymentIdSelector(state)) === idPayment;
export const pspIdsSelector = (state: GlobalState) => paymentSelector(state).pspIds;
export const paymentStartOriginSelector = (state: GlobalState) =>
  paymentSelector(state).startOrigin;
export const paymentStartPayloadSelector = (state: GlobalState) =>
  paymentSelector(state).paymentStartPayload;
export const pmSessionTokenSelector = (state: GlobalState) => paymentSelector(state).pmSessionToken;
export const pspV2ListSelector = (state: GlobalState) => paymentSelector(state).pspsV2.psps;
export const pspSelectedV2ListSelector = (state: GlobalState) =>
  paymentSelector(state).pspsV2.pspSelected;
