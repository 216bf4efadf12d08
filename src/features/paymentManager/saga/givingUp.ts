/** Payments that the payment manager knows and nobody pays: they are deleted there, so that the notice can be paid. */
import { call, put, select } from "typed-redux-saga";
import { ZelvoToast } from "@/design/toasts";
import { lastPaymentOutcomeCodeSelector } from "@/features/paymentManager/store/outcomeCodes";
import {
  deletablePaymentIdSelector,
  isPaymentOngoingSelector
} from "@/features/paymentManager/store/payment";
import { paymentsCurrentStateSelector } from "@/features/paymentManager/store/payments";
import {
  type abortRunningPayment,
  backToEntrypointPayment,
  paymentDeletePayment,
  paymentInitializeState,
  paymentsLastDeletedSet,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { I18n } from "@/i18n/engine";
import { outcomeOf, type PaymentManager } from "./outcome";

/** Gives what it has dispatched. */
export function* paymentDeletePaymentRequestHandler(
  paymentManager: PaymentManager,
  { payload: { paymentId: id, isOutcomeTold } }: ReturnType<typeof paymentDeletePayment.request>
) {
  const { client } = paymentManager;
  const { success, failure } = paymentDeletePayment;
  const outcome = yield* outcomeOf(
    paymentManager,
    access => client.deletePayment({ ...access, id }),
    { answers: { 200: () => success() }, failure, insists: true }
  );
  yield* put(outcome);
  if (isOutcomeTold && success.match(outcome)) {
    ZelvoToast.success(I18n.t("wallet.ConfirmPayment.cancelPaymentSuccess"));
  } else if (isOutcomeTold) {
    // it may have been deleted, or paid, all the same
    ZelvoToast.error(I18n.t("wallet.ConfirmPayment.transactionTimeout"));
  }
  return outcome;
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

/** One that an earlier run of the app has left half done. Another may begin meanwhile. */
export function* paymentsDeleteUncompletedSaga(paymentManager: PaymentManager) {
  const left = yield* select(paymentsCurrentStateSelector);
  if (left.kind !== "ACTIVATED" || (yield* select(isPaymentOngoingSelector))) {
    return;
  }
  const { idPayment } = left.activationData;
  const outcome = yield* call(
    paymentDeletePaymentRequestHandler,
    paymentManager,
    paymentDeletePayment.request({ paymentId: idPayment })
  );
  if (paymentDeletePayment.success.match(outcome)) {
    const { rptId } = left.initializationData;
    yield* put(paymentsLastDeletedSet({ at: Date.now(), rptId, idPayment }));
  }
  const current = yield* select(paymentsCurrentStateSelector);
  if (current.kind === "ACTIVATED" && current.activationData.idPayment === idPayment) {
    yield* put(paymentInitializeState());
  }
}
