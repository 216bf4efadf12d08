/**
 * Consent decides whether the analytics client exists, and whom it knows. Whatever goes wrong with
 * analytics stays here: neither the start nor a logout may stop for it.
 */
import { call, put, select } from "typed-redux-saga";
import { identifyMixpanel, resetMixpanel, terminateMixpanel } from "@/analytics/client";
import { initializeMixPanel } from "@/analytics/initialize";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import { setIsMixpanelInitialized, setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import type { GlobalState } from "@/app/root/state";
import { takeLatest } from "@/app/saga/watch";
import { isFirstRunAfterInstallSelector } from "@/app/store/installation";
import { ROUTES } from "@/app/store/routes";
import { showOnboardingScreen, stepUntil } from "@/features/onboarding/saga/navigation";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";

const wholeState = (state: GlobalState) => state;

export function* initializeMixpanelAndUpdateState() {
  const state = yield* select(wholeState);
  try {
    yield* call(initializeMixPanel, state);
  } catch {
    return;
  }
  yield* put(setIsMixpanelInitialized(true));
}

export function* identifyMixpanelSaga() {
  try {
    yield* call(identifyMixpanel);
  } catch {
    // events go on under the anonymous identity
  }
}

export function* resetMixpanelSaga() {
  try {
    yield* call(resetMixpanel);
  } catch {
    // the identity changes when the next citizen logs in
  }
}

/** A citizen who wasn't asked yet counts as consenting, under an anonymous identity. */
export function* initMixpanel() {
  const isEnabled = yield* select(isMixpanelEnabled);
  if (isEnabled === false) {
    // a refusal may have come while no handler listened, between two starts
    yield* call(terminateMixpanel);
  } else {
    yield* call(initializeMixpanelAndUpdateState);
  }
}

/** Asks, once for each citizen, whether to share how the app is used. The start waits for the answer. */
export function* askMixpanelOptIn() {
  const isEnabled = yield* select(isMixpanelEnabled);
  if (isEnabled === true) {
    yield* call(identifyMixpanelSaga);
  }
  if (typeof isEnabled === "boolean") {
    return;
  }
  yield* call(
    stepUntil,
    () => showOnboardingScreen({ screen: ROUTES.ONBOARDING_SHARE_DATA }),
    setMixpanelEnabled
  );
  const state = yield* select(wholeState);
  try {
    yield* call(updateMixpanelProfileProperties, state);
  } catch {
    // the next refresh tells them
  }
}

/** For each `setMixpanelEnabled`; a newer answer replaces the handling of an older one. */
export function* handleSetMixpanelEnabled({ payload }: ReturnType<typeof setMixpanelEnabled>) {
  if (payload) {
    yield* call(initializeMixpanelAndUpdateState);
    yield* call(identifyMixpanelSaga);
  } else {
    yield* call(terminateMixpanel);
  }
}

/** A new installation ends the session that an earlier one left: no identity is known yet. */
function* handleSessionEnd() {
  if (!(yield* select(isFirstRunAfterInstallSelector))) {
    yield* call(resetMixpanelSaga);
  }
}

/** A logout resets the identity by itself. */
export function* watchMixpanelSaga() {
  yield* takeLatest(setMixpanelEnabled, handleSetMixpanelEnabled);
  yield* takeLatest([sessionExpired, sessionInvalid], handleSessionEnd);
}
