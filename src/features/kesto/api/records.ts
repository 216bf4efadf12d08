/** What the signing backend says of the documents that a citizen is asked to sign. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { enumeration, list, record, union } from "@/core/codecs/records";
import { EmailString, NonEmptyString } from "@/core/codecs/strings";

const Id = NonEmptyString;
const DossierTitle = NonEmptyString;
const Timestamp = UTCISODateFromString;

/** Which backend has answered. */
export const EnvironmentEnum = { test: "test", prod: "prod" } as const;
export const Environment = enumeration("Environment", EnvironmentEnum);
export type Environment = t.TypeOf<typeof Environment>;

export const Metadata = record("Metadata", {
  /** of the service whose messages bring the signed documents */
  serviceId: NonEmptyString
});
export type Metadata = t.TypeOf<typeof Metadata>;

/** Its text may hold links like `[label](@DOCUMENT_URL)`. */
export const QtspClause = record("QtspClause", { text: NonEmptyString });
export type QtspClause = t.TypeOf<typeof QtspClause>;

/** What the trust service provider has the citizen accept. */
export const QtspClausesMetadataDetailView = record("QtspClausesMetadataDetailView", {
  clauses: list(QtspClause),
  document_url: t.string,
  privacy_url: t.string,
  privacy_text: NonEmptyString,
  terms_and_conditions_url: t.string,
  /** of the signature to come */
  nonce: NonEmptyString
});
export type QtspClausesMetadataDetailView = t.TypeOf<typeof QtspClausesMetadataDetailView>;

export const FilledDocumentDetailView = record("FilledDocumentDetailView", {
  /** leads to the document once it is made */
  filled_document_url: t.string
});
export type FilledDocumentDetailView = t.TypeOf<typeof FilledDocumentDetailView>;

export const StatusEnum = {
  CREATED: "CREATED",
  READY: "READY",
  WAITING: "WAITING",
  COMPLETED: "COMPLETED",
  FAILED: "FAILED"
} as const;

export const SignatureDetailView = record(
  "SignatureDetailView",
  {
    id: Id,
    signature_request_id: Id,
    qtsp_signature_request_id: Id,
    status: enumeration("Status", StatusEnum)
  },
  { created_at: Timestamp, updated_at: Timestamp }
);
export type SignatureDetailView = t.TypeOf<typeof SignatureDetailView>;

export const SignatureRequestStatusEnum = {
  WAIT_FOR_SIGNATURE: "WAIT_FOR_SIGNATURE",
  WAIT_FOR_QTSP: "WAIT_FOR_QTSP",
  SIGNED: "SIGNED",
  REJECTED: "REJECTED",
  CANCELLED: "CANCELLED"
} as const;
export const SignatureRequestStatus = enumeration(
  "SignatureRequestStatus",
  SignatureRequestStatusEnum
);
export type SignatureRequestStatus = t.TypeOf<typeof SignatureRequestStatus>;

const signatureRequest = {
  id: Id,
  signer_id: Id,
  dossier_id: Id,
  dossier_title: DossierTitle,
  status: SignatureRequestStatus,
  created_at: Timestamp,
  updated_at: Timestamp,
  expires_at: Timestamp
};

export const SignatureRequestListView = record("SignatureRequestListView", signatureRequest);
export type SignatureRequestListView = t.TypeOf<typeof SignatureRequestListView>;

export const SignatureRequestList = record("SignatureRequestList", {
  items: list(SignatureRequestListView)
});
export type SignatureRequestList = t.TypeOf<typeof SignatureRequestList>;

/** REQUIRED is always signed, UNFAIR must be ticked by the citizen, OPTIONAL may be. */
export const TypeEnum = {
  REQUIRED: "REQUIRED",
  UNFAIR: "UNFAIR",
  OPTIONAL: "OPTIONAL"
} as const;
export const Clause = record("Clause", {
  title: t.string,
  type: enumeration("Type", TypeEnum)
});
export type Clause = t.TypeOf<typeof Clause>;

/** in units of the page, from its lower left; what is missing counts as 0 */
const Point = record("Point", {}, { x: t.number, y: t.number });

/** a signature field of the document's own form */
const ExistingFieldAttrs = record("ExistingSignatureFieldAttrs", { unique_name: t.string });
const PlacedFieldAttrs = record("SignatureFieldToBeCreatedAttrs", {
  /** from 0 */
  page: t.number,
  bottom_left: Point,
  top_right: Point
});
export type ExistingFieldAttrs = t.TypeOf<typeof ExistingFieldAttrs>;
export type PlacedFieldAttrs = t.TypeOf<typeof PlacedFieldAttrs>;
export type SignatureFieldAttrs = ExistingFieldAttrs | PlacedFieldAttrs;

export const hasUniqueName = (attrs: SignatureFieldAttrs): attrs is ExistingFieldAttrs =>
  "unique_name" in attrs;

/** Goes back to the backend as it came. */
export const SignatureField = record("SignatureField", {
  clause: Clause,
  attrs: union("SignatureFieldAttrs", ExistingFieldAttrs, PlacedFieldAttrs)
});
export type SignatureField = t.TypeOf<typeof SignatureField>;

export const DocumentDetailView = record("DocumentDetailView", {
  id: Id,
  metadata: record("DocumentMetadata", {
    title: t.string,
    signature_fields: list(SignatureField)
  }),
  url: t.string,
  created_at: Timestamp,
  updated_at: Timestamp
});
export type DocumentDetailView = t.TypeOf<typeof DocumentDetailView>;

export const IssuerEnvironmentEnum = { TEST: "TEST", DEFAULT: "DEFAULT" } as const;
export const IssuerEnvironment = enumeration("IssuerEnvironment", IssuerEnvironmentEnum);
export type IssuerEnvironment = t.TypeOf<typeof IssuerEnvironment>;

export const SignatureRequestDetailView = record(
  "SignatureRequestDetailView",
  {
    ...signatureRequest,
    issuer: record("SignatureRequestDetailViewIssuer", {
      email: EmailString,
      description: NonEmptyString,
      environment: IssuerEnvironment
    }),
    documents: list(DocumentDetailView)
  },
  { qr_code_url: t.string }
);
export type SignatureRequestDetailView = t.TypeOf<typeof SignatureRequestDetailView>;

// what the app sends

export interface FilledDocumentInput {
  /** in Base64 */
  readonly document_url: string;
}

/** The citizen's whole choice for one document, in the order in which it is signed. */
export interface DocumentSelection {
  readonly document_id: string;
  readonly signature_fields: ReadonlyArray<SignatureField>;
}

export interface ClausesAcceptance {
  readonly accepted_clauses: ReadonlyArray<QtspClause>;
  /** in Base64 */
  readonly filled_document_url: string;
  readonly nonce: string;
}

export interface SigningInput {
  readonly signature_request_id: string;
  readonly documents_to_sign: ReadonlyArray<DocumentSelection>;
  readonly qtsp_clauses: ClausesAcceptance;
}
