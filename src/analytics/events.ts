/** Technical events of the secure storage, the device key and the identity providers' pages. */
import { isRecord } from "@/core/collections";
import {
  clearKeychainError,
  getKeychainError,
  removeKeychainError,
  setKeychainError
} from "@/core/secureStorage";
import { mixpanelTrack } from "./client";
import { buildEventProperties } from "./properties";
import { withoutQuery } from "./urls";

/** Tells of the secure storage's last failure of each kind, and forgets them. */
export const trackKeychainFailures = () => {
  const failures = [
    ["KEY_CHAIN_GET_GENERIC_PASSWORD_FAILURE", getKeychainError],
    ["KEY_CHAIN_SET_GENERIC_PASSWORD_FAILURE", setKeychainError],
    ["KEY_CHAIN_REMOVE_GENERIC_PASSWORD_FAILURE", removeKeychainError]
  ] as const;
  for (const [event, reason] of failures) {
    if (reason) {
      mixpanelTrack(event, { reason, ...buildEventProperties("TECH", undefined) });
    }
  }
  clearKeychainError();
};

export const trackLollipopIdpLoginFailure = (reason: string) =>
  mixpanelTrack("LOLLIPOP_IDP_LOGIN_FAILURE", { reason });

export const trackLollipopKeyGenerationFailure = (reason: string) =>
  mixpanelTrack("LOLLIPOP_KEY_GENERATION_FAILURE", { reason });

/** `kty`: the new key's type */
export const trackLollipopKeyGenerationSuccess = (kty: string) =>
  mixpanelTrack("LOLLIPOP_KEY_GENERATION_SUCCESS", { kty });

export const trackLollipopIsKeyStrongboxBackedSuccess = (isStrongboxBacked: boolean) =>
  mixpanelTrack(
    "LOLLIPOP_IS_KEY_STRONGBOX_BACKED_SUCCESS",
    buildEventProperties("TECH", undefined, { isStrongboxBacked })
  );

export const trackLollipopIsKeyStrongboxBackedFailure = (reason: string) =>
  mixpanelTrack(
    "LOLLIPOP_IS_KEY_STRONGBOX_BACKED_FAILURE",
    buildEventProperties("KO", undefined, { reason })
  );

const urlOf = (url: unknown) => (typeof url === "string" ? withoutQuery(url) : undefined);

/** What an error of the native login, of the login's web view or of anything else tells. */
const loginErrorDetails = (error: unknown) => {
  if (!isRecord(error)) {
    return undefined;
  }
  const { userInfo, nativeEvent, message } = error;
  if (isRecord(userInfo)) {
    return {
      code: userInfo.statusCode,
      description: userInfo.error,
      domain: urlOf(userInfo.url)
    };
  }
  if (isRecord(nativeEvent)) {
    return nativeEvent.statusCode === undefined
      ? {
          code: nativeEvent.code,
          description: nativeEvent.description,
          domain: nativeEvent.domain
        }
      : {
          code: nativeEvent.statusCode,
          description: nativeEvent.description,
          domain: urlOf(nativeEvent.url)
        };
  }
  return message ? { code: message, description: message, domain: message } : undefined;
};

/** `idp`: the provider's identifier, "cie" for the identity card */
export const trackSpidLoginError = (idp: string | undefined, error: unknown) => {
  const details = loginErrorDetails(error);
  if (details) {
    mixpanelTrack("SPID_ERROR", { idp, ...details });
  }
};
