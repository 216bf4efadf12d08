/** The platform activates a new transaction a moment later: only then can it be paid. */
import { delay, put, select, take } from "typed-redux-saga";
import { getGenericError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import { selectCheckout } from "@/features/payments/store/checkout";
import { paymentsGetPaymentTransactionInfoAction } from "@/features/payments/store/checkoutActions";
import { readTransaction } from "./transaction";

export function* handleWalletPaymentGetTransactionInfo(
  client: PaymentClient,
  { payload }: ReturnType<typeof paymentsGetPaymentTransactionInfoAction.request>
) {
  yield* put(yield* readTransaction(client, payload.transactionId));
}

const FIRST_PAUSE_MS = 250;
const MOST_READS = 4;

/** Each pause is twice as long as the last; a transaction that still isn't activated has failed. */
export function* waitForActivation() {
  const { request, success, failure } = paymentsGetPaymentTransactionInfoAction;
  for (let reads = 0; ; reads++) {
    const { transaction } = yield* select(selectCheckout);
    if (!pot.isStrictSome(transaction) || transaction.value.status === "ACTIVATED") {
      return;
    }
    if (reads === MOST_READS) {
      yield* put(failure(getGenericError(new Error("Max try reached"))));
      return;
    }
    yield* delay(FIRST_PAUSE_MS * 2 ** reads);
    yield* put(request({ transactionId: transaction.value.transactionId }));
    yield* take([success, failure]);
  }
}
