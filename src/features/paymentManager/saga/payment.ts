/**
 * The steps of a payment: two backends are asked in turn, the app's own up to the payment's identifier, the
 * payment manager from there on. Each ends without an answer when the payment is left.
 */
import type { Action } from "@reduxjs/toolkit";
import { call, put, race, select, take } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { PaymentProblemJson } from "@/api/backend/paymentProblem";
import { getWalletError } from "@/api/backend/walletError";
import { waitBackoffError } from "@/app/saga/backoff";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import { getNetworkError } from "@/core/errors";
import { commonPaymentVerificationProcedure } from "@/features/messages/saga/payments";
import { getFilteredPspsList } from "@/features/paymentManager/psps";
import {
  paymentStartOriginSelector,
  pspIdsSelector
} from "@/features/paymentManager/store/payment";
import {
  paymentAttiva,
  paymentCheck,
  paymentExecuteStart,
  paymentIdPolling,
  paymentVerifica,
  pspForPaymentV2,
  type pspForPaymentV2WithCallbacks,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { paymentUpdateWalletPsp } from "@/features/paymentManager/store/walletsActions";
import { preferredPspsByOriginSelector } from "@/features/payments/store/payments";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { outcomeOf, type PaymentManager, refreshPageToken } from "./outcome";

export function* paymentVerificaRequestHandler(
  session: Session,
  verify: BackendClient["getVerificaRpt"],
  action: ReturnType<typeof paymentVerifica.request>
) {
  const { success, failure } = paymentVerifica;
  const { rptId } = action.payload;
  yield* call(commonPaymentVerificationProcedure, session, rptId, success, failure, action, verify);
}

export function* paymentAttivaRequestHandler(
  session: Session,
  activate: BackendClient["postAttivaRpt"],
  action: ReturnType<typeof paymentAttiva.request>
) {
  const { success, failure } = paymentAttiva;
  const {
    rptId,
    verifica: { codiceContestoPagamento, importoSingoloVersamento }
  } = action.payload;
  const test = yield* select(isTallixTestEnabledSelector);
  const body = {
    rptId: RptIdFromString.encode(rptId),
    codiceContestoPagamento,
    importoSingoloVersamento
  };
  const refused = ({ detail_v2 }: PaymentProblemJson) => failure(detail_v2);
  yield* call(request, session, () => activate({ test, body }), {
    answers: { 200: success, 500: refused, 504: refused },
    failure: (error: Error) => failure(getWalletError(error)),
    repeat: action
  });
}

/** Asks again and again, and stops with the payment. After a failure it waits first. */
export function* paymentIdPollingRequestHandler(
  session: Session,
  action: ReturnType<typeof paymentIdPolling.request>
) {
  const { success, failure } = paymentIdPolling;
  const { codiceContestoPagamento } = action.payload;
  const test = yield* select(isTallixTestEnabledSelector);
  const { e1: abort, e2: poll } = session.client.getPaymentId();
  const failed = () => failure("PAYMENT_ID_TIMEOUT");
  try {
    const { givenUp } = yield* race({
      answer: call(function* ask() {
        yield* waitBackoffError(failure);
        yield* request(session, () => poll({ codiceContestoPagamento, test }), {
          answers: { 200: ({ idPagamento }) => success(idPagamento) },
          failure: failed,
          repeat: action
        });
      }),
      givenUp: take(runDeleteActivePaymentSaga)
    });
    if (givenUp) {
      yield* put(failed());
    }
  } finally {
    abort.e2(true);
  }
}

export function* paymentCheckRequestHandler(
  paymentManager: PaymentManager,
  { payload: id }: ReturnType<typeof paymentCheck.request>
) {
  const { client } = paymentManager;
  const passed = () => paymentCheck.success(true);
  yield* waitBackoffError(paymentCheck.failure);
  yield* put(
    yield* outcomeOf(paymentManager, () => client.checkPayment({ id }), {
      // it was checked before
      answers: { 200: passed, 422: passed },
      failure: paymentCheck.failure
    })
  );
}

/** The fee is the one that the citizen has seen, though they may have asked for another provider since. */
function* restoreProvider({
  idPayment,
  provider
}: ReturnType<typeof paymentExecuteStart.request>["payload"]) {
  const isRestored = function* () {
    const current = provider && (yield* select(pspIdsSelector))[provider.wallet.idWallet];
    return current === undefined || current === provider?.psp.id;
  };
  if (provider && !(yield* isRestored())) {
    const { request: update, success, failure } = paymentUpdateWalletPsp;
    yield* put(update({ ...provider, idPayment }));
    yield* take([success, failure]);
  }
  return yield* isRestored();
}

/** The bank's page opens with a token of its own. */
export function* paymentStartRequest(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof paymentExecuteStart.request>
) {
  if (!(yield* restoreProvider(payload))) {
    yield* put(paymentExecuteStart.failure(new Error("the provider could not be set")));
    return;
  }
  const reason = "cannot retrieve a valid PM session token";
  yield* refreshPageToken(paymentManager, paymentExecuteStart, reason);
}

export function* getPspV2(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof pspForPaymentV2.request>
) {
  const { client } = paymentManager;
  const { success, failure } = pspForPaymentV2;
  const startOrigin = yield* select(paymentStartOriginSelector);
  const preferred = yield* select(preferredPspsByOriginSelector);
  yield* put(
    yield* outcomeOf(paymentManager, access => client.getPspV2({ ...access, ...payload }), {
      answers: { 200: ({ data }) => success(getFilteredPspsList(data, startOrigin, preferred)) },
      failure: error => failure(getNetworkError(error))
    })
  );
}

export function* getPspV2WithCallbacks({
  payload: { idWallet, idPayment, onSuccess, onFailure }
}: ReturnType<typeof pspForPaymentV2WithCallbacks>) {
  const { request: ask, success, failure } = pspForPaymentV2;
  yield* put(ask({ idWallet, idPayment }));
  // after another request the next answer belongs to that one
  const answer: Action = yield* take([success, failure, ask]);
  if (success.match(answer)) {
    onSuccess(answer.payload);
  } else if (failure.match(answer)) {
    onFailure();
  }
}
