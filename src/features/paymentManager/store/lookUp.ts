/** Ties together what the payment manager is asked for one payment, until that is paid or given up. */
import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import {
  paymentCompletedSuccess,
  paymentInitializeState,
  runDeleteActivePaymentSaga
} from "./paymentsActions";

export interface LookUpState {
  readonly id?: string;
}

const closed: LookUpState = {};

export const lookUpReducer = createReducer(closed, builder =>
  builder
    .addCase(paymentInitializeState, (_, { meta }) => ({ id: meta.lookUpId }))
    .addMatcher(isAnyOf(paymentCompletedSuccess, runDeleteActivePaymentSaga), () => closed)
);

export const getLookUpId = ({ wallet }: GlobalState): string | undefined => wallet.lookUp.id;
