/** Dispatches again what still waited for an expired session when it ended, once the citizen has logged in anew. */
import type { Action } from "@reduxjs/toolkit";
import { delay, put, race, select, take } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { applicationInitialized } from "@/app/store/applicationActions";
import {
  fastLoginPendingActionsSelector,
  savedPendingActionsSelector
} from "@/session/store/tokenRefresh";
import { clearPendingAction } from "@/session/store/tokenRefreshActions";

const READY_TIMEOUT_MS = 3000;

function* handleApplicationInitialized(
  repeated: WeakSet<Action>,
  { payload }: ReturnType<typeof applicationInitialized>
) {
  if ((yield* select(savedPendingActionsSelector)).length === 0) {
    return;
  }
  for (const { type } of payload.actionsToWaitFor) {
    yield* race({ ready: take(type), late: delay(READY_TIMEOUT_MS) });
  }
  // read after the waits, for what was saved during them
  const saved = yield* select(savedPendingActionsSelector);
  const distinct = yield* select(fastLoginPendingActionsSelector);
  // removed before they run: what is interrupted and saved once more has to stay
  yield* put(clearPendingAction(saved));
  for (const action of distinct) {
    // what was refused once more may be what has ended that session, and would end each one
    if (!repeated.has(action)) {
      repeated.add(action);
      yield* put(action);
    }
  }
}

export function* watchPendingActionsSaga() {
  yield* takeLatest(applicationInitialized, handleApplicationInitialized, new WeakSet<Action>());
}
