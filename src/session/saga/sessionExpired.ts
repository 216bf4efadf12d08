/** What follows when the backend no longer accepts the session: a renewal, or a clean start at the login. */
import { call, put, select } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { keepAwaitedMessage } from "@/features/notifications/saga/awaitedMessage";
import { clearCache } from "@/features/profile/store/profileActions";
import { sessionTokenSelector } from "@/session/store/authentication";
import { sessionExpired } from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

export function* handleSessionExpiredSaga() {
  if ((yield* select(sessionTokenSelector)) === undefined) {
    // a logout, or another answer 401, was faster
    return;
  }
  if (yield* select(isFastLoginEnabledSelector)) {
    yield* put(
      refreshSessionToken.request({
        withUserInteraction: true,
        showIdentificationModalAtStartup: false,
        showLoader: true
      })
    );
  } else {
    yield* put(sessionExpired());
  }
}

export function* restartCleanApplication() {
  yield* call(keepAwaitedMessage);
  yield* put(clearCache());
  yield* put(startApplicationInitialization());
}

export function* watchSessionExpiredSaga() {
  yield* takeLatest(sessionExpired, restartCleanApplication);
}
