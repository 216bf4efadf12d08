/** Whether a SPID login may use the system's browser session instead of a web view. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import { nativeLoginEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import {
  backendStatusSelector,
  isPropertyWithMinAppVersionEnabled
} from "@/app/status/store/backendStatus";
import {
  browserLoginLeft,
  disableNativeAuthentication,
  idpSelected,
  loginSuccess,
  spidLoginRetried
} from "./authenticationActions";

export interface NativeLoginState {
  readonly enabled: boolean;
  /** since the last login that succeeded */
  readonly retries: number;
  /** pages in the browser that ended without an answer since then, and whose provider was chosen again */
  readonly unanswered: number;
  /** the provider whose page has ended without an answer last, until one is chosen */
  readonly left?: string;
}

const initialState: NativeLoginState = { enabled: true, retries: 0, unanswered: 0 };

/** A browser may ignore a page that leads back to the app by itself: the provider's app was in front. */
const MOST_UNANSWERED = 2;

export const nativeLoginReducer = createReducer(initialState, builder =>
  builder
    .addCase(disableNativeAuthentication, state => {
      state.enabled = false;
    })
    .addCase(spidLoginRetried, state => {
      state.retries += 1;
    })
    .addCase(browserLoginLeft, (state, { payload }) => {
      state.left = payload;
    })
    .addCase(idpSelected, (state, { payload }) => {
      // who chooses another one has only looked
      if (payload.id === state.left) {
        state.unanswered += 1;
      }
      state.left = undefined;
    })
    .addCase(loginSuccess, state => {
      state.retries = 0;
      state.unanswered = 0;
      state.left = undefined;
    })
);

export const nativeLoginSelector = (state: GlobalState) => state.features.loginFeatures.nativeLogin;

/** Whether the phone's browser has served so far. */
export const isBrowserServingSelector = (state: GlobalState) => {
  const { enabled, unanswered } = nativeLoginSelector(state);
  return enabled && unanswered < MOST_UNANSWERED;
};

/** Whether this build and the backends offer it. */
export const isNativeLoginEnabledSelector = createSelector(backendStatusSelector, backendStatus =>
  isPropertyWithMinAppVersionEnabled({
    backendStatus,
    mainLocalFlag: nativeLoginEnabled,
    configPropertyName: "nativeLogin"
  })
);
