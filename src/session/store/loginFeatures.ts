import { combineReducers } from "@reduxjs/toolkit";
import { type CieLoginState, cieLoginReducer } from "./cieLogin";
import { type FastLoginState, fastLoginReducer } from "./fastLogin";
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
