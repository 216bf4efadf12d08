/** What the startup runs around the profile. */
import { call, cancel, delay, fork, put, select, take } from "typed-redux-saga";
import type { InitializedProfile } from "@/api/backend/profile";
import { takeEvery } from "@/app/saga/watch";
import * as pot from "@/core/pot";
import { clearOnboarding } from "@/features/onboarding/store/onboardingActions";
import { isDifferentFiscalCodeSelector } from "@/features/profile/store/crossSessions";
import {
  differentProfileLoggedIn,
  setProfileHashedFiscalCode
} from "@/features/profile/store/crossSessionsActions";
import { isCustomEmailChannelEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { customEmailChannelSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { isProfileFirstOnBoarding } from "@/features/profile/store/profile";
import {
  clearCache,
  profileEmailValidationChanged,
  profileFirstLogin,
  profileLoadSuccess
} from "@/features/profile/store/profileActions";
import { phoneLocale, setLocale } from "@/i18n/engine";
import { push } from "@/platform/push";
import { endUnguardedSession, forgetPin } from "@/session/saga/identification";
import { updateProfile } from "./upsert";

const PAUSE_MS = 30_000;

/**
 * Another citizen finds nothing of the one before: first of all not the unlock code. "failed": the storage
 * keeps that code, so the session has ended. `storedProfile`: of the session before this one.
 */
export function* forgetEarlierCitizen(
  { fiscal_code }: InitializedProfile,
  storedProfile: InitializedProfile | undefined
) {
  // nothing when it isn't known whose code the phone holds
  const isDifferent = yield* select(isDifferentFiscalCodeSelector, fiscal_code);
  if (isDifferent !== false) {
    // some may have come since that citizen's session ended
    yield* call(push.dismissAll);
    if (!(yield* call(forgetPin))) {
      yield* call(endUnguardedSession);
      return "failed" as const;
    }
    yield* put(differentProfileLoggedIn({ isNewInstall: isDifferent === undefined }));
    // their own profile may name another language later
    yield* call(setLocale, phoneLocale());
  }
  if (isDifferent || (storedProfile && storedProfile.fiscal_code !== fiscal_code)) {
    yield* put(clearOnboarding());
    yield* put(clearCache());
  }
  yield* put(setProfileHashedFiscalCode(fiscal_code));
  return undefined;
}

export const isProfileEmailValidatedChanged = (previous?: boolean, current?: boolean): boolean =>
  previous !== undefined && current !== undefined && previous !== current;

/** `initial`: the state in the profile of the previous session. */
export function* watchProfileEmailValidationChangedSaga(initial?: boolean) {
  let known = initial;
  yield* takeEvery(profileLoadSuccess, function* reportChange({ payload }) {
    const { is_email_validated: current } = payload;
    if (current !== undefined && isProfileEmailValidatedChanged(known, current)) {
      yield* put(profileEmailValidationChanged(current));
    }
    known = current;
  });
}

/** Switches the inbox and the push delivery on for a profile that lacks them. */
export function* checkProfileEnabledSaga(profile: InitializedProfile) {
  const hasAcceptedTos = (profile.accepted_tos_version ?? 0) > 0;
  const isComplete = profile.email !== undefined && profile.is_webhook_enabled;
  // who has accepted the terms may have switched the push delivery off
  if (profile.is_inbox_enabled && (hasAcceptedTos || isComplete)) {
    return;
  }
  while (!(yield* call(updateProfile, { is_inbox_enabled: true, is_webhook_enabled: true }))) {
    yield* delay(PAUSE_MS);
  }
  if (!hasAcceptedTos && isProfileFirstOnBoarding(profile)) {
    yield* put(profileFirstLogin());
  }
}

export function* checkEmailNotificationPreferencesSaga() {
  yield* takeEvery(profileLoadSuccess, function* emailNotificationPreferencesSaga() {
    yield* put(customEmailChannelSetEnabled(false));
  });
}

/** The channel for e-mails is off unless the citizen chose otherwise before the next load. */
export function* watchEmailNotificationPreferencesSaga() {
  if (pot.isSome(yield* select(isCustomEmailChannelEnabledSelector))) {
    return;
  }
  const loads = yield* fork(checkEmailNotificationPreferencesSaga);
  yield* take(customEmailChannelSetEnabled);
  yield* cancel(loads);
}
