/** The workers of the services section. */
import type { Session } from "@/session/session";
import { watchServicesDetailsSaga } from "./details";
import { watchListsSaga } from "./lists";

export function* watchServicesSaga(session: Session) {
  yield* watchServicesDetailsSaga(session);
  yield* watchListsSaga(session);
}
