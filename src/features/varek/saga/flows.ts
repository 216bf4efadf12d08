/** Does for the flows (joining, setting up, paying) what needs the citizen's session. */
import { call, race, select } from "typed-redux-saga";
import { varekApiBaseUrl, varekApiUatBaseUrl } from "@/app/config";
import { takeEvery } from "@/app/saga/watch";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { createVarekClient } from "@/features/varek/api/client";
import { varekFlowWork } from "@/features/varek/store/flowActions";

export function* currentVarekClient() {
  const isTest = yield* select(isTallixTestEnabledSelector);
  return createVarekClient(isTest ? varekApiUatBaseUrl : varekApiBaseUrl);
}

const aborted = (signal: AbortSignal) =>
  new Promise<void>(resolve => signal.addEventListener("abort", () => resolve(), { once: true }));

export function* handleVarekFlowWork({
  payload: { work, signal, onFailure }
}: ReturnType<typeof varekFlowWork>) {
  try {
    const client = yield* currentVarekClient();
    yield* race({
      done: call(work, client),
      // what still waits for a renewed session is never sent
      left: call(aborted, signal)
    });
  } catch (error) {
    onFailure(error);
  }
}

export function* watchVarekFlowsSaga() {
  yield* takeEvery(varekFlowWork, handleVarekFlowWork);
}
