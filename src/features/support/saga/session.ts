/** What the support desk needs of the citizen's session: a token of its own, and that the session lasts. */
import * as O from "fp-ts/Option";
import { call, put, select } from "typed-redux-saga";
import { isDevEnv } from "@/app/config/environment";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { startTimer } from "@/core/timers";
import { isSupportDeskAvailable } from "@/features/support/desk";
import { zendeskGetSessionPollingRunningSelector } from "@/features/support/store/assistanceTools";
import {
  getZendeskToken,
  zendeskPollingIteration,
  zendeskStartPolling,
  zendeskSupportCompleted
} from "@/features/support/store/assistanceToolsActions";
import { checkSession, formatRequestedTokenString } from "@/session/saga/checkSession";
import { outcome } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { sessionInfoSelector } from "@/session/store/authentication";
import { sessionInformationLoadSuccess } from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";

const POLLING_MS = isDevEnv ? 10_000 : 60_000;

function* getZendeskTokenSaga(session: Session) {
  const fields = formatRequestedTokenString(false, ["zendeskToken"]);
  const action = yield* outcome(session, () => session.client.getSession({ fields }), {
    answers: { 200: sessionInformationLoadSuccess },
    failure: () => getZendeskToken.failure(),
    repeat: getZendeskToken.failure("401")
  });
  if (sessionInformationLoadSuccess.match(action)) {
    const held = O.toUndefined(yield* select(sessionInfoSelector));
    // before the success: who waits for it needs the token
    yield* put(sessionInformationLoadSuccess({ ...held, ...action.payload }));
    yield* put(getZendeskToken.success());
  } else {
    yield* put(action);
  }
}

export function* watchGetZendeskTokenSaga(session: Session) {
  yield* takeEvery(getZendeskToken.request, getZendeskTokenSaga, session);
}

/** The app rests while the citizen writes to the desk: without requests its session would end meanwhile. */
function* zendeskGetSessionPollingLoop(session: Session) {
  if (!isSupportDeskAvailable() || !(yield* select(isFastLoginEnabledSelector))) {
    return;
  }
  yield* put(zendeskStartPolling());
  let status: number | undefined;
  do {
    yield* put(zendeskPollingIteration());
    yield* call(startTimer, POLLING_MS);
    status = yield* call(checkSession, session);
  } while (status !== 401 && (yield* select(zendeskGetSessionPollingRunningSelector)));
}

export function* watchZendeskGetSessionSaga(session: Session) {
  yield* takeLatest(zendeskSupportCompleted, zendeskGetSessionPollingLoop, session);
}
