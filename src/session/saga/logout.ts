/** Ends a session on request. Every step runs, whatever the one before did. */
import { call, join, put, select, spawn, takeLeading } from "typed-redux-saga";
import { resetMixpanelSaga } from "@/analytics/saga/mixpanel";
import { BackendClient } from "@/api/backend/client";
import { apiUrlPrefix } from "@/app/config";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { authenticationStateSelector } from "@/session/store/authentication";
import { logoutFailure, logoutRequest, logoutSuccess } from "@/session/store/authenticationActions";
import { deleteCurrentLollipopKeyAndGenerateNewKeyTag, getKeyInfo } from "./lollipop";

type Logout = BackendClient["logout"];

/** The backend's session ends; the local one does in any case. */
function* endSession(logout: Logout) {
  try {
    const response = decodedOrThrow(yield* call(() => logout({})));
    if (response.status !== 200) {
      throw new Error((response.status === 500 && response.value.title) || "Unknown error");
    }
    yield* put(logoutSuccess());
  } catch (error) {
    yield* put(logoutFailure({ error: convertUnknownToError(error) }));
  }
}

function* always(step: () => unknown) {
  try {
    yield* call(step);
  } catch {
    // the steps after it matter more
  }
}

export function* logoutSaga(logout: Logout, { payload }: ReturnType<typeof logoutRequest>) {
  if (payload.withApiCall) {
    yield* call(endSession, logout);
  } else {
    yield* put(logoutSuccess());
  }
  yield* call(always, deleteCurrentLollipopKeyAndGenerateNewKeyTag);
  yield* call(always, resetMixpanelSaga);
  yield* put(startupLoadSuccess(StartupStatusEnum.NOT_AUTHENTICATED));
  yield* put(startApplicationInitialization());
}

/**
 * One logout at a time. The watcher ends with its startup run, so that only the newest one, with the
 * current token, answers; the logout itself isn't cut by the restart that it asks for.
 */
export function* watchLogoutSaga(logout: Logout) {
  yield* takeLeading(logoutRequest, function* detached(request) {
    yield* join(yield* spawn(logoutSaga, logout, request));
  });
}

/** The app was closed before a logout had ended: what was left of the session goes now. A new start follows. */
export function* finishInterruptedLogout() {
  const authentication = yield* select(authenticationStateSelector);
  if (authentication.kind === "LogoutRequested") {
    const client = BackendClient(
      apiUrlPrefix,
      authentication.sessionToken,
      yield* call(getKeyInfo)
    );
    yield* call(logoutSaga, client.logout, logoutRequest({ withApiCall: true }));
  }
}
