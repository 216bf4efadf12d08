/** Renews the session token without a new login: a nonce, then a request that the device key signs. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import type { Task } from "redux-saga";
import { call, cancel, delay, fork, put, race, spawn, take } from "typed-redux-saga";
import { fastLogin, lvGenerateNonce } from "@/api/backend/fastLogin";
import { apiUrlPrefix, fastLoginMaxRetries } from "@/app/config";
import { guarded } from "@/app/saga/watch";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { isOffline } from "@/core/offline";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import {
  paymentInitializeState,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { appState } from "@/platform/appState";
import { prepareRenewal, takeEarlyNonce } from "@/session/earlyNonce";
import type { Session, SessionKeeper } from "@/session/session";
import { logoutRequest, sessionEnds, sessionExpired } from "@/session/store/authenticationActions";
import {
  identificationForceLogout,
  identificationPinReset,
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import {
  askUserToRefreshSessionToken,
  clearTokenRefreshError,
  type RefreshSessionToken,
  refreshSessionToken,
  refreshTokenNoPinError,
  refreshTokenTransientError,
  retryTokenRefresh,
  showRefreshTokenLoader
} from "@/session/store/tokenRefreshActions";
import { readPinOrEndSession } from "./identification";
import { getKeyInfo } from "./lollipop";

const PAUSE_MS = 1000;
/** between a renewal that was given up and the next */
const FIRST_REST_MS = 5000;
const LONGEST_REST_MS = 15_000;

type Attempt =
  | { readonly kind: "token"; readonly token: string }
  | { readonly kind: "refused" | "failed"; readonly reason: string };

const failed = (reason: string): Attempt => ({ kind: "failed", reason });

/** Renews the session that belongs to this key. */
export function* attemptRenewal(keyInfo: KeyInfo, session?: Session) {
  const logInWith = (nonce: string) => fastLogin(apiUrlPrefix, keyInfo, nonce)();
  try {
    const early = yield* call(takeEarlyNonce, session);
    if (early !== undefined) {
      const answer = yield* call(logInWith, early);
      if (E.isRight(answer) && answer.right.status === 200) {
        return { kind: "token", token: answer.right.value.token } satisfies Attempt;
      }
      // it may have been too old, which says nothing of the session
    }
    const nonce = yield* call(lvGenerateNonce(apiUrlPrefix));
    if (E.isLeft(nonce)) {
      return failed(readablePrivacyReport(nonce.left));
    }
    if (nonce.right.status !== 200) {
      return failed(`response status ${nonce.right.status}`);
    }
    const answer = yield* call(logInWith, nonce.right.value.nonce);
    if (E.isLeft(answer)) {
      return failed(readablePrivacyReport(answer.left));
    }
    if (answer.right.status === 200) {
      return { kind: "token", token: answer.right.value.token } satisfies Attempt;
    }
    const reason = `response status ${answer.right.status}`;
    return { kind: answer.right.status === 403 ? "refused" : "failed", reason } satisfies Attempt;
  } catch {
    return failed("max retries reached");
  }
}

/** False: no answer has told whether the session can go on. */
function* renew(keeper: SessionKeeper, { showIdentificationModalAtStartup }: RefreshSessionToken) {
  for (let left = Math.max(1, fastLoginMaxRetries); left > 0; left--) {
    const keyInfo = yield* call(getKeyInfo);
    const result: Attempt = yield* call(attemptRenewal, keyInfo, keeper.session);
    if (result.kind === "token") {
      keeper.session?.replaceToken(result.token);
      yield* put(refreshSessionToken.success(result.token));
      yield* put(
        startApplicationInitialization({
          handleSessionExpiration: true,
          showIdentificationModalAtStartup
        })
      );
      return true;
    }
    const { isWanted } = yield* race({
      pause: delay(PAUSE_MS),
      isWanted: take(retryTokenRefresh)
    });
    if (isWanted) {
      // the press came after the last failure
      left++;
    }
    if (result.kind === "refused") {
      yield* put(refreshSessionToken.failure(new Error(result.reason)));
      yield* put(sessionExpired());
      return true;
    }
  }
  return false;
}

/** The pause is never cut short: with a network that comes and goes, the app would flood a backend that refuses. */
function* untilDue(restMs: number) {
  yield* delay(restMs);
  while (appState.current() !== "active" || (yield* call(isOffline))) {
    yield* delay(PAUSE_MS);
  }
}

/** Runs behind the page that tells of the failure: only a press there shows the waiting page again. */
function* renewAgain(payload: RefreshSessionToken) {
  const { pauseMs = FIRST_REST_MS } = payload;
  const { isOver } = yield* race({
    isDue: call(untilDue, pauseMs),
    isWanted: take(retryTokenRefresh),
    isOver: take([showRefreshTokenLoader, refreshSessionToken.success, ...sessionEnds])
  });
  if (!isOver) {
    yield* put(
      refreshSessionToken.request({
        ...payload,
        withUserInteraction: false,
        showLoader: false,
        pauseMs: Math.min(2 * pauseMs, LONGEST_REST_MS)
      })
    );
  }
}

export function* doRefreshTokenSaga(
  keeper: SessionKeeper,
  { payload }: ReturnType<typeof refreshSessionToken.request>
) {
  if (payload.showLoader) {
    yield* put(showRefreshTokenLoader());
  }
  if (!(yield* call(renew, keeper, payload))) {
    yield* put(refreshTokenTransientError());
    // by itself: the requests that wait for this renewal, such as a payment's, must not leave that late
    yield* spawn(renewAgain, payload);
  }
}

export function* handleRefreshSessionToken(
  keeper: SessionKeeper,
  request: ReturnType<typeof refreshSessionToken.request>
) {
  const { withUserInteraction, showLoader } = request.payload;
  const isShown = showLoader && !withUserInteraction;
  if (isShown) {
    // before the phone has read the code, which may take it a while
    yield* put(showRefreshTokenLoader());
  }
  const pin = yield* call(readPinOrEndSession);
  if (isShown && (pin === "failed" || O.isNone(pin))) {
    yield* put(clearTokenRefreshError());
  }
  if (pin === "failed") {
    return;
  }
  if (O.isNone(pin)) {
    yield* put(
      withUserInteraction ? refreshTokenNoPinError() : logoutRequest({ withApiCall: false })
    );
    return;
  }
  if (withUserInteraction) {
    yield* put(askUserToRefreshSessionToken.request());
    const { answer } = yield* race({
      answer: take(askUserToRefreshSessionToken.success),
      restart: take(startApplicationInitialization)
    });
    if (!answer) {
      return;
    }
    if (answer.payload !== "yes") {
      // a payment's screens close, which gives it up
      yield* put(runDeleteActivePaymentSaga());
      yield* put(paymentInitializeState());
      yield* call(NavigationService.navigate, ROUTES.MAIN, {
        screen: MESSAGES_ROUTES.MESSAGES_HOME
      });
      yield* put(identificationRequest());
      return;
    }
    prepareRenewal(keeper.session);
    yield* put(identificationRequest());
    // a wrong code is followed by another try in the same prompt
    const { success } = yield* race({
      success: take(identificationSuccess),
      pinReset: take(identificationPinReset),
      forceLogout: take(identificationForceLogout),
      restart: take(startApplicationInitialization)
    });
    if (!success) {
      return;
    }
  }
  yield* call(doRefreshTokenSaga, keeper, request);
}

/**
 * The newest request wins, but for those that come of one more answer 401: begun anew by each of them, the
 * renewal would ask again while the citizen is still typing the code. It ends with the session: a token that
 * came late would bring it back.
 */
export function* watchTokenRefreshSaga(keeper: SessionKeeper) {
  let renewal: Task | undefined;
  while (true) {
    const action: Action = yield* take([refreshSessionToken.request, ...sessionEnds]);
    const request = refreshSessionToken.request.match(action) ? action : undefined;
    if (renewal?.isRunning()) {
      if (request?.payload.withUserInteraction) {
        continue;
      }
      yield* cancel(renewal);
    }
    if (request) {
      renewal = yield* fork(guarded, handleRefreshSessionToken, keeper, request);
      settleWith(keeper.session, renewal);
    }
  }
}

/** Lets the requests of the session wait for the renewal. */
const settleWith = (session: Session | undefined, renewal: Task) => {
  if (!session || !renewal.isRunning()) {
    return;
  }
  const settled: Promise<void> = renewal.toPromise().then(() => {
    if (session.renewal === settled) {
      session.renewal = undefined;
    }
  });
  session.renewal = settled;
};
