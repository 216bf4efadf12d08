import { createAction } from "@reduxjs/toolkit";

/** The citizen goes on to pay the notice. */
export const storeNewPaymentAttemptAction = createAction<string>(
  "PAYMENTS_STORE_NEW_PAYMENT_ATTEMPT"
);
/** with the code that the payment ended with */
export const storePaymentOutcomeToHistory = createAction<string>(
  "PAYMENTS_STORE_OUTCOME_TO_HISTORY"
);
