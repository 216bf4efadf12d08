/** Asks the trust service provider for its clauses, and for its document made out to the citizen. */
import { call, delay, fork, put, race, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { untilActive } from "@/app/saga/activity";
import { applicationChangeState } from "@/app/store/applicationActions";
import { toBase64 } from "@/core/base64";
import { getGenericError, getNetworkError } from "@/core/errors";
import { AbortableFetch } from "@/core/http/fetch";
import * as pot from "@/core/pot";
import type { KestoClient } from "@/features/kesto/api/client";
import type { QtspClausesMetadataDetailView } from "@/features/kesto/api/records";
import {
  kestoLoadQtspClauses,
  kestoLoadQtspFilledDocument,
  kestoPollFilledDocument
} from "@/features/kesto/store/kestoActions";
import {
  kestoFailedQtspStepSelector,
  kestoQtspClausesMetadataSelector,
  kestoQtspFilledDocumentUrlSelector
} from "@/features/kesto/store/qtsp";
import { kestoIssuerEnvironmentSelector } from "@/features/kesto/store/signatureRequest";
import {
  isProfileEmailValidatedSelector,
  profileEmailSelector
} from "@/features/profile/store/profile";
import { profileLoadSuccess, profileUpsert } from "@/features/profile/store/profileActions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

const POLL_INTERVAL_MS = 2000;
const POLL_LIMIT_MS = 20_000;

/** Addresses go to the backend in Base64. */
export const encodedUrl = (url: string): string => toBase64(new TextEncoder().encode(url));

export function* handleGetQtspMetadata(
  session: Session,
  client: KestoClient,
  repeat: ReturnType<typeof kestoLoadQtspClauses.request>
) {
  const { success, failure } = kestoLoadQtspClauses;
  const issuerEnvironment = yield* select(kestoIssuerEnvironmentSelector);
  yield* request(session, () => client.getQtspClausesMetadata({ issuerEnvironment }), {
    answers: { 200: success },
    failure: error => failure(getNetworkError(error)),
    repeat
  });
}

export function* watchKestoQtspClausesSaga({
  payload
}: Pick<ReturnType<typeof kestoLoadQtspClauses.success>, "payload">) {
  const document_url = encodedUrl(payload.document_url);
  yield* put(kestoLoadQtspFilledDocument.request({ document_url }));
}

/** One that gets no answer tells nothing of the document. */
function* isThere(url: string) {
  const { e1: answer, e2: controller } = AbortableFetch()(url);
  try {
    return (yield* call(() => answer)).status === 200;
  } catch {
    return false;
  } finally {
    controller.abort();
  }
}

export function* watchKestoPollSaga(url: string) {
  const { request: asked, success, cancel } = kestoPollFilledDocument;
  yield* put(asked());
  while (!(yield* isThere(url))) {
    yield* delay(POLL_INTERVAL_MS);
    yield* put(asked());
  }
  yield* put(success({ isReady: true }));
  yield* put(cancel());
}

/** Looks for the document for a while. Who comes back to the app finds the search begun anew. */
export function* filledDocumentPollWatcher(url: string) {
  while (true) {
    yield* untilActive();
    const { left, isOver } = yield* race({
      poll: call(watchKestoPollSaga, url),
      cancelled: take(kestoPollFilledDocument.cancel),
      left: take(applicationChangeState),
      isOver: delay(POLL_LIMIT_MS)
    });
    if (isOver) {
      const error = new Error("Polling cancelled");
      yield* put(kestoPollFilledDocument.failure(getGenericError(error)));
    }
    if (!left) {
      return;
    }
  }
}

/** It may never come: what isn't there by now is made anew. */
function* lookOnceMore(url: string, payload: QtspClausesMetadataDetailView) {
  const { request: asked, success } = kestoPollFilledDocument;
  yield* put(asked());
  const { isReady } = yield* race({ isReady: call(isThere, url), isOver: delay(POLL_LIMIT_MS) });
  if (isReady) {
    yield* put(success({ isReady }));
  } else {
    yield* call(watchKestoQtspClausesSaga, { payload });
  }
}

export function* resumeQtsp() {
  const step = yield* select(kestoFailedQtspStepSelector);
  const payload = pot.toUndefined(yield* select(kestoQtspClausesMetadataSelector));
  if (step === "search" && payload) {
    yield* call(lookOnceMore, yield* select(kestoQtspFilledDocumentUrlSelector), payload);
  } else if (step === "document" && payload) {
    yield* call(watchKestoQtspClausesSaga, { payload });
  } else if (step === "clauses") {
    yield* put(kestoLoadQtspClauses.request());
  }
}

const emailOnDocument = (state: GlobalState) =>
  JSON.stringify([profileEmailSelector(state), isProfileEmailValidatedSelector(state)]);

/** The document names the citizen's e-mail address: once that is another one, it is made anew. */
function* followEmail(action: ReturnType<typeof kestoLoadQtspFilledDocument.request>) {
  const first = yield* select(emailOnDocument);
  while ((yield* select(emailOnDocument)) === first) {
    yield* take([profileLoadSuccess, profileUpsert.success]);
  }
  yield* put(action);
}

export function* handleCreateFilledDocument(
  session: Session,
  client: KestoClient,
  action: ReturnType<typeof kestoLoadQtspFilledDocument.request>
) {
  const { success, failure } = kestoLoadQtspFilledDocument;
  yield* fork(followEmail, action);
  const made = yield* request(
    session,
    () => client.createFilledDocument({ body: action.payload }),
    {
      answers: { 201: success },
      failure: error => failure(getNetworkError(error)),
      repeat: action
    }
  );
  if (success.match(made) && made.payload.filled_document_url !== "") {
    yield* call(filledDocumentPollWatcher, made.payload.filled_document_url);
  }
}
