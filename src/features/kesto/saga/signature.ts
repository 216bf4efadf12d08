/** Signs what the citizen has chosen, once they have shown that it is them. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { call, cancelled, put, select, take } from "typed-redux-saga";
import { apiUrlPrefix } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { askUntilClear } from "@/app/saga/lostAnswer";
import { isDeepEqual } from "@/core/equality";
import { getGenericError, getNetworkError, isTimeoutError } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import * as pot from "@/core/pot";
import { createKestoClientWithLollipop, type KestoClient } from "@/features/kesto/api/client";
import {
  type DocumentSelection,
  SignatureRequestStatusEnum,
  type SigningInput,
  StatusEnum
} from "@/features/kesto/api/records";
import {
  ExpiredConditionsError,
  getCustomSignature,
  getTosSignature,
  OutdatedRequestError,
  RefusedError,
  ReplacedError,
  type SignedDocument,
  UnclearError
} from "@/features/kesto/challenges";
import {
  kestoDocumentSignaturesSelector,
  kestoReadDigestsSelector
} from "@/features/kesto/store/documents";
import {
  kestoClearStateRequest,
  kestoSignatureRequestFromId,
  kestoSigningRequest
} from "@/features/kesto/store/kestoActions";
import {
  kestoPollFilledDocumentReadySelector,
  kestoQtspClausesMetadataSelector,
  kestoQtspFilledDocumentUrlSelector
} from "@/features/kesto/store/qtsp";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  kestoDocumentsWithUrlSelector,
  kestoSignatureDetailDocumentsSelector,
  kestoSignatureRequestIdSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { alert } from "@/platform/alert";
import { isUnauthorized } from "@/session/saga/refreshApiCall";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { progressSelector } from "@/session/store/identification";
import {
  identificationCancel,
  identificationPinReset,
  identificationRequest
} from "@/session/store/identificationActions";
import { readDigest } from "./documents";
import { encodedUrl } from "./qtsp";
import { askForSignatureRequest, isWaiting, readSignatureRequest } from "./requests";

/**
 * Settles when the citizen has confirmed this very prompt. Another press of the same button ends the prompt
 * before it, whose outcome is none of this one's. What ends the signing closes it: its code would sign nothing.
 */
function* confirmation() {
  let confirm: () => void = () => undefined;
  const confirmed = new Promise<void>(resolve => {
    confirm = resolve;
  });
  yield* put(
    identificationRequest({
      canResetPin: false,
      isValidatingTask: true,
      identificationGenericData: { message: I18n.t("features.kesto.confirmation") },
      identificationCancelData: {
        label: I18n.t("global.buttons.cancel"),
        onCancel: () => undefined
      },
      identificationSuccessData: { onSuccess: confirm }
    })
  );
  try {
    yield* call(() => confirmed);
  } finally {
    const prompt = yield* select(progressSelector);
    if (
      (yield* cancelled()) &&
      prompt.kind === "started" &&
      prompt.identificationSuccessData?.onSuccess === confirm
    ) {
      yield* put(identificationCancel());
    }
  }
}

/** Nothing when a part is missing. */
const signingInputSelector = (state: GlobalState): SigningInput | undefined => {
  const signature_request_id = kestoSignatureRequestIdSelector(state);
  const provider = pot.toUndefined(kestoQtspClausesMetadataSelector(state));
  const filledDocumentUrl = kestoQtspFilledDocumentUrlSelector(state);
  return signature_request_id !== undefined &&
    provider &&
    filledDocumentUrl !== "" &&
    kestoPollFilledDocumentReadySelector(state)
    ? {
        signature_request_id,
        documents_to_sign: kestoDocumentSignaturesSelector(state),
        qtsp_clauses: {
          accepted_clauses: provider.clauses,
          filled_document_url: encodedUrl(filledDocumentUrl),
          nonce: provider.nonce
        }
      }
    : undefined;
};

export function* watchKestoSigningRequestSaga() {
  // what the citizen has accepted, whatever comes while they confirm it
  const input = yield* select(signingInputSelector);
  yield* call(confirmation);
  yield* put(
    input
      ? kestoSigningRequest.request(input)
      : kestoSigningRequest.failure(getGenericError(new Error("A part of the signing is missing")))
  );
  yield* call(NavigationService.navigate, KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.TYP });
}

/** Where the documents lie now, by their ids: an address may hold for less time than it takes to read them. */
function* newAddresses(session: Session, client: KestoClient, id: string) {
  const request = yield* askForSignatureRequest(session, client, id);
  return new Map(request?.documents.map(document => [document.id, document.url]));
}

type SignableDocument = DocumentSelection & { readonly url: string; readonly title: string };
type ReadDocument = SignableDocument & SignedDocument;

/** A document without a choice can't be signed. */
const isChosen = (
  document: Pick<SignableDocument, "url" | "title">
): document is SignableDocument => "signature_fields" in document;

function* readAll(
  documents: ReadonlyArray<SignableDocument>,
  addresses?: ReadonlyMap<string, string>
) {
  const read: Array<ReadDocument> = [];
  for (const document of documents) {
    const url = addresses?.get(document.document_id) ?? document.url;
    read.push({ ...document, digest: yield* readDigest(url) });
  }
  return read;
}

/** Gives nothing once the address has been taken back: there is no other until the provider makes them anew. */
function* readConditions(url: string) {
  try {
    return yield* readDigest(url);
  } catch (error) {
    if (error instanceof RefusedError) {
      return undefined;
    }
    throw error;
  }
}

function* computeChallenges(session: Session, client: KestoClient, input: SigningInput) {
  const url = yield* select(kestoQtspFilledDocumentUrlSelector);
  const documents = yield* select(kestoDocumentsWithUrlSelector(input.documents_to_sign));
  if (!documents.every(isChosen)) {
    throw new Error("The fields of a document weren't chosen");
  }
  const terms = yield* readConditions(url);
  let signed: ReadonlyArray<ReadDocument>;
  try {
    signed = yield* readAll(documents);
  } catch (error) {
    if (!(error instanceof RefusedError)) {
      throw error;
    }
    const addresses = yield* newAddresses(session, client, input.signature_request_id);
    signed = yield* readAll(documents, addresses);
  }
  const shown = yield* select(kestoReadDigestsSelector);
  const replaced = signed.filter(({ document_id, digest }) => shown[document_id] !== digest);
  const areConditionsReplaced = terms !== undefined && shown[url] !== terms;
  if (replaced.length > 0 || areConditionsReplaced) {
    throw new ReplacedError(
      replaced.map(({ title }) => title),
      areConditionsReplaced
    );
  }
  if (terms === undefined) {
    throw new ExpiredConditionsError();
  }
  return {
    customContentToSign: {
      "tos-challenge": getTosSignature(input.qtsp_clauses, terms),
      "sign-challenge": getCustomSignature(signed)
    },
    // without those that have left the request since they were read
    documents_to_sign: signed.map(({ document_id, signature_fields }) => ({
      document_id,
      signature_fields
    }))
  };
}

/** How the request stands after a signature that failed: it may be signed all the same. */
function* readAfterFailure(
  session: Session,
  client: KestoClient,
  id: string,
  lost: Error,
  isAnswered: boolean
) {
  const { success } = kestoSignatureRequestFromId;
  let last: Action | undefined;
  yield* askUntilClear(
    function* () {
      last = yield* readSignatureRequest(session, client, id);
      return last && success.match(last) ? last.payload : undefined;
    },
    ({ status }) => status === SignatureRequestStatusEnum.WAIT_FOR_SIGNATURE,
    lost,
    isAnswered
  );
  return last;
}

/** Keeps how the request stands now. Gives an error when other fields are to be signed than those that were shown. */
function* renewRequest(current: Action) {
  const shown = yield* select(kestoSignatureDetailDocumentsSelector);
  yield* put(current);
  const replaced = (yield* select(kestoSignatureDetailDocumentsSelector)).filter(
    ({ id, metadata }) =>
      !shown.some(
        before =>
          before.id === id &&
          isDeepEqual(before.metadata.signature_fields, metadata.signature_fields)
      )
  );
  return replaced.length > 0
    ? new ReplacedError(
        replaced.map(({ metadata }) => metadata.title),
        false
      )
    : undefined;
}

/** Throws unless the request still waits for the signature, as it was shown. */
function* checkRequest(session: Session, client: KestoClient, id: string) {
  const { success, failure } = kestoSignatureRequestFromId;
  const current = yield* askForSignatureRequest(session, client, id);
  if (!current) {
    const unknown = new NothingDoneError("Nobody knows whether the request is signed");
    yield* put(failure(getNetworkError(unknown)));
    throw unknown;
  }
  const replaced = yield* renewRequest(success(current));
  if (!isWaiting(current)) {
    throw new OutdatedRequestError();
  }
  if (replaced) {
    throw replaced;
  }
}

export interface Sending {
  /** what is sent, as far as the last answer tells */
  mayBeDone: boolean;
  /** the request for which a signature was last sent */
  requestId?: string;
}

export function* handleCreateSignature(
  session: Session,
  client: KestoClient,
  sending: Sending,
  { payload: body }: ReturnType<typeof kestoSigningRequest.request>
) {
  const { success, failure } = kestoSigningRequest;
  const { nonce } = body.qtsp_clauses;
  const id = body.signature_request_id;
  // a failed one may have been taken all the same
  sending.mayBeDone = sending.requestId === id;
  let signing: Pick<SigningInput, "documents_to_sign"> & {
    readonly customContentToSign: Record<string, string>;
  };
  try {
    if (sending.mayBeDone) {
      yield* checkRequest(session, client, id);
      sending.mayBeDone = false;
    }
    signing = yield* computeChallenges(session, client, body);
  } catch (error) {
    yield* put(failure(getNetworkError(error)));
    return;
  }
  const { customContentToSign, documents_to_sign } = signing;
  const { createSignature } = createKestoClientWithLollipop(
    apiUrlPrefix,
    session.token,
    session.keyInfo,
    {
      nonce,
      customContentToSign,
      onSend: () => {
        sending.mayBeDone = true;
        sending.requestId = id;
      }
    }
  );
  let isAnswered = false;
  const ask = async () => {
    isAnswered = false;
    const answer = await createSignature({ body: { ...body, documents_to_sign } });
    sending.mayBeDone = !isUnauthorized(answer);
    // a gateway doesn't know what the backend behind it has done
    isAnswered = E.isRight(answer) && answer.right.status !== 502 && answer.right.status !== 504;
    return answer;
  };
  yield* request(session, ask, {
    answers: {
      200: signature => {
        if (signature.status === StatusEnum.FAILED) {
          throw new Error("The provider couldn't sign");
        }
        return success(signature);
      }
    },
    failure: (error, mayBeDone) => {
      if (!mayBeDone) {
        return failure(getGenericError(new NothingDoneError(error.message)));
      }
      const reason = getNetworkError(error);
      return failure(
        isAnswered || isTimeoutError(reason)
          ? reason
          : getGenericError(new UnclearError(error.message))
      );
    },
    // the screen reads from the request whether it is signed
    *ifLost(lost) {
      const current = yield* readAfterFailure(session, client, id, lost, isAnswered);
      const replaced = current && (yield* renewRequest(current));
      return replaced && isAnswered ? failure(getNetworkError(replaced)) : undefined;
    }
  });
}

/** If the session ends before the signature is made, tells what is known of it. It isn't sent again. */
export function* tellOfUnknownSignature(sending: Sending) {
  const { request, success, failure } = kestoSigningRequest;
  while (true) {
    yield* take(request);
    let isCutOff = true;
    try {
      // who gives up the code is logged out next, but what they were signing goes first
      const end = yield* take([success, failure, kestoClearStateRequest, identificationPinReset]);
      isCutOff = identificationPinReset.match(end);
    } finally {
      if (isCutOff) {
        const texts = "features.kesto.errors.sessionEnded";
        const known = sending.mayBeDone ? "subTitle" : "notSigned";
        alert.show(I18n.t(`${texts}.title`), I18n.t(`${texts}.${known}`), [], {
          isForAnyone: true
        });
      }
    }
  }
}
