/** Ties together what the payment manager is asked for one payment or one new card, until that is over. */
import { createAction, createReducer, createSelector, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { pmLookupHeaderKey } from "@/features/paymentManager/api/records";
import { random } from "@/platform/random";
import {
  paymentCompletedSuccess,
  paymentInitializeState,
  runDeleteActivePaymentSaga
} from "./paymentsActions";

export interface LookUpState {
  readonly payment?: string;
  /** a card may be added in the middle of a payment, which then goes on with its own id */
  readonly card?: string;
}

const closed: LookUpState = {};

/** For a new card; a payment opens its own. */
export const newLookUpId = createAction("NEW_LOOK_UP_ID", () => ({ payload: random.uuid() }));
export const resetLookUpId = createAction("RESET_LOOK_UP_ID");

export const lookUpReducer = createReducer(closed, builder =>
  builder
    .addCase(paymentInitializeState, (_, { meta }) => ({ payment: meta.lookUpId }))
    .addCase(newLookUpId, ({ payment }, { payload: card }) => ({ payment, card }))
    .addCase(resetLookUpId, ({ payment }) => ({ payment }))
    .addMatcher(isAnyOf(paymentCompletedSuccess, runDeleteActivePaymentSaga), () => closed)
);

export const getLookUpId = ({ wallet: { lookUp } }: GlobalState): string | undefined =>
  lookUp.card ?? lookUp.payment;

/** A field more for the forms with which the payment manager's pages open. */
export const getLookUpIdPO = createSelector(
  getLookUpId,
  (id): Readonly<Record<string, string>> => (id === undefined ? {} : { [pmLookupHeaderKey]: id })
);
