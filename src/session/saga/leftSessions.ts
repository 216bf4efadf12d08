/** Ends at the backend what has ended here without it, as soon as it can be reached. */
import * as O from "fp-ts/Option";
import { call, put, select } from "typed-redux-saga";
import { atEachChance } from "@/app/saga/chances";
import { untilStored } from "@/app/saga/storing";
import { keyStore } from "@/platform/keyStore";
import { authenticationPersistConfig } from "@/session/store/authentication";
import { leftSessionEnded } from "@/session/store/authenticationActions";
import {
  type LeftSession,
  leavesSession,
  leftSessionsSelector
} from "@/session/store/leftSessions";
import { lollipopKeyTagSelector } from "@/session/store/lollipop";
import { askForLogout } from "./logout";

/** Deletes the session's key, unless the phone still uses it, as after a forgotten code. */
function* forgetKey({ keyInfo }: LeftSession) {
  const keyTag = keyInfo?.keyTag;
  if (keyTag !== undefined && keyTag !== O.toUndefined(yield* select(lollipopKeyTagSelector))) {
    yield* call(keyStore.deleteKey, keyTag);
  }
}

function* endLeftSessions() {
  const sessions = yield* select(leftSessionsSelector);
  if (sessions.length === 0) {
    return;
  }
  // an app killed now would come back to a session that has ended, and to the code that was given up with it
  yield* untilStored([authenticationPersistConfig.key]);
  for (const left of sessions) {
    try {
      const { status } = yield* call(askForLogout, left);
      if (status !== 500) {
        yield* call(forgetKey, left);
        yield* put(leftSessionEnded(left.token));
      }
    } catch {
      // no answer says that it has ended
    }
  }
}

export function* watchLeftSessionsSaga() {
  yield* atEachChance(leavesSession, endLeftSessions);
}
