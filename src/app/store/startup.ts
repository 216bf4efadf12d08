import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import {
  type StartApplicationInitialization,
  startApplicationInitialization
} from "./applicationActions";
import {
  StartupStatusEnum,
  type StartupTransientError,
  startupLoadSuccess,
  startupTransientError
} from "./startupActions";

export interface StartupState {
  readonly status: StartupStatusEnum;
  readonly transientError: StartupTransientError;
  /** how the latest startup was asked for: whoever tries once more asks in the same way */
  readonly request?: StartApplicationInitialization;
}

export const startupTransientErrorInitialState: StartupTransientError = {
  kind: "NOT_SET",
  getProfileRetries: 0,
  getSessionRetries: 0
};

const initialState: StartupState = {
  status: StartupStatusEnum.INITIAL,
  transientError: startupTransientErrorInitialState
};

const notAuthenticated = (state: StartupState) =>
  state.status === StartupStatusEnum.NOT_AUTHENTICATED
    ? state
    : { ...state, status: StartupStatusEnum.NOT_AUTHENTICATED };

export const startupReducer = createReducer(initialState, builder =>
  builder
    .addCase(startupLoadSuccess, (state, { payload }) => {
      state.status = payload;
    })
    .addCase(startApplicationInitialization, (state, { payload }) => ({
      ...state,
      status: payload?.isFromScratch ? StartupStatusEnum.INITIAL : state.status,
      request: payload
    }))
    .addCase(sessionInvalid, notAuthenticated)
    .addCase(sessionExpired, notAuthenticated)
    .addCase(startupTransientError, (state, { payload }) => ({ ...state, transientError: payload }))
);

/** The status itself, not a yes or no. */
export const isStartupLoaded = (state: GlobalState) => state.startup.status;
export const startupRequestSelector = (state: GlobalState) => state.startup.request;
export const startupTransientErrorSelector = (state: GlobalState) => state.startup.transientError;
export const isTransientErrorNotSetSelector = (state: GlobalState) =>
  state.startup.transientError.kind === "NOT_SET";
