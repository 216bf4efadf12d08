/** Loads the citizen's accesses page by page, and has a copy of them sent. */
import type { Action } from "@reduxjs/toolkit";
import { put, select } from "typed-redux-saga";
import { apiUrlPrefix } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { takeLatest } from "@/app/saga/watch";
import { trackExportSucceeded, trackHistoryFailure } from "@/features/fims/analytics";
import { createFimsClient, type FimsClient } from "@/features/fims/api/client";
import { fimsHistoryExport, fimsHistoryGet } from "@/features/fims/store/fimsActions";
import {
  isFimsHistoryExportingSelector,
  isFimsHistoryLoadingSelector
} from "@/features/fims/store/history";
import { outcome } from "@/session/saga/request";
import type { Session } from "@/session/session";

/** Who has left the history doesn't await the answer any more: only the statistics want it. */
function* answerWhoWaits(isAwaited: (state: GlobalState) => boolean, answer: Action) {
  if (yield* select(isAwaited)) {
    yield* put(answer);
  }
}

/** No `repeat`: dispatched again after a new login, a page could land in the list of the next visit. */
export function* handleGetFimsHistorySaga(
  session: Session,
  client: FimsClient,
  { payload: { continuationToken } }: ReturnType<typeof fimsHistoryGet.request>
) {
  const action = yield* outcome(session, () => client.getConsents({ continuationToken }), {
    answers: { 200: fimsHistoryGet.success },
    failure: ({ message }) => fimsHistoryGet.failure(message),
    reason: ({ status }) => `GENERIC_NON_200: ${status}`
  });
  if (fimsHistoryGet.failure.match(action)) {
    trackHistoryFailure(action.payload);
  }
  yield* answerWhoWaits(isFimsHistoryLoadingSelector, action);
}

export function* handleExportFimsHistorySaga(session: Session, client: FimsClient) {
  const action = yield* outcome(session, () => client.exports({}), {
    answers: {
      202: () => fimsHistoryExport.success("SUCCESS"),
      409: () => fimsHistoryExport.success("ALREADY_EXPORTING")
    },
    failure: () => fimsHistoryExport.failure()
  });
  if (fimsHistoryExport.success.match(action) && action.payload === "SUCCESS") {
    trackExportSucceeded();
  }
  yield* answerWhoWaits(isFimsHistoryExportingSelector, action);
}

export function* watchFimsHistorySaga(session: Session) {
  const client = createFimsClient(apiUrlPrefix, session.token);
  yield* takeLatest(fimsHistoryGet.request, handleGetFimsHistorySaga, session, client);
  yield* takeLatest(fimsHistoryExport.request, handleExportFimsHistorySaga, session, client);
}
