/** The steps between the profile and the app: each shows its screen only when something is still open. */
import * as O from "fp-ts/Option";
import { call, put, select, take } from "typed-redux-saga";
import type { InitializedProfile } from "@/api/backend/profile";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { trackLoginUserExit } from "@/features/login/analytics";
import { findBiometricScreen } from "@/features/onboarding/biometricScreen";
import { isValidPinNumber } from "@/features/onboarding/pin";
import { isFingerprintAcknowledgedSelector } from "@/features/onboarding/store/onboarding";
import {
  abortOnboarding,
  completeOnboarding,
  createPinSuccess,
  fingerprintAcknowledged,
  servicesOptinCompleted,
  tosAccepted
} from "@/features/onboarding/store/onboardingActions";
import { updateProfile } from "@/features/profile/saga/upsert";
import {
  isFingerprintEnabledSelector,
  preferredLanguageSelector
} from "@/features/profile/store/persistedPreferences";
import {
  preferenceFingerprintIsEnabledSaveSuccess,
  preferredLanguageSaveSuccess
} from "@/features/profile/store/persistedPreferencesActions";
import { preferencesLanguagesLoadSuccess } from "@/features/profile/store/preferences";
import {
  isServicesPreferenceModeSet,
  profileSelector,
  profileServicePreferencesModeSelector
} from "@/features/profile/store/profile";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { setLocale } from "@/i18n/engine";
import { fromPreferredLanguageToLocale } from "@/i18n/locale";
import {
  navigateToOnboardingPinScreenAction,
  navigateToServicesPreferenceModeSelectionScreen,
  navigateToTosScreen
} from "@/navigation/service/actions";
import { device } from "@/platform/device";
import { forgetPin, readPinOrEndSession } from "@/session/saga/identification";
import type { Session } from "@/session/session";
import { sessionInvalid } from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { backToMain, showOnboardingScreen, stepUntil } from "./navigation";

export function* watchAbortOnboardingSaga() {
  yield* take(abortOnboarding);
  trackLoginUserExit();
  // first: an app that is closed in between must not leave a session without a code
  yield* put(sessionInvalid());
  yield* call(forgetPin);
  yield* put(startApplicationInitialization());
}

export function* loadSystemPreferencesSaga() {
  yield* put(preferencesLanguagesLoadSuccess(device.languages));
}

/** The app speaks the first language of the profile. */
export function* setLanguageFromProfileIfExists() {
  const profile = yield* select(profileSelector);
  const language = pot.toUndefined(profile)?.preferred_languages?.[0];
  if (language === undefined) {
    return;
  }
  const preferredLanguage = fromPreferredLanguageToLocale(language);
  if (O.toUndefined(yield* select(preferredLanguageSelector)) !== preferredLanguage) {
    yield* call(setLocale, preferredLanguage);
    yield* put(preferredLanguageSaveSuccess({ preferredLanguage }));
  }
}

export function* checkAcceptedTosSaga(session: Session, profile: InitializedProfile) {
  const accepted = profile.accepted_tos_version ?? session.acceptedTosVersion;
  while (true) {
    const { tos_version } = yield* select(tosConfigSelector);
    if (accepted !== undefined && accepted >= tos_version) {
      return;
    }
    yield* call(stepUntil, navigateToTosScreen, tosAccepted);
    if (!profile.has_profile) {
      // the update that creates the profile stores the version
      session.acceptedTosVersion = tos_version;
      return;
    }
    if (yield* call(updateProfile, { accepted_tos_version: tos_version })) {
      return;
    }
  }
}

/** "failed": the session has ended. */
export function* checkConfiguredPinSaga() {
  const pin = yield* call(readPinOrEndSession);
  if (pin === "failed") {
    return pin;
  }
  const isFastLoginEnabled = yield* select(isFastLoginEnabledSelector);
  if (O.isSome(pin) && (!isFastLoginEnabled || isValidPinNumber(pin.value))) {
    return;
  }
  yield* call(navigateToOnboardingPinScreenAction);
  yield* take(createPinSuccess);
  yield* call(backToMain);
}

export function* onboardFingerprintIfAvailableSaga() {
  yield* put(fingerprintAcknowledged());
  const screen = yield* call(findBiometricScreen);
  if (screen) {
    yield* call(
      stepUntil,
      () => showOnboardingScreen({ screen }),
      preferenceFingerprintIsEnabledSaveSuccess
    );
  } else {
    yield* put(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
  }
}

export function* checkAcknowledgedFingerprintSaga() {
  if (yield* select(isFingerprintAcknowledgedSelector)) {
    return;
  }
  if (yield* select(isFingerprintEnabledSelector)) {
    yield* put(fingerprintAcknowledged());
    return;
  }
  yield* call(onboardFingerprintIfAvailableSaga);
}

export function* askServicesPreferencesModeOptin(isFirstOnboarding: boolean) {
  const mode = yield* select(profileServicePreferencesModeSelector);
  if (!isServicesPreferenceModeSet(mode)) {
    yield* call(
      stepUntil,
      () => navigateToServicesPreferenceModeSelectionScreen({ isFirstOnboarding }),
      servicesOptinCompleted
    );
  }
}

export function* completeOnboardingSaga() {
  yield* call(
    stepUntil,
    () => showOnboardingScreen({ screen: ROUTES.ONBOARDING_COMPLETED }),
    completeOnboarding
  );
}
