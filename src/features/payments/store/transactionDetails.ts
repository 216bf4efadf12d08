/** One of the payments made through the former payment system. */
import { combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { Transaction } from "@/features/paymentManager/api/records";
import { loadedBy } from "./loaded";

export const getPaymentsTransactionDetailsAction = asyncAction("PAYMENTS_TRANSACTION_DETAILS")<
  { readonly transactionId: number },
  Transaction,
  NetworkError
>();

export const transactionDetailsReducer = combineReducers({
  details: loadedBy(getPaymentsTransactionDetailsAction)
});

export const walletTransactionDetailsPotSelector = ({ features }: GlobalState) =>
  features.payments.transaction.details;
