import * as E from "fp-ts/Either";
import { call, fork, put } from "typed-redux-saga";
import { ContentClient } from "@/api/content/client";
import {
  versionInfoLoadFailure,
  versionInfoLoadSuccess
} from "@/app/status/store/versionInfoActions";
import { readableReport } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { startTimer } from "@/core/timers";

const FRESH_INTERVAL_MS = 3_600_000;
const FAILURE_INTERVAL_MS = 10_000;

type GetVersionInfo = ContentClient["getVersionInfo"];

function* loadVersionInfo(getVersionInfo: GetVersionInfo) {
  try {
    const result = yield* call(getVersionInfo);
    if (E.isLeft(result)) {
      throw new Error(readableReport(result.left));
    }
    if (result.right.status !== 200) {
      throw new Error(`response status ${result.right.status}`);
    }
    yield* put(versionInfoLoadSuccess(result.right.value));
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
