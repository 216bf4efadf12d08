/** The workers of the services section. */
import type { Session } from "@/session/session";
import { watchServicesDetailsSaga } from "./details";

export function* watchServicesSaga(session: Session) {
  yield* watchServicesDetailsSaga(session);
}
