/** What the payments tab remembers, and what there is for it to show. */
import { createAction, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import * as pot from "@/core/pot";
import { paymentsWalletUserMethodsSelector } from "./methods";
import {
  walletLatestTransactionsBizEventsListPotSelector,
  walletTransactionBizEventsListPotSelector
} from "./receipts";

export const paymentsSetAddMethodsBannerVisible = createAction<boolean>(
  "PAYMENTS_SET_ADD_METHODS_BANNER_VISIBLE"
);

export interface PaymentsHomeState {
  /** until the citizen closes it */
  readonly shouldShowAddMethodsBanner: boolean;
}
const initialState: PaymentsHomeState = { shouldShowAddMethodsBanner: true };

export const homeReducer = createReducer(initialState, builder =>
  builder.addCase(paymentsSetAddMethodsBannerVisible, (_, { payload }) => ({
    shouldShowAddMethodsBanner: payload
  }))
);

export const paymentsHomePersistConfig: PersistConfig = {
  path: ["features", "payments", "home"],
  key: "paymentsHome",
  storage: keyValueStorage,
  whitelist: ["shouldShowAddMethodsBanner"]
};

export const isAddMethodsBannerVisibleSelector = ({ features }: GlobalState) =>
  features.payments.home.shouldShowAddMethodsBanner;

type List = pot.Pot<ReadonlyArray<unknown>, unknown>;

const contentsOf = (state: GlobalState): ReadonlyArray<List> => [
  paymentsWalletUserMethodsSelector(state),
  walletLatestTransactionsBizEventsListPotSelector(state)
];
export const isPaymentsSectionLoadingSelector = (state: GlobalState) =>
  contentsOf(state).some(pot.isLoading);
export const isPaymentsSectionLoadingFirstTimeSelector = (state: GlobalState) =>
  contentsOf(state).some(content => pot.isLoading(content) && pot.isNone(content));

/** Known to be so: not while it loads for the first time, nor when that has failed. */
const isEmpty = (list: List) => pot.toUndefined(list)?.length === 0;
export const isPaymentsMethodsEmptySelector = (state: GlobalState) =>
  isEmpty(paymentsWalletUserMethodsSelector(state));
export const isPaymentsLatestTransactionsEmptySelector = (state: GlobalState) =>
  isEmpty(walletLatestTransactionsBizEventsListPotSelector(state));
export const isPaymentsTransactionsEmptySelector = (state: GlobalState) =>
  isEmpty(walletTransactionBizEventsListPotSelector(state));
export const isPaymentsSectionEmptySelector = (state: GlobalState) =>
  isPaymentsMethodsEmptySelector(state) && isPaymentsLatestTransactionsEmptySelector(state);
