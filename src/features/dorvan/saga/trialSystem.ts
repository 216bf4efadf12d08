/** The citizen's part in pilot programmes. The wallet is offered to those who take part in its own. */
import { delay, put, race, select, take } from "typed-redux-saga";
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
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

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

/** Without an answer the citizen would miss their documents until the next start: asks until there is one. */
function* handleTrialSystemSubscription(trialId = dorvanTrialId) {
  if (!trialId) {
    return;
  }
  // until then what is known of an earlier citizen may still be forgotten, and this with it
  yield* startupComesTo(StartupStatusEnum.ONBOARDING, StartupStatusEnum.AUTHENTICATED);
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
    const start = take([refreshSessionToken.success, startupLoadSuccess]);
    yield* race({ pause: delay(pause), start });
  }
  // nobody is enrolled before they are in
  yield* startupComesTo(StartupStatusEnum.AUTHENTICATED);
  if ((yield* select(trialStatusSelector(trialId))) === "UNSUBSCRIBED") {
    yield* put(trialSystemActivationStatusUpsert.request(trialId));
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
  yield* forkGuarded(handleTrialSystemSubscription);
}
