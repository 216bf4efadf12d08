/** Ends a session on request. Every step runs, whatever the one before did. */
import { call, put, select, spawn } from "typed-redux-saga";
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
function* endRemoteSession(token: string) {
  const { logout } = BackendClient(apiUrlPrefix, () => token);
  const response = decodedOrThrow(yield* call(() => logout({})));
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

/** The backend's session ends; the local one does in any case. */
function* endSession(request: LogoutRequest) {
  const authentication = yield* select(authenticationStateSelector);
  const token = authentication.kind === "LogoutRequested" ? authentication.sessionToken : undefined;
  if (token === undefined) {
    return;
  }
  if (logoutResumed.match(request)) {
    // nobody waits for the answer, but somebody may for the login
    yield* spawn(always, () => endRemoteSession(token));
  } else if (request.payload.withApiCall) {
    yield* call(endRemoteSession, token);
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
