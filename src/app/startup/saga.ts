/**
 * Brings every launch, and every restart that another part asks for, from a restored state to a session
 * that is logged in, unlocked and complete. All the gates stand here, in their order.
 */
import * as O from "fp-ts/Option";
import { call, cancel, fork, put, race, select, take } from "typed-redux-saga";
import { askMixpanelOptIn, initMixpanel } from "@/analytics/saga/mixpanel";
import type { InitializedProfile } from "@/api/backend/profile";
import { trackKeychainFailures } from "@/app/analytics";
import type { GlobalState } from "@/app/root/state";
import { isReturn } from "@/app/saga/sources";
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
import { ROUTES } from "@/app/store/routes";
import { startupTransientErrorInitialState } from "@/app/store/startup";
import {
  StartupStatusEnum,
  startupLoadSuccess,
  startupTransientError
} from "@/app/store/startupActions";
import { askAhead } from "@/core/askAhead";
import * as pot from "@/core/pot";
import { getAppVersion } from "@/core/versions";
import {
  handlePendingMessageStateIfAllowed,
  preparePendingMessage
} from "@/features/notifications/saga/pendingMessage";
import { notificationPermissionsListener } from "@/features/notifications/saga/permissions";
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
import { closeAnsweredSteps } from "@/features/onboarding/saga/navigation";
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
import { isAtRest } from "@/navigation/service/atRest";
import { NavigationService } from "@/navigation/service/NavigationService";
import { isBlockingScreenSelector } from "@/navigation/store/ingress";
import { push } from "@/platform/push";
import { prepareRenewal } from "@/session/earlyNonce";
import { askForSession, checkSessionBy } from "@/session/saga/checkSession";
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
import { isPinDueSelector, isPinGivenUpSelector } from "@/session/store/identification";
import { identificationPinDue } from "@/session/store/identificationActions";
import { lollipopPublicKeySelector } from "@/session/store/lollipop";
import { tokenRefreshSelector } from "@/session/store/tokenRefresh";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { isAnySheetOpen } from "@/ui/sheets/openSheets";
import { waitForMainNavigator, waitForNavigatorServiceInitialization } from "./navigatorWaits";
import { loadSessionInformationSaga, untilRead } from "./reads";

/** The answer of a closed gate: whoever has ended the session, or renews it, begins a new start. */
const newStartFollows = "a new start follows" as const;
/** The same where the screen in front says that the app can't go on. */
const nothingFollows = "nothing follows" as const;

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

/** Each gate gives what the next ones need, once it lets the start through. */
export function* initializeApplicationSaga(
  keeper: SessionKeeper,
  { payload }: ReturnType<typeof startApplicationInitialization>
) {
  const isFull = !payload?.handleSessionExpiration;
  const isCodeWanted = payload?.showIdentificationModalAtStartup ?? true;

  const formerProfile = yield* through(appGate(isFull));
  yield* through(deviceKeyGate());
  const stored = yield* call(enterStoredSession, keeper);
  yield* through(remoteStatusGate());
  const entry = yield* through(sessionGate(keeper, stored));
  const profile = yield* through(profileGate(entry, formerProfile));
  const code = yield* through(codeGate(keeper, entry));
  yield* through(unlockGate(entry, isCodeWanted ? code : undefined, isFull));
  const settledProfile = yield* through(firstRunGate(entry, profile, code !== undefined, isFull));
  yield* letIn(keeper, settledProfile, isFull);
}

/** What the closed gate has begun goes on until a new start takes the place of this one. */
function* through<T>(gate: Generator<unknown, T>) {
  const verdict = yield* gate;
  return verdict === newStartFollows || verdict === nothingFollows
    ? yield* call(() => new Promise<never>(() => undefined))
    : (verdict as Exclude<T, typeof newStartFollows | typeof nothingFollows>);
}

/** Gives the profile of the session before this start. */
function* appGate(isFull: boolean) {
  if (yield* select(isBlockingScreenSelector)) {
    return nothingFollows;
  }
  yield* put(appVersionHistory(getAppVersion()));
  yield* call(initMixpanel);
  yield* call(waitForNavigatorServiceInitialization);
  yield* call(push.cancelAllLocalNotifications);
  if (yield* select(isFirstRunAfterInstallSelector)) {
    // secure storage outlives the app: a session of an earlier installation ends here
    yield* put(sessionInvalid());
  }
  yield* put(previousInstallationDataDeleteSuccess());

  yield* forkGuarded(notificationPermissionsListener);
  const profile = pot.toUndefined(yield* select(profileSelector));
  yield* forkGuarded(watchProfileEmailValidationChangedSaga, profile?.is_email_validated);
  if (isFull) {
    yield* put(resetProfileState());
  }
  return profile;
}

function* deviceKeyGate() {
  yield* call(generateLollipopKeySaga);
  while (yield* call(checkPublicKeyAndBlockIfNeeded)) {
    // the phone's key store may only have been silent for long
    yield* take(isReturn);
    yield* call(generateLollipopKeySaga);
  }
}

/** Waits for the remote configuration, which the login's screens need, too. */
function* remoteStatusGate() {
  if (!(yield* select(isBackendStatusLoadedSelector))) {
    yield* take(backendStatusLoadSuccess);
  }
}

interface Entry {
  readonly session: Session;
  /** of an earlier start, or an earlier launch: whoever is there now must give the code */
  readonly isStored: boolean;
  /** both requests go out ahead, while earlier gates still wait; each answer counts at its own gate */
  readonly readSession: () => ReturnType<typeof askForSession>;
  readonly readProfile: () => ReturnType<typeof askForProfile>;
}

const enter = (session: Session, isStored: boolean): Entry => ({
  session,
  isStored,
  readSession: askAhead(() => askForSession(session)),
  readProfile: askAhead(() => askForProfile(session))
});

/** Nothing where there is no session, or a logout is to end it. */
function* enterStoredSession(keeper: SessionKeeper) {
  const token = yield* select(sessionTokenSelector);
  return token === undefined || (yield* select(isLogoutRequested))
    ? undefined
    : enter(keeper.session ?? createSession(token, yield* call(getKeyInfo)), true);
}

/** Waits for a login where there is no session. */
function* sessionGate(keeper: SessionKeeper, stored: Entry | undefined) {
  if (yield* select(isLogoutRequested)) {
    yield* put(logoutResumed());
    return newStartFollows;
  }
  trackKeychainFailures();
  const entry =
    stored ?? enter(createSession(yield* call(logIn, keeper), yield* call(getKeyInfo)), false);
  const { session } = entry;
  const sessionInfo = yield* untilRead("GET_SESSION_DOWN", session, () =>
    openSession(keeper, entry)
  );
  if (sessionInfo === undefined || sessionInfo === newStartFollows) {
    return newStartFollows;
  }
  const publicKey = yield* select(lollipopPublicKeySelector);
  return (yield* call(checkLollipopSessionAssertionAndInvalidateIfNeeded, publicKey, sessionInfo))
    ? entry
    : newStartFollows;
}

function* logIn(keeper: SessionKeeper) {
  keeper.loginToken = yield* call(authenticationSaga);
  return keeper.loginToken;
}

/** Gives the session's record, or nothing when it can't be had. */
function* openSession(keeper: SessionKeeper, { session, isStored, readSession }: Entry) {
  const status = yield* call(checkSessionBy, readSession, session);
  if ((yield* select(sessionTokenSelector)) !== session.token()) {
    // it has ended meanwhile
    return newStartFollows;
  }
  if (status === 401) {
    if (!keeper.session) {
      yield* call(replaceRefusedSession, isStored);
    }
    // else the session's own workers have heard of the 401, and deal with it
    return newStartFollows;
  }
  if (!keeper.session) {
    const isNewLogin = session.token() === keeper.loginToken;
    keeper.session = session;
    keeper.isRestored = !isNewLogin;
    yield* put(sessionStarted());
    // a code given up as forgotten goes only now, after a new login: it may not have been the citizen who gave it up
    if (isNewLogin && (yield* select(isPinGivenUpSelector))) {
      if (!(yield* call(forgetPin))) {
        yield* call(endUnguardedSession);
        return newStartFollows;
      }
      yield* put(identificationPinDue());
    }
  }
  return yield* call(completeSessionInfo, session);
}

/** Only a stored session can be renewed: after a login, the unlock code comes later. */
function* replaceRefusedSession(isStored: boolean) {
  yield* isStored && (yield* select(isFastLoginEnabledSelector))
    ? put(
        refreshSessionToken.request({
          withUserInteraction: false,
          showIdentificationModalAtStartup: true,
          showLoader: false
        })
      )
    : put(sessionExpired());
}

/** The session's record with the tokens of the other backends; nothing when it can't be had. */
function* completeSessionInfo({ client }: Session) {
  const isComplete = O.filter(
    (info: { bpdToken?: string; walletToken?: string }) =>
      info.bpdToken !== undefined && info.walletToken !== undefined
  );
  const held = isComplete(yield* select(sessionInfoSelector));
  const info = O.isSome(held)
    ? held
    : isComplete(yield* call(loadSessionInformationSaga, client.getSession));
  return O.isSome(info) ? info : undefined;
}

/** Whose session it is: nothing of another citizen gets past here. */
function* profileGate(
  { session, readProfile }: Entry,
  formerProfile: InitializedProfile | undefined
) {
  const profile = yield* untilRead("GET_PROFILE_DOWN", session, () =>
    loadAskedProfile(readProfile())
  );
  if (!profile) {
    return newStartFollows;
  }
  yield* put(startupTransientError(startupTransientErrorInitialState));
  return (yield* call(forgetEarlierCitizen, profile, formerProfile)) === "failed"
    ? newStartFollows
    : profile;
}

/** Gives the unlock code of who comes back; nothing for who has just logged in, or has yet to choose one. */
function* codeGate(keeper: SessionKeeper, { isStored }: Entry) {
  const pin = yield* call(readPinOrEndSession);
  if (pin === "failed") {
    return newStartFollows;
  }
  if (O.isSome(pin)) {
    return isStored ? pin.value : undefined;
  }
  if (!keeper.isRestored) {
    yield* put(identificationPinDue());
  } else if (
    (yield* select(isFingerprintAcknowledgedSelector)) &&
    !(yield* select(isPinDueSelector))
  ) {
    // a code was chosen before that step, and has gone: whoever holds the phone could choose the next
    yield* call(endUnguardedSession);
    return newStartFollows;
  }
  return undefined;
}

/** A launch renews the session once. */
const isRenewalDueSelector = (state: GlobalState) =>
  isFastLoginEnabledSelector(state) && tokenRefreshSelector(state).kind !== "success";

/** Waits for the code, if there is one to ask for, while the app is drawn below the prompt. */
function* unlockGate({ session }: Entry, code: string | undefined, isFull: boolean) {
  yield* call(loadLoggedIn);
  yield* put(startupLoadSuccess(StartupStatusEnum.ONBOARDING));
  if (code !== undefined) {
    if (yield* select(isRenewalDueSelector)) {
      prepareRenewal(session);
    }
    yield* forkGuarded(preparePendingMessage);
    if ((yield* call(unlock, code)) !== "success") {
      return newStartFollows;
    }
  }
  if (isFull) {
    yield* call(waitForMainNavigator);
  }
  if (code === undefined) {
    return undefined;
  }
  if (isFull) {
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
    return newStartFollows;
  }
  return undefined;
}

/** Only the right code leads on, or the new start that follows its reset or the session's end. */
function* unlock(code: string) {
  while (true) {
    const result = yield* call(startAndReturnIdentificationResult, code);
    if (result !== "cancel") {
      return result;
    }
  }
}

/** Waits for the citizen at each step that is still open. Gives the profile as it is then. */
function* firstRunGate(
  { session }: Entry,
  profile: InitializedProfile,
  isReturning: boolean,
  isFull: boolean
) {
  const abortWatcher = yield* fork(watchAbortOnboardingSaga);
  // later renewals call nobody away from what they do, such as a payment or its outcome
  const isLater = !isFull && (yield* select(isEmailCheckDoneSelector));
  // nobody would hear the answer to terms that an earlier start has left open
  if (
    !isLater ||
    (isAtRest() && !isAnySheetOpen()) ||
    NavigationService.isOpen(ROUTES.ONBOARDING_TOS)
  ) {
    yield* call(checkAcceptedTosSaga, session, profile);
  }
  if (isFull) {
    yield* call(setLanguageFromProfileIfExists);
  }
  yield* call(askMixpanelOptIn);
  yield* call(handleIsKeyStrongboxBacked, session.keyInfo.keyTag);
  if ((yield* call(checkConfiguredPinSaga)) === "failed") {
    return newStartFollows;
  }
  yield* call(checkAcknowledgedFingerprintSaga);
  if (!isReturning || profile.email === undefined) {
    yield* call(checkAcknowledgedEmailSaga, profile);
  }
  const settledProfile = (isLater ? undefined : yield* call(checkEmailSaga)) ?? profile;
  yield* call(profileAndSystemNotificationsPermissions, settledProfile);
  const isFirstOnboarding = isProfileFirstOnBoarding(settledProfile);
  yield* call(askServicesPreferencesModeOptin, isFirstOnboarding);
  if (isFirstOnboarding) {
    yield* call(completeOnboardingSaga);
  }
  yield* call(closeAnsweredSteps);
  yield* cancel(abortWatcher);
  return settledProfile;
}

function* letIn(keeper: SessionKeeper, profile: InitializedProfile, isFull: boolean) {
  const { checkDorvanIdentitySaga } = yield* call(loadLoggedIn);
  yield* call(checkDorvanIdentitySaga);
  yield* put(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  yield* forkGuarded(checkProfileEnabledSaga, profile);
  keeper.loginToken = undefined;
  yield* forkGuarded(watchEmailNotificationPreferencesSaga);
  // a renewed session goes on where the citizen is: the message opens over that
  yield* call(handlePendingMessageStateIfAllowed, isFull);
  yield* put(setSecurityAdviceReadyToShow(true));
  yield* put(applicationInitialized({ actionsToWaitFor: [] }));
}
