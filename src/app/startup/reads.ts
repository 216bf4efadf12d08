/**
 * The two reads that a start can't do without: each is tried a few times more, then its failure shows itself.
 * Whoever is in already goes on meanwhile.
 */

import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import type { Validation } from "io-ts";
import {
  call,
  cancel,
  delay,
  fork,
  put,
  race,
  type SagaGenerator,
  select,
  take
} from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { PublicSession } from "@/api/backend/session";
import { trackStartupTransientError } from "@/app/analytics";
import type { GlobalState } from "@/app/root/state";
import { applicationInitialized } from "@/app/store/applicationActions";
import {
  isStartupLoaded,
  isTransientErrorNotSetSelector,
  MAX_RETRIES,
  startupTransientErrorSelector
} from "@/app/store/startup";
import {
  retryStartup,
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
  sessionInformationLoadFailure,
  sessionInformationLoadSuccess
} from "@/session/store/authenticationActions";
import { isCitizenHereSelector } from "@/session/store/identification";

export const WAIT_INITIALIZE_SAGA = 5000;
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

/** Shows an error when the read stays silent for long. The read goes on behind it, and an answer takes it away. */
function* watchSilence(kind: FailedRead) {
  while (true) {
    const { isLong } = yield* race({
      isLong: delay(LONGEST_SILENCE_MS),
      isShown: take(isErrorShown)
    });
    if (isLong && (yield* select(isStartupLoaded)) === StartupStatusEnum.NOT_AUTHENTICATED) {
      yield* call(showTransientError, kind);
    }
    yield* take(retryStartup);
  }
}

const isErrorShown = (action: Action) =>
  startupTransientError.match(action) && action.payload.showError === true;

/**
 * Then the read waits: the unlock may renew the session, which begins a new start anyway, and what a start asks the
 * citizen would cover a sign-in to another site.
 */
const isAwayOrBusy = (state: GlobalState) =>
  !isCitizenHereSelector(state) || fimsRelyingPartyUrlSelector(state) !== undefined;

/** Asks the client directly: a citizen who wants nothing of the session isn't told that it has expired. */
const isAnswered = (kind: FailedRead, { client }: Session) => {
  const answer: Promise<Validation<DecodedResponse>> =
    kind === "GET_PROFILE_DOWN" ? client.getProfile({}) : client.getSession({});
  return answer.then(
    result => E.isRight(result) && result.right.status === 200,
    () => false
  );
};

function* waitQuietly(kind: FailedRead, session: Session) {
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
}

/** Comes to its end when the next try is due. */
export function* handleApplicationStartupTransientError(kind: FailedRead, session: Session) {
  if ((yield* select(isStartupLoaded)) === StartupStatusEnum.AUTHENTICATED) {
    yield* call(waitQuietly, kind, session);
    return;
  }
  const { getSessionRetries, getProfileRetries, showError } = yield* select(
    startupTransientErrorSelector
  );
  if (!showError && getSessionRetries < MAX_RETRIES && getProfileRetries < MAX_RETRIES) {
    yield* put(
      startupTransientError({
        kind,
        getSessionRetries: kind === "GET_SESSION_DOWN" ? getSessionRetries + 1 : 0,
        getProfileRetries: kind === "GET_PROFILE_DOWN" ? getProfileRetries + 1 : 0,
        showError: false
      })
    );
    yield* delay(WAIT_INITIALIZE_SAGA);
    return;
  }
  if (!showError) {
    yield* call(showTransientError, kind);
  }
  yield* take(retryStartup);
}

/** Tries to read where the start stands. Gives nothing when the session is being renewed. */
export function* untilRead<T>(
  kind: FailedRead,
  session: Session,
  read: () => SagaGenerator<T | undefined>
) {
  const silence = yield* fork(watchSilence, kind);
  while (true) {
    // a press doesn't wait for an answer that may never come
    const { found, isWanted } = yield* race({
      found: call(read),
      isWanted: take(retryStartup)
    });
    if (found !== undefined || session.renewal) {
      yield* cancel(silence);
      return found;
    }
    if (!isWanted) {
      yield* call(handleApplicationStartupTransientError, kind, session);
    }
  }
}
