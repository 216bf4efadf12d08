/** P-256 key pairs made by Web Crypto as not exportable: they can sign, and nothing can read them. */
const CURVE: EcKeyGenParams = { name: "ECDSA", namedCurve: "P-256" };
const SIGNATURE: EcdsaParams = { name: "ECDSA", hash: "SHA-256" };

export const createKeyPair = () => crypto.subtle.generateKey(CURVE, false, ["sign", "verify"]);

export const publicKeyOf = async ({ publicKey }: CryptoKeyPair) => {
  const { crv = "", x = "", y = "" } = await crypto.subtle.exportKey("jwk", publicKey);
  return { kty: "EC", crv, x, y } as const;
};

/** r and s side by side */
export const signWith = async ({ privateKey }: CryptoKeyPair, data: Uint8Array<ArrayBuffer>) =>
  new Uint8Array(await crypto.subtle.sign(SIGNATURE, privateKey, data));
