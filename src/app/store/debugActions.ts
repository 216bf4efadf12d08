import { createAction } from "@reduxjs/toolkit";

export type DebugData = Readonly<Record<string, unknown>>;

export const setDebugModeEnabled = createAction<boolean>("DEBUG_MODE_SET_ENABLED");
export const setDebugCurrentRouteName = createAction<string>("DEBUG_SET_CURRENT_ROUTE");
export const setDebugData = createAction<DebugData>("DEBUG_SET_DATA");
export const resetDebugData = createAction<ReadonlyArray<string>>("DEBUG_RESET_DATA");
