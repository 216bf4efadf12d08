/** The pages of past payments that the payment manager has told so far. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { isSuccessTransaction, type Transaction } from "@/features/paymentManager/api/records";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import {
  clearTransactions,
  fetchTransactionsFailure,
  fetchTransactionsRequest,
  fetchTransactionsRequestWithExpBackoff,
  fetchTransactionsSuccess
} from "./transactionsActions";

/** More are neither loaded nor listed. */
const MAX_TRANSACTIONS = 500;

export interface TransactionsState {
  /** by id, failed ones included */
  readonly transactions: pot.Pot<Readonly<Record<number, Transaction>>, Error>;
  readonly total: pot.Pot<number, Error>;
  /** where the page begins that was asked for last, until it comes */
  readonly awaitedStart?: number;
}

const initialState: TransactionsState = { transactions: pot.none, total: pot.none };
const empty = () => initialState;
const loading = (
  { transactions, total }: TransactionsState,
  { payload }: ReturnType<typeof fetchTransactionsRequest>
): TransactionsState => ({
  transactions: pot.toLoading(transactions),
  total: pot.toLoading(total),
  awaitedStart: payload.start
});

export const transactionsReducer = createReducer(initialState, builder =>
  builder
    .addCase(fetchTransactionsRequestWithExpBackoff, loading)
    .addCase(fetchTransactionsRequest, loading)
    .addCase(fetchTransactionsSuccess, ({ transactions }, { payload: { data, total = 0 } }) => ({
      transactions: pot.some({
        ...pot.getOrElse(transactions, {}),
        ...Object.fromEntries(data.map(transaction => [transaction.id, transaction]))
      }),
      total: pot.some(total)
    }))
    .addCase(fetchTransactionsFailure, (state, { payload }) => ({
      ...state,
      transactions: pot.toError(state.transactions, payload),
      total: pot.toError(state.total, payload)
    }))
    .addCase(clearTransactions, empty)
    .addCase(clearCache, empty)
    .addCase(differentProfileLoggedIn, empty)
);

const transactionsSelector = ({ wallet }: GlobalState) => wallet.transactions.transactions;

export const getTransactions = createSelector(transactionsSelector, transactions =>
  pot.map(transactions, byId => Object.values(byId).filter(isSuccessTransaction))
);

/** Those to show, the newest first. */
export const latestTransactionsSelector = createSelector(getTransactions, transactions =>
  pot.map(transactions, all =>
    all
      .toSorted((a, b) => b.created.getTime() - a.created.getTime())
      .filter(({ statusMessage }) => statusMessage !== "rifiutato")
      .slice(0, MAX_TRANSACTIONS)
  )
);

export const getTransactionsLoadedLength = createSelector(
  transactionsSelector,
  transactions => Object.keys(pot.getOrElse(transactions, {})).length
);

/** Where the next page to ask for begins: one that didn't come is asked for again. */
export const nextTransactionsStartSelector = (state: GlobalState): number =>
  state.wallet.transactions.awaitedStart ?? getTransactionsLoadedLength(state);

export const areMoreTransactionsAvailable = (state: GlobalState): boolean => {
  const { transactions, total } = state.wallet.transactions;
  return (
    pot.isSome(transactions) &&
    pot.isSome(total) &&
    getTransactionsLoadedLength(state) < Math.min(total.value, MAX_TRANSACTIONS)
  );
};

/** None was ever paid, as far as is known. */
export const isPaymentsLegacyTransactionsEmptySelector = (state: GlobalState): boolean => {
  const transactions = latestTransactionsSelector(state);
  return pot.isSome(transactions) && transactions.value.length === 0;
};
