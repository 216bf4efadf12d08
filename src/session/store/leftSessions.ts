/**
 * The tokens of sessions that have ended here, and that the backend may still hold open. They outlive the citizen, and
 * serve for nothing but the logout.
 */
import { type Action, createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { PersistConfig } from "@/app/store/persistence";
import { createSecureStorage } from "@/core/secureStorage";
import {
  leftSessionEnded,
  logoutFailure,
  logoutResumed,
  sessionInvalid
} from "./authenticationActions";

export interface LeftSessionsState {
  readonly tokens: ReadonlyArray<string>;
}

export const leftSessionsReducer = createReducer<LeftSessionsState>({ tokens: [] }, builder =>
  builder.addCase(leftSessionEnded, ({ tokens }, { payload }) => ({
    tokens: tokens.filter(token => token !== payload)
  }))
);

/** An expired session has ended at the backend already. */
export const leavesSession = isAnyOf(sessionInvalid, logoutResumed, logoutFailure);

/** Before the other branches hear of the session's end, and forget its token. */
export const withLeftSession = (state: GlobalState, action: Action): GlobalState => {
  const { authentication, leftSessions } = state;
  if (!leavesSession(action) || !("sessionToken" in authentication)) {
    return state;
  }
  const tokens = new Set([...leftSessions.tokens, authentication.sessionToken]);
  return { ...state, leftSessions: { ...leftSessions, tokens: [...tokens] } };
};

export const leftSessionsPersistConfig: PersistConfig = {
  path: ["leftSessions"],
  key: "leftSessions",
  storage: createSecureStorage(),
  urgent: true
};

export const leftSessionsSelector = (state: GlobalState) => state.leftSessions.tokens;
