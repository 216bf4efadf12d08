/** The workers of the services section, as long as the session lasts. */
import { fork } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import { watchServicesDetailsSaga } from "./details";

export function* watchServicesSaga(client: BackendClient) {
  yield* fork(watchServicesDetailsSaga, client);
}
