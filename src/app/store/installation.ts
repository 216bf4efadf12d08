import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { appVersionHistory, previousInstallationDataDeleteSuccess } from "./installationActions";

export interface InstallationState {
  /** no start has yet dealt with what an earlier installation left behind */
  readonly isFirstRunAfterInstall: boolean;
  /** distinct versions that have run, oldest first */
  readonly appVersionHistory: ReadonlyArray<string>;
}

export const MAX_APP_VERSION_HISTORY_SIZE = 10;

export const INSTALLATION_INITIAL_STATE: InstallationState = {
  isFirstRunAfterInstall: true,
  appVersionHistory: []
};

export const installationReducer = createReducer(INSTALLATION_INITIAL_STATE, builder =>
  builder
    .addCase(previousInstallationDataDeleteSuccess, state => {
      state.isFirstRunAfterInstall = false;
    })
    .addCase(appVersionHistory, (state, { payload }) =>
      state.appVersionHistory.includes(payload)
        ? state
        : {
            ...state,
            appVersionHistory: [...state.appVersionHistory, payload].slice(
              -MAX_APP_VERSION_HISTORY_SIZE
            )
          }
    )
);

export const isFirstRunAfterInstallSelector = (state: GlobalState) =>
  state.installation.isFirstRunAfterInstall;
export const appVersionHistorySelector = (state: GlobalState) =>
  state.installation.appVersionHistory;
