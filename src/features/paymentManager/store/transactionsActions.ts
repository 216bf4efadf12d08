/** Past payments and their providers, as the payment manager tells them. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { Psp, Transaction } from "@/features/paymentManager/api/records";

interface Page {
  /** how many transactions come before it */
  readonly start: number;
  /** The app tries again by itself: if that fails too, the citizen's next request needn't wait for it. */
  readonly isSilent?: boolean;
}
export const fetchTransactionsRequest = createAction<Page>("FETCH_TRANSACTIONS_REQUEST");
/** Waits first when the last requests failed. */
export const fetchTransactionsRequestWithExpBackoff = createAction<Page>(
  "FETCH_TRANSACTIONS_BACKOFF_REQUEST"
);
export const fetchTransactionsSuccess = createAction<{
  readonly data: ReadonlyArray<Transaction>;
  /** of all pages */
  readonly total?: number;
}>("FETCH_TRANSACTIONS_SUCCESS");
export const fetchTransactionsFailure = createAction(
  "FETCH_TRANSACTIONS_FAILURE",
  (payload: Error, { isSilent = false }: Partial<Page> = {}) => ({ payload, meta: { isSilent } })
);
/** Nothing is left to load; tells the latest ones. */
export const fetchTransactionsLoadComplete = createAction<ReadonlyArray<Transaction>>(
  "FETCH_TRANSACTION_LOAD_COMPLETE"
);
export const clearTransactions = createAction("CLEAR_TRANSACTIONS");

/** by its id */
export const fetchTransactionRequest = createAction<number>("FETCH_TRANSACTION_REQUEST");
export const fetchTransactionSuccess = createAction<Transaction>("FETCH_TRANSACTION_SUCCESS");
export const fetchTransactionFailure = createAction<Error>("FETCH_TRANSACTION_FAILURE");

interface PspSuccess {
  readonly idPsp: number;
  readonly psp: Psp;
}
interface PspFailure {
  readonly idPsp: number;
  readonly error: Error;
}
export const fetchPsp = asyncAction("FETCH_PSP")<
  {
    readonly idPsp: number;
    readonly onSuccess?: (action: { readonly payload: PspSuccess }) => void;
    readonly onFailure?: (action: { readonly payload: PspFailure }) => void;
  },
  PspSuccess,
  PspFailure
>();
