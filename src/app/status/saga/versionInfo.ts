import { call, fork, put } from "typed-redux-saga";
import { ContentClient } from "@/api/content/client";
import { documentOf } from "@/app/content/saga/content";
import {
  versionInfoLoadFailure,
  versionInfoLoadSuccess
} from "@/app/status/store/versionInfoActions";
import { convertUnknownToError } from "@/core/errors";
import { startTimer } from "@/core/timers";

const FRESH_INTERVAL_MS = 3_600_000;
const FAILURE_INTERVAL_MS = 10_000;

type GetVersionInfo = ContentClient["getVersionInfo"];

function* loadVersionInfo(getVersionInfo: GetVersionInfo) {
  try {
    yield* put(versionInfoLoadSuccess(documentOf(yield* call(getVersionInfo))));
    return FRESH_INTERVAL_MS;
  } catch (error) {
    yield* put(versionInfoLoadFailure(convertUnknownToError(error)));
    return FAILURE_INTERVAL_MS;
  }
}

export function* versionInfoWatcher(
  getVersionInfo: GetVersionInfo = ContentClient().getVersionInfo
) {
  while (true) {
    yield* call(startTimer, yield* call(loadVersionInfo, getVersionInfo));
  }
}

export function* versionInfoSaga() {
  yield* fork(versionInfoWatcher);
}
