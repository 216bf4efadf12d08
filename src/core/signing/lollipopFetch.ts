import { fetchMaxRetries, fetchTimeout } from "@/app/config";
import { convertUnknownToError } from "@/core/errors";
import {
  cautiousFetch,
  NothingDoneError,
  toFetchTimeout,
  toRetriableFetch
} from "@/core/http/fetch";
import type { FetchFunction } from "@/core/http/request";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { type LollipopSigningConfig, lollipopRequestInit } from "@/core/signing/requestInit";

const signingFetch = (
  config: LollipopSigningConfig,
  keyInfo: KeyInfo,
  timeout: number
): FetchFunction => {
  const send = toFetchTimeout(timeout);
  return async (url, init) => {
    const signed = await lollipopRequestInit(config, keyInfo, url, init).catch(failure => {
      throw new NothingDoneError(convertUnknownToError(failure).message, { cause: failure });
    });
    config.onSend?.();
    return send(url, signed);
  };
};

/** Signs each attempt anew, with the same nonce. */
export const lollipopFetch = (
  config: LollipopSigningConfig,
  keyInfo: KeyInfo,
  maxRetries = fetchMaxRetries,
  timeout = fetchTimeout
): FetchFunction => toRetriableFetch(maxRetries)(signingFetch(config, keyInfo, timeout));

/** The same for what would do harm if done twice. */
export const cautiousLollipopFetch = (
  config: LollipopSigningConfig,
  keyInfo: KeyInfo
): FetchFunction =>
  cautiousFetch(fetchTimeout, fetchMaxRetries, signingFetch(config, keyInfo, fetchTimeout));
