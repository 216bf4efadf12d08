/**
 * P-256 keys that the phone's secure storage holds encrypted, for this device only and while it is
 * unlocked. They are not made inside the secure hardware: a signature reads the private key into the
 * app's memory for a moment, and `isKeyStrongboxBacked` says so.
 */
import * as SecureStore from "expo-secure-store";
import {
  createPrivateKey,
  createPublicKey,
  createSign,
  generateKeyPairSync
} from "react-native-quick-crypto";
import type { KeyStore, PublicKey } from "@/platform/types";

const OPTIONS = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

const keyOf = (tag: string) => `key.${tag}`;

const privateKeyText = async (tag: string) => {
  const text = await SecureStore.getItemAsync(keyOf(tag), OPTIONS);
  if (text === null) {
    throw Object.assign(new Error("There is no key under this tag"), { code: "KEY_NOT_FOUND" });
  }
  return text;
};

const publicKeyOf = (privateKey: string): PublicKey => {
  const { crv = "", x = "", y = "" } = createPublicKey(privateKey).export({ format: "jwk" });
  return { kty: "EC", crv, x, y };
};

export const keyStore: KeyStore = {
  generate: async tag => {
    const { privateKey } = generateKeyPairSync("ec", { namedCurve: "P-256" });
    const text = privateKey.export({ format: "pem", type: "pkcs8" });
    await SecureStore.setItemAsync(keyOf(tag), text, OPTIONS);
    return publicKeyOf(text);
  },
  getPublicKey: async tag => publicKeyOf(await privateKeyText(tag)),
  sign: async (text, tag) =>
    createSign("SHA256")
      .update(text)
      .sign(createPrivateKey(await privateKeyText(tag)))
      .toString("base64"),
  deleteKey: tag => SecureStore.deleteItemAsync(keyOf(tag), OPTIONS),
  isKeyStrongboxBacked: async tag => {
    await privateKeyText(tag);
    return false;
  }
};
