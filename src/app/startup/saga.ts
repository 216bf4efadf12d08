/**
 * Brings every launch, and every restart that another part asks for, from a restored state to a session
 * that is logged in, unlocked and complete. All the gates stand here, in their order.
 */
import * as O from "fp-ts/Option";
import { call, cancel, fork, put, select, take, takeLatest } from "typed-redux-saga";
import { trackKeychainFailures } from "@/analytics/events";
import {
  askMixpanelOptIn,
  handleSetMixpanelEnabled,
  initMixpanel,
  watchForActionsDifferentFromRequestLogoutThatMustResetMixpanel
} from "@/analytics/saga/mixpanel";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import { BackendClient } from "@/api/backend/client";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import { apiUrlPrefix } from "@/app/config";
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
import { handlePendingMessageStateIfAllowed } from "@/features/notifications/saga/pendingMessage";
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
import {
  checkAcknowledgedEmailSaga,
  checkEmailSaga,
  watchEmailValidationSaga
} from "@/features/onboarding/saga/email";
import { profileAndSystemNotificationsPermissions } from "@/features/onboarding/saga/notifications";
import { loadProfile, watchProfileRefreshRequestsSaga } from "@/features/profile/saga/load";
import { watchProfile } from "@/features/profile/saga/profile";
import {
  checkProfileEnabledSaga,
  forgetEarlierCitizen,
  watchEmailNotificationPreferencesSaga,
  watchProfileEmailValidationChangedSaga
} from "@/features/profile/saga/startupChecks";
import { watchProfileUpsertRequestsSaga } from "@/features/profile/saga/upsert";
import { watchUserDataProcessingSaga } from "@/features/profile/saga/userDataProcessing";
import { isProfileFirstOnBoarding, profileSelector } from "@/features/profile/store/profile";
import { resetProfileState } from "@/features/profile/store/profileActions";
import { loadUserDataProcessing } from "@/features/profile/store/userDataProcessingActions";
import { isBlockingScreenSelector } from "@/navigation/store/ingress";
import { push } from "@/platform/push";
import { checkSession, watchCheckSessionSaga } from "@/session/saga/checkSession";
import {
  readPinOrEndSession,
  startAndReturnIdentificationResult
} from "@/session/saga/identification";
import { authenticationSaga } from "@/session/saga/login";
import { finishInterruptedLogout, watchLogoutSaga } from "@/session/saga/logout";
import {
  checkLollipopSessionAssertionAndInvalidateIfNeeded,
  checkPublicKeyAndBlockIfNeeded,
  generateLollipopKeySaga,
  getKeyInfo,
  handleIsKeyStrongboxBacked
} from "@/session/saga/lollipop";
import { watchSessionExpiredSaga } from "@/session/saga/sessionExpired";
import { sessionInfoSelector, sessionTokenSelector } from "@/session/store/authentication";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { setSecurityAdviceReadyToShow } from "@/session/store/fastLoginActions";
import { lollipopPublicKeySelector } from "@/session/store/lollipop";
import { tokenRefreshSelector } from "@/session/store/tokenRefresh";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { watchDeletionAlert } from "./deletionAlert";
import { waitForMainNavigator, waitForNavigatorServiceInitialization } from "./navigatorWaits";
import {
  handleApplicationStartupTransientError,
  loadSessionInformationSaga
} from "./transientError";
import { startFeatureWorkers, startSessionWorkers } from "./workers";

/** What a session check asks for. */
const SESSION_FIELDS = "(spidLevel,walletToken,bpdToken,fimsToken,lollipopAssertionRef)";

/** A run lives until the next one is asked for, with all the workers that it started. */
export function* startupSaga() {
  yield* takeLatest(startApplicationInitialization, initializeApplicationSaga);
}

export function* initializeApplicationSaga({
  payload
}: ReturnType<typeof startApplicationInitialization>) {
  const isFullStart = !payload?.handleSessionExpiration;
  const isIdentificationAsked = payload?.showIdentificationModalAtStartup ?? true;

  if (yield* select(isBlockingScreenSelector)) {
    return;
  }
  yield* put(appVersionHistory(getAppVersion()));
  yield* call(initMixpanel);
  yield* call(waitForNavigatorServiceInitialization);
  yield* call(push.cancelAllLocalNotifications);
  yield* call(previousInstallationDataDeleteSaga);
  yield* put(previousInstallationDataDeleteSuccess());

  yield* takeLatest(setMixpanelEnabled, handleSetMixpanelEnabled);
  yield* fork(notificationPermissionsListener);
  const storedProfile = pot.toUndefined(yield* select(profileSelector));
  yield* fork(watchProfileEmailValidationChangedSaga, storedProfile?.is_email_validated);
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

  yield* call(finishInterruptedLogout);
  const storedToken = yield* select(sessionTokenSelector);
  trackKeychainFailures();
  const sessionToken = storedToken ?? (yield* call(authenticationSaga));
  const keyInfo = yield* call(getKeyInfo);
  yield* fork(watchSessionExpiredSaga);
  yield* fork(watchForActionsDifferentFromRequestLogoutThatMustResetMixpanel);
  const client = BackendClient(apiUrlPrefix, sessionToken, keyInfo);
  yield* fork(watchLogoutSaga, client.logout);

  if ((yield* call(checkSession, client.getSession, SESSION_FIELDS)) === 401) {
    yield* (yield* select(isFastLoginEnabledSelector))
      ? put(
          refreshSessionToken.request({
            withUserInteraction: false,
            showIdentificationModalAtStartup: true,
            showLoader: false
          })
        )
      : put(sessionExpired());
    return;
  }
  yield* fork(watchUserDataProcessingSaga, client);
  yield* startSessionWorkers({ client, sessionToken });

  const sessionInfo = yield* call(completeSessionInfo, client);
  if (O.isNone(sessionInfo)) {
    yield* handleApplicationStartupTransientError("GET_SESSION_DOWN");
    return;
  }
  const publicKey = yield* select(lollipopPublicKeySelector);
  if (!(yield* call(checkLollipopSessionAssertionAndInvalidateIfNeeded, publicKey, sessionInfo))) {
    return;
  }

  // the citizen

  yield* fork(watchProfileUpsertRequestsSaga, client);
  yield* fork(watchProfile, client.startEmailValidationProcess);
  const loaded = yield* call(loadProfile, client.getProfile);
  if (O.isNone(loaded)) {
    yield* handleApplicationStartupTransientError("GET_PROFILE_DOWN");
    return;
  }
  yield* put(startupTransientError(startupTransientErrorInitialState));
  const profile = loaded.value;
  if ((yield* call(forgetEarlierCitizen, profile, storedProfile)) === "failed") {
    return;
  }

  const pin = yield* call(readPinOrEndSession);
  if (pin === "failed") {
    return;
  }
  const isReturning = storedToken !== undefined && O.isSome(pin);

  yield* fork(watchProfileRefreshRequestsSaga, client.getProfile);
  yield* fork(watchCheckSessionSaga, client.getSession, SESSION_FIELDS);
  const abortWatcher = yield* fork(watchAbortOnboardingSaga);
  yield* put(startupLoadSuccess(StartupStatusEnum.ONBOARDING));
  if (isFullStart) {
    yield* call(waitForMainNavigator);
  }

  if (isReturning && isIdentificationAsked) {
    if ((yield* call(unlock, pin.value)) === "pinreset") {
      yield* put(startApplicationInitialization());
      return;
    }
    if (isFullStart) {
      yield* call(setLanguageFromProfileIfExists);
    }
    if (
      (yield* select(isFastLoginEnabledSelector)) &&
      (yield* select(tokenRefreshSelector)).kind !== "success"
    ) {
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
  yield* call(handleIsKeyStrongboxBacked, keyInfo.keyTag);
  if ((yield* call(checkConfiguredPinSaga)) === "failed") {
    return;
  }
  yield* call(checkAcknowledgedFingerprintSaga);
  yield* fork(watchEmailValidationSaga);
  if (!isReturning || profile.email === undefined) {
    yield* call(checkAcknowledgedEmailSaga, profile);
  }
  const currentProfile = (yield* call(checkEmailSaga)) ?? profile;
  yield* call(profileAndSystemNotificationsPermissions, currentProfile);
  const isFirstOnboarding = isProfileFirstOnBoarding(currentProfile);
  yield* call(askServicesPreferencesModeOptin, isFirstOnboarding);
  if (isFirstOnboarding) {
    yield* call(completeOnboardingSaga);
  }
  yield* cancel(abortWatcher);

  // the app

  yield* fork(pushNotificationTokenUpload, client.createOrUpdateInstallation);
  yield* put(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  yield* startFeatureWorkers({ client, sessionToken });
  yield* call(checkProfileEnabledSaga, currentProfile);
  if (storedToken !== sessionToken) {
    yield* fork(watchDeletionAlert);
    yield* put(loadUserDataProcessing.request(UserDataProcessingChoiceEnum.DELETE));
  }
  yield* fork(watchEmailNotificationPreferencesSaga);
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

/** The session's record with the tokens of the other backends; none when it can't be had. */
function* completeSessionInfo(client: BackendClient) {
  const isComplete = O.filter(
    (info: { bpdToken?: string; walletToken?: string }) =>
      info.bpdToken !== undefined && info.walletToken !== undefined
  );
  const held = yield* select(sessionInfoSelector);
  return O.isSome(isComplete(held))
    ? held
    : isComplete(yield* call(loadSessionInformationSaga, client.getSession));
}

/** Only the right code, or a new start after its reset, leads on. */
function* unlock(pin: string) {
  while (true) {
    const result = yield* call(startAndReturnIdentificationResult, pin);
    if (result === "success" || result === "pinreset") {
      return result;
    }
  }
}
