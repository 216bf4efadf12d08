/** One of the payments made through the former payment system. */
import { combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never } from "@/app/store/loaded";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { Transaction } from "@/features/paymentManager/api/records";

export const getPaymentsTransactionDetailsAction = asyncAction("PAYMENTS_TRANSACTION_DETAILS")<
  { readonly transactionId: number },
  Transaction,
  NetworkError
>();

export const transactionDetailsReducer = combineReducers({
  details: loadedBy(getPaymentsTransactionDetailsAction, {
    isKept: never,
    initial: pot.noneLoading
  })
});

export const walletTransactionDetailsPotSelector = ({ features }: GlobalState) =>
  features.payments.transaction.details;
