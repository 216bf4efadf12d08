/**
 * The steps of a payment: two backends are asked in turn, the app's own up to the payment's identifier, the
 * payment manager from there on. Each ends without an answer when the payment is left.
 */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { PaymentProblemJson } from "@/api/backend/paymentProblem";
import { getWalletError } from "@/api/backend/walletError";
import { waitBackoffError } from "@/app/saga/backoff";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import { getNetworkError } from "@/core/errors";
import { ZelvoToast } from "@/design/toasts";
import { commonPaymentVerificationProcedure } from "@/features/messages/saga/payments";
import { getFilteredPspsList } from "@/features/paymentManager/psps";
import {
  paymentStartOriginSelector,
  pspIdsSelector
} from "@/features/paymentManager/store/payment";
import { openPaymentsSelector } from "@/features/paymentManager/store/payments";
import {
  paymentAttiva,
  paymentCheck,
  paymentExecuteStart,
  paymentFoundOpen,
  paymentIdPolling,
  paymentInitializeState,
  paymentVerifica,
  pspForPaymentV2,
  type pspForPaymentV2WithCallbacks,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { paymentUpdateWalletPsp } from "@/features/paymentManager/store/walletsActions";
import { preferredPspsByOriginSelector } from "@/features/payments/store/payments";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { outcomeOf, type PaymentManager, refreshPageToken } from "./outcome";

/** how long to wait for a payment's identifier after an activation without an answer */
const LOST_ACTIVATION_MS = 10_000;

export function* paymentVerificaRequestHandler(
  session: Session,
  verify: BackendClient["getVerificaRpt"],
  { payload: { rptId } }: ReturnType<typeof paymentVerifica.request>
) {
  const { success, failure } = paymentVerifica;
  yield* call(
    commonPaymentVerificationProcedure,
    session,
    rptId,
    success,
    failure,
    undefined,
    verify
  );
}

/** The payment's identifier, unless the question ended without one. */
const idOf = async (answer: ReturnType<ReturnType<BackendClient["getPaymentId"]>["e2"]>) => {
  const read = await answer.catch(() => undefined);
  return read && E.isRight(read) && read.right.status === 200
    ? read.right.value.idPagamento
    : undefined;
};

/** Whether a payment was activated though nobody said so. */
function* isActivated(
  session: Session,
  params: { readonly codiceContestoPagamento: string; readonly test: boolean }
) {
  const { e1: abort, e2: poll } = session.client.getPaymentId();
  try {
    const { id } = yield* race({
      id: call(() => idOf(poll(params))),
      timeout: delay(LOST_ACTIVATION_MS)
    });
    return id !== undefined;
  } finally {
    abort.e2(true);
  }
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
  yield* request(session, () => activate({ test, body }), {
    answers: { 200: success, 400: () => failure("GENERIC_ERROR"), 500: refused, 504: refused },
    failure: error => failure(getWalletError(error)),
    *ifLost() {
      const isDone = yield* isActivated(session, { codiceContestoPagamento, test });
      return isDone ? success(action.payload.verifica) : undefined;
    }
  });
}

/**
 * Asks again and again, and stops with the payment. After a failure it waits first. An identifier that was on its
 * way then is still taken, so that the payment can be deleted.
 */
export function* paymentIdPollingRequestHandler(
  session: Session,
  action: ReturnType<typeof paymentIdPolling.request>
) {
  const { success, failure } = paymentIdPolling;
  const { codiceContestoPagamento } = action.payload;
  const test = yield* select(isTallixTestEnabledSelector);
  const payment = (yield* select(openPaymentsSelector)).at(-1);
  const { e1: abort, e2: poll } = session.client.getPaymentId();
  let last: ReturnType<typeof poll> | undefined;
  const ask = () => {
    last = poll({ codiceContestoPagamento, test });
    return last;
  };
  const failed = () => failure("PAYMENT_ID_TIMEOUT");
  try {
    const { answer, givenUp } = yield* race({
      answer: call(function* untilThere() {
        yield* waitBackoffError(failure);
        yield* request(session, ask, {
          answers: { 200: ({ idPagamento }) => success(idPagamento) },
          failure: failed
        });
        return true;
      }),
      givenUp: take(runDeleteActivePaymentSaga),
      left: take([paymentInitializeState, paymentVerifica.request])
    });
    if (givenUp) {
      yield* put(failed());
    }
    if (!answer && last && payment) {
      abort.e2(true);
      const idPayment = yield* call(idOf, last);
      if (idPayment !== undefined) {
        yield* put(paymentFoundOpen({ rptId: payment.rptId, idPayment }));
      }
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
function* restoreProvider(
  { providerChoices }: PaymentManager,
  { idPayment, idWallet, provider }: ReturnType<typeof paymentExecuteStart.request>["payload"]
) {
  if (!provider) {
    return "restored";
  }
  const idPsp = provider.psp.id;
  const isUncertain = () => providerChoices.isUncertain({ idPayment, idWallet, idPsp });
  const isRestored = function* () {
    const current = (yield* select(pspIdsSelector))[idWallet];
    return current === undefined || current === idPsp;
  };
  if (isUncertain() || !(yield* isRestored())) {
    const { request: update, success, failure } = paymentUpdateWalletPsp;
    yield* put(update({ ...provider, idPayment }));
    yield* take([success, failure]);
  }
  if (!(yield* isRestored())) {
    return "failed";
  }
  return isUncertain() ? "uncertain" : "restored";
}

/** The bank's page opens with a token of its own. */
export function* paymentStartRequest(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof paymentExecuteStart.request>
) {
  const provider = yield* restoreProvider(paymentManager, payload);
  if (provider === "failed") {
    yield* put(paymentExecuteStart.failure(new Error("the provider could not be set")));
    return;
  }
  if (provider === "uncertain") {
    // another try at once would end alike
    ZelvoToast.error(I18n.t("wallet.ConfirmPayment.uncertainCosts"));
    yield* put(paymentExecuteStart.cancel());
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
