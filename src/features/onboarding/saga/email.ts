/** Every citizen has an e-mail address, and has confirmed it. */
import { call, put, race, select, take } from "typed-redux-saga";
import type { InitializedProfile } from "@/api/backend/profile";
import { takeLatest } from "@/app/saga/watch";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { startTimer } from "@/core/timers";
import { emailValidationSelector } from "@/features/onboarding/store/emailValidation";
import { emailAcknowledged } from "@/features/onboarding/store/onboardingActions";
import { isProfileFirstOnBoarding, profileSelector } from "@/features/profile/store/profile";
import {
  acknowledgeOnEmailValidation,
  emailValidationPollingStart,
  profileLoadFailure,
  profileLoadRequest,
  profileLoadSuccess,
  setEmailCheckAtStartupFailure
} from "@/features/profile/store/profileActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { backToMain, showOnboardingScreen } from "./navigation";

const POLLING_INTERVAL_MS = 5000;

export function* emailValidationPollingLoop() {
  do {
    yield* call(startTimer, POLLING_INTERVAL_MS);
    yield* put(profileLoadRequest());
    // a reload that fails is followed by the next one, like any other
    yield* race({ success: take(profileLoadSuccess), failure: take(profileLoadFailure) });
  } while ((yield* select(emailValidationSelector)).isEmailValidationPollingRunning);
}

export function* watchEmailValidationSaga() {
  yield* takeLatest(emailValidationPollingStart, emailValidationPollingLoop);
}

export function* checkAcknowledgedEmailSaga(profile: InitializedProfile) {
  if (
    profile.email !== undefined &&
    (!isProfileFirstOnBoarding(profile) || profile.is_email_validated === true)
  ) {
    return;
  }
  yield* call(showOnboardingScreen, {
    screen: ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN,
    params: { isOnboarding: true }
  });
  yield* take(emailAcknowledged);
  yield* call(backToMain);
}

/** where an address is given and confirmed */
const emailSteps = [
  ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN,
  ROUTES.ONBOARDING_EMAIL_VERIFICATION_SCREEN
] as const;

/** The profile as it is after the check; nothing when none is held. */
export function* checkEmailSaga() {
  const profile = pot.toUndefined(yield* select(profileSelector));
  if (profile === undefined || profile.is_email_validated === true) {
    yield* put(setEmailCheckAtStartupFailure(false));
    return profile;
  }
  // whoever an earlier start has led there goes on there, and is sent no other e-mail
  if (!emailSteps.some(NavigationService.isOpen)) {
    yield* put(setEmailCheckAtStartupFailure(true));
    const screen = profile.is_email_already_taken
      ? ROUTES.CHECK_EMAIL_ALREADY_TAKEN
      : ROUTES.CHECK_EMAIL_NOT_VERIFIED;
    yield* call(NavigationService.navigate, ROUTES.CHECK_EMAIL, { screen });
  }
  yield* take(emailAcknowledged);
  yield* put(acknowledgeOnEmailValidation(undefined));
  yield* put(setEmailCheckAtStartupFailure(false));
  yield* call(backToMain);
  return pot.toUndefined(yield* select(profileSelector)) ?? profile;
}
