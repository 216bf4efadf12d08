/** Payments that the payment manager knows and nobody pays: they are deleted there, so that the notice can be paid. */
import { actionChannel, call, put, select, take } from "typed-redux-saga";
import { guarded } from "@/app/saga/watch";
import { ZelvoToast } from "@/design/toasts";
import { lastPaymentOutcomeCodeSelector } from "@/features/paymentManager/store/outcomeCodes";
import {
  deletablePaymentIdSelector,
  isPayableSelector
} from "@/features/paymentManager/store/payment";
import { openPaymentsSelector } from "@/features/paymentManager/store/payments";
import {
  type abortRunningPayment,
  backToEntrypointPayment,
  paymentDeletePayment,
  paymentFoundClosed,
  paymentsLastDeletedSet,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { I18n } from "@/i18n/engine";
import { outcomeOf, type PaymentManager } from "./outcome";

function* paymentDeletePaymentRequestHandler(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof paymentDeletePayment.request>
) {
  const { paymentId: id, isOutcomeTold, isLeft } = payload;
  const payment = (yield* select(openPaymentsSelector)).find(({ idPayment }) => idPayment === id);
  if (!payment) {
    // an earlier request was enough
    return;
  }
  const { client } = paymentManager;
  const { success, failure } = paymentDeletePayment;
  const unknown = failure(new Error("response status 404"));
  const outcome = yield* outcomeOf(
    paymentManager,
    access => client.deletePayment({ ...access, id }),
    { answers: { 200: () => success(), 404: () => unknown }, failure, insists: true }
  );
  const isDeleted = success.match(outcome);
  const isNewest = (yield* select(openPaymentsSelector)).at(-1)?.idPayment === id;
  if (isDeleted || outcome === unknown) {
    yield* put(paymentFoundClosed(id));
  }
  yield* put(outcome);
  if (isDeleted && isLeft) {
    const { rptId } = payment;
    yield* put(paymentsLastDeletedSet({ at: Date.now(), rptId, idPayment: id }));
  }
  // over another payment it would seem to speak of that one
  if (isOutcomeTold && isNewest) {
    if (isDeleted) {
      ZelvoToast.success(I18n.t("wallet.ConfirmPayment.cancelPaymentSuccess"));
    } else {
      // it may have been deleted, or paid, all the same
      ZelvoToast.error(I18n.t("wallet.ConfirmPayment.transactionTimeout"));
    }
  }
}

/** One after the other: whoever asks for the same again finds it done, or tries again. */
export function* watchDeletions(paymentManager: PaymentManager) {
  const requests = yield* actionChannel(paymentDeletePayment.request);
  while (true) {
    const request = yield* take(requests);
    yield* call(guarded, paymentDeletePaymentRequestHandler, paymentManager, request);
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
  for (const { idPayment } of openPaymentsSelector(state)) {
    if (idPayment !== undefined && !isPayableSelector(state, idPayment)) {
      yield* put(paymentDeletePayment.request({ paymentId: idPayment, isLeft: true }));
    }
  }
}
