import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { sessionExpired } from "@/session/store/authenticationActions";
import { clearOnboarding, fingerprintAcknowledged } from "./onboardingActions";

export interface OnboardingState {
  /** the step on biometrics has been gone through */
  readonly isFingerprintAcknowledged: boolean;
}

const initialState: OnboardingState = { isFingerprintAcknowledged: false };

export const onboardingReducer = createReducer(initialState, builder =>
  builder
    .addCase(fingerprintAcknowledged, state => {
      state.isFingerprintAcknowledged = true;
    })
    .addCase(sessionExpired, () => initialState)
    .addCase(clearOnboarding, () => initialState)
);

export const isFingerprintAcknowledgedSelector = (state: GlobalState) =>
  state.onboarding.isFingerprintAcknowledged;
