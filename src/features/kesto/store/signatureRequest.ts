/** The request for a signature, and what else the signing backend says of requests. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never } from "@/app/store/loaded";
import * as pot from "@/core/pot";
import {
  type DocumentDetailView,
  type DocumentSelection,
  type Environment,
  type IssuerEnvironment,
  IssuerEnvironmentEnum,
  type SignatureField,
  type SignatureRequestListView
} from "@/features/kesto/api/records";
import {
  kestoEnvironmentSet,
  kestoMetadataRequest,
  kestoServiceMessages,
  kestoSignatureRequestFromId,
  kestoSignaturesListRequest
} from "./kestoActions";

export const signatureRequestReducer = loadedBy(kestoSignatureRequestFromId);
export const metadataReducer = loadedBy(kestoMetadataRequest);
export const serviceMessagesReducer = loadedBy(kestoServiceMessages, { isKept: never });
export const signaturesListReducer = loadedBy(kestoSignaturesListRequest);

const unknown: O.Option<Environment> = O.none;
export const environmentReducer = createReducer(unknown, builder =>
  builder.addCase(kestoEnvironmentSet, (_, { payload }) => payload)
);

export const kestoSignatureRequestSelector = ({ features }: GlobalState) =>
  features.kesto.signatureRequest;
const loadedRequest = (state: GlobalState) => pot.toUndefined(kestoSignatureRequestSelector(state));

const noDocuments: ReadonlyArray<DocumentDetailView> = [];
export const kestoSignatureDetailDocumentsSelector = (state: GlobalState) =>
  loadedRequest(state)?.documents ?? noDocuments;

const noFields: ReadonlyArray<SignatureField> = [];
export const kestoDocumentSignatureFieldsSelector = (documentId: string) => (state: GlobalState) =>
  kestoSignatureDetailDocumentsSelector(state).find(({ id }) => id === documentId)?.metadata
    .signature_fields ?? noFields;

/** Make one for each selection, and keep it. Without a choice a document has no fields. */
export const kestoDocumentsWithUrlSelector = (selection: ReadonlyArray<DocumentSelection>) =>
  createSelector(kestoSignatureDetailDocumentsSelector, documents =>
    documents.map(({ id, url, metadata: { title } }) => ({
      ...selection.find(({ document_id }) => document_id === id),
      url,
      title
    }))
  );

export const kestoIssuerEnvironmentSelector = (state: GlobalState): IssuerEnvironment =>
  loadedRequest(state)?.issuer.environment ?? IssuerEnvironmentEnum.TEST;
export const kestoSignatureRequestIdSelector = (state: GlobalState) => loadedRequest(state)?.id;
export const kestoSignatureRequestDossierTitleSelector = (state: GlobalState) =>
  loadedRequest(state)?.dossier_title;

export const kestoMetadataSelector = ({ features }: GlobalState) => features.kesto.metadata;
export const kestoMetadataServiceIdSelector = (state: GlobalState) =>
  pot.toUndefined(kestoMetadataSelector(state))?.serviceId;

export const isKestoCheckingServiceSelector = ({ features }: GlobalState) =>
  pot.isLoading(features.kesto.serviceMessages);
/** Nobody could tell whether the service may write. */
export const isKestoServiceUnknownSelector = ({ features }: GlobalState) =>
  pot.isError(features.kesto.serviceMessages);
/** false also while nobody knows */
export const areKestoServiceMessagesOnSelector = ({ features }: GlobalState) =>
  pot.toUndefined(features.kesto.serviceMessages) === true;
export const areKestoServiceMessagesOffSelector = ({ features }: GlobalState) =>
  pot.toUndefined(features.kesto.serviceMessages) === false;

export const kestoSignaturesListRequestSelector = ({ features }: GlobalState) =>
  features.kesto.signaturesList;
const noRequests: ReadonlyArray<SignatureRequestListView> = [];
export const kestoSignaturesListSelector = (state: GlobalState) =>
  pot.toUndefined(kestoSignaturesListRequestSelector(state))?.items ?? noRequests;

/** for analytics */
export const kestoEnvironmentSelector = ({ features }: GlobalState): Environment | "unknown" =>
  O.toUndefined(features.kesto.environment) ?? "unknown";
