import { createReducer, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { PublicSession } from "@/api/backend/session";
import type { SpidIdp } from "@/api/content/idps";
import type { GlobalState } from "@/app/root/state";
import type { PersistConfig } from "@/app/store/persistence";
import { createSecureStorage } from "@/core/secureStorage";
import {
  idpSelected,
  loginSuccess,
  logoutFailure,
  logoutRequest,
  logoutSuccess,
  resetAuthenticationState,
  sessionExpired,
  sessionInformationLoadSuccess,
  sessionInvalid
} from "./authenticationActions";
import { refreshSessionToken } from "./tokenRefreshActions";

type LogoutReason = "NOT_LOGGED_IN" | "SESSION_EXPIRED";

export interface LoggedOutWithoutIdp {
  readonly kind: "LoggedOutWithoutIdp";
  readonly reason: LogoutReason;
}
export interface LoggedOutWithIdp {
  readonly kind: "LoggedOutWithIdp";
  readonly reason: LogoutReason;
  readonly idp: SpidIdp;
  /** when the citizen went there to log in, unless that login has ended */
  readonly chosenAt?: number;
}
export interface LoggedInWithoutSessionInfo {
  readonly kind: "LoggedInWithoutSessionInfo";
  readonly idp: SpidIdp;
  readonly sessionToken: string;
}
export interface LoggedInWithSessionInfo {
  readonly kind: "LoggedInWithSessionInfo";
  readonly idp: SpidIdp;
  readonly sessionToken: string;
  readonly sessionInfo: PublicSession;
}
/** Counts as logged out already; the token serves the backend's logout. */
export interface LogoutRequested {
  readonly kind: "LogoutRequested";
  readonly reason: LogoutReason;
  readonly idp: SpidIdp;
  readonly sessionToken: string;
  readonly sessionInfo?: PublicSession;
}

export type LoggedIn = LoggedInWithoutSessionInfo | LoggedInWithSessionInfo;
export type AuthenticationState =
  LoggedOutWithoutIdp | LoggedOutWithIdp | LoggedIn | LogoutRequested;

export const authenticationInitialState: AuthenticationState = {
  kind: "LoggedOutWithoutIdp",
  reason: "NOT_LOGGED_IN"
};

export const isLoggedIn = (state: AuthenticationState): state is LoggedIn =>
  state.kind === "LoggedInWithoutSessionInfo" || state.kind === "LoggedInWithSessionInfo";
export const isLoggedInWithSessionInfo = (
  state: AuthenticationState
): state is LoggedInWithSessionInfo => state.kind === "LoggedInWithSessionInfo";
export const isLoggedOutWithIdp = (state: AuthenticationState): state is LoggedOutWithIdp =>
  state.kind === "LoggedOutWithIdp";
export const isSessionExpired = (state: AuthenticationState): state is LoggedOutWithIdp =>
  isLoggedOutWithIdp(state) && state.reason === "SESSION_EXPIRED";

const loggedOut =
  (reason: LogoutReason) =>
  (state: AuthenticationState): AuthenticationState =>
    isLoggedIn(state) ? { kind: "LoggedOutWithIdp", idp: state.idp, reason } : state;

export const authenticationReducer = createReducer<AuthenticationState>(
  authenticationInitialState,
  builder =>
    builder
      .addCase(idpSelected, (state, { payload }) =>
        isLoggedIn(state)
          ? state
          : {
              kind: "LoggedOutWithIdp",
              reason: state.reason,
              idp: payload,
              chosenAt: Date.now()
            }
      )
      // a login counts only after its provider was chosen
      .addCase(loginSuccess, (state, { payload }) =>
        isLoggedOutWithIdp(state)
          ? { kind: "LoggedInWithoutSessionInfo", idp: state.idp, sessionToken: payload.token }
          : state
      )
      .addCase(refreshSessionToken.success, (state, { payload }) =>
        isLoggedIn(state)
          ? {
              ...state,
              sessionToken: payload,
              ...(isLoggedInWithSessionInfo(state) && {
                // it names the session that has just ended
                sessionInfo: { ...state.sessionInfo, fimsToken: undefined }
              })
            }
          : state
      )
      .addCase(sessionInformationLoadSuccess, (state, { payload }) =>
        isLoggedIn(state)
          ? {
              ...state,
              kind: "LoggedInWithSessionInfo",
              // only who asks for the support token gets one
              sessionInfo: isLoggedInWithSessionInfo(state)
                ? { zendeskToken: state.sessionInfo.zendeskToken, ...payload }
                : payload
            }
          : state
      )
      .addCase(logoutRequest, state =>
        isLoggedIn(state) ? { ...state, kind: "LogoutRequested", reason: "NOT_LOGGED_IN" } : state
      )
      .addCase(sessionExpired, loggedOut("SESSION_EXPIRED"))
      .addCase(sessionInvalid, loggedOut("NOT_LOGGED_IN"))
      .addCase(logoutSuccess, loggedOut("NOT_LOGGED_IN"))
      .addCase(logoutFailure, loggedOut("NOT_LOGGED_IN"))
      .addCase(resetAuthenticationState, state =>
        isSessionExpired(state) ? authenticationInitialState : state
      )
);

export const authenticationPersistConfig: PersistConfig = {
  path: ["authentication"],
  key: "authentication",
  storage: createSecureStorage(),
  urgent: true
};

export const authenticationStateSelector = (state: GlobalState) => state.authentication;

export const loggedInAuthSelector = ({ authentication }: GlobalState) =>
  isLoggedIn(authentication) ? authentication : undefined;
export const sessionTokenSelector = (state: GlobalState) =>
  loggedInAuthSelector(state)?.sessionToken;
export const loggedInIdpSelector = (state: GlobalState) => loggedInAuthSelector(state)?.idp;
/** @public */
export const isLoggedInWithTestIdpSelector = (state: GlobalState) =>
  loggedInIdpSelector(state)?.isTestIdp === true;
/** @public */
export const zelvoBackendAuthenticationHeaderSelector = createSelector(
  sessionTokenSelector,
  token => ({ Authorization: `Bearer ${token ?? ""}` })
);

export const sessionInfoSelector = createSelector(authenticationStateSelector, authentication =>
  isLoggedInWithSessionInfo(authentication) ? O.some(authentication.sessionInfo) : O.none
);
const sessionInfoMember =
  <K extends keyof PublicSession>(member: K) =>
  ({ authentication }: GlobalState) =>
    isLoggedInWithSessionInfo(authentication) ? authentication.sessionInfo[member] : undefined;
export const walletTokenSelector = sessionInfoMember("walletToken");
export const bpdTokenSelector = sessionInfoMember("bpdToken");
export const fimsTokenSelector = sessionInfoMember("fimsToken");
export const zendeskTokenSelector = sessionInfoMember("zendeskToken");

export const loggedOutWithIdpAuthSelector = ({ authentication }: GlobalState) =>
  isLoggedOutWithIdp(authentication) ? authentication : undefined;
export const selectedIdentityProviderSelector = (state: GlobalState) =>
  loggedOutWithIdpAuthSelector(state)?.idp;

/** No identity provider's page waits longer for the citizen. */
const LONGEST_LOGIN_MS = 15 * 60_000;

/** Where the citizen went to log in, if an answer may still come from there. */
export const pendingLoginIdpSelector = (state: GlobalState, now: number) => {
  const { idp, chosenAt = 0 } = loggedOutWithIdpAuthSelector(state) ?? {};
  return Math.abs(now - chosenAt) < LONGEST_LOGIN_MS ? idp : undefined;
};

export const idpSelector = createSelector(authenticationStateSelector, authentication =>
  authentication.kind === "LoggedOutWithoutIdp" ? O.none : O.some(authentication.idp)
);

export const isSessionExpiredSelector = ({ authentication }: GlobalState) =>
  isSessionExpired(authentication);
export const isLogoutRequested = ({ authentication }: GlobalState) =>
  authentication.kind === "LogoutRequested";
