import type {
  Clause,
  SignatureDetailView,
  SignatureRequestStatus
} from "@/features/kesto/api/records";
import { mariaRossi } from "../data/citizens";
import { secret } from "../lib/ids";
import type { TemplateName } from "./dossier";

const day = 86_400_000;

export interface SignableDocument {
  id: string;
  template: TemplateName;
  /** the last part of its address: two have the same */
  name: string;
  /** each has a text of its own */
  edition: number;
  /** opens the file; an expired one is replaced */
  key: string;
}

export interface SignatureRequest {
  id: string;
  fiscalCode: string;
  status: SignatureRequestStatus;
  createdAt: number;
  expiresAt: number;
  documents: ReadonlyArray<SignableDocument>;
  /** what the citizen has signed of them, by the clauses of the fields */
  signedClauses: ReadonlyArray<Clause>;
}

export interface TakenSignature {
  id: string;
  requestId: string;
  status: SignatureDetailView["status"];
}

const documentsOf = (requestId: string): ReadonlyArray<SignableDocument> =>
  (
    [
      ["contract", "documento"],
      ["rules", "regolamento"],
      ["deposit", "documento"]
    ] as const
  ).map(([template, name]) => ({
    id: `${requestId}${template.toUpperCase()}`,
    template,
    name,
    edition: 1,
    key: secret()
  }));

const request = (
  id: string,
  status: SignatureRequestStatus,
  now: number,
  { fiscalCode = mariaRossi, daysLeft = 30 } = {}
): SignatureRequest => ({
  id,
  fiscalCode,
  status,
  createdAt: now - 2 * day,
  expiresAt: now + daysLeft * day,
  documents: documentsOf(id),
  signedClauses: []
});

/** the one that a message tells of */
export const openRequest = "01J0SIGNATURE";

export const createKestoState = (now = Date.now()) => ({
  requests: [
    request(openRequest, "WAIT_FOR_SIGNATURE", now),
    request("01J0EXPIRED", "WAIT_FOR_SIGNATURE", now, { daysLeft: -1 }),
    request("01J0WAITFORQTSP", "WAIT_FOR_QTSP", now),
    request("01J0SIGNED", "SIGNED", now),
    request("01J0REJECTED", "REJECTED", now),
    request("01J0CANCELLED", "CANCELLED", now),
    request("01J0ANOTHERS", "WAIT_FOR_SIGNATURE", now, { fiscalCode: "BNCLCU98M14F205E" })
  ],
  signatures: [] as Array<TakenSignature>,
  /** by nonce: who may sign with it, once */
  nonces: new Map<string, { fiscalCode: string; isTaken: boolean }>(),
  /** made out to a citizen, by id */
  filledDocuments: new Map<
    string,
    { fiscalCode: string; content: Uint8Array<ArrayBuffer>; readsUntilReady: number }
  >(),
  filledDocument: "ready" as "ready" | "late" | "never",
  signatureAnswer: "done" as "done" | "lost" | "failed"
});
export type KestoState = ReturnType<typeof createKestoState>;
