/** The time between "nobody is logged in" and the new session's token. */
import { createAction } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import { call, cancel, fork, put, race, select, take } from "typed-redux-saga";
import { BackendPublicClient } from "@/api/content/publicClients";
import { apiUrlPrefix } from "@/app/config";
import { nextLink } from "@/app/saga/links";
import { screenOpened } from "@/app/saga/screens";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { readableReport } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER } from "@/core/signing/keyInfo";
import {
  trackCieLoginSuccess,
  trackLoginFlowStarting,
  trackSpidLoginSuccess
} from "@/features/login/analytics";
import { IdpCIE } from "@/features/login/cieIdp";
import { extractLoginResult } from "@/features/login/loginAddress";
import { resetAssistanceData } from "@/features/support/assistanceData";
import { resetToAuthenticationRoute } from "@/navigation/service/actions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { os } from "@/platform/os";
import { getLollipopLoginHeaders } from "@/session/loginProof";
import {
  idpSelector,
  isSessionExpiredSelector,
  pendingLoginIdpSelector
} from "@/session/store/authentication";
import {
  idpSelected,
  loginFailure,
  loginSuccess,
  logoutFailure,
  logoutSuccess,
  sessionExpired,
  sessionInvalid,
  testLoginRequest
} from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { lollipopPublicKeySelector } from "@/session/store/lollipop";
import { stopCieManager, watchCieAuthenticationSaga } from "./cie";

export const analyticsAuthenticationStarted = createAction("ANALYTICS_AUTHENTICATION_STARTED");
export const analyticsAuthenticationCompleted = createAction("ANALYTICS_AUTHENTICATION_COMPLETED");

const showLoginError = (authMethod: "CIE" | "SPID", errorCode?: string) =>
  NavigationService.navigate(ROUTES.AUTHENTICATION, {
    screen: ROUTES.AUTH_ERROR_SCREEN,
    params: { errorCode, authMethod, authLevel: "L2" },
    initial: false
  });

/**
 * The session of the login just made wasn't accepted, and its last screen still waits for the app. An expired
 * session is told by the first screen.
 */
function* leaveRefusedLogin() {
  const isLogin = NavigationService.getCurrentState()?.routes[0]?.name === ROUTES.AUTHENTICATION;
  const screen = NavigationService.getCurrentRouteName();
  if (!isLogin || screen === ROUTES.AUTHENTICATION || screen === ROUTES.AUTHENTICATION_LANDING) {
    // the login has only just appeared
    return;
  }
  const idp = O.toUndefined(yield* select(idpSelector));
  yield* call(resetToAuthenticationRoute);
  if (yield* select(isSessionExpiredSelector)) {
    return;
  }
  if (screen === ROUTES.AUTHENTICATION_CIE_ID_LOGIN) {
    // the CieID app's login needs no card, which this phone may be unable to read
    NavigationService.navigate(ROUTES.AUTHENTICATION, {
      screen: ROUTES.AUTHENTICATION_CIE_ID_ERROR,
      initial: false
    });
  } else {
    showLoginError(idp?.id === IdpCIE.id ? "CIE" : "SPID");
  }
}

export function* watchRefusedLoginSaga() {
  yield* takeEvery(
    [logoutSuccess, logoutFailure, sessionExpired, sessionInvalid],
    leaveRefusedLogin
  );
}

/**
 * Android may end the app while the citizen is at the identity provider, whose page stays: its answer then reaches an
 * app that no longer waits on a screen for it. Any app could send such an answer; the start refuses a session that
 * isn't made for this phone's key, which that login has made.
 */
function* finishEarlierLogin() {
  const idp = yield* select(pendingLoginIdpSelector, Date.now());
  if (!os.isAndroid || !idp) {
    return;
  }
  const { result } = yield* race({
    result: nextLink(extractLoginResult),
    other: take([idpSelected, loginSuccess])
  });
  if (!result) {
    return;
  }
  yield* call(screenOpened, ROUTES.AUTHENTICATION);
  if (result.success) {
    yield* put(loginSuccess({ token: result.token, idp: idp.id }));
    NavigationService.navigate(ROUTES.AUTHENTICATION, { screen: ROUTES.AUTHENTICATION_IDP_LOGIN });
  } else {
    const error = new Error(`login failure with code ${result.errorCode ?? "n/a"}`);
    yield* put(loginFailure({ error, idp: idp.id }));
    showLoginError("SPID", result.errorCode);
  }
}

export function* authenticationSaga() {
  yield* put(startupLoadSuccess(StartupStatusEnum.NOT_AUTHENTICATED));
  yield* put(analyticsAuthenticationStarted());
  trackLoginFlowStarting();
  resetAssistanceData();
  const testLogins = yield* fork(watchTestLoginRequestSaga);
  const cardCapabilities = yield* fork(watchCieAuthenticationSaga);
  yield* fork(finishEarlierLogin);

  const { payload } = yield* take(loginSuccess);

  yield* cancel(cardCapabilities);
  yield* cancel(testLogins);
  yield* call(stopCieManager);
  const session = (yield* select(isFastLoginEnabledSelector)) ? "365" : "30";
  const idp = O.toUndefined(yield* select(idpSelector));
  if (idp?.id === IdpCIE.id) {
    trackCieLoginSuccess(session);
  } else if (idp) {
    trackSpidLoginSuccess(session, idp.id);
  }
  yield* put(analyticsAuthenticationCompleted());
  return payload.token;
}

export function* watchTestLoginRequestSaga() {
  yield* takeLatest(testLoginRequest, handleTestLogin);
}

export function* handleTestLogin({ payload }: ReturnType<typeof testLoginRequest>) {
  const idp = "test";
  try {
    const isFastLogin = yield* select(isFastLoginEnabledSelector);
    const publicKey = yield* select(lollipopPublicKeySelector);
    const headers = O.isSome(publicKey)
      ? getLollipopLoginHeaders(
          publicKey.value,
          DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER,
          isFastLogin,
          "spid"
        )
      : {};
    const result = yield* call(() =>
      BackendPublicClient(apiUrlPrefix)
        .postTestLogin(headers)(payload)
        // no answer has no status either
        .catch(() => E.left([]))
    );
    if (E.isLeft(result)) {
      const status = /"status":\d{3}/.exec(readableReport(result.left).replaceAll(" ", ""));
      throw new Error(status?.[0] ?? "unknown error");
    }
    if (result.right.status !== 200) {
      throw new Error(`response status ${result.right.status}`);
    }
    yield* put(loginSuccess({ token: result.right.value.token, idp }));
  } catch (error) {
    yield* put(loginFailure({ error: convertUnknownToError(error), idp }));
  }
}
