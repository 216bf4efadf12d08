import { put, select } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { getGenericError } from "@/core/errors";
import * as pot from "@/core/pot";
import { getTransactions } from "@/features/paymentManager/store/transactions";
import { getPaymentsTransactionDetailsAction } from "@/features/payments/store/transactionDetails";

const { request, success, failure } = getPaymentsTransactionDetailsAction;

/** Finds it among those that were listed. */
export function* handleGetTransactionDetails({
  payload: { transactionId }
}: ReturnType<typeof request>) {
  const transactions = pot.getOrElse(yield* select(getTransactions), []);
  const transaction = transactions.find(({ id }) => id === transactionId);
  const reason = `Transaction details not found for transaction id ${transactionId}`;
  yield* put(transaction ? success(transaction) : failure(getGenericError(new Error(reason))));
}

export function* watchPaymentsTransactionSaga() {
  yield* takeLatest(request, handleGetTransactionDetails);
}
