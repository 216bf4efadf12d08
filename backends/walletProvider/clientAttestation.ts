/** The provider's word on a wallet instance, by which issuers and verifiers know their client. */
import type { JWK } from "jose";
import { createSigningKey, holderKey, Refusal, thumbprint, verifyToken } from "../lib/tokens";

/** Signs every attestation of this server. */
export const providerKey = createSigningKey();

export interface WalletClient {
  /** the instance's */
  publicKey: JWK;
  /** of this key; the client's identifier everywhere */
  thumbprint: string;
}

/** Whom an attestation is for. */
export const verifyAttestation = async (attestation: string): Promise<WalletClient> => {
  const typ = "wallet-attestation+jwt";
  const publicKey = holderKey(await verifyToken(attestation, providerKey.publicKey, { typ }));
  if (publicKey === undefined) {
    throw new Refusal("holder's key", typ);
  }
  return { publicKey, thumbprint: thumbprint(publicKey) };
};

/**
 * Who asks, by attestation, "~" and proof of possession; or a `Refusal`.
 * The audience is the issuer's, to the letter; `once` keeps the identifiers of proofs that were used.
 */
export const verifyClientAttestation = async (
  clientAssertion: string,
  { audience, once }: { audience: string; once?: Set<string> }
): Promise<WalletClient> => {
  const [attestation, proof, ...rest] = clientAssertion.split("~");
  if (attestation === undefined || proof === undefined || rest.length > 0) {
    throw new Refusal("form of the client assertion");
  }
  const client = await verifyAttestation(attestation);
  const typ = "jwt-client-attestation-pop";
  const { header, payload } = await verifyToken(proof, client.publicKey, {
    typ,
    audience,
    maxAge: 5 * 60,
    once
  });
  if (payload.iss !== client.thumbprint || header.kid !== client.thumbprint) {
    throw new Refusal("issuer", typ);
  }
  return client;
};
