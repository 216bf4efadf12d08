/** Fast login: the renewal of an expired session by the unlock code, without a new login. */
import { combineReducers, createReducer, createSelector } from "@reduxjs/toolkit";
import { fastLoginEnabled, fastLoginOptIn } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import {
  backendStatusSelector,
  isPropertyWithMinAppVersionEnabled
} from "@/app/status/store/backendStatus";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { logoutFailure, logoutSuccess } from "./authenticationActions";
import {
  areTwoMinElapsedFromLastActivity,
  setFastLoginOptIn,
  setSecurityAdviceAcknowledged,
  setSecurityAdviceReadyToShow
} from "./fastLoginActions";
import { FastLoginTokenRefreshReducer, type FastLoginTokenRefreshState } from "./tokenRefresh";

export interface FastLoginOptInState {
  /** the citizen's choice of the long session; absent: never asked */
  readonly enabled?: boolean;
}

export const fastLoginOptInInitialState: FastLoginOptInState = { enabled: undefined };

export const fastLoginOptInReducer = createReducer(fastLoginOptInInitialState, builder =>
  builder
    .addCase(setFastLoginOptIn, (state, { payload }) => {
      state.enabled = payload.enabled;
    })
    .addCase(logoutSuccess, () => fastLoginOptInInitialState)
    .addCase(logoutFailure, () => fastLoginOptInInitialState)
);

export const fastLoginOptInPersistConfig: PersistConfig = {
  path: ["features", "loginFeatures", "fastLogin", "optIn"],
  key: "optIn",
  storage: keyValueStorage,
  whitelist: ["enabled"]
};

export interface AutomaticSessionRefreshState {
  /** the session is renewed with the next unlock */
  readonly areAlreadyTwoMinAfterLastActivity: boolean;
}

export const automaticSessionRefreshInitialState: AutomaticSessionRefreshState = {
  areAlreadyTwoMinAfterLastActivity: false
};

export const AutomaticSessionRefreshReducer = createReducer(
  automaticSessionRefreshInitialState,
  builder =>
    builder
      .addCase(areTwoMinElapsedFromLastActivity, (state, { payload }) => {
        state.areAlreadyTwoMinAfterLastActivity = payload.hasTwoMinPassed;
      })
      .addCase(logoutSuccess, () => automaticSessionRefreshInitialState)
      .addCase(logoutFailure, () => automaticSessionRefreshInitialState)
      .addCase(differentProfileLoggedIn, () => automaticSessionRefreshInitialState)
);

export interface SecurityAdviceState {
  readonly acknowledged: boolean;
  readonly readyToShow: boolean;
}

const securityAdviceInitialState: SecurityAdviceState = { acknowledged: false, readyToShow: false };

export const securityAdviceAcknowledgedReducer = createReducer(
  securityAdviceInitialState,
  builder =>
    builder
      .addCase(setSecurityAdviceAcknowledged, (state, { payload }) => {
        state.acknowledged = payload;
      })
      .addCase(setSecurityAdviceReadyToShow, (state, { payload }) => {
        state.readyToShow = payload;
      })
      .addCase(differentProfileLoggedIn, (state, { payload }) =>
        payload?.isNewInstall ? state : securityAdviceInitialState
      )
);

export const securityAdviceAcknowledgedPersistConfig: PersistConfig = {
  path: ["features", "loginFeatures", "fastLogin", "securityAdviceAcknowledged"],
  key: "securityAdviceAcknowledged",
  storage: keyValueStorage,
  whitelist: ["acknowledged"]
};

export interface FastLoginState {
  readonly optIn: FastLoginOptInState;
  readonly automaticSessionRefresh: AutomaticSessionRefreshState;
  readonly tokenRefreshHandler: FastLoginTokenRefreshState;
  readonly securityAdviceAcknowledged: SecurityAdviceState;
}

export const fastLoginReducer = combineReducers({
  optIn: fastLoginOptInReducer,
  automaticSessionRefresh: AutomaticSessionRefreshReducer,
  tokenRefreshHandler: FastLoginTokenRefreshReducer,
  securityAdviceAcknowledged: securityAdviceAcknowledgedReducer
});

const fastLoginSelector = (state: GlobalState) => state.features.loginFeatures.fastLogin;

export const fastLoginOptInSelector = (state: GlobalState) => fastLoginSelector(state).optIn;
export const hasTwoMinutesElapsedSinceLastActivitySelector = (state: GlobalState) =>
  fastLoginSelector(state).automaticSessionRefresh.areAlreadyTwoMinAfterLastActivity;
export const isSecurityAdviceAcknowledgedEnabled = (state: GlobalState) =>
  fastLoginSelector(state).securityAdviceAcknowledged.acknowledged;
export const isSecurityAdviceReadyToShow = (state: GlobalState) =>
  fastLoginSelector(state).securityAdviceAcknowledged.readyToShow;

/** Whether this build and the backends offer fast login. */
export const isFastLoginFFEnabledSelector = createSelector(backendStatusSelector, backendStatus =>
  isPropertyWithMinAppVersionEnabled({
    backendStatus,
    mainLocalFlag: fastLoginEnabled,
    configPropertyName: "fastLogin"
  })
);

/** Whether the citizen's choice counts. */
export const fastLoginOptInFFEnabled = createSelector(backendStatusSelector, backendStatus =>
  isPropertyWithMinAppVersionEnabled({
    backendStatus,
    mainLocalFlag: fastLoginEnabled,
    configPropertyName: "fastLogin",
    optionalLocalFlag: fastLoginOptIn,
    optionalConfig: "opt_in"
  })
);

/** Whether this citizen's session is renewed by fast login. */
export const isFastLoginEnabledSelector = (state: GlobalState) =>
  isFastLoginFFEnabledSelector(state) &&
  (!fastLoginOptInFFEnabled(state) || fastLoginOptInSelector(state).enabled === true);
