import { createAction } from "@reduxjs/toolkit";

export const setFastLoginOptIn = createAction<{ readonly enabled: boolean }>(
  "SET_FAST_LOGIN_OPTIN"
);
/** The app came back from the background after the time that asks for the unlock code. */
export const areTwoMinElapsedFromLastActivity = createAction<{ readonly hasTwoMinPassed: boolean }>(
  "ARE_TWO_MINUTES_ELAPSED_FROM_LAST_ACTIVITY"
);
export const setSecurityAdviceAcknowledged = createAction<boolean>(
  "SET_SECURITY_ADVICE_ACKNOWLEDGED"
);
export const setSecurityAdviceReadyToShow = createAction<boolean>(
  "SET_SECURITY_ADVICE_READY_TO_SHOW"
);
