/** The workers of a citizen's session. They live as long as it does, whatever restarts the startup meanwhile. */
import type { Action } from "@reduxjs/toolkit";
import { call, race, select, take } from "typed-redux-saga";
import { forkGuarded } from "@/app/saga/watch";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { watchEmailValidationSaga } from "@/features/onboarding/saga/email";
import { watchProfile } from "@/features/profile/saga/profile";
import { watchProfileRequestsSaga } from "@/features/profile/saga/upsert";
import { watchUserDataProcessingSaga } from "@/features/profile/saga/userDataProcessing";
import { loadLoggedIn } from "@/navigation/loadLoggedIn";
import { watchCheckSessionSaga } from "@/session/saga/checkSession";
import type { Session, SessionKeeper } from "@/session/session";
import { sessionEnds, sessionStarted } from "@/session/store/authenticationActions";
import type { Worker } from "./featureWorkers";

/** What the startup itself needs. */
const ownWorkers: ReadonlyArray<Worker> = [
  { run: watchCheckSessionSaga },
  { run: watchProfileRequestsSaga },
  { run: watchProfile },
  { run: watchEmailValidationSaga },
  { run: watchUserDataProcessingSaga }
];

function* runIfNeeded(worker: Worker, running: Set<Worker>, session: Session) {
  if (!worker.isNeeded || (yield* select(worker.isNeeded))) {
    running.add(worker);
    yield* call(worker.run, session);
  }
}

/** Starts those that are needed and don't run yet. Delegate to it: a call would wait for the workers' end. */
function* startWorkers(workers: ReadonlyArray<Worker>, running: Set<Worker>, session: Session) {
  for (const worker of workers) {
    if (!running.has(worker)) {
      yield* forkGuarded(runIfNeeded, worker, running, session);
    }
  }
}

function* work(session: Session) {
  const running = new Set<Worker>();
  yield* startWorkers(ownWorkers, running, session);
  const { sessionWorkers, featureWorkers } = yield* call(loadLoggedIn);
  yield* startWorkers(sessionWorkers, running, session);
  while (true) {
    const { payload: status } = yield* take(startupLoadSuccess);
    if (status === StartupStatusEnum.AUTHENTICATED) {
      yield* startWorkers(featureWorkers, running, session);
    }
  }
}

const isFromScratch = (action: Action) =>
  startApplicationInitialization.match(action) && action.payload?.isFromScratch === true;

/** The startup puts a session that was accepted into the keeper; its end takes it out. */
export function* watchSession(keeper: SessionKeeper) {
  while (true) {
    yield* take(sessionStarted);
    const { session } = keeper;
    if (session) {
      try {
        yield* race({
          work: call(work, session),
          end: take(sessionEnds),
          restart: take(isFromScratch)
        });
      } finally {
        // the next start must find it again, or another one
        keeper.session = undefined;
      }
    }
  }
}
