/** Loads the citizen's accesses page by page, and has a copy of them sent. */
import { put } from "typed-redux-saga";
import { apiUrlPrefix } from "@/app/config";
import { takeLatest, unlessChanged } from "@/app/saga/watch";
import { trackExportSucceeded, trackHistoryFailure } from "@/features/fims/analytics";
import { createFimsClient, type FimsClient } from "@/features/fims/api/client";
import {
  fimsHistoryExport,
  fimsHistoryGet,
  resetFimsHistoryExportState,
  resetFimsHistoryState
} from "@/features/fims/store/fimsActions";
import { outcome } from "@/session/saga/request";
import type { Session } from "@/session/session";

/** Begun anew after the session's renewal, a page could land in the list of the next visit. */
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
  yield* put(action);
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
  yield* put(action);
}

export function* watchFimsHistorySaga(session: Session) {
  const client = createFimsClient(apiUrlPrefix, session.token);
  yield* takeLatest(
    fimsHistoryGet.request,
    unlessChanged([resetFimsHistoryState], handleGetFimsHistorySaga),
    session,
    client
  );
  yield* takeLatest(
    fimsHistoryExport.request,
    unlessChanged([resetFimsHistoryExportState], handleExportFimsHistorySaga),
    session,
    client
  );
}
