/** The citizen's part in pilot programmes. The wallet is offered to those who take part in its own. */
import type { Action } from "@reduxjs/toolkit";
import { call, cancel, delay, put, race, select, take } from "typed-redux-saga";
import { dorvanTrialId } from "@/app/config";
import { forkGuarded, takeLatest } from "@/app/saga/watch";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import {
  trialStatusSelector,
  trialSystemActivationStatus,
  trialSystemActivationStatusReset,
  trialSystemActivationStatusUpsert
} from "@/features/dorvan/store/trialSystem";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { identificationSuccess } from "@/session/store/identificationActions";

type StatusRequest = ReturnType<typeof trialSystemActivationStatus.request>;
type UpsertRequest = ReturnType<typeof trialSystemActivationStatusUpsert.request>;

function* handleTrialSystemActivationStatus(session: Session, { payload: trialId }: StatusRequest) {
  yield* request(session, () => session.client.getSubscription({ trialId }), {
    answers: {
      200: trialSystemActivationStatus.success,
      404: () => trialSystemActivationStatusReset(trialId)
    },
    failure: error => trialSystemActivationStatus.failure({ trialId, error })
  });
}

function* handleTrialSystemActivationStatusUpsert(
  session: Session,
  { payload: trialId }: UpsertRequest
) {
  yield* request(session, () => session.client.createSubscription({ trialId }), {
    answers: { 201: trialSystemActivationStatusUpsert.success },
    failure: error => trialSystemActivationStatusUpsert.failure({ trialId, error })
  });
}

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

function* startupComesTo(...statuses: ReadonlyArray<StartupStatusEnum>) {
  while (!statuses.includes(yield* select(isStartupLoaded))) {
    yield* take(startupLoadSuccess);
  }
}

const isStartAt = (status: StartupStatusEnum) => (action: Action) =>
  startupLoadSuccess.match(action) && action.payload === status;

/** Without an answer the citizen would miss their documents until the next start: asks until there is one. */
function* handleTrialSystemSubscription(trialId: string) {
  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
    yield* put(trialSystemActivationStatus.request(trialId));
    const answer = yield* take([
      trialSystemActivationStatus.success,
      trialSystemActivationStatus.failure,
      trialSystemActivationStatusReset
    ]);
    if (!trialSystemActivationStatus.failure.match(answer)) {
      break;
    }
    // a start that gets on tells that the backend is there again
    const start = take(isStartAt(StartupStatusEnum.AUTHENTICATED));
    yield* race({ pause: delay(pause), start });
  }
  // citizens are enrolled only once they are in the app
  yield* startupComesTo(StartupStatusEnum.AUTHENTICATED);
  if ((yield* select(trialStatusSelector(trialId))) === "UNSUBSCRIBED") {
    yield* put(trialSystemActivationStatusUpsert.request(trialId));
  }
}

/** The next start, or an unlock that brings none: an app may stay open for days. */
function* nextOccasion() {
  const isStart = isStartAt(StartupStatusEnum.ONBOARDING);
  while (true) {
    const action: Action = yield* take([startupLoadSuccess, identificationSuccess]);
    const isReturn =
      identificationSuccess.match(action) &&
      (yield* select(isStartupLoaded)) === StartupStatusEnum.AUTHENTICATED &&
      !(yield* select(isFastLoginEnabledSelector));
    if (isReturn || isStart(action)) {
      return;
    }
  }
}

/** The citizen may be let in at any time. */
function* watchSubscription(trialId = dorvanTrialId) {
  if (!trialId) {
    return;
  }
  // until then what is known of an earlier citizen may still be forgotten, and this with it
  yield* startupComesTo(StartupStatusEnum.ONBOARDING, StartupStatusEnum.AUTHENTICATED);
  while (true) {
    const asking = yield* forkGuarded(handleTrialSystemSubscription, trialId);
    yield* call(nextOccasion);
    yield* cancel(asking);
  }
}

export function* watchTrialSystemSaga(session: Session) {
  yield* takeLatest(
    trialSystemActivationStatusUpsert.request,
    handleTrialSystemActivationStatusUpsert,
    session
  );
  yield* takeLatest(
    trialSystemActivationStatus.request,
    handleTrialSystemActivationStatus,
    session
  );
  yield* forkGuarded(watchSubscription);
}
