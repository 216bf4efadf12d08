/** P-256 key pairs made by Web Crypto as not exportable: they can sign, and nothing can read them. */
import { toBase64 } from "@/core/base64";
import { derSignature } from "@/platform/simulated/ecdsa";
import { section } from "@/platform/simulated/phone";
import { records } from "@/platform/simulated/records";
import type { KeyStore } from "@/platform/types";

const CURVE: EcKeyGenParams = { name: "ECDSA", namedCurve: "P-256" };
const SIGNATURE: EcdsaParams = { name: "ECDSA", hash: "SHA-256" };

const keys = records<CryptoKeyPair>("keyStore");

/** A phone without a working key store, or without a secure element, can be played. */
export const keyStoreState = section("keyStore", { isWorking: true, hasStrongbox: true });

const failure = (code: string, message: string) => Object.assign(new Error(message), { code });

const requireWorking = () => {
  if (!keyStoreState.get().isWorking) {
    throw failure("KEY_STORE_UNAVAILABLE", "The phone's key store does not work");
  }
};

const existing = async (tag: string) => {
  requireWorking();
  const pair = await keys.get(tag);
  if (!pair) {
    throw failure("KEY_NOT_FOUND", "There is no key under this tag");
  }
  return pair;
};

const publicKeyOf = async ({ publicKey }: CryptoKeyPair) => {
  const { crv = "", x = "", y = "" } = await crypto.subtle.exportKey("jwk", publicKey);
  return { kty: "EC", crv, x, y } as const;
};

export const keyStore: KeyStore = {
  generate: async tag => {
    requireWorking();
    const pair = await crypto.subtle.generateKey(CURVE, false, ["sign", "verify"]);
    await keys.put(tag, pair);
    return publicKeyOf(pair);
  },
  getPublicKey: async tag => publicKeyOf(await existing(tag)),
  sign: async (text, tag) => {
    const { privateKey } = await existing(tag);
    const raw = await crypto.subtle.sign(SIGNATURE, privateKey, new TextEncoder().encode(text));
    return toBase64(derSignature(new Uint8Array(raw)));
  },
  deleteKey: async tag => {
    requireWorking();
    await keys.delete([tag]);
  },
  isKeyStrongboxBacked: async tag => {
    await existing(tag);
    return keyStoreState.get().hasStrongbox;
  }
};
