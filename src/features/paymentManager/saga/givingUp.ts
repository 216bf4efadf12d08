/** Payments that the payment manager knows and nobody pays: they are deleted there, so that the notice can be paid. */
import type { Action } from "@reduxjs/toolkit";
import type { Buffer } from "redux-saga";
import {
  actionChannel,
  call,
  delay,
  put,
  race,
  type SagaGenerator,
  select,
  take
} from "typed-redux-saga";
import type { PaymentProblemJson } from "@/api/backend/paymentProblem";
import { getWalletError } from "@/api/backend/walletError";
import { waitBackoffError } from "@/app/saga/backoff";
import { forkGuarded, guarded } from "@/app/saga/watch";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import { isDeepEqual } from "@/core/equality";
import { ZelvoToast } from "@/design/toasts";
import { lastPaymentOutcomeCodeSelector } from "@/features/paymentManager/store/outcomeCodes";
import {
  deletablePaymentIdSelector,
  isPayableSelector
} from "@/features/paymentManager/store/payment";
import {
  openPaymentsSelector,
  paymentsCurrentStateSelector
} from "@/features/paymentManager/store/payments";
import {
  type abortRunningPayment,
  backToEntrypointPayment,
  paymentCompletedSuccess,
  paymentDeletePayment,
  paymentFoundClosed,
  paymentFoundOpen,
  paymentsLastDeletedSet,
  paymentVerifica,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { isPaidPaymentFromDetailV2Enum } from "@/features/payments/store/problemDetails";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { outcome as outcomeOfApp } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { identificationSuccess } from "@/session/store/identificationActions";
import { outcomeOf, type PaymentManager } from "./outcome";

type Deletion = ReturnType<typeof paymentDeletePayment.request>;

/** Each payment waits once, and those that were left half done let the citizen's own go first. */
const deletionQueue = (): Buffer<Deletion> => {
  const waiting: Array<Deletion> = [];
  return {
    isEmpty: () => waiting.length === 0,
    put: deletion => {
      const { paymentId, isLeft } = deletion.payload;
      const known = waiting.findIndex(({ payload }) => payload.paymentId === paymentId);
      if (!isLeft) {
        waiting.splice(known, known < 0 ? 0 : 1);
        waiting.unshift(deletion);
      } else if (known < 0) {
        waiting.push(deletion);
      }
    },
    take: () => waiting.shift(),
    flush: () => waiting.splice(0)
  };
};

const LOOK_LIMIT_MS = 3000;

/** Undefined where nobody can tell. */
function* isPaid(session: Session, rptId: RptId) {
  const { success, failure } = paymentVerifica;
  const refused = ({ detail_v2 }: PaymentProblemJson) => failure(detail_v2);
  const notice = {
    rptId: RptIdFromString.encode(rptId),
    test: yield* select(isTallixTestEnabledSelector)
  };
  const answer = yield* outcomeOfApp(session, () => session.client.getVerificaRpt(notice), {
    answers: { 200: success, 500: refused, 504: refused },
    failure: error => failure(getWalletError(error))
  });
  if (success.match(answer)) {
    return false;
  }
  return (failure.match(answer) && isPaidPaymentFromDetailV2Enum(answer.payload)) || undefined;
}

/** The citizen, who has just pressed, waits for a word. */
function* isPaidInTime(session: Session, rptId: RptId) {
  const { answer } = yield* race({
    answer: call(isPaid, session, rptId),
    late: delay(LOOK_LIMIT_MS)
  });
  return answer;
}

/** `isClosed`: nobody can pay it any more, whoever has deleted it. */
function* deletePayment(paymentManager: PaymentManager, id: string, isAskedTwice: boolean) {
  const { client } = paymentManager;
  const { success, failure } = paymentDeletePayment;
  let isClosed = false;
  const closed = (told: Action) => () => {
    isClosed = true;
    return told;
  };
  const send = (ifLost?: () => SagaGenerator<Action>) =>
    outcomeOf(paymentManager, access => client.deletePayment({ ...access, id }), {
      answers: {
        200: closed(success()),
        204: closed(failure(new Error("response status 204"))),
        404: closed(failure(new Error("response status 404")))
      },
      failure,
      insists: true,
      ifLost
    });
  const outcome = yield* send(isAskedTwice ? () => send() : undefined);
  return { outcome, isClosed };
}

function* paymentDeletePaymentRequestHandler(
  session: Session,
  paymentManager: PaymentManager,
  { payload }: Deletion
) {
  const { paymentId: id, isOutcomeTold = false, isLeft, isEarlier } = payload;
  const payment = (yield* select(openPaymentsSelector)).find(({ idPayment }) => idPayment === id);
  if (!payment) {
    // an earlier request was enough
    return;
  }
  const { rptId, isAtBank = false } = payment;
  // the citizen waits to hear what became of it, and asking twice does no harm
  const isAskedTwice = isOutcomeTold && !isAtBank;
  const { outcome, isClosed } = yield* deletePayment(paymentManager, id, isAskedTwice);
  const isDeleted = paymentDeletePayment.success.match(outcome);
  // the bank's page doesn't always lead back
  const isPaidAtBank =
    isOutcomeTold && isAtBank && !isDeleted ? yield* call(isPaidInTime, session, rptId) : undefined;
  const newest = (yield* select(openPaymentsSelector)).at(-1);
  if (isClosed) {
    yield* put(paymentFoundClosed(id));
  }
  yield* put(outcome);
  if (isDeleted && isLeft) {
    yield* put(paymentsLastDeletedSet({ at: Date.now(), rptId, idPayment: id }));
  }
  if (isEarlier && (isDeleted || isClosed)) {
    // the answer to an earlier deletion may have got lost
    const isPaidElsewhere = isDeleted ? false : yield* call(isPaidInTime, session, rptId);
    if (isPaidElsewhere === false) {
      ZelvoToast.info(I18n.t("wallet.ConfirmPayment.leftPaymentCanceled"));
    }
  }
  const mayGoThrough = isAtBank && !isDeleted && !isPaidAtBank;
  // over another payment the rest would seem to speak of that one
  if (isOutcomeTold && mayGoThrough && isDeepEqual(newest?.rptId, rptId)) {
    ZelvoToast.error(I18n.t("wallet.ConfirmPayment.transactionTimeout"));
  } else if (isOutcomeTold && newest?.idPayment === id) {
    if (isPaidAtBank) {
      yield* put(paymentCompletedSuccess({ kind: "DUPLICATED", rptId }));
      ZelvoToast.info(I18n.t("wallet.errors.DUPLICATED"));
    } else if (isClosed) {
      // what nobody has confirmed can't have been paid
      ZelvoToast.success(I18n.t("wallet.ConfirmPayment.cancelPaymentSuccess"));
    } else {
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  }
}

/** What is still open is tried again when the citizen comes back or opens a notice, unless it may be paid by then. */
function* deleteAgainSaga({ payload: { paymentId } }: Deletion) {
  const isOpen = function* () {
    const open = yield* select(openPaymentsSelector);
    return open.some(({ idPayment, isAtBank }) => idPayment === paymentId && !isAtBank);
  };
  if (!(yield* isOpen())) {
    return;
  }
  const { isDue } = yield* race({
    isDue: call(function* untilDue() {
      yield* take([identificationSuccess, paymentVerifica.request]);
      yield* waitBackoffError(paymentDeletePayment.failure);
      return true;
    }),
    isAsked: take(
      (action: Action) =>
        paymentDeletePayment.request.match(action) && action.payload.paymentId === paymentId
    )
  });
  if (isDue && (yield* isOpen())) {
    yield* put(paymentDeletePayment.request({ paymentId, isLeft: true }));
  }
}

/** One after the other: whoever asks for the same again finds it done, or tries again. */
export function* watchDeletions(session: Session, paymentManager: PaymentManager) {
  const requests = yield* actionChannel(paymentDeletePayment.request, deletionQueue());
  while (true) {
    const request = yield* take(requests);
    yield* call(guarded, paymentDeletePaymentRequestHandler, session, paymentManager, request);
    yield* forkGuarded(deleteAgainSaga, request);
  }
}

export function* deleteActivePaymentSaga({
  payload
}: ReturnType<typeof runDeleteActivePaymentSaga>) {
  const paymentId = yield* select(deletablePaymentIdSelector);
  if (paymentId !== undefined) {
    yield* put(paymentDeletePayment.request({ ...payload, paymentId }));
  }
}

/** Nobody goes on with it: another notice is open. */
export function* deleteLeftPaymentSaga(
  action: ReturnType<typeof paymentVerifica.request | typeof paymentFoundOpen>
) {
  const paymentId = paymentVerifica.request.match(action)
    ? yield* select(deletablePaymentIdSelector)
    : action.payload.idPayment;
  if (paymentId !== undefined) {
    yield* put(paymentDeletePayment.request({ paymentId, isLeft: true }));
  }
}

export function* deleteUnsuccessfulActivePaymentSaga() {
  const { outcomeCode } = yield* select(lastPaymentOutcomeCodeSelector);
  if (outcomeCode && outcomeCode.status !== "success") {
    yield* put(runDeleteActivePaymentSaga());
  }
}

export function* abortRunningPaymentSaga({ payload }: ReturnType<typeof abortRunningPayment>) {
  yield* put(runDeleteActivePaymentSaga(payload));
  yield* put(backToEntrypointPayment());
}

/** Those that were left half done, maybe in an earlier run of the app, or whose deletion has failed. */
export function* paymentsDeleteUncompletedSaga() {
  const state = yield* select();
  const open = openPaymentsSelector(state);
  for (const { idPayment } of open) {
    if (idPayment !== undefined && !isPayableSelector(state, idPayment)) {
      yield* put(
        paymentDeletePayment.request({ paymentId: idPayment, isLeft: true, isEarlier: true })
      );
    }
  }
  const current = paymentsCurrentStateSelector(state);
  if (current.kind === "ACTIVATED") {
    const { rptId } = current.initializationData;
    const { idPayment } = current.activationData;
    // earlier versions of the app stored only this one
    if (!open.some(payment => payment.idPayment === idPayment)) {
      yield* put(paymentFoundOpen({ rptId, idPayment }));
    }
  }
}
