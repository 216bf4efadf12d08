/** Keeps the remote configuration fresh for the whole life of the process. */
import * as E from "fp-ts/Either";
import { call, fork, put, select } from "typed-redux-saga";
import { CdnBackendStatusClient } from "@/api/content/publicClients";
import { contentRepoUrl } from "@/app/config";
import { onEachReconnection } from "@/app/saga/watch";
import { backendServicesStatusSelector } from "@/app/status/store/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { startTimer } from "@/core/timers";

const ALIVE_INTERVAL_MS = 60_000;
const TROUBLE_INTERVAL_MS = 10_000;

type GetStatus = ReturnType<typeof CdnBackendStatusClient>["getStatus"];

/** True when a new copy came. */
export function* backendStatusSaga(getStatus: GetStatus) {
  try {
    const result = yield* call(getStatus, {});
    if (E.isLeft(result) || result.right.status !== 200) {
      return false;
    }
    yield* put(backendStatusLoadSuccess(result.right.value));
    return true;
  } catch {
    return false;
  }
}

export function* backendStatusWatcherLoop(getStatus: GetStatus) {
  while (true) {
    const isFresh = yield* call(backendStatusSaga, getStatus);
    const { deadsCounter } = yield* select(backendServicesStatusSelector);
    yield* call(
      startTimer,
      isFresh && deadsCounter === 0 ? ALIVE_INTERVAL_MS : TROUBLE_INTERVAL_MS
    );
  }
}

export function* backendStatusPoller() {
  const { getStatus } = CdnBackendStatusClient(contentRepoUrl);
  yield* fork(backendStatusWatcherLoop, getStatus);
  // a start waits for it
  yield* fork(onEachReconnection<[GetStatus]>, backendStatusSaga, getStatus);
}
