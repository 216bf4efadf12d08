import { createAction, isAnyOf } from "@reduxjs/toolkit";
import type { PublicSession } from "@/api/backend/session";
import type { SpidIdp } from "@/api/content/idps";
import { asyncAction } from "@/core/actions";
import type { PasswordLogin } from "@/features/login/api/passwordLogin";

/** `idp`: the identifier of a SPID provider, "cie" or "test" */
export interface LoginSuccess {
  readonly token: string;
  readonly idp: string;
}
export interface LoginFailure {
  readonly error: Error;
  readonly idp: string;
}

export const idpSelected = createAction<SpidIdp>("IDP_SELECTED");
export const testLoginRequest = createAction<PasswordLogin>("TEST_LOGIN_REQUEST");
export const testLoginCleanUp = createAction("TEST_LOGIN_CLEAN_UP");
/** `url`: the address of the provider's page without its query */
export const idpLoginUrlChanged = createAction<{ readonly url: string }>(
  "AUTHENTICATION_WEBVIEW_URL_CHANGED"
);
export const loginSuccess = createAction<LoginSuccess>("LOGIN_SUCCESS");
export const loginFailure = createAction<LoginFailure>("LOGIN_FAILURE");

/** `withApiCall`: the backend is told before the session ends here */
export const logoutRequest = createAction<{ readonly withApiCall: boolean }>("LOGOUT_REQUEST");
/** the app was closed before a logout had ended */
export const logoutResumed = createAction("LOGOUT_RESUMED");
export const logoutSuccess = createAction("LOGOUT_SUCCESS");
export const logoutFailure = createAction<{ readonly error: Error }>("LOGOUT_FAILURE");
/** by its token: the backend has heard of an end that was only known here */
export const leftSessionEnded = createAction<string>("LEFT_SESSION_ENDED");

/** The backend has accepted a session that is new to this run of the app. */
export const sessionStarted = createAction("SESSION_STARTED");

export const sessionInformationLoadSuccess = createAction<PublicSession>(
  "SESSION_INFO_LOAD_SUCCESS"
);
export const sessionInformationLoadFailure = createAction<Error>("SESSION_INFO_LOAD_FAILURE");

export const checkCurrentSession = asyncAction("CHECK_CURRENT_SESSION")<
  void,
  { readonly isSessionValid: boolean },
  Error
>();
export const sessionExpired = createAction("SESSION_EXPIRED");
export const sessionInvalid = createAction("SESSION_INVALID");

/** The backend takes its token no more. A logout is the citizen's own. */
export const isSessionOver = isAnyOf(sessionExpired, sessionInvalid);

/** Whichever comes first ends the session; what still runs in its name ends with it. */
export const sessionEnds = [
  logoutRequest,
  logoutSuccess,
  logoutFailure,
  sessionExpired,
  sessionInvalid
];

export const resetAuthenticationState = createAction("RESET_AUTHENTICATION_STATE");
/** after a failed login, the citizen wants to try once more */
export const spidLoginRetried = createAction("SPID_LOGIN_RETRIED");
/** the page of this provider in the browser is closed or left, and nothing was heard of it */
export const browserLoginLeft = createAction<string>("BROWSER_LOGIN_LEFT");
export const disableNativeAuthentication = createAction("DISABLE_NATIVE_AUTHENTICATION");
