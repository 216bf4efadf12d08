import { deleteItemAsync } from "expo-secure-store";
import { fromBase64, toBase64, toBase64Url } from "@/core/base64";
import { fromDer } from "@/core/signing/der";
import { hardwareKeys } from "@/platform/hardwareKeys.native";
import type { KeyStore, PublicKey } from "@/platform/types";

/** Of a point: a byte that says how it is written, then x and y. */
const publicKeyOf = (point: string): PublicKey => {
  const bytes = fromBase64(point);
  return {
    kty: "EC",
    crv: "P-256",
    x: toBase64Url(bytes.subarray(1, 33)),
    y: toBase64Url(bytes.subarray(33))
  };
};

/** The app used to keep the private key itself, as text. */
const forgetKeptText = (tag: string) => deleteItemAsync(`key.${tag}`).catch(() => undefined);

export const keyStore: KeyStore = {
  generate: async tag => {
    await forgetKeptText(tag);
    return publicKeyOf(await hardwareKeys.generate(tag));
  },
  getPublicKey: async tag => publicKeyOf(await hardwareKeys.getPublicKey(tag)),
  sign: async (text, tag) => toBase64(fromDer(fromBase64(await hardwareKeys.sign(text, tag)))),
  deleteKey: tag => hardwareKeys.deleteKey(tag),
  isKeyStrongboxBacked: tag => hardwareKeys.isStrongboxBacked(tag)
};
