import type { JWK } from "jose";
import { createTickets } from "../lib/tickets";
import type { ServerKey } from "../lib/tokens";
import type { WalletClient } from "../walletProvider/clientAttestation";
import type { DocumentType } from "./documents";

export type Format = "vc+sd-jwt" | "vc+mdoc-cbor";

export interface Issuer {
  name: string;
  prefix: string;
  documents: ReadonlyArray<DocumentType>;
  /** signs documents and what is said of them */
  key: ServerKey;
  /** signs requests to present an identity; without one the citizen is sent to an identity provider */
  requestKey?: ServerKey;
}

/** What a wallet has asked for, and may yet get. */
export interface Authorization {
  client: WalletClient;
  codeChallenge: string;
  redirectUri: string;
  state: string;
  detail: { credential_configuration_id: DocumentType; format: Format; type: "openid_credential" };
}

/** An authorization by the citizen whom it concerns. */
export interface Grant extends Authorization {
  fiscalCode: string;
}

export interface Access extends Grant {
  /** the thumbprint of the key that has to prove each use */
  proofKey: string;
  /** for the next proof of a holder's key */
  nonce: string;
}

/** How the next issuance goes, if not as it should. */
export const courses = {
  "": "Issues what is asked for",
  request: "The request is refused",
  denied: "The citizen isn't authorized",
  code: "The code is refused",
  shortToken: "A token without its nonce",
  otherToken: "A token for another document",
  slow: "The document takes 9 seconds",
  notEntitled: "Not entitled to it",
  failure: "The document can't be made"
};

export const presentationCourses = {
  ...courses,
  later: "The document comes later",
  unknownKey: "Presentation asked with an unknown key",
  foreignRequest: "Presentation asked with a foreign signature",
  shortRequest: "Presentation asked incompletely",
  presentation: "The presentation is refused",
  noRedirect: "The presentation leads nowhere",
  emptyPage: "The presentation leads to an empty page"
};

export const flaws = {
  "": "Sound documents",
  signature: "Documents with a foreign signature",
  claim: "Documents with an altered claim",
  holder: "Documents for another holder's key",
  date: "Expired documents",
  person: "Documents of another person",
  missing: "Documents without a listed claim",
  specimens: "Documents with claims of every kind"
};

export const statusAnswers = {
  valid: "Status: valid",
  invalid: "Status: not valid (404)",
  failure: "Status: a failure (500)",
  foreign: "Status: with a foreign signature"
};

export const createIssuerState = () => ({
  /** identifiers of the proofs that were used */
  proofs: new Set<string>(),
  requests: createTickets<Authorization>("request_uri"),
  /** of who is yet to say who they are */
  identifications: createTickets<Authorization>("identification"),
  /** of who is yet to present an identity, by the request's state */
  presentations: createTickets<Authorization & { nonce: string }>("state"),
  /** what the page after a presentation tells */
  answers: createTickets<Grant>("answer"),
  codes: createTickets<Grant>("code"),
  tokens: createTickets<Access>("access token"),
  /** the holder's key of each document, by its hash */
  issued: new Map<string, JWK>(),
  course: "" as keyof typeof presentationCourses,
  flaw: "" as keyof typeof flaws,
  status: "valid" as keyof typeof statusAnswers,
  /** in which driving licences are made */
  format: "vc+sd-jwt" as Format
});

export type IssuerState = ReturnType<typeof createIssuerState>;
