/** The citizen's part in pilot programmes. The wallet is offered to those who take part in its own. */
import { delay, put, select, take } from "typed-redux-saga";
import { dorvanTrialId } from "@/app/config";
import { takeLatest } from "@/app/saga/watch";
import {
  trialStatusSelector,
  trialSystemActivationStatus,
  trialSystemActivationStatusReset,
  trialSystemActivationStatusUpsert
} from "@/features/dorvan/store/trialSystem";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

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
}

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

/** Without an answer the citizen would miss their documents until the next start: asks until there is one. */
export function* handleTrialSystemSubscription(trialId = dorvanTrialId) {
  if (!trialId) {
    return;
  }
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
    yield* delay(pause);
  }
  if ((yield* select(trialStatusSelector(trialId))) === "UNSUBSCRIBED") {
    yield* put(trialSystemActivationStatusUpsert.request(trialId));
  }
}
