/** Asks the trust service provider for its clauses, and for its document made out to the citizen. */
import { call, delay, fork, put, race, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { untilActive } from "@/app/saga/activity";
import { applicationChangeState } from "@/app/store/applicationActions";
import { toBase64 } from "@/core/base64";
import { getNetworkError } from "@/core/errors";
import { AbortableFetch } from "@/core/http/fetch";
import * as pot from "@/core/pot";
import type { KestoClient } from "@/features/kesto/api/client";
import {
  kestoDocumentRead,
  kestoLoadQtspClauses,
  kestoLoadQtspFilledDocument,
  kestoPollFilledDocument,
  kestoResumeQtspRequest
} from "@/features/kesto/store/kestoActions";
import {
  isKestoEmailUnconfirmedSelector,
  kestoFailedQtspStepSelector,
  kestoQtspClausesMetadataSelector
} from "@/features/kesto/store/qtsp";
import { kestoIssuerEnvironmentSelector } from "@/features/kesto/store/signatureRequest";
import {
  isProfileEmailValidatedSelector,
  profileEmailSelector
} from "@/features/profile/store/profile";
import { profileLoadSuccess, profileUpsert } from "@/features/profile/store/profileActions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { readDigest } from "./documents";

const POLL_INTERVAL_MS = 2000;
const POLL_LIMIT_MS = 20_000;
/** The provider may need as long for a document. */
const PREPARATION_MS = 120_000;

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
    repeat,
    endsWithSession: true
  });
}

export function* watchKestoQtspClausesSaga({
  payload
}: Pick<ReturnType<typeof kestoLoadQtspClauses.success>, "payload">) {
  const document_url = encodedUrl(payload.document_url);
  yield* put(kestoLoadQtspFilledDocument.request({ document_url }));
}

/** False also when no answer comes. */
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

function* untilThere(url: string) {
  const { request: asked } = kestoPollFilledDocument;
  yield* put(asked());
  while (!(yield* isThere(url))) {
    yield* delay(POLL_INTERVAL_MS);
    yield* put(asked());
  }
}

/**
 * Looks for the document for a while. Its text is what the citizen accepts, whether they open it or not: what is
 * signed is compared with it.
 */
export function* watchKestoPollSaga(url: string) {
  const { success, failure, cancel } = kestoPollFilledDocument;
  try {
    const { isOver } = yield* race({ found: call(untilThere, url), isOver: delay(POLL_LIMIT_MS) });
    if (isOver) {
      throw new Error("Polling cancelled");
    }
    yield* put(kestoDocumentRead({ document_id: url, digest: yield* readDigest(url) }));
    yield* put(success({ isReady: true }));
    yield* put(cancel());
  } catch (error) {
    yield* put(failure(getNetworkError(error)));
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

/** What isn't there although there was time enough for it. */
function* isLost(url: string, madeAt: number) {
  const age = Date.now() - madeAt;
  // the phone's clock may have been put back since
  if (age >= 0 && age < PREPARATION_MS) {
    return false;
  }
  yield* put(kestoPollFilledDocument.request());
  const { found } = yield* race({ found: call(isThere, url), isOver: delay(POLL_LIMIT_MS) });
  return !found;
}

/** Whoever tries again goes on looking for the document, or has a lost one made anew. */
function* findFilledDocument(
  url: string,
  action: ReturnType<typeof kestoLoadQtspFilledDocument.request>
) {
  const madeAt = Date.now();
  yield* call(filledDocumentPollWatcher, url);
  while (true) {
    yield* take(kestoResumeQtspRequest);
    if ((yield* select(kestoFailedQtspStepSelector)) === "search") {
      if (yield* isLost(url, madeAt)) {
        yield* put(action);
      } else {
        yield* call(filledDocumentPollWatcher, url);
      }
    }
  }
}

/** Repeats a failed request. A failed search is resumed by `findFilledDocument`. */
export function* resumeQtsp() {
  const step = yield* select(kestoFailedQtspStepSelector);
  const payload = pot.toUndefined(yield* select(kestoQtspClausesMetadataSelector));
  if (step === "document" && payload) {
    yield* call(watchKestoQtspClausesSaga, { payload });
  } else if (step === "clauses") {
    yield* put(kestoLoadQtspClauses.request());
  }
}

const emailOnDocument = (state: GlobalState) =>
  JSON.stringify([profileEmailSelector(state), isProfileEmailValidatedSelector(state)]);

/** The provider gets the citizen's e-mail address: until it is confirmed, no document is asked for. */
function* untilEmailIsConfirmed() {
  while (yield* select(isKestoEmailUnconfirmedSelector)) {
    yield* take([profileLoadSuccess, profileUpsert.success]);
  }
}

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
  yield* call(untilEmailIsConfirmed);
  yield* fork(followEmail, action);
  const made = yield* request(
    session,
    () => client.createFilledDocument({ body: action.payload }),
    {
      answers: { 201: success },
      failure: error => failure(getNetworkError(error)),
      repeat: action,
      endsWithSession: true
    }
  );
  if (success.match(made) && made.payload.filled_document_url !== "") {
    yield* call(findFilledDocument, made.payload.filled_document_url, action);
  }
}
