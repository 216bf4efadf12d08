import { type Action, createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";

export interface RefreshSessionToken {
  /** the citizen is asked first */
  readonly withUserInteraction: boolean;
  /** handed on to the startup that follows the renewal */
  readonly showIdentificationModalAtStartup: boolean;
  readonly showLoader: boolean;
  /** before it begins again by itself, should it be given up */
  readonly pauseMs?: number;
}

export const refreshSessionToken = asyncAction("REFRESH_SESSION_TOKEN")<
  RefreshSessionToken,
  string,
  Error
>();
/** the answer "yes" goes on with the renewal */
export const askUserToRefreshSessionToken = asyncAction("ASK_USER_TO_REFRESH_SESSION_TOKEN")<
  void,
  string,
  void
>();

/** Keeps an action whose request still waited when its session ended, until the next login. */
export const savePendingAction = createAction<{ readonly pendingAction: Action }>(
  "SAVE_PENDING_ACTION"
);
/** Forgets the given saved actions, or all of them. */
export const clearPendingAction = createAction<ReadonlyArray<Action> | undefined>(
  "CLEAR_PENDING_ACTION"
);

export const showRefreshTokenLoader = createAction("SHOW_REFRESHING_TOKEN_LOADER");
/** The citizen wants another try, at once. */
export const retryTokenRefresh = createAction("RETRY_REFRESHING_TOKEN");
export const refreshTokenTransientError = createAction("REFRESHING_TOKEN_TRANSIENT_ERROR");
export const refreshTokenNoPinError = createAction("REFRESHING_TOKEN_NO_PIN_ERROR");
export const clearTokenRefreshError = createAction("CLEAR_TOKEN_REFRESH_ERROR");
