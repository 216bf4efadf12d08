/** Loads what the signing backend says of requests for a signature. */
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import { call, put, race, select, take } from "typed-redux-saga";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { getNetworkError } from "@/core/errors";
import type { KestoClient } from "@/features/kesto/api/client";
import {
  Environment,
  type SignatureRequestDetailView,
  SignatureRequestStatusEnum
} from "@/features/kesto/api/records";
import { OutdatedRequestError } from "@/features/kesto/challenges";
import { problemOf } from "@/features/kesto/problem";
import {
  kestoClearStateRequest,
  kestoEnvironmentSet,
  kestoMetadataRequest,
  type kestoResumeRequest,
  kestoSignatureRequestFromId,
  kestoSignaturesListRequest
} from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { kestoSignatureRequestIdSelector } from "@/features/kesto/store/signatureRequest";
import { NavigationService } from "@/navigation/service/NavigationService";
import { replaceAction } from "@/navigation/service/screens";
import { outcome, request } from "@/session/saga/request";
import type { Session } from "@/session/session";

export const isWaiting = ({ status, expires_at }: SignatureRequestDetailView) =>
  status === SignatureRequestStatusEnum.WAIT_FOR_SIGNATURE && expires_at >= new Date();

type RequestById = ReturnType<typeof kestoSignatureRequestFromId.request>;

/** Gives the action that tells the outcome. */
export function* readSignatureRequest(
  session: Session,
  client: KestoClient,
  id: string,
  repeat?: RequestById
) {
  const { success, failure } = kestoSignatureRequestFromId;
  let environment: O.Option<Environment> = O.none;
  const action = yield* outcome(
    session,
    async () => {
      const answer = await client.getSignatureRequestById({ id });
      environment = E.isRight(answer)
        ? O.fromEither(Environment.decode(answer.right.headers.get("x-zelvo-sign-environment")))
        : O.none;
      return answer;
    },
    {
      answers: { 200: success },
      failure: error => failure(getNetworkError(error)),
      // the router reads the problem from it
      reason: ({ status, value }) => JSON.stringify(value) ?? `response status ${status}`,
      repeat
    }
  );
  if (success.match(action)) {
    yield* put(kestoEnvironmentSet(environment));
  }
  return action;
}

/** How a request that is open stands now; nothing if nobody can tell. Throws when it doesn't exist any more. */
export function* askForSignatureRequest(session: Session, client: KestoClient, id: string) {
  const { success, failure } = kestoSignatureRequestFromId;
  const answer = yield* askWhatHolds(function* () {
    const read = yield* readSignatureRequest(session, client, id);
    const isGone = failure.match(read) && problemOf(read.payload)?.status === 404;
    return success.match(read) || isGone ? read : undefined;
  });
  if (answer && !success.match(answer)) {
    throw new OutdatedRequestError();
  }
  return answer?.payload;
}

function* loadSignatureRequest(session: Session, client: KestoClient, action: RequestById) {
  yield* put(yield* call(readSignatureRequest, session, client, action.payload, action));
}

export function* handleGetSignatureRequestById(
  session: Session,
  client: KestoClient,
  action: RequestById
) {
  const current = yield* select(kestoSignatureRequestIdSelector);
  if (current !== undefined && current !== action.payload) {
    // what was read and chosen belongs to another signing
    yield* put(kestoClearStateRequest());
  }
  yield* race({
    work: call(loadSignatureRequest, session, client, action),
    end: take(kestoClearStateRequest)
  });
}

/** The steps stay as they are, unless there is nothing to sign any more: then the router tells why. */
export function* checkResumedRequest(
  session: Session,
  client: KestoClient,
  { payload: signatureRequestId }: ReturnType<typeof kestoResumeRequest>
) {
  const read = yield* readSignatureRequest(session, client, signatureRequestId);
  if (
    kestoSignatureRequestFromId.success.match(read) &&
    !isWaiting(read.payload) &&
    NavigationService.getLatestRoute(KESTO_ROUTES.DOCUMENTS)
  ) {
    yield* call(
      NavigationService.dispatchNavigationAction,
      replaceAction(KESTO_ROUTES.MAIN, {
        screen: KESTO_ROUTES.ROUTER,
        params: { signatureRequestId }
      })
    );
  }
}

export function* handleGetMetadata(
  session: Session,
  client: KestoClient,
  repeat: ReturnType<typeof kestoMetadataRequest.request>
) {
  const { success, failure } = kestoMetadataRequest;
  yield* request(session, () => client.getMetadata({}), {
    answers: { 200: success },
    failure: error => failure(getNetworkError(error)),
    repeat
  });
}

export function* handleGetSignatureRequests(
  session: Session,
  client: KestoClient,
  repeat: ReturnType<typeof kestoSignaturesListRequest.request>
) {
  const { success, failure } = kestoSignaturesListRequest;
  yield* request(session, () => client.getSignatureRequests({}), {
    answers: { 200: success },
    failure: error => failure(getNetworkError(error)),
    repeat
  });
}
