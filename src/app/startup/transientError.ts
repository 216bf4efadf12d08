/**
 * The two reads that a startup can't do without: a failure restarts it a few times, then shows itself. Whoever is
 * in already goes on meanwhile.
 */

import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import type { Validation } from "io-ts";
import type { Task } from "redux-saga";
import { call, delay, put, race, type SagaGenerator, select, spawn, take } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { PublicSession } from "@/api/backend/session";
import { trackStartupTransientError } from "@/app/analytics";
import type { GlobalState } from "@/app/root/state";
import {
  applicationInitialized,
  startApplicationInitialization
} from "@/app/store/applicationActions";
import { appCurrentStateSelector } from "@/app/store/appState";
import {
  isStartupLoaded,
  isTransientErrorNotSetSelector,
  startupRequestSelector,
  startupTransientErrorSelector
} from "@/app/store/startup";
import {
  StartupStatusEnum,
  type StartupTransientError,
  startupTransientError
} from "@/app/store/startupActions";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import type { DecodedResponse } from "@/core/http/request";
import { fimsRelyingPartyUrlSelector } from "@/features/fims/store/sso";
import type { Session } from "@/session/session";
import {
  logoutRequest,
  sessionExpired,
  sessionInformationLoadFailure,
  sessionInformationLoadSuccess,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { isCoveredSelector } from "@/session/store/identification";

export const WAIT_INITIALIZE_SAGA = 5000;
const MAX_RETRIES = 3;
/** between the further tries behind an app that is in use */
const QUIET_PAUSE_MS = 30_000;
const LOOK_MS = 1000;
/** of a first login, whose screen has nothing to press; the waiting screen of a launch has limits of its own */
const LONGEST_SILENCE_MS = 20_000;

type FailedRead = Exclude<StartupTransientError["kind"], "NOT_SET">;

export function* loadSessionInformationSaga(
  getSession: BackendClient["getSession"],
  fields?: string
) {
  try {
    const response = decodedOrThrow(yield* call(() => getSession({ fields })));
    if (response.status !== 200) {
      const title = response.status === 400 ? response.value.title : undefined;
      throw new Error(title || "Invalid server response");
    }
    yield* put(sessionInformationLoadSuccess(response.value));
    return O.some(response.value);
  } catch (error) {
    yield* put(sessionInformationLoadFailure(convertUnknownToError(error)));
    return O.none as O.Option<PublicSession>;
  }
}

function* showTransientError(kind: FailedRead) {
  trackStartupTransientError(kind);
  yield* put(
    startupTransientError({ kind, getSessionRetries: 0, getProfileRetries: 0, showError: true })
  );
}

/** One over all reads and restarts, which each start anew. */
let silence: Task | undefined;
let awaited: FailedRead;

const endsSilence = (action: Action) =>
  [sessionInvalid, sessionExpired, logoutRequest].some(({ match }) => match(action)) ||
  (startupTransientError.match(action) &&
    (action.payload.showError || action.payload.kind === "NOT_SET"));

function* showSilence() {
  const { isLong } = yield* race({
    isLong: delay(LONGEST_SILENCE_MS),
    isOver: take(endsSilence)
  });
  if (isLong && (yield* select(isStartupLoaded)) === StartupStatusEnum.NOT_AUTHENTICATED) {
    yield* call(showTransientError, awaited);
  }
}

/** The read goes on behind the error that its silence brings, and an answer takes that away. */
export function* withWayOut<T>(kind: FailedRead, read: SagaGenerator<T>) {
  awaited = kind;
  const { showError } = yield* select(startupTransientErrorSelector);
  if (!showError && !silence?.isRunning()) {
    silence = yield* spawn(showSilence);
  }
  return yield* read;
}

/** With the error in front, each new start is one more try, which the citizen has asked for. */
export function* hideTransientError() {
  const { kind, showError } = yield* select(startupTransientErrorSelector);
  if (showError) {
    yield* put(
      startupTransientError({
        kind,
        getSessionRetries: MAX_RETRIES,
        getProfileRetries: MAX_RETRIES,
        showError: false
      })
    );
  }
}

/** As it was asked for before: whoever has given the code by then isn't asked again. */
function* restart() {
  yield* put(startApplicationInitialization(yield* select(startupRequestSelector)));
}

/**
 * The code that lets the citizen in again may renew the session, which starts anew by itself. A sign-in to
 * another site would begin again with each start.
 */
const isAwayOrBusy = (state: GlobalState) =>
  appCurrentStateSelector(state) !== "active" ||
  isCoveredSelector(state) ||
  fimsRelyingPartyUrlSelector(state) !== undefined;

/** Silently: that the session has expired is only said to who wants something of it. */
const isAnswered = (kind: FailedRead, { client }: Session) => {
  const answer: Promise<Validation<DecodedResponse>> =
    kind === "GET_PROFILE_DOWN" ? client.getProfile({}) : client.getSession({});
  return answer.then(
    result => E.isRight(result) && result.right.status === 200,
    () => false
  );
};

function* restartQuietly(kind: FailedRead, session: Session) {
  const isFirst = yield* select(isTransientErrorNotSetSelector);
  yield* put(startupTransientError({ kind, getSessionRetries: 0, getProfileRetries: 0 }));
  // what an expired session had interrupted doesn't wait for the read
  yield* put(applicationInitialized({ actionsToWaitFor: [] }));
  let pause = isFirst ? WAIT_INITIALIZE_SAGA : QUIET_PAUSE_MS;
  do {
    yield* delay(pause);
    pause = QUIET_PAUSE_MS;
    while (yield* select(isAwayOrBusy)) {
      yield* delay(LOOK_MS);
    }
  } while (!(yield* call(isAnswered, kind, session)) || (yield* select(isAwayOrBusy)));
  yield* call(restart);
}

export function* handleApplicationStartupTransientError(kind: FailedRead, session: Session) {
  if ((yield* select(isStartupLoaded)) === StartupStatusEnum.AUTHENTICATED) {
    yield* call(restartQuietly, kind, session);
    return;
  }
  const { getSessionRetries, getProfileRetries, showError } = yield* select(
    startupTransientErrorSelector
  );
  if (showError) {
    return;
  }
  if (getSessionRetries < MAX_RETRIES && getProfileRetries < MAX_RETRIES) {
    yield* put(
      startupTransientError({
        kind,
        getSessionRetries: kind === "GET_SESSION_DOWN" ? getSessionRetries + 1 : 0,
        getProfileRetries: kind === "GET_PROFILE_DOWN" ? getProfileRetries + 1 : 0,
        showError: false
      })
    );
    yield* delay(WAIT_INITIALIZE_SAGA);
    yield* call(restart);
    return;
  }
  yield* call(showTransientError, kind);
}
