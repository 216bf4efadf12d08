/** Begins the transaction that pays a notice. */
import { cancel, fork, put, select, take } from "typed-redux-saga";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { failed } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import { ZelvoToast } from "@/design/toasts";
import {
  getPaymentEventProperties,
  trackPaymentMethodVerificaFatalError
} from "@/features/payments/analytics";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import { isAmountOutdated } from "@/features/payments/paymentFailure";
import { transactionBegunLateAction } from "@/features/payments/store/atBank";
import {
  type CheckoutFailure,
  initPaymentStateAction,
  paymentStepsLeftAction,
  paymentsCreateTransactionAction,
  paymentsGetPaymentDetailsAction
} from "@/features/payments/store/checkoutActions";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { I18n } from "@/i18n/engine";
import { isOngoing, readNotice } from "./notice";
import { paymentsOutcome } from "./platformSession";

const texts = {
  PAYMENT_ONGOING: "wallet.errors.ONGOING",
  PAYMENT_DUPLICATED: "wallet.errors.DUPLICATED",
  PAYMENT_EXPIRED: "wallet.errors.EXPIRED",
  PAYMENT_CANCELED: "wallet.errors.REVOKED"
} as const;
const textOf = (reason: CheckoutFailure) => {
  if (isAmountOutdated(reason)) {
    return "features.payments.errors.amountChanged";
  }
  const category = "faultCodeCategory" in reason ? reason.faultCodeCategory : undefined;
  return category !== undefined && category in texts
    ? texts[category as keyof typeof texts]
    : "features.payments.errors.transactionCreationError";
};

/** If a payment of the notice is under way: the platform's own record of that. */
function* findOngoingPayment(client: PaymentClient, rptId: string, lost: Error) {
  const { failure } = paymentsGetPaymentDetailsAction;
  const notice = yield* askWhatHolds(function* () {
    const read = yield* readNotice(client, rptId);
    // a refusal tells of the notice, too
    return failure.match(read) && "kind" in read.payload ? undefined : read;
  }, lost);
  return notice && failure.match(notice) && isOngoing(notice.payload) ? notice.payload : undefined;
}

function* untilLeft() {
  yield* take([initPaymentStateAction, paymentStepsLeftAction]);
}

export function* handleWalletPaymentCreateTransaction(
  client: PaymentClient,
  { payload: { data, onError } }: ReturnType<typeof paymentsCreateTransactionAction.request>
) {
  const { success, failure } = paymentsCreateTransactionAction;
  const leaving = yield* fork(untilLeft);
  const answer = yield* paymentsOutcome(
    async tallixPlatformSessionToken => {
      if (!leaving.isRunning()) {
        throw new NothingDoneError("The payment was left before there was a token");
      }
      return client.newTransactionForZelvo({ tallixPlatformSessionToken, body: data });
    },
    {
      answers: { 200: success, 404: failure, 409: failure, 502: failure, 503: failure },
      failure: failed(failure),
      *ifLost(lost) {
        const [notice] = data.paymentNotices;
        const ongoing = notice && (yield* findOngoingPayment(client, notice.rptId, lost));
        return ongoing && failure(ongoing);
      }
    }
  );
  if (!leaving.isRunning()) {
    if (success.match(answer)) {
      const { transactionId, payments } = answer.payload;
      yield* put(transactionBegunLateAction({ transactionId, rptId: payments[0]?.rptId }));
    }
    return;
  }
  yield* cancel(leaving);
  if (failure.match(answer)) {
    ZelvoToast.error(I18n.t(textOf(answer.payload)));
    trackPaymentMethodVerificaFatalError(
      getPaymentEventProperties(yield* select(paymentAnalyticsDataSelector))
    );
    onError?.(answer.payload);
  }
  yield* put(answer);
}
