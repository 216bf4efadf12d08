import { createAction } from "@reduxjs/toolkit";

export enum StartupStatusEnum {
  /** nothing decided yet: the waiting screen shows */
  INITIAL = "initial",
  /** session and profile are loaded; unlock and the first-run steps go on */
  ONBOARDING = "onboarding",
  NOT_AUTHENTICATED = "notAuthenticated",
  AUTHENTICATED = "authenticated"
}

export interface StartupTransientError {
  readonly kind: "NOT_SET" | "GET_SESSION_DOWN" | "GET_PROFILE_DOWN";
  readonly getSessionRetries: number;
  readonly getProfileRetries: number;
  /** an error page shows: the retries are used up, or the read stays silent */
  readonly showError?: boolean;
}

export const startupLoadSuccess = createAction<StartupStatusEnum>("STARTUP_LOAD_SUCCESS");
export const startupTransientError = createAction<StartupTransientError>("STARTUP_TRANSIENT_ERROR");
/** The citizen wants the read that has failed to be tried again, and has pressed a button or come back for it. */
export const retryStartup = createAction("RETRY_STARTUP");
