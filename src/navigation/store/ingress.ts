import { type Action, createAction } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { startupLoadSuccess } from "@/app/store/startupActions";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

export interface IngressScreenState {
  /** the waiting screen has given up, and tells the citizen to start the app again */
  readonly isBlockingScreen: boolean;
}

export const initialIngressScreenState: IngressScreenState = { isBlockingScreen: false };

export const setIsBlockingScreen = createAction("SET_IS_BLOCKING_SCREEN");

/** A renewed session leads to a new start, which doesn't go on while the blocking page shows. */
const goesOn = (action: Action) =>
  refreshSessionToken.success.match(action) ||
  sessionExpired.match(action) ||
  sessionInvalid.match(action) ||
  (startupLoadSuccess.match(action) && action.payload !== "initial");

export const ingressScreenReducer = (
  state: IngressScreenState = initialIngressScreenState,
  action: Action
): IngressScreenState => {
  if (setIsBlockingScreen.match(action)) {
    return { isBlockingScreen: true };
  }
  // the startup that was under way came to its end after all: the next one may run
  return goesOn(action) ? initialIngressScreenState : state;
};

export const isBlockingScreenSelector = (state: GlobalState) =>
  state.features.ingress.isBlockingScreen;
