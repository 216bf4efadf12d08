import { createReducer } from "@reduxjs/toolkit";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { cieIDFeatureSetEnabled, cieLoginDisableUat, cieLoginEnableUat } from "./cieLoginActions";

export interface CieLoginState {
  /** log in against the test identity provider */
  readonly useUat: boolean;
  /** offers the login by the CieID app whatever the backends say */
  readonly isCieIDFeatureEnabled: boolean;
}

export const cieLoginInitialState: CieLoginState = { useUat: false, isCieIDFeatureEnabled: false };

export const cieLoginReducer = createReducer(cieLoginInitialState, builder =>
  builder
    .addCase(cieLoginEnableUat, state => {
      state.useUat = true;
    })
    .addCase(cieLoginDisableUat, state => {
      state.useUat = false;
    })
    .addCase(cieIDFeatureSetEnabled, (state, { payload }) => {
      state.isCieIDFeatureEnabled = payload.isCieIDFeatureEnabled;
    })
);

export const cieLoginPersistConfig: PersistConfig = {
  path: ["features", "loginFeatures", "cieLogin"],
  key: "cieLogin",
  storage: keyValueStorage,
  whitelist: ["isCieIDFeatureEnabled"]
};
