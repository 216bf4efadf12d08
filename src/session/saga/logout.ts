/** Ends a session on request. Every step runs, whatever the one before did. */
import { call, put, select } from "typed-redux-saga";
import { resetMixpanelSaga } from "@/analytics/saga/mixpanel";
import { BackendClient } from "@/api/backend/client";
import { apiUrlPrefix } from "@/app/config";
import { takeLeading } from "@/app/saga/watch";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { isDeepEqual } from "@/core/equality";
import { convertUnknownToError } from "@/core/errors";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { keyStore } from "@/platform/keyStore";
import { loginSession } from "@/platform/loginSession";
import {
  logoutFailure,
  logoutRequest,
  logoutResumed,
  logoutSuccess
} from "@/session/store/authenticationActions";
import { type LeftSession, openSessionSelector } from "@/session/store/leftSessions";
import { deleteCurrentLollipopKeyAndGenerateNewKeyTag, isKeyMissing } from "./lollipop";
import { attemptRenewal } from "./tokenRefresh";

type LogoutRequest = ReturnType<typeof logoutRequest | typeof logoutResumed>;

const logOut = async (token: string) =>
  decodedOrThrow(await BackendClient(apiUrlPrefix, () => token).logout({}));

/** The next login may have replaced the key. Throws when the key store fails for a moment, which tells nothing. */
const isKeyHeld = async ({ keyTag, publicKey }: KeyInfo) => {
  try {
    return keyTag !== undefined && isDeepEqual(await keyStore.getPublicKey(keyTag), publicKey);
  } catch (error) {
    if (isKeyMissing(error)) {
      return false;
    }
    throw error;
  }
};

/**
 * Ends the session at the backend by its own token, which nobody else uses any more. If only the token has expired, and
 * the device's key can still renew the session, it is renewed in order to be ended.
 */
export function* askForLogout({ token, keyInfo }: LeftSession) {
  const answer = yield* call(logOut, token);
  const isRenewable = answer.status === 401 && keyInfo && (yield* call(isKeyHeld, keyInfo));
  const open = yield* select(openSessionSelector);
  // nothing of the next session is touched, whatever its key
  if (!isRenewable || (open && open.token !== token)) {
    return answer;
  }
  const renewal = yield* call(attemptRenewal, keyInfo);
  if (renewal.kind === "failed") {
    throw new Error(renewal.reason);
  }
  return renewal.kind === "token" ? yield* call(logOut, renewal.token) : answer;
}

function* endRemoteSession(session: LeftSession) {
  const response = yield* call(askForLogout, session);
  if (response.status !== 200) {
    throw new Error((response.status === 500 && response.value.title) || "Unknown error");
  }
}

function* always(step: () => unknown) {
  try {
    yield* call(step);
  } catch {
    // the steps after it matter more
  }
}

/** The backend's session ends, if need be later; the local one does in any case. */
function* endSession(request: LogoutRequest) {
  const session = yield* select(openSessionSelector);
  // nobody waits for the answer to a resumed logout, but somebody may wait for the login
  const isAwaited = logoutRequest.match(request) && request.payload.withApiCall;
  if (isAwaited && session) {
    yield* call(endRemoteSession, session);
  }
}

export function* logoutSaga(request: LogoutRequest) {
  try {
    yield* call(endSession, request);
    yield* put(logoutSuccess());
  } catch (error) {
    yield* put(logoutFailure({ error: convertUnknownToError(error) }));
  }
  yield* call(always, deleteCurrentLollipopKeyAndGenerateNewKeyTag);
  yield* call(always, resetMixpanelSaga);
  yield* call(always, loginSession.clearCookies);
  yield* put(startupLoadSuccess(StartupStatusEnum.NOT_AUTHENTICATED));
  yield* put(startApplicationInitialization());
}

/** One logout at a time. */
export function* watchLogoutSaga() {
  yield* takeLeading([logoutRequest, logoutResumed], logoutSaga);
}
