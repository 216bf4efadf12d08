import { deleteItemAsync } from "expo-secure-store";
import { fromBase64, toBase64, toBase64Url } from "@/core/base64";
import { fromDer } from "@/core/signing/der";
import { patiently } from "@/core/timers";
import { appState } from "@/platform/appState";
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

const isMissing = (error: unknown) => Object(error).code === "KEY_NOT_FOUND";

const isAway = () => appState.current() !== "active";

const untilBack = () =>
  new Promise<void>(resolve => {
    const stop = appState.onChange(() => {
      if (!isAway()) {
        stop();
        resolve();
      }
    });
  });

/** A locked phone refuses its keys. What needs one goes on when the citizen is back, who has unlocked the phone. */
const onceUnlocked = async <T>(use: () => Promise<T>): Promise<T> => {
  const wasAway = isAway();
  try {
    return await use();
  } catch (error) {
    if (isMissing(error) || !(wasAway || isAway())) {
      throw error;
    }
  }
  if (isAway()) {
    await untilBack();
  }
  // the key store may learn of it a moment later than the app
  return patiently(() => onceUnlocked(use), { tries: 3, isFinal: isMissing });
};

export const keyStore: KeyStore = {
  generate: async tag => {
    await forgetKeptText(tag);
    return publicKeyOf(await onceUnlocked(() => hardwareKeys.generate(tag)));
  },
  getPublicKey: async tag => publicKeyOf(await onceUnlocked(() => hardwareKeys.getPublicKey(tag))),
  sign: async (text, tag) =>
    toBase64(fromDer(fromBase64(await onceUnlocked(() => hardwareKeys.sign(text, tag))))),
  deleteKey: tag => hardwareKeys.deleteKey(tag),
  isKeyStrongboxBacked: tag => hardwareKeys.isStrongboxBacked(tag)
};
