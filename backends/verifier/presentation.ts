/** What a wallet presents: some claims of a document, by the hand of its holder. */
import { createHash } from "node:crypto";
import { compactDecrypt } from "jose";
import { isRecord } from "@/core/collections";
import { documentKey, identityKey } from "../credentialIssuers/keys";
import { readSdJwt } from "../credentialIssuers/sdJwt";
import { texts } from "../lib/http";
import { Refusal, readToken, type ServerKey, thumbprint, verifyToken } from "../lib/tokens";

/** What was asked of a wallet. */
export interface Asked {
  scope: string;
  /**
   * Expected twice: in the encrypted answer and in the signed presentation.
   */
  nonce: string;
  /**
   * Where the answer is sent, and the audience that the presentation must name.
   */
  responseUri: string;
  /** who attests the wallet */
  walletProvider: string;
}

/**
 * The name becomes the `detail` of the refusal that the wallet receives.
 */
const check = (holds: boolean, name: string) => {
  if (!holds) {
    throw new Refusal(name);
  }
};

/** The members of an encrypted answer. */
export const decrypt = async (text: string, { publicKey, privateKey }: ServerKey) => {
  // A wrong algorithm, another key's id and broken JSON all end as "encryption", since the `catch`
  // also replaces the refusal thrown by `check`.
  try {
    const { plaintext, protectedHeader } = await compactDecrypt(text, privateKey, {
      keyManagementAlgorithms: ["RSA-OAEP-256"],
      contentEncryptionAlgorithms: ["A256CBC-HS512"]
    });
    check(protectedHeader.kid === publicKey.kid, "key identifier");
    const answer: unknown = JSON.parse(Buffer.from(plaintext).toString("utf8"));
    return isRecord(answer) ? answer : {};
  } catch {
    throw new Refusal("encryption");
  }
};

/**
 * The key is chosen by the `kid` in the part before the first "~", which is not verified yet. That
 * only selects one of two known keys; `readSdJwt` gets the key to check the signature.
 */
const issuerKey = (credential: string) => {
  const { kid } = readToken(credential.split("~")[0] ?? "").header;
  const key = [identityKey, documentKey].find(({ publicKey }) => publicKey.kid === kid);
  if (key === undefined) {
    throw new Refusal("issuer of the document");
  }
  return key.publicKey;
};

/** Where each disclosed claim stands in the credential, as the answer has to tell. */
const pathsOf = (credential: string, digests: unknown) =>
  credential
    .split("~")
    .slice(1)
    .map(disclosure => createHash("sha256").update(disclosure).digest("base64url"))
    .map(digest => (Array.isArray(digests) ? digests.indexOf(digest) : -1))
    .map(index => `$.vp_token.verified_claims.claims._sd[${index}]`);

const describedPaths = (submission: unknown, scope: string) => {
  const map = isRecord(submission) ? submission.descriptor_map : undefined;
  // Entries for another scope or format are skipped, and anything but a list counts as empty.
  return (Array.isArray(map) ? map.filter(isRecord) : [])
    .filter(({ id, format }) => id === scope && format === "vc+sd-jwt")
    .map(({ path }) => String(path));
};

/** The disclosed claims by name, or a `Refusal`. */
export const readPresentation = async (
  answer: Readonly<Record<string, unknown>>,
  asked: Asked
): Promise<Readonly<Record<string, unknown>>> => {
  const { nonce, vp_token } = texts(answer, "nonce", "vp_token");
  check(nonce === asked.nonce, "nonce of the answer");
  // Read before its signature is checked, because the holder's key stands in the credential
  // inside. The credential comes first, then that key verifies the presentation around it.
  const { vp } = texts(readToken(vp_token).payload, "vp");
  const credential = await readSdJwt(vp, issuerKey(vp));
  check(credential.payload.vct === asked.scope, "kind of the document");

  const { holder } = credential;
  // Only the key named by the issuer will do, so a credential shown by somebody else fails here.
  const { header, payload } = await verifyToken(vp_token, () => holder, {
    typ: "JWT",
    audience: asked.responseUri,
    maxAge: 5 * 60
  });
  check(header.kid === thumbprint(holder ?? { kty: "" }), "key identifier of the presentation");
  check(payload.iss === asked.walletProvider, "issuer of the presentation");
  check(payload.nonce === asked.nonce, "nonce of the presentation");

  // Both lists are sorted, so their order is free, but each disclosed claim must be described and
  // nothing else. Paths for 0 and 1 against disclosures at 0, 1 and 2 are refused.
  const described = describedPaths(answer.presentation_submission, asked.scope).sort();
  const disclosed = pathsOf(vp, credential.payload._sd).sort();
  check(described.join() === disclosed.join(), "description of the claims");
  return credential.claims;
};
