/** A login proves that it comes from the device whose key the session will be bound to. */
import { isLocalEnv } from "@/app/config/environment";
import { toBase64 } from "@/core/base64";
import { assertionRefOf } from "@/core/signing/keyInfo";
import { getAppVersion } from "@/core/versions";
import type { PublicKey } from "@/platform/types";
import { trackLollipopIdpLoginFailure } from "./analytics";

export const getLollipopLoginHeaders = (
  publicKey: PublicKey,
  hashAlgorithm: string,
  isFastLogin: boolean,
  idpId?: string
): Readonly<Record<string, string>> => ({
  "x-tallix-lollipop-pub-key": toBase64(new TextEncoder().encode(JSON.stringify(publicKey))),
  "x-tallix-lollipop-pub-key-hash-algo": hashAlgorithm,
  ...(isLocalEnv && { "x-tallix-app-version": getAppVersion() }),
  ...(isFastLogin && { "x-tallix-login-type": "LV" }),
  ...(idpId !== undefined && { "x-tallix-idp-id": idpId })
});

/** The request to the identity provider must bear this device's key; throws the reason why it doesn't. */
export const lollipopSamlVerify = async (
  samlRequest: string,
  publicKey: PublicKey
): Promise<void> => {
  // what reads XML loads with the first login, not with the app
  const { requestIdOf } = await import("./samlRequest");
  if (requestIdOf(samlRequest) !== assertionRefOf(publicKey)) {
    throw new Error("Mismatch between local and remote ID parameter content");
  }
};

/** The address when its request is this device's; otherwise the reason is reported and thrown. */
export const verifyLollipopSamlRequestTask = async (
  url: string,
  samlRequest: string,
  publicKey: PublicKey
): Promise<string> => {
  try {
    await lollipopSamlVerify(samlRequest, publicKey);
    return url;
  } catch (error) {
    trackLollipopIdpLoginFailure((error as Error).message);
    throw error;
  }
};
