/** What the wallet asks its provider, in the name of the citizen's session. */
import { dorvanWalletProviderBaseUrl } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { cautiousFetch, defaultRetryingFetch } from "@/core/http/fetch";
import type { FetchFunction } from "@/core/http/request";
import { parsedUrl } from "@/core/urls";
import type { Session } from "@/session/session";
import { createCryptoContextFor } from "@/walletProtocol/keys";
import {
  decode,
  getAttestation as requestAttestation
} from "@/walletProtocol/walletProvider/attestation";
import {
  createWalletInstance,
  revokeCurrentWalletInstance as requestRevocation
} from "@/walletProtocol/walletProvider/instance";
import { LONGEST_ISSUANCE } from "./identity";
import { getIntegrityContext, regenerateCryptoKey, WIA_KEYTAG } from "./integrity";
import { dorvanWalletInstanceAttestationSelector } from "./store/dorvan";

/** The provider refused the session's token of that moment. */
export class DorvanSessionExpiredError extends Error {
  override readonly name = "DorvanSessionExpiredError";
}

/** Adds the session's token, and asks again with a new one if it was renewed meanwhile. */
export const createDorvanFetch = (
  session: Session,
  baseUrl = dorvanWalletProviderBaseUrl
): FetchFunction => {
  const origin = parsedUrl(baseUrl)?.origin;
  const repeat = defaultRetryingFetch();
  // a nonce serves once: what bears one goes out again only if nothing was done
  const once = cautiousFetch();
  return async (url, init) => {
    const send = init?.method === "POST" ? once : repeat;
    while (true) {
      const token = session.token();
      const isProvider = origin !== undefined && parsedUrl(url)?.origin === origin;
      const response = await send(url, {
        ...init,
        headers: { ...init?.headers, ...(isProvider && { Authorization: `Bearer ${token}` }) }
      });
      if (response.status !== 401 || !isProvider) {
        return response;
      }
      while (session.renewal) {
        await session.renewal;
      }
      if (session.token() === token) {
        throw new DorvanSessionExpiredError();
      }
    }
  };
};

const providerOf = (session: Session) => ({
  walletProviderBaseUrl: dorvanWalletProviderBaseUrl,
  appFetch: createDorvanFetch(session)
});

export const registerWalletInstance = async (
  hardwareKeyTag: string,
  session: Session
): Promise<void> => {
  await createWalletInstance({
    integrityContext: getIntegrityContext(hardwareKeyTag),
    ...providerOf(session)
  });
};

/** Makes a new key for it: the attestation before is worth nothing from then on. */
export const getAttestation = async (hardwareKeyTag: string, session: Session): Promise<string> => {
  await regenerateCryptoKey(WIA_KEYTAG);
  return requestAttestation({
    wiaCryptoContext: createCryptoContextFor(WIA_KEYTAG),
    integrityContext: getIntegrityContext(hardwareKeyTag),
    ...providerOf(session)
  });
};

export const revokeCurrentWalletInstance = (session: Session): Promise<void> =>
  requestRevocation(providerOf(session));

const isValidFor = (seconds: (lifetime: number) => number, attestation: string): boolean => {
  try {
    const { iat, exp } = decode(attestation).payload;
    return Date.now() < (exp - seconds(exp - iat)) * 1000;
  } catch {
    // one that can't be read counts as expired
    return false;
  }
};

export const isWalletInstanceAttestationValid = (attestation: string): boolean =>
  isValidFor(() => 0, attestation);

/** An issuance needs the same one from its first request to its last, with the citizen's identification in between. */
export const outlastsIssuance = (attestation: string): boolean =>
  isValidFor(lifetime => Math.min(LONGEST_ISSUANCE, lifetime / 2), attestation);

export const dorvanIsWalletInstanceAttestationValidSelector = (state: GlobalState): boolean => {
  const attestation = dorvanWalletInstanceAttestationSelector(state);
  return attestation !== undefined && isWalletInstanceAttestationValid(attestation);
};
