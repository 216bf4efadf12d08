/** Credentials whose claims are disclosed one by one: a signed token, and after each "~" a disclosure. */
import { createHash, randomBytes } from "node:crypto";
import type { JWK } from "jose";
import { holderKey, Refusal, signToken, verifyToken } from "../lib/tokens";
import { alteredValue, type Contents } from "./contents";

const typ = "vc+sd-jwt";

const digest = (disclosure: string) => createHash("sha256").update(disclosure).digest("base64url");

export const createSdJwt = async (contents: Contents) => {
  const { issuer, key, type, subject, claims, holder, issuedAt, expiresAt, altered } = contents;
  const disclosures = Object.entries({ iat: issuedAt, ...claims }).map(([name, value]) => {
    const salt = randomBytes(16).toString("base64url");
    const write = (told: unknown) =>
      Buffer.from(JSON.stringify([salt, name, told])).toString("base64url");
    return { signed: write(value), sent: write(name === altered ? alteredValue : value) };
  });
  const token = await signToken(
    key,
    { typ },
    {
      iss: issuer,
      sub: subject,
      exp: expiresAt,
      vct: type,
      status: { status_attestation: { credential_hash_alg: "sha-256" } },
      cnf: { jwk: holder },
      // sorted, so that their order says nothing of the claims
      _sd: disclosures.map(({ signed }) => digest(signed)).sort(),
      _sd_alg: "sha-256"
    }
  );
  return [token, ...disclosures.map(({ sent }) => sent), ""].join("~");
};

/** Whose credential it is and what it discloses, or a `Refusal`. */
export const readSdJwt = async (text: string, issuerKey: JWK) => {
  const [token = "", ...disclosures] = text.replace(/~$/, "").split("~");
  const { header, payload } = await verifyToken(token, issuerKey, { typ });
  const announced: ReadonlyArray<unknown> = Array.isArray(payload._sd) ? payload._sd : [];
  const claims = disclosures.map((disclosure): [string, unknown] => {
    if (!announced.includes(digest(disclosure))) {
      throw new Refusal("disclosure", typ);
    }
    const [, name, value] = JSON.parse(Buffer.from(disclosure, "base64url").toString("utf8"));
    return [String(name), value];
  });
  return { header, payload, holder: holderKey({ payload }), claims: Object.fromEntries(claims) };
};
