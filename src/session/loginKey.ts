/** Each login gets a device key of its own. */
import type { Dispatch } from "@reduxjs/toolkit";
import { fetchTimeout } from "@/app/config";
import { convertUnknownToError } from "@/core/errors";
import { DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER } from "@/core/signing/keyInfo";
import { keyStore } from "@/platform/keyStore";
import { loginSession } from "@/platform/loginSession";
import type { LoginError, PublicKey } from "@/platform/types";
import {
  trackLollipopIdpLoginFailure,
  trackLollipopKeyGenerationFailure,
  trackLollipopKeyGenerationSuccess
} from "./analytics";
import { getLollipopLoginHeaders, verifyLollipopSamlRequestTask } from "./loginProof";
import { lollipopRemovePublicKey, lollipopSetPublicKey } from "./store/lollipopActions";

/** An error of the login's own steps tells where it stood. */
export const isLoginUtilsError = (error: unknown): error is Required<LoginError> =>
  error instanceof Error && "userInfo" in error;

export const taskRegenerateKey = async (keyTag: string): Promise<PublicKey> => {
  await keyStore.deleteKey(keyTag);
  return keyStore.generate(keyTag);
};

// Two logins started one after the other would delete each other's key.
let regeneration: Promise<unknown> = Promise.resolve();

/** The new public key; nothing when there is none. */
export const handleRegenerateKey = (
  keyTag: string,
  isMixpanelEnabled: boolean | null,
  dispatch: Dispatch
): Promise<PublicKey | undefined> => {
  const regenerate = async () => {
    try {
      const publicKey = await taskRegenerateKey(keyTag);
      dispatch(lollipopSetPublicKey({ publicKey }));
      if (isMixpanelEnabled) {
        trackLollipopKeyGenerationSuccess(publicKey.kty);
      }
      return publicKey;
    } catch (error) {
      const { message } = convertUnknownToError(error);
      trackLollipopIdpLoginFailure(message);
      if (isMixpanelEnabled) {
        trackLollipopKeyGenerationFailure(message);
      }
      dispatch(lollipopRemovePublicKey());
      return undefined;
    }
  };
  const result = regeneration.then(regenerate);
  regeneration = result;
  return result;
};

/** Meanwhile the citizen sees nothing but a spinner, and a server may never answer. */
const inTime = async <T>(redirects: Promise<T>): Promise<T> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error("The redirects take too long")), 3 * fetchTimeout);
  });
  return Promise.race([redirects, timeout]).finally(() => clearTimeout(timer));
};

/**
 * Follows a login's redirects to the identity provider's page. Resolves with its address once the request
 * in it was found to bear the new key.
 */
export const regenerateKeyGetRedirectsAndVerifySaml = async (
  loginUrl: string,
  keyTag: string,
  isMixpanelEnabled: boolean | null,
  isFastLogin: boolean,
  dispatch: Dispatch,
  idpId?: string
): Promise<string> => {
  // the web views would know whoever logged in before
  await loginSession.clearCookies().catch(() => undefined);
  const publicKey = await handleRegenerateKey(keyTag, isMixpanelEnabled, dispatch);
  if (!publicKey) {
    throw new Error("Missing publicKey");
  }
  const headers = getLollipopLoginHeaders(
    publicKey,
    DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER,
    isFastLogin,
    idpId
  );
  const redirects = await inTime(loginSession.getRedirects(loginUrl, headers, "SAMLRequest"));
  const last = redirects.at(-1);
  if (last === undefined) {
    throw new Error("Missing Redirects");
  }
  const samlRequest = new URL(last).searchParams.get("SAMLRequest");
  if (!samlRequest) {
    throw new Error("Missing SAMLRequest");
  }
  return verifyLollipopSamlRequestTask(last, samlRequest, publicKey);
};
