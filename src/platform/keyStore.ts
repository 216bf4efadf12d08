import { toBase64 } from "@/core/base64";
import { createKeyPair, publicKeyOf, signWith } from "@/platform/simulated/keyPairs";
import { section } from "@/platform/simulated/phone";
import { records } from "@/platform/simulated/records";
import type { KeyStore } from "@/platform/types";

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

export const keyStore: KeyStore = {
  generate: async tag => {
    requireWorking();
    const pair = await createKeyPair();
    await keys.put(tag, pair);
    return publicKeyOf(pair);
  },
  getPublicKey: async tag => publicKeyOf(await existing(tag)),
  sign: async (text, tag) =>
    toBase64(await signWith(await existing(tag), new TextEncoder().encode(text))),
  deleteKey: async tag => {
    requireWorking();
    await keys.delete([tag]);
  },
  isKeyStrongboxBacked: async tag => {
    await existing(tag);
    return keyStoreState.get().hasStrongbox;
  }
};
