/** All that happens while documents are signed. */
import { createAction } from "@reduxjs/toolkit";
import type { Option } from "fp-ts/Option";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type {
  DocumentSelection,
  Environment,
  FilledDocumentDetailView,
  FilledDocumentInput,
  Metadata,
  QtspClausesMetadataDetailView,
  SignatureDetailView,
  SignatureFieldAttrs,
  SignatureRequestDetailView,
  SignatureRequestList,
  SigningInput
} from "@/features/kesto/api/records";

// the request

/** Loads a request by its id. Another one than that under way ends that signing first. */
export const kestoSignatureRequestFromId = asyncAction("KESTO_SIGNATURE_DETAIL")<
  string,
  SignatureRequestDetailView,
  NetworkError
>();
/** The citizen is led back to the steps of this request, which may have been signed elsewhere meanwhile. */
export const kestoResumeRequest = createAction<string>("KESTO_RESUME_REQUEST");
export const kestoSignaturesListRequest = asyncAction("KESTO_SIGNATURES_LIST")<
  void,
  SignatureRequestList,
  NetworkError
>();
export const kestoMetadataRequest = asyncAction("KESTO_METADATA")<void, Metadata, NetworkError>();
/** Whether the service may write to the citizen: its message brings the signed documents. */
export const kestoServiceMessages = asyncAction("KESTO_SERVICE_MESSAGES")<
  {
    /** lets it, unless it may already */
    readonly turnOn: boolean;
  },
  boolean,
  void
>();
/** which backend has answered */
export const kestoEnvironmentSet = createAction<Option<Environment>>("KESTO_ENVIRONMENT_SET");

// its documents

/** An answer shows only while the file is still the one that the screen wants: see `savePath`. */
export const kestoDownloadPreview = asyncAction("KESTO_DOWNLOAD_PREVIEW")<
  { readonly url: string },
  {
    readonly path: string;
    /** another text at the same address has another one */
    readonly digest: string;
  },
  NetworkError
>();
/** Leaves the preview, whose file is deleted. */
export const kestoDownloadPreviewClear = createAction<{ readonly path: string }>(
  "KESTO_DOWNLOAD_PREVIEW_CLEAR"
);
/** Deletes a folder with all that lies in it, or a single file. */
export const kestoClearAllFiles = createAction<{ readonly path: string }>("CLEAR_ALL_FILES");

/** A document with one of its fields highlighted; both are data URIs. */
export interface SignatureFieldDrawing {
  readonly rawBase64: string;
  /** the document's address */
  readonly uri: string;
  readonly drawnBase64: string;
  /** from 1 */
  readonly signaturePage: number;
}
export const kestoDocumentSignatureFields = asyncAction("KESTO_DOCUMENT_SIGNATURE_FIELDS")<
  { readonly uri: string; readonly attrs: SignatureFieldAttrs },
  SignatureFieldDrawing,
  Error
>();

/**
 * The citizen has read it to its end, or can open it now if it is the provider's. What they had ticked beneath
 * another text counts no more.
 */
export const kestoDocumentRead = createAction<{
  /** the provider's have none, and are known by their address */
  readonly document_id: string;
  /** of its text */
  readonly digest: string;
}>("KESTO_DOCUMENT_READ");
/** Replaces the citizen's choice for one document. */
export const kestoUpdateDocumentSignaturesRequest = createAction<DocumentSelection>(
  "KESTO_UPDATE_DOCUMENT_SIGNATURE"
);

// the trust service provider

export const kestoLoadQtspClauses = asyncAction("KESTO_QTSP_CLAUSES")<
  void,
  QtspClausesMetadataDetailView,
  NetworkError
>();
/** Has the provider's document filled in for the citizen. */
export const kestoLoadQtspFilledDocument = asyncAction("KESTO_QTSP_FILLED_DOC")<
  FilledDocumentInput,
  FilledDocumentDetailView,
  NetworkError
>();
/** whether that document can be read yet */
export const kestoPollFilledDocument = asyncAction("KESTO_POLL_FILLED_DOCUMENT")<
  void,
  { readonly isReady: boolean },
  NetworkError
>();
/** Asks again for whichever step on the way to that document has failed. */
export const kestoResumeQtspRequest = createAction("KESTO_RESUME_QTSP_REQUEST");

// the signature

/** Begins, or begins anew, with the first document of the loaded request. */
export const kestoStartRequest = createAction("KESTO_START_REQUEST");
/** Asks for the unlock code, then signs. */
export const kestoStartSigningRequest = createAction("KESTO_START_SIGNING_REQUEST");
/** Fails with a time-out when nobody knows whether it is signed. */
export const kestoSigningRequest = asyncAction("KESTO_SIGNING")<
  SigningInput,
  SignatureDetailView,
  NetworkError
>();

/** Forgets the signing, and nothing of it still lands. */
export const kestoClearStateRequest = createAction("KESTO_CLEAR_STATE_REQUEST");
/** Does that, deletes the files and shows the tabs. */
export const kestoEndRequest = createAction("KESTO_END_REQUEST");
