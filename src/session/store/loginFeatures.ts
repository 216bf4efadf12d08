import { combineReducers } from "@reduxjs/toolkit";
import type { PersistConfig } from "@/app/store/persistence";
import { type CieLoginState, cieLoginPersistConfig, cieLoginReducer } from "./cieLogin";
import {
  type FastLoginState,
  fastLoginOptInPersistConfig,
  fastLoginReducer,
  securityAdviceAcknowledgedPersistConfig
} from "./fastLogin";
import { type NativeLoginState, nativeLoginReducer } from "./nativeLogin";
import { type TestLoginState, testLoginReducer } from "./testLogin";

export interface LoginFeaturesState {
  readonly testLogin: TestLoginState;
  readonly nativeLogin: NativeLoginState;
  readonly fastLogin: FastLoginState;
  readonly cieLogin: CieLoginState;
}

export const loginFeaturesReducer = combineReducers({
  testLogin: testLoginReducer,
  nativeLogin: nativeLoginReducer,
  fastLogin: fastLoginReducer,
  cieLogin: cieLoginReducer
});

export const loginFeaturesAfterLogout = (
  { fastLogin, cieLogin }: LoginFeaturesState,
  initial: LoginFeaturesState
): LoginFeaturesState => {
  const { securityAdviceAcknowledged } = initial.fastLogin;
  const { acknowledged } = fastLogin.securityAdviceAcknowledged;
  const { isCieIDFeatureEnabled } = cieLogin;
  return {
    ...initial,
    fastLogin: {
      ...initial.fastLogin,
      securityAdviceAcknowledged: { ...securityAdviceAcknowledged, acknowledged }
    },
    cieLogin: { ...initial.cieLogin, isCieIDFeatureEnabled }
  };
};

export const loginFeaturesPersistConfigs: ReadonlyArray<PersistConfig> = [
  fastLoginOptInPersistConfig,
  securityAdviceAcknowledgedPersistConfig,
  cieLoginPersistConfig
];
