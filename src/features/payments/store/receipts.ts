/** The receipts of what the citizen has paid, or somebody for them. */
import { type Action, combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { createSource } from "@/app/store/sources";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { NoticeListItem } from "@/features/payments/api/receipts/records";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { paymentCompletedSuccess } from "./checkoutActions";
import { loadedBy } from "./loaded";
import {
  getPaymentsBizEventsReceiptAction,
  getPaymentsBizEventsTransactionDetailsAction,
  getPaymentsBizEventsTransactionsAction,
  getPaymentsLatestBizEventsTransactionsAction
} from "./receiptsActions";

type Receipts = pot.Pot<ReadonlyArray<NoticeListItem>, NetworkError>;

/** All pages so far. */
const transactionsReducer = (state: Receipts = pot.noneLoading, action: Action): Receipts => {
  const { request, success, failure, cancel } = getPaymentsBizEventsTransactionsAction;
  if (request.match(action)) {
    return pot.toLoading(state);
  }
  if (success.match(action)) {
    const { data = [], appendElements } = action.payload;
    const held = appendElements ? [] : pot.getOrElse(state, []);
    return pot.some(data.length > 0 ? [...held, ...data] : held);
  }
  if (failure.match(action)) {
    return pot.toError(state, action.payload);
  }
  if (cancel.match(action)) {
    return pot.none;
  }
  return clearCache.match(action) || differentProfileLoggedIn.match(action)
    ? pot.noneLoading
    : state;
};

export const latestReceipts = createSource(getPaymentsLatestBizEventsTransactionsAction, {
  changedBy: [paymentCompletedSuccess]
});
export const receiptsReducer = combineReducers({
  transactions: transactionsReducer,
  latestTransactions: loadedBy(getPaymentsLatestBizEventsTransactionsAction, () => true),
  details: loadedBy(
    getPaymentsBizEventsTransactionDetailsAction,
    // another one's never shows
    ({ infoNotice }, { transactionId }) => infoNotice?.eventId === transactionId
  ),
  receiptDocument: loadedBy(getPaymentsBizEventsReceiptAction, undefined, pot.none)
});

const receiptsSelector = ({ features }: GlobalState) => features.payments.bizEventsTransaction;
export const walletTransactionBizEventsListPotSelector = (state: GlobalState) =>
  receiptsSelector(state).transactions;
export const walletLatestTransactionsBizEventsListPotSelector = (state: GlobalState) =>
  receiptsSelector(state).latestTransactions;
export const walletTransactionBizEventsDetailsPotSelector = (state: GlobalState) =>
  receiptsSelector(state).details;
export const walletTransactionsBizEventsReceiptPotSelector = (state: GlobalState) =>
  receiptsSelector(state).receiptDocument;
