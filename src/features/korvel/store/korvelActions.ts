import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";

export interface KorvelActivationRequest {
  /** on or off */
  readonly value: boolean;
  // one of the two is called, once; neither when another request takes this one's place
  readonly onSuccess?: () => void;
  readonly onFailure?: () => void;
}

export const korvelActivationUpsert = asyncAction("KORVEL_ACTIVATION_UPSERT")<
  KorvelActivationRequest,
  boolean,
  Error
>();

export const startKorvelPaymentStatusTracking = createAction<{ readonly messageId: string }>(
  "KORVEL_START_TRACKING_PAYMENT_STATUS"
);
export const cancelKorvelPaymentStatusTracking = createAction(
  "KORVEL_CANCEL_PAYMENT_STATUS_TRACKING"
);
