/** The receipts of what the citizen has paid, or somebody for them. */
import { type Action, combineReducers, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never } from "@/app/store/loaded";
import { createSource } from "@/app/store/sources";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { NoticeListItem } from "@/features/payments/api/receipts/records";
import { isSessionOver } from "@/session/store/authenticationActions";
import {
  getPaymentsBizEventsReceiptAction,
  getPaymentsBizEventsTransactionDetailsAction,
  getPaymentsBizEventsTransactionsAction,
  getPaymentsLatestBizEventsTransactionsAction,
  paymentsReceiptExpectedAction
} from "./receiptsActions";

/** on the payments tab */
export const LATEST_SIZE = 5;

type Receipts = ReadonlyArray<NoticeListItem>;

interface Pages {
  readonly receipts: Receipts;
  /** asks for the next one, if there is one */
  readonly continuationToken?: string;
}

/** Keeps the older receipts that follow the last one in both lists. Nothing, if the lists share none. */
const withNewest = (held: Receipts, newest: Receipts): Receipts | undefined => {
  const ids = new Set(newest.map(({ eventId }) => eventId));
  const last = held.findLastIndex(({ eventId }) => ids.has(eventId));
  return last < 0 ? undefined : [...newest, ...held.slice(last + 1)];
};

const renewed = (held: Pages | undefined, first: Pages): Pages => {
  const receipts = first.continuationToken && held && withNewest(held.receipts, first.receipts);
  return receipts && receipts.length > first.receipts.length ? { ...held, receipts } : first;
};

const extended = (held: Receipts, { receipts, continuationToken }: Pages): Pages => ({
  // without a new one the list stays the same
  receipts: receipts.length > 0 ? [...held, ...receipts] : held,
  continuationToken
});

type AllReceipts = pot.Pot<Pages, NetworkError>;
const newest = getPaymentsLatestBizEventsTransactionsAction;

const transactionsReducer = (state: AllReceipts = pot.noneLoading, action: Action): AllReceipts => {
  const { request, success, failure, cancel } = getPaymentsBizEventsTransactionsAction;
  if (request.match(action)) {
    if (!action.payload.firstLoad || !pot.isSome(state)) {
      return pot.toLoading(state);
    }
    // the next page may still be loading, and a failure that the citizen has seen stays until an answer comes
    return pot.isStrictSome(state) ? pot.toUpdating(state, state.value) : state;
  }
  if (success.match(action)) {
    const { data: receipts = [], appendElements, continuationToken } = action.payload;
    const page = { receipts, continuationToken };
    const held = pot.toUndefined(state);
    if (!appendElements) {
      return pot.some(extended(held?.receipts ?? [], page));
    }
    const renewedPages = pot.some(renewed(held, page));
    return held && pot.isLoading(state) ? pot.toLoading(renewedPages) : renewedPages;
  }
  if (failure.match(action)) {
    // the citizen doesn't know of a list that is only renewed
    return pot.isUpdating(state) && pot.isSome(state)
      ? pot.some(state.value)
      : pot.toError(state, action.payload);
  }
  if (newest.success.match(action)) {
    const { payload } = action;
    return pot.map(state, held =>
      payload.length < LATEST_SIZE
        ? { receipts: payload }
        : { ...held, receipts: withNewest(held.receipts, payload) ?? held.receipts }
    );
  }
  // the session's end also ends what was being loaded
  if (pot.isSome(state) && pot.isLoading(state) && isSessionOver(action)) {
    return pot.some(state.value);
  }
  return cancel.match(action) ? pot.none : state;
};

const loadedLatest = loadedBy(newest, { initial: pot.noneLoading });
const latestReducer = (
  state: pot.Pot<Receipts, NetworkError> | undefined,
  action: Action
): pot.Pot<Receipts, NetworkError> => {
  const { success } = getPaymentsBizEventsTransactionsAction;
  return success.match(action) && action.payload.appendElements
    ? pot.some((action.payload.data ?? []).slice(0, LATEST_SIZE))
    : loadedLatest(state, action);
};

/** of a request, a success or a failure, which doesn't tell of which page it is */
interface OfAnyPage {
  readonly firstLoad?: boolean;
  readonly appendElements?: boolean;
  readonly kind?: string;
}
const changedBy = [
  paymentsReceiptExpectedAction,
  // it may have been removed elsewhere
  getPaymentsBizEventsTransactionDetailsAction.failure
];
export const latestReceipts = createSource(newest, { changedBy });
/** Asks for the first page; the others stay. */
export const allReceipts = createSource(getPaymentsBizEventsTransactionsAction, {
  payload: { firstLoad: true },
  id: "first",
  isOwn: ({ firstLoad, appendElements, kind }: OfAnyPage) =>
    firstLoad === true || appendElements === true || kind !== undefined,
  changedBy
});

export const receiptsReducer = combineReducers({
  transactions: transactionsReducer,
  latestTransactions: latestReducer,
  details: loadedBy(getPaymentsBizEventsTransactionDetailsAction, {
    isKept: ({ infoNotice }, { transactionId }) => infoNotice?.eventId === transactionId,
    initial: pot.noneLoading
  }),
  receiptDocument: loadedBy(getPaymentsBizEventsReceiptAction, { isKept: never })
});

const receiptsSelector = ({ features }: GlobalState) => features.payments.bizEventsTransaction;
const pagesSelector = (state: GlobalState) => receiptsSelector(state).transactions;
export const walletTransactionBizEventsListPotSelector = createSelector(pagesSelector, pages =>
  pot.map(pages, ({ receipts }) => receipts)
);
/** Of the receipts after those held. */
export const continuationTokenSelector = (state: GlobalState) =>
  pot.toUndefined(pagesSelector(state))?.continuationToken;
export const walletLatestTransactionsBizEventsListPotSelector = (state: GlobalState) =>
  receiptsSelector(state).latestTransactions;
export const walletTransactionBizEventsDetailsPotSelector = (state: GlobalState) =>
  receiptsSelector(state).details;
export const walletTransactionsBizEventsReceiptPotSelector = (state: GlobalState) =>
  receiptsSelector(state).receiptDocument;
