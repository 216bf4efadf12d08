import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { AppStateStatus } from "@/platform/types";
import { applicationChangeState } from "./applicationActions";

export interface AppState {
  readonly appState: AppStateStatus;
}

export const initialAppState: AppState = { appState: "background" };

export const appStateReducer = createReducer(initialAppState, builder =>
  builder.addCase(applicationChangeState, (state, { payload }) => {
    state.appState = payload;
  })
);
/** @public */
export const appStateSelector = (state: GlobalState) => state.appState;

export const appCurrentStateSelector = (state: GlobalState) => state.appState.appState;
