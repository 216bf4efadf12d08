/**
 * Brings every launch, and every restart that another part asks for, from a restored state to a session
 * that is logged in, unlocked and complete. All the gates stand here, in their order.
 */
import * as O from "fp-ts/Option";
import { call, cancel, fork, put, race, select, take } from "typed-redux-saga";
import { askMixpanelOptIn, initMixpanel } from "@/analytics/saga/mixpanel";
import { trackKeychainFailures } from "@/app/analytics";
import type { GlobalState } from "@/app/root/state";
import { forkGuarded, takeLatest } from "@/app/saga/watch";
import { isBackendStatusLoadedSelector } from "@/app/status/store/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import {
  applicationInitialized,
  startApplicationInitialization
} from "@/app/store/applicationActions";
import { isFirstRunAfterInstallSelector } from "@/app/store/installation";
import {
  appVersionHistory,
  previousInstallationDataDeleteSuccess
} from "@/app/store/installationActions";
import { startupTransientErrorInitialState } from "@/app/store/startup";
import {
  StartupStatusEnum,
  startupLoadSuccess,
  startupTransientError
} from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import { getAppVersion } from "@/core/versions";
import {
  handlePendingMessageStateIfAllowed,
  preparePendingMessage
} from "@/features/notifications/saga/pendingMessage";
import { notificationPermissionsListener } from "@/features/notifications/saga/permissions";
import { pushNotificationTokenUpload } from "@/features/notifications/saga/tokenUpload";
import {
  askServicesPreferencesModeOptin,
  checkAcceptedTosSaga,
  checkAcknowledgedFingerprintSaga,
  checkConfiguredPinSaga,
  completeOnboardingSaga,
  setLanguageFromProfileIfExists,
  watchAbortOnboardingSaga
} from "@/features/onboarding/saga/checks";
import { checkAcknowledgedEmailSaga, checkEmailSaga } from "@/features/onboarding/saga/email";
import { profileAndSystemNotificationsPermissions } from "@/features/onboarding/saga/notifications";
import { isEmailCheckDoneSelector } from "@/features/onboarding/store/emailValidation";
import { isFingerprintAcknowledgedSelector } from "@/features/onboarding/store/onboarding";
import { askForProfile, loadAskedProfile } from "@/features/profile/saga/load";
import {
  checkProfileEnabledSaga,
  forgetEarlierCitizen,
  watchEmailNotificationPreferencesSaga,
  watchProfileEmailValidationChangedSaga
} from "@/features/profile/saga/startupChecks";
import { isProfileFirstOnBoarding, profileSelector } from "@/features/profile/store/profile";
import { resetProfileState } from "@/features/profile/store/profileActions";
import { loadLoggedIn } from "@/navigation/loadLoggedIn";
import { isBlockingScreenSelector } from "@/navigation/store/ingress";
import { push } from "@/platform/push";
import { prepareRenewal } from "@/session/earlyNonce";
import { checkSession } from "@/session/saga/checkSession";
import {
  endUnguardedSession,
  forgetPin,
  readPinOrEndSession,
  startAndReturnIdentificationResult
} from "@/session/saga/identification";
import { authenticationSaga } from "@/session/saga/login";
import {
  checkLollipopSessionAssertionAndInvalidateIfNeeded,
  checkPublicKeyAndBlockIfNeeded,
  generateLollipopKeySaga,
  getKeyInfo,
  handleIsKeyStrongboxBacked
} from "@/session/saga/lollipop";
import { createSession, type Session, type SessionKeeper } from "@/session/session";
import {
  isLogoutRequested,
  sessionInfoSelector,
  sessionTokenSelector
} from "@/session/store/authentication";
import {
  logoutRequest,
  logoutResumed,
  sessionExpired,
  sessionInvalid,
  sessionStarted
} from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { setSecurityAdviceReadyToShow } from "@/session/store/fastLoginActions";
import { isPinGivenUpSelector } from "@/session/store/identification";
import { lollipopPublicKeySelector } from "@/session/store/lollipop";
import { tokenRefreshSelector } from "@/session/store/tokenRefresh";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { waitForMainNavigator, waitForNavigatorServiceInitialization } from "./navigatorWaits";
import {
  handleApplicationStartupTransientError,
  hideTransientError,
  loadSessionInformationSaga,
  withWayOut
} from "./transientError";

/** A launch renews the session once. */
const isRenewalDueSelector = (state: GlobalState) =>
  isFastLoginEnabledSelector(state) && tokenRefreshSelector(state).kind !== "success";

/** A run lives until the next one is asked for. What it begins may outlive it: the session has workers of its own. */
export function* startupSaga(keeper: SessionKeeper) {
  yield* takeLatest(startApplicationInitialization, function* run(request) {
    // a logout ends what still leads into the session, and asks for a new start
    yield* race({
      start: call(initializeApplicationSaga, keeper, request),
      logout: take(logoutRequest)
    });
  });
}

export function* initializeApplicationSaga(
  keeper: SessionKeeper,
  { payload }: ReturnType<typeof startApplicationInitialization>
) {
  const isFullStart = !payload?.handleSessionExpiration;
  const isIdentificationAsked = payload?.showIdentificationModalAtStartup ?? true;

  if (yield* select(isBlockingScreenSelector)) {
    return;
  }
  yield* call(hideTransientError);
  yield* put(appVersionHistory(getAppVersion()));
  yield* call(initMixpanel);
  yield* call(waitForNavigatorServiceInitialization);
  yield* call(push.cancelAllLocalNotifications);
  yield* call(previousInstallationDataDeleteSaga);
  yield* put(previousInstallationDataDeleteSuccess());

  yield* forkGuarded(notificationPermissionsListener);
  const storedProfile = pot.toUndefined(yield* select(profileSelector));
  yield* forkGuarded(watchProfileEmailValidationChangedSaga, storedProfile?.is_email_validated);
  if (isFullStart) {
    yield* put(resetProfileState());
  }

  yield* call(generateLollipopKeySaga);
  if (yield* call(checkPublicKeyAndBlockIfNeeded)) {
    return;
  }
  if (!(yield* select(isBackendStatusLoadedSelector))) {
    yield* take(backendStatusLoadSuccess);
  }

  // the session

  if (yield* select(isLogoutRequested)) {
    // a new start follows
    yield* put(logoutResumed());
    return;
  }
  const storedToken = yield* select(sessionTokenSelector);
  trackKeychainFailures();
  const living = keeper.session;
  const session =
    living ?? createSession(storedToken ?? (yield* call(logIn, keeper)), yield* call(getKeyInfo));
  // that start may have begun anew since
  const isNewLogin = storedToken === undefined || storedToken === keeper.loginToken;
  // on its way meanwhile; what it says counts in its turn
  const profileAnswer = askForProfile(session);
  const status = yield* withWayOut("GET_SESSION_DOWN", call(checkSession, session));
  if ((yield* select(sessionTokenSelector)) !== session.token()) {
    // it has ended meanwhile, and a new start follows
    return;
  }
  if (living && status === 401) {
    // its own workers have heard it
    return;
  }
  if (status === 401) {
    yield* call(replaceRefusedSession, storedToken === undefined);
    return;
  }
  if (!living) {
    keeper.session = session;
    keeper.isRestored = !isNewLogin;
    yield* put(sessionStarted());
  }
  // only a new login does without that code: whoever gave it up may not have been the citizen
  if (!living && isNewLogin && (yield* select(isPinGivenUpSelector))) {
    if (!(yield* call(forgetPin))) {
      yield* call(endUnguardedSession);
      return;
    }
  }

  const sessionInfo = yield* withWayOut("GET_SESSION_DOWN", call(completeSessionInfo, session));
  if (O.isNone(sessionInfo)) {
    yield* handleApplicationStartupTransientError("GET_SESSION_DOWN", session);
    return;
  }
  const publicKey = yield* select(lollipopPublicKeySelector);
  if (!(yield* call(checkLollipopSessionAssertionAndInvalidateIfNeeded, publicKey, sessionInfo))) {
    return;
  }

  // the citizen

  const profile = yield* withWayOut("GET_PROFILE_DOWN", call(loadAskedProfile, profileAnswer));
  if (!profile) {
    // an expired session is being renewed, and a new start follows
    if (!session.renewal) {
      yield* handleApplicationStartupTransientError("GET_PROFILE_DOWN", session);
    }
    return;
  }
  yield* put(startupTransientError(startupTransientErrorInitialState));
  if ((yield* call(forgetEarlierCitizen, profile, storedProfile)) === "failed") {
    return;
  }

  const pin = yield* call(readPinOrEndSession);
  if (pin === "failed") {
    return;
  }
  if (O.isNone(pin) && keeper.isRestored && (yield* select(isFingerprintAcknowledgedSelector))) {
    // a code was chosen before that step, and has gone: whoever holds the phone could choose the next
    yield* call(endUnguardedSession);
    return;
  }
  const isReturning = storedToken !== undefined && O.isSome(pin);

  const abortWatcher = yield* fork(watchAbortOnboardingSaga);
  const { checkDorvanIdentitySaga } = yield* call(loadLoggedIn);
  yield* put(startupLoadSuccess(StartupStatusEnum.ONBOARDING));
  const isUnlockNeeded = isReturning && isIdentificationAsked;
  if (isUnlockNeeded) {
    if (yield* select(isRenewalDueSelector)) {
      prepareRenewal(session);
    }
    yield* forkGuarded(preparePendingMessage);
    const unlocked = yield* call(unlock, pin.value);
    if (unlocked === "pinreset") {
      yield* put(startApplicationInitialization());
    }
    if (unlocked !== "success") {
      return;
    }
  }
  if (isFullStart) {
    // it is drawn below the prompt
    yield* call(waitForMainNavigator);
  }
  if (isUnlockNeeded) {
    if (isFullStart) {
      yield* call(setLanguageFromProfileIfExists);
    }
    if (yield* select(isRenewalDueSelector)) {
      yield* put(
        refreshSessionToken.request({
          withUserInteraction: false,
          showIdentificationModalAtStartup: false,
          showLoader: true
        })
      );
      return;
    }
  }

  // what is still open of the first run

  yield* call(checkAcceptedTosSaga, profile);
  if (isFullStart) {
    yield* call(setLanguageFromProfileIfExists);
  }
  yield* call(askMixpanelOptIn);
  yield* call(handleIsKeyStrongboxBacked, session.keyInfo.keyTag);
  if ((yield* call(checkConfiguredPinSaga)) === "failed") {
    return;
  }
  yield* call(checkAcknowledgedFingerprintSaga);
  if (!isReturning || profile.email === undefined) {
    yield* call(checkAcknowledgedEmailSaga, profile);
  }
  // later renewals call nobody away from what they do, such as the outcome of a payment
  const isEmailSettled = !isFullStart && (yield* select(isEmailCheckDoneSelector));
  const currentProfile = (isEmailSettled ? undefined : yield* call(checkEmailSaga)) ?? profile;
  yield* call(profileAndSystemNotificationsPermissions, currentProfile);
  const isFirstOnboarding = isProfileFirstOnBoarding(currentProfile);
  yield* call(askServicesPreferencesModeOptin, isFirstOnboarding);
  if (isFirstOnboarding) {
    yield* call(completeOnboardingSaga);
  }
  yield* cancel(abortWatcher);

  // the app

  yield* forkGuarded(pushNotificationTokenUpload, session);
  yield* call(checkDorvanIdentitySaga);
  yield* put(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  yield* call(checkProfileEnabledSaga, currentProfile);
  keeper.loginToken = undefined;
  yield* forkGuarded(watchEmailNotificationPreferencesSaga);
  yield* call(handlePendingMessageStateIfAllowed, true);
  yield* put(setSecurityAdviceReadyToShow(true));
  yield* put(applicationInitialized({ actionsToWaitFor: [] }));
}

/** Secure storage outlives the app: a session of an earlier installation ends here. */
function* previousInstallationDataDeleteSaga() {
  if (yield* select(isFirstRunAfterInstallSelector)) {
    yield* put(sessionInvalid());
  }
}

function* logIn(keeper: SessionKeeper) {
  keeper.loginToken = yield* call(authenticationSaga);
  return keeper.loginToken;
}

/** Nothing can be renewed of a login just made: the unlock code comes later. */
function* replaceRefusedSession(isNewLogin: boolean) {
  yield* !isNewLogin && (yield* select(isFastLoginEnabledSelector))
    ? put(
        refreshSessionToken.request({
          withUserInteraction: false,
          showIdentificationModalAtStartup: true,
          showLoader: false
        })
      )
    : put(sessionExpired());
}

/** The session's record with the tokens of the other backends; none when it can't be had. */
function* completeSessionInfo({ client }: Session) {
  const isComplete = O.filter(
    (info: { bpdToken?: string; walletToken?: string }) =>
      info.bpdToken !== undefined && info.walletToken !== undefined
  );
  const held = yield* select(sessionInfoSelector);
  return O.isSome(isComplete(held))
    ? held
    : isComplete(yield* call(loadSessionInformationSaga, client.getSession));
}

/** Only the right code leads on, or the new start that follows its reset or the session's end. */
function* unlock(pin: string) {
  while (true) {
    const result = yield* call(startAndReturnIdentificationResult, pin);
    if (result !== "cancel") {
      return result;
    }
  }
}
