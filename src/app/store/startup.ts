import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import { startApplicationInitialization } from "./applicationActions";
import {
  retryStartup,
  StartupStatusEnum,
  type StartupTransientError,
  startupLoadSuccess,
  startupTransientError
} from "./startupActions";

export interface StartupState {
  readonly status: StartupStatusEnum;
  readonly transientError: StartupTransientError;
  /** the start under way follows a login, not a launch */
  readonly followsLogin: boolean;
}

export const MAX_RETRIES = 3;

export const startupTransientErrorInitialState: StartupTransientError = {
  kind: "NOT_SET",
  getProfileRetries: 0,
  getSessionRetries: 0
};

const initialState: StartupState = {
  status: StartupStatusEnum.INITIAL,
  transientError: startupTransientErrorInitialState,
  followsLogin: false
};

/** A launch goes on waiting: the login's screens show once its start has come that far. */
const notAuthenticated = (state: StartupState) =>
  [StartupStatusEnum.INITIAL, StartupStatusEnum.NOT_AUTHENTICATED].includes(state.status)
    ? state
    : { ...state, status: StartupStatusEnum.NOT_AUTHENTICATED };

export const startupReducer = createReducer(initialState, builder =>
  builder
    .addCase(startupLoadSuccess, (state, { payload }) => {
      state.followsLogin =
        state.status === StartupStatusEnum.NOT_AUTHENTICATED &&
        payload === StartupStatusEnum.ONBOARDING;
      state.status = payload;
    })
    .addCase(startApplicationInitialization, (state, { payload }) => {
      if (payload?.isFromScratch) {
        state.status = StartupStatusEnum.INITIAL;
      }
    })
    .addCase(sessionInvalid, notAuthenticated)
    .addCase(sessionExpired, notAuthenticated)
    .addCase(startupTransientError, (state, { payload }) => ({ ...state, transientError: payload }))
    // with the error in front, what is asked for is one more try, and no others follow by themselves
    .addMatcher(isAnyOf(startApplicationInitialization, retryStartup), ({ transientError }) => {
      if (transientError.showError) {
        transientError.showError = false;
        transientError.getSessionRetries = MAX_RETRIES;
        transientError.getProfileRetries = MAX_RETRIES;
      }
    })
);

/** The status itself, not a yes or no. */
export const isStartupLoaded = (state: GlobalState) => state.startup.status;
export const followsLoginSelector = (state: GlobalState) => state.startup.followsLogin;
export const startupTransientErrorSelector = (state: GlobalState) => state.startup.transientError;
export const isTransientErrorNotSetSelector = (state: GlobalState) =>
  state.startup.transientError.kind === "NOT_SET";
/** @public */
export const isTransientErrorOnGetSessionSelector = (state: GlobalState) =>
  state.startup.transientError.kind === "GET_SESSION_DOWN";
/** @public */
export const isTransientErrorOnGetProfileSelector = (state: GlobalState) =>
  state.startup.transientError.kind === "GET_PROFILE_DOWN";
