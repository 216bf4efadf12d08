/** Whether a SPID login may use the system's browser session instead of a web view. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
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
