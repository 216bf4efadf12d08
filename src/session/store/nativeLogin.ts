/** Whether a SPID login may use the system's browser session instead of a web view. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import { nativeLoginEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import {
  backendStatusSelector,
  isPropertyWithMinAppVersionEnabled
} from "@/app/status/store/backendStatus";
import { disableNativeAuthentication } from "./authenticationActions";

export interface NativeLoginState {
  readonly enabled: boolean;
}

const initialState: NativeLoginState = { enabled: true };

export const nativeLoginReducer = createReducer(initialState, builder =>
  builder.addCase(disableNativeAuthentication, state => {
    state.enabled = false;
  })
);

export const nativeLoginSelector = (state: GlobalState) => state.features.loginFeatures.nativeLogin;

/** Whether this build and the backends offer it. */
export const isNativeLoginEnabledSelector = createSelector(backendStatusSelector, backendStatus =>
  isPropertyWithMinAppVersionEnabled({
    backendStatus,
    mainLocalFlag: nativeLoginEnabled,
    configPropertyName: "nativeLogin"
  })
);
