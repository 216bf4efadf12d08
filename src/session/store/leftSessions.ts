/** Sessions that have ended here, and that the backend may still hold open. They outlive the citizen, for the logout. */
import { type Action, createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { PersistConfig } from "@/app/store/persistence";
import { createSecureStorage } from "@/core/secureStorage";
import { generateKeyInfo, type KeyInfo } from "@/core/signing/keyInfo";
import {
  leftSessionEnded,
  logoutFailure,
  logoutResumed,
  sessionInvalid
} from "./authenticationActions";
import { isFastLoginEnabledSelector } from "./fastLogin";

export interface LeftSession {
  readonly token: string;
  /** of a session of a year: it goes on when its token has expired, and this key renews it */
  readonly keyInfo?: KeyInfo;
}

export interface LeftSessionsState {
  readonly sessions: ReadonlyArray<LeftSession>;
}

export const leftSessionsReducer = createReducer<LeftSessionsState>({ sessions: [] }, builder =>
  builder.addCase(leftSessionEnded, ({ sessions }, { payload }) => ({
    sessions: sessions.filter(({ token }) => token !== payload)
  }))
);

/** The app's open session, in the form in which it would be kept here. */
export const openSessionSelector = (state: GlobalState): LeftSession | undefined => {
  const { authentication, lollipop } = state;
  return "sessionToken" in authentication
    ? {
        token: authentication.sessionToken,
        ...(isFastLoginEnabledSelector(state) && {
          keyInfo: generateKeyInfo(lollipop.keyTag, lollipop.publicKey)
        })
      }
    : undefined;
};

/** An expired session has ended at the backend already. */
export const leavesSession = isAnyOf(sessionInvalid, logoutResumed, logoutFailure);

/** Before the other branches hear of the session's end, and forget its token. */
export const withLeftSession = (state: GlobalState, action: Action): GlobalState => {
  const left = leavesSession(action) ? openSessionSelector(state) : undefined;
  if (!left) {
    return state;
  }
  const { leftSessions } = state;
  const others = leftSessions.sessions.filter(({ token }) => token !== left.token);
  return { ...state, leftSessions: { ...leftSessions, sessions: [...others, left] } };
};

export const leftSessionsPersistConfig: PersistConfig = {
  path: ["leftSessions"],
  key: "leftSessions",
  storage: createSecureStorage(),
  urgent: true
};

export const leftSessionsSelector = (state: GlobalState) => state.leftSessions.sessions;
