/** The workers of signing in to other bodies' sites. */
import { fork } from "typed-redux-saga";
import type { Session } from "@/session/session";
import { watchFimsHistorySaga } from "./history";
import { watchFimsSSOSaga } from "./sso";

export function* watchFimsSaga(session: Session) {
  yield* fork(watchFimsSSOSaga);
  yield* fork(watchFimsHistorySaga, session);
}
