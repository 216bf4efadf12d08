/** Ends a session on request. Every step runs, whatever the one before did. */
import { call, put, select } from "typed-redux-saga";
import { resetMixpanelSaga } from "@/analytics/saga/mixpanel";
import { BackendClient } from "@/api/backend/client";
import { apiUrlPrefix } from "@/app/config";
import { takeLeading } from "@/app/saga/watch";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { loginSession } from "@/platform/loginSession";
import { authenticationStateSelector } from "@/session/store/authentication";
import {
  logoutFailure,
  logoutRequest,
  logoutResumed,
  logoutSuccess
} from "@/session/store/authenticationActions";
import { deleteCurrentLollipopKeyAndGenerateNewKeyTag } from "./lollipop";

type LogoutRequest = ReturnType<typeof logoutRequest | typeof logoutResumed>;

/** Told by the token that the session had: nobody else may use it any more. */
export const askForLogout = async (token: string) =>
  decodedOrThrow(await BackendClient(apiUrlPrefix, () => token).logout({}));

function* endRemoteSession(token: string) {
  const response = yield* call(askForLogout, token);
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
  const authentication = yield* select(authenticationStateSelector);
  // nobody waits for the answer to one that is resumed, but somebody may for the login
  const isAwaited = logoutRequest.match(request) && request.payload.withApiCall;
  if (isAwaited && authentication.kind === "LogoutRequested") {
    yield* call(endRemoteSession, authentication.sessionToken);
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
