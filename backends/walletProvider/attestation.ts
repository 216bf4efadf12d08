/** The request for an attestation, and the attestation. */
import type { JWK } from "jose";
import { texts } from "../lib/http";
import { holderKey, now, Refusal, signToken, thumbprint, verifyToken } from "../lib/tokens";
import { providerKey } from "./clientAttestation";

/** What a wallet says of itself, signed by the key that it wants to be attested; the hardware is yet to vouch for it. */
export const readAttestationRequest = async (assertion: string, baseUrl: string) => {
  const typ = "war+jwt";
  const { header, payload } = await verifyToken(assertion, holderKey, { typ, maxAge: 3600 });
  const publicKey = holderKey({ payload }) ?? { kty: "" };
  const id = thumbprint(publicKey);
  if (header.kid !== id || payload.iss !== id || publicKey.kid !== id) {
    throw new Refusal("key identifier", typ);
  }
  if (payload.sub !== baseUrl) {
    throw new Refusal("subject", typ);
  }
  const { challenge, hardware_signature, hardware_key_tag } = texts(
    payload,
    "challenge",
    "hardware_signature",
    "hardware_key_tag"
  );
  // empty where a debug build has none
  const { integrity_assertion } = payload;
  if (typeof integrity_assertion !== "string") {
    throw new Refusal("integrity_assertion");
  }
  return {
    publicKey,
    challenge,
    hardwareKeyTag: hardware_key_tag,
    signed: {
      clientData: JSON.stringify({ challenge, jwk_thumbprint: id }),
      signature: hardware_signature,
      authenticatorData: integrity_assertion
    }
  };
};

/** Says for so many seconds that the key is a wallet's. */
export const attest = (baseUrl: string, publicKey: JWK, lifetime: number) =>
  signToken(
    providerKey,
    { typ: "wallet-attestation+jwt" },
    {
      iss: baseUrl,
      sub: publicKey.kid,
      iat: now(),
      exp: now() + lifetime,
      cnf: { jwk: publicKey },
      aal: `${baseUrl}/assurance/hardware`,
      authorization_endpoint: "openid4vp:",
      response_types_supported: ["vp_token"],
      vp_formats_supported: { "vc+sd-jwt": { "sd-jwt_alg_values": ["ES256"] } },
      request_object_signing_alg_values_supported: ["ES256"],
      presentation_definition_uri_supported: false
    }
  );
