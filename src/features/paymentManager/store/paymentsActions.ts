import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { RptId } from "@/core/codecs/paymentNotice";
import { random } from "@/platform/random";

/** Forgets the payment before a new one starts. */
export const paymentInitializeState = createAction("PAYMENT_INITIALIZE_STATE", () => ({
  payload: undefined,
  meta: { lookUpId: random.uuid() }
}));

/** A notice is paid, or proved to be paid already. */
export const paymentCompletedSuccess = createAction<{
  readonly kind: "COMPLETED" | "DUPLICATED";
  readonly rptId: RptId;
  readonly transaction?: { readonly id: number };
}>("PAYMENT_COMPLETED_SUCCESS");

/** Gives up the payment under way; followed by its deletion when the payment manager knows it. */
export const runDeleteActivePaymentSaga = createAction("PAYMENT_RUN_DELETE_ACTIVE_PAYMENT_SAGA");
export const paymentDeletePayment = asyncAction("PAYMENT_DELETE_PAYMENT")<
  { readonly paymentId: string },
  void,
  Error
>();
