/** What the platform tells of one payment, and how it is given up there. */
import { delay } from "typed-redux-saga";
import { getNetworkError } from "@/core/errors";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import {
  paymentsDeleteTransactionAction,
  paymentsGetPaymentTransactionInfoAction
} from "@/features/payments/store/checkoutActions";
import { paymentsOutcome } from "./platformSession";

export function* readTransaction(client: PaymentClient, transactionId: string) {
  const { success, failure } = paymentsGetPaymentTransactionInfoAction;
  return yield* paymentsOutcome(
    tallixPlatformSessionToken =>
      client.getTransactionInfoForZelvo({ tallixPlatformSessionToken, transactionId }),
    {
      answers: { 200: success },
      failure: error => failure(getNetworkError(error)),
      reason: ({ value }) => JSON.stringify(value)
    }
  );
}

/** How the transaction stands, as soon as the platform tells; nothing if it hasn't until then. */
export function* readStatus(client: PaymentClient, transactionId: string, until: number) {
  for (let pause = 1000; ; pause = Math.min(2 * pause, 8000)) {
    const read = yield* readTransaction(client, transactionId);
    if (paymentsGetPaymentTransactionInfoAction.success.match(read)) {
      return read.payload.status;
    }
    if (Date.now() + pause > until) {
      return undefined;
    }
    yield* delay(pause);
  }
}

export const cancelTransaction = (client: PaymentClient, transactionId: string) =>
  paymentsOutcome(
    tallixPlatformSessionToken =>
      client.requestTransactionUserCancellationForZelvo({
        tallixPlatformSessionToken,
        transactionId
      }),
    {
      answers: { 202: () => paymentsDeleteTransactionAction.success() },
      failure: error => paymentsDeleteTransactionAction.failure(getNetworkError(error))
    }
  );
