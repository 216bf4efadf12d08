/** What goes into a credential. */
import { createHash } from "node:crypto";
import type { JWK } from "jose";
import type { Citizen } from "../data/citizens";
import { createSigningKey, now, type ServerKey } from "../lib/tokens";
import { claimsOf } from "./configuration";
import type { DocumentType } from "./documents";
import { holdings } from "./holdings";
import { specimens } from "./specimens";
import type { Issuer, IssuerState } from "./state";

const day = 86_400;

/** Whatever its format, a credential is made of this. Times are in seconds. */
export interface Contents {
  issuer: string;
  key: ServerKey;
  type: DocumentType;
  subject: string;
  /** in the order in which the issuer lists them */
  claims: Readonly<Record<string, unknown>>;
  holder: JWK;
  issuedAt: number;
  expiresAt: number;
  /** a claim whose value changes after the signature */
  altered?: string;
}

export const alteredValue = "Alterato";

/** The citizen's own or, if the flaw "person" was ordered, those of somebody else who has the document. */
const claimsHeld = (
  { flaw }: IssuerState,
  type: DocumentType,
  citizen: string,
  citizens: ReadonlyArray<Citizen>
) =>
  citizens
    .filter(({ profile }) => (profile.fiscal_code === citizen) === (flaw !== "person"))
    .map(holdings[type])
    .find(claims => claims !== undefined);

/** Sound unless a flaw was ordered; nothing when the citizen has no such document. */
export const contentsOf = (
  { key }: Issuer,
  own: IssuerState,
  order: {
    issuer: string;
    type: DocumentType;
    holder: JWK;
    /** the fiscal code of who asks */
    citizen: string;
    citizens: ReadonlyArray<Citizen>;
  }
): Contents | undefined => {
  const { issuer, type, holder, citizen, citizens } = order;
  const held = claimsHeld(own, type, citizen, citizens);
  if (held === undefined) {
    return undefined;
  }
  const samples = Object.entries(specimens).map(([name, [, value]]) => [name, value]);
  const values = { ...Object.fromEntries(samples), ...held };
  const listed = Object.keys(claimsOf(own, type)).map(name => [name, values[name]]);
  const contents = {
    issuer,
    key,
    type,
    subject: `u-${createHash("sha256").update(citizen).digest("hex").slice(0, 16)}`,
    claims: Object.fromEntries(own.flaw === "missing" ? listed.slice(0, -1) : listed),
    holder,
    issuedAt: now(),
    expiresAt: Date.parse(String(held.expiry_date)) / 1000
  };
  switch (own.flaw) {
    case "signature":
      return { ...contents, key: { ...createSigningKey(), publicKey: key.publicKey } };
    case "claim":
      return { ...contents, altered: "family_name" };
    case "holder":
      return { ...contents, holder: createSigningKey().publicKey };
    case "date":
      return { ...contents, issuedAt: now() - 400 * day, expiresAt: now() - 35 * day };
    default:
      return contents;
  }
};
