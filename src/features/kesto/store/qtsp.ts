/** What the trust service provider wants accepted, and the signature that it makes. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never } from "@/app/store/loaded";
import { getErrorFromNetworkError, type NetworkError } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import * as pot from "@/core/pot";
import type { QtspClause } from "@/features/kesto/api/records";
import {
  hasProfileEmailSelector,
  isProfileEmailValidatedSelector
} from "@/features/profile/store/profile";
import {
  kestoLoadQtspClauses,
  kestoLoadQtspFilledDocument,
  kestoPollFilledDocument,
  kestoSigningRequest,
  kestoStartRequest
} from "./kestoActions";

/** Each attempt has a nonce of its own, and a document filled in for it. */
const emptiedBy = [kestoStartRequest];

export const qtspClausesReducer = loadedBy(kestoLoadQtspClauses, { emptiedBy });
export const filledDocumentReducer = loadedBy(kestoLoadQtspFilledDocument, {
  isKept: never,
  emptiedBy
});
export const signatureReducer = loadedBy(kestoSigningRequest, { emptiedBy });

type Readiness = pot.Pot<{ readonly isReady: boolean }, NetworkError>;
const notReady: Readiness = pot.some({ isReady: false });

export const pollFilledDocumentReducer = (state = notReady, action: Action): Readiness => {
  if (kestoPollFilledDocument.success.match(action)) {
    return pot.some(action.payload);
  }
  if (kestoPollFilledDocument.failure.match(action)) {
    return pot.toError(state, action.payload);
  }
  // the document asked for now is another one, or is looked for again
  const isOver = [
    ...emptiedBy,
    kestoLoadQtspClauses.request,
    kestoLoadQtspFilledDocument.request,
    kestoPollFilledDocument.request
  ].some(end => end.match(action));
  return isOver ? notReady : state;
};

export const kestoQtspClausesMetadataSelector = ({ features }: GlobalState) =>
  features.kesto.qtspClauses;
const clauses = (state: GlobalState) => pot.toUndefined(kestoQtspClausesMetadataSelector(state));

const noClauses: ReadonlyArray<QtspClause> = [];
export const kestoQtspClausesSelector = (state: GlobalState) =>
  clauses(state)?.clauses ?? noClauses;
export const kestoQtspPrivacyTextSelector = (state: GlobalState): string =>
  clauses(state)?.privacy_text ?? "";
export const kestoQtspPrivacyUrlSelector = (state: GlobalState) =>
  clauses(state)?.privacy_url ?? "";
/** @public */
export const kestoQtspDocumentUrlSelector = (state: GlobalState) =>
  clauses(state)?.document_url ?? "";
/** @public */
export const kestoQtspTosUrlSelector = (state: GlobalState) =>
  clauses(state)?.terms_and_conditions_url ?? "";
/** @public */
export const kestoQtspNonceSelector = (state: GlobalState): string => clauses(state)?.nonce ?? "";

export const kestoQtspFilledDocumentSelector = ({ features }: GlobalState) =>
  features.kesto.qstpFilledDocument;
export const kestoQtspFilledDocumentUrlSelector = (state: GlobalState) =>
  pot.toUndefined(kestoQtspFilledDocumentSelector(state))?.filled_document_url ?? "";

export const kestoPollFilledDocumentSelector = ({ features }: GlobalState) =>
  features.kesto.pollFilledDocument;
export const kestoPollFilledDocumentReadySelector = (state: GlobalState) =>
  pot.toUndefined(kestoPollFilledDocumentSelector(state))?.isReady ?? false;
export const kestoPollFilledDocumentErrorSelector = (state: GlobalState) => {
  const readiness = kestoPollFilledDocumentSelector(state);
  return pot.isError(readiness) ? readiness.error : undefined;
};

/** The step on the way to the document that has failed: nothing comes before it is asked for again. */
export const kestoFailedQtspStepSelector = (state: GlobalState) => {
  const document = kestoQtspFilledDocumentSelector(state);
  if (pot.isError(kestoQtspClausesMetadataSelector(state))) {
    return "clauses";
  }
  if (
    pot.isError(document) ||
    (pot.isStrictSome(document) && document.value.filled_document_url === "")
  ) {
    return "document";
  }
  return kestoPollFilledDocumentErrorSelector(state) && "search";
};

/** An unconfirmed address isn't given to the provider. Who has no address has nothing to confirm. */
export const isKestoEmailUnconfirmedSelector = (state: GlobalState) =>
  hasProfileEmailSelector(state) && !isProfileEmailValidatedSelector(state);

export const kestoSignatureSelector = ({ features }: GlobalState) => features.kesto.signature;
/** Nothing was sent that may be signed by now: what was read and ticked still holds. */
export const isKestoSignatureOpenSelector = (state: GlobalState) => {
  const signature = kestoSignatureSelector(state);
  return pot.isError(signature)
    ? getErrorFromNetworkError(signature.error) instanceof NothingDoneError
    : pot.isStrictNone(signature);
};
