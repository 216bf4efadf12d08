/** P-256 key pairs made by Web Crypto as not exportable: they can sign, and nothing can read them. */
import { toBase64Url } from "@/core/base64";

const CURVE: EcKeyGenParams = { name: "ECDSA", namedCurve: "P-256" };
const SIGNATURE: EcdsaParams = { name: "ECDSA", hash: "SHA-256" };

export const createKeyPair = () => crypto.subtle.generateKey(CURVE, false, ["sign", "verify"]);

export const publicKeyOf = async ({ publicKey }: CryptoKeyPair) => {
  // not as "jwk": Node locks up if it clears away the generation of a key at that very moment
  const point = new Uint8Array(await crypto.subtle.exportKey("raw", publicKey));
  const [x, y] = [point.subarray(1, 33), point.subarray(33)].map(toBase64Url) as [string, string];
  return { kty: "EC", crv: CURVE.namedCurve, x, y } as const;
};

/** r and s side by side */
export const signWith = async ({ privateKey }: CryptoKeyPair, data: Uint8Array<ArrayBuffer>) =>
  new Uint8Array(await crypto.subtle.sign(SIGNATURE, privateKey, data));
