/** How the renewal of an expired session stands, and the actions that wait for the next login. */
import { type Action, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { isDeepEqual } from "@/core/equality";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { isSessionOver } from "./authenticationActions";
import {
  askUserToRefreshSessionToken,
  clearPendingAction,
  clearTokenRefreshError,
  refreshSessionToken,
  refreshTokenNoPinError,
  refreshTokenTransientError,
  retryTokenRefresh,
  savePendingAction,
  showRefreshTokenLoader
} from "./tokenRefreshActions";

export type TokenRefreshStatus =
  | { readonly kind: "idle" | "in-progress" | "error" | "transient-error" | "no-pin-error" }
  /** `timestamp`: milliseconds since the epoch when the new token came */
  | { readonly kind: "success"; readonly timestamp: number };

export interface FastLoginTokenRefreshState {
  /** the citizen is being asked whether to renew the session */
  readonly userInteractionForSessionExpiredNeeded: boolean;
  readonly tokenRefresh: TokenRefreshStatus;
  readonly pendingActions: ReadonlyArray<Action>;
}

const initialState: FastLoginTokenRefreshState = {
  userInteractionForSessionExpiredNeeded: false,
  tokenRefresh: { kind: "idle" },
  pendingActions: []
};

const withoutActions = (
  state: FastLoginTokenRefreshState,
  removed: ReadonlyArray<Action> = state.pendingActions
): FastLoginTokenRefreshState =>
  removed.length === 0
    ? state
    : {
        ...state,
        pendingActions: state.pendingActions.filter(action => !removed.includes(action))
      };

/** The page of a renewal that has ended with its session would cover the login. */
const withoutRenewal = (state: FastLoginTokenRefreshState): FastLoginTokenRefreshState =>
  ["in-progress", "transient-error"].includes(state.tokenRefresh.kind)
    ? { ...state, tokenRefresh: { kind: "idle" } }
    : state;

// not built by an immutability helper: that would freeze the saved actions, which aren't this slice's own
export const FastLoginTokenRefreshReducer = (
  state: FastLoginTokenRefreshState = initialState,
  action: Action
): FastLoginTokenRefreshState => {
  if (savePendingAction.match(action)) {
    return { ...state, pendingActions: [...state.pendingActions, action.payload.pendingAction] };
  }
  if (clearPendingAction.match(action)) {
    return withoutActions(state, action.payload);
  }
  // what one citizen left undone must never be sent in another's name
  if (differentProfileLoggedIn.match(action)) {
    return initialState;
  }
  if (isSessionOver(action)) {
    return withoutRenewal(state);
  }
  if (askUserToRefreshSessionToken.request.match(action)) {
    return { ...state, userInteractionForSessionExpiredNeeded: true };
  }
  // after a new start nobody waits for the answer
  if (
    askUserToRefreshSessionToken.success.match(action) ||
    startApplicationInitialization.match(action)
  ) {
    return state.userInteractionForSessionExpiredNeeded
      ? { ...state, userInteractionForSessionExpiredNeeded: false }
      : state;
  }
  const tokenRefresh = statusAfter(action);
  return tokenRefresh ? { ...state, tokenRefresh } : state;
};

const statusAfter = (action: Action): TokenRefreshStatus | undefined => {
  switch (action.type) {
    case showRefreshTokenLoader.type:
    case retryTokenRefresh.type:
      return { kind: "in-progress" };
    case refreshSessionToken.success.type:
      return { kind: "success", timestamp: Date.now() };
    case refreshSessionToken.failure.type:
      return { kind: "error" };
    case refreshTokenTransientError.type:
      return { kind: "transient-error" };
    case refreshTokenNoPinError.type:
      return { kind: "no-pin-error" };
    case clearTokenRefreshError.type:
      return { kind: "idle" };
    default:
      return undefined;
  }
};

const tokenRefreshHandlerSelector = (state: GlobalState) =>
  state.features.loginFeatures.fastLogin.tokenRefreshHandler;

export const savedPendingActionsSelector = (state: GlobalState) =>
  tokenRefreshHandlerSelector(state).pendingActions;

/** In saving order; an action equal to an earlier one is left out. */
export const fastLoginPendingActionsSelector = createSelector(
  savedPendingActionsSelector,
  pendingActions =>
    pendingActions.filter(
      (action, index) =>
        !pendingActions.slice(0, index).some(earlier => isDeepEqual(earlier, action))
    )
);

export const isFastLoginUserInteractionNeededForSessionExpiredSelector = (state: GlobalState) =>
  tokenRefreshHandlerSelector(state).userInteractionForSessionExpiredNeeded;
export const tokenRefreshSelector = (state: GlobalState) =>
  tokenRefreshHandlerSelector(state).tokenRefresh;
