import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import {
  loginFailure,
  loginSuccess,
  testLoginCleanUp,
  testLoginRequest
} from "./authenticationActions";

export type TestLoginState =
  | { readonly kind: "idle" | "requested" | "succedeed" }
  | { readonly kind: "failed"; readonly errorMessage: string };

const TEST_IDP = "test";

export const testLoginReducer = createReducer<TestLoginState>({ kind: "idle" }, builder =>
  builder
    .addCase(testLoginCleanUp, () => ({ kind: "idle" }))
    .addCase(testLoginRequest, () => ({ kind: "requested" }))
    .addCase(loginSuccess, (state, { payload }) =>
      payload.idp === TEST_IDP ? { kind: "succedeed" } : state
    )
    .addCase(loginFailure, (state, { payload }) =>
      payload.idp === TEST_IDP ? { kind: "failed", errorMessage: payload.error.message } : state
    )
);

export const testLoginSelector = (state: GlobalState) => state.features.loginFeatures.testLogin;
