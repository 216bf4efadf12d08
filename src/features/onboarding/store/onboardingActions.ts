import { createAction } from "@reduxjs/toolkit";

export const fingerprintAcknowledged = createAction("FINGERPRINT_ACKNOWLEDGED");
/** the version of the terms that was accepted */
export const tosAccepted = createAction<number>("TOS_ACCEPTED");
export const emailAcknowledged = createAction("EMAIL_ACKNOWLEDGED");
export const abortOnboarding = createAction("ABORT_ONBOARDING");
export const clearOnboarding = createAction("CLEAR_ONBOARDING");
export const servicesOptinCompleted = createAction("SERVICES_OPTIN_COMPLETED");
export const completeOnboarding = createAction("COMPLETE_ONBOARDING");
/** The new unlock code is in secure storage; it doesn't travel with the action. */
export const createPinSuccess = createAction("CREATE_PIN_SUCCESS");
