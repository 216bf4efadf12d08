import { createAction } from "@reduxjs/toolkit";

/**
 * Looks whether the e-mail address has been confirmed by now, and calls back, whatever came of it, once the citizen has
 * the app in front of them. Who presses once more has only the last press answered: the callback gives what ends its
 * own wait for the screen that asked.
 */
export const emailConfirmationAwaited = createAction<() => () => void>(
  "PAYMENTS_EMAIL_CONFIRMATION_AWAITED"
);
export const emailConfirmationLookedUp = createAction("PAYMENTS_EMAIL_CONFIRMATION_LOOKED_UP");
