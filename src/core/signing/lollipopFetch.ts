import { fetchMaxRetries, fetchTimeout } from "@/app/config";
import { toFetchTimeout, toRetriableFetch } from "@/core/http/fetch";
import type { FetchFunction } from "@/core/http/request";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { type LollipopSigningConfig, lollipopRequestInit } from "@/core/signing/requestInit";

/** Signs each attempt anew, with the same nonce. */
export const lollipopFetch = (
  config: LollipopSigningConfig,
  keyInfo: KeyInfo,
  maxRetries = fetchMaxRetries,
  timeout = fetchTimeout
): FetchFunction => {
  const send = toFetchTimeout(timeout);
  return toRetriableFetch(maxRetries)(async (url, init) =>
    send(url, await lollipopRequestInit(config, keyInfo, url, init))
  );
};
