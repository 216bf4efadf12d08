import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { setDebugCurrentRouteName } from "./debugActions";

export interface NavigationState {
  /** name of the route on screen */
  readonly currentRoute: string;
}

const initialState: NavigationState = { currentRoute: "n/a" };

export const navigationReducer = createReducer(initialState, builder =>
  builder.addCase(setDebugCurrentRouteName, (state, { payload }) => {
    state.currentRoute = payload;
  })
);

export const currentRouteSelector = (state: GlobalState) => state.navigation.currentRoute;
