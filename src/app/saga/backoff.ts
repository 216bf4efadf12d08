import { delay, select } from "typed-redux-saga";
import { trackBackoffTime } from "@/app/analytics";
import { backOffWaitingTime } from "@/app/store/backoffError";

/** an action creator */
interface FailureAction {
  readonly type: string;
}

export function* getBackoffTime(failure: FailureAction) {
  const waitingTime = (yield* select(backOffWaitingTime))(failure);
  trackBackoffTime(failure.type, waitingTime);
  return waitingTime;
}

/** To be called before a request that fails with this action: waits when it just did. */
export function* waitBackoffError(failure: FailureAction) {
  const waitingTime = yield* getBackoffTime(failure);
  if (waitingTime > 0) {
    yield* delay(waitingTime);
  }
}
