import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { type DebugData, resetDebugData, setDebugData, setDebugModeEnabled } from "./debugActions";
import { keyValueStorage, type PersistConfig } from "./persistence";

export interface DebugState {
  readonly isDebugModeEnabled: boolean;
  /** named values that screens publish while the debug mode is on */
  readonly debugData: DebugData;
}

const initialState: DebugState = { isDebugModeEnabled: false, debugData: {} };

export const debugReducer = createReducer(initialState, builder =>
  builder
    .addCase(setDebugModeEnabled, (_, { payload }) => ({
      isDebugModeEnabled: payload,
      debugData: {}
    }))
    .addCase(setDebugData, (state, { payload }) => ({ ...state, debugData: payload }))
    .addCase(resetDebugData, (state, { payload }) => ({
      ...state,
      debugData: Object.fromEntries(
        Object.entries(state.debugData).filter(([name]) => !payload.includes(name))
      )
    }))
);

export const debugPersistConfig: PersistConfig = {
  path: ["debug"],
  key: "debug",
  storage: keyValueStorage,
  whitelist: ["isDebugModeEnabled"]
};

export const isDebugModeEnabledSelector = (state: GlobalState) => state.debug.isDebugModeEnabled;
export const debugDataSelector = (state: GlobalState) => state.debug.debugData;
