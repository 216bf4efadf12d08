/** Asks the trust service provider for its clauses, and for its document made out to the citizen. */
import { call, delay, fork, put, race, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { untilActive } from "@/app/saga/activity";
import { applicationChangeState } from "@/app/store/applicationActions";
import { toBase64 } from "@/core/base64";
import { getGenericError, getNetworkError } from "@/core/errors";
import { toFetchTimeout } from "@/core/http/fetch";
import type { KestoClient } from "@/features/kesto/api/client";
import {
  kestoLoadQtspClauses,
  kestoLoadQtspFilledDocument,
  kestoPollFilledDocument
} from "@/features/kesto/store/kestoActions";
import { kestoIssuerEnvironmentSelector } from "@/features/kesto/store/signatureRequest";
import {
  isProfileEmailValidatedSelector,
  profileEmailSelector
} from "@/features/profile/store/profile";
import { profileLoadSuccess, profileUpsert } from "@/features/profile/store/profileActions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

const POLL_INTERVAL_MS = 2000;
const POLL_ATTEMPTS = 10;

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
}: ReturnType<typeof kestoLoadQtspClauses.success>) {
  const document_url = encodedUrl(payload.document_url);
  yield* put(kestoLoadQtspFilledDocument.request({ document_url }));
}

/** Looks for the document until it is there, for some twenty seconds. */
export function* watchKestoPollSaga(url: string) {
  const { request: asked, success, failure, cancel } = kestoPollFilledDocument;
  try {
    for (let attempt = 0; attempt < POLL_ATTEMPTS; attempt++) {
      yield* put(asked());
      const { status } = yield* call(toFetchTimeout(), url);
      if (status === 200) {
        yield* put(success({ isReady: true }));
        yield* put(cancel());
        return;
      }
      yield* delay(POLL_INTERVAL_MS);
    }
    yield* put(failure(getGenericError(new Error("Polling cancelled"))));
  } catch (error) {
    yield* put(failure(getNetworkError(error)));
    yield* put(cancel());
  }
}

/** Who comes back to the app finds the search begun anew. */
export function* filledDocumentPollWatcher(url: string) {
  while (true) {
    yield* untilActive();
    const { left } = yield* race({
      poll: call(watchKestoPollSaga, url),
      cancelled: take(kestoPollFilledDocument.cancel),
      left: take(applicationChangeState)
    });
    if (!left) {
      return;
    }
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
