/** Where a login begins, and the addresses at which it ends. */
import * as O from "fp-ts/Option";
import { apiUrlPrefix, spidRelayState } from "@/app/config";
import { isDevEnv, isLocalEnv } from "@/app/config/environment";
import { maybeNotNullyString } from "@/core/text";
import { parsedUrl } from "@/core/urls";
import { os } from "@/platform/os";
import { trackLoginSpidError } from "./analytics";

interface LoginSucceeded {
  readonly success: true;
  readonly token: string;
}
interface LoginFailed {
  readonly success: false;
  readonly errorCode?: string;
}
type LoginResult = LoginSucceeded | LoginFailed;

/** The system's browser leads back by it. On Android another app could claim it too. */
export const LOGIN_SCHEME = "zelvologin";

/** What a login's web view may load itself. */
export const originSchemasWhiteList: ReadonlyArray<string> = [
  "https://*",
  "intent://*",
  `${LOGIN_SCHEME}://*`,
  ...(isDevEnv || isLocalEnv ? ["http://*"] : [])
];

/** `level`: 2 for SPID, 3 for the identity card */
export const getIdpLoginUri = (idpId: string, level: number): string =>
  `${apiUrlPrefix}/login?authLevel=SpidL${level}&entityID=${encodeURIComponent(idpId)}&RelayState=${spidRelayState}`;

/** What an answer of 400 and above means: providers also answer 403 while a login is still going on. */
export const isLoginOver = ({ url, statusCode }: { url: string; statusCode: number }): boolean =>
  url.includes(apiUrlPrefix) || statusCode !== 403;

const valueIn = (url: URL, key: string): string | undefined =>
  O.toUndefined(maybeNotNullyString(url.searchParams.get(key)));

const isForApp = (address: string) => parsedUrl(address)?.protocol === `${LOGIN_SCHEME}:`;

const isOfBackend = (address: string) => {
  const origin = parsedUrl(address)?.origin;
  return origin !== undefined && origin === parsedUrl(apiUrlPrefix)?.origin;
};

/** Only the backend ends a login, or its browser page through the app's own scheme: any page could be called so. */
const endPage = (address: string) =>
  isForApp(address) || isOfBackend(address)
    ? /^[^?#]*(profile|error)\.html/.exec(address)?.[1]
    : undefined;

export const extractLoginResult = (address: string): LoginResult | undefined => {
  const end = endPage(address);
  if (end === undefined) {
    return undefined;
  }
  const url = new URL(address);
  if (end === "profile") {
    const token = valueIn(url, "token");
    return token === undefined ? { success: false } : { success: true, token };
  }
  const errorCode = valueIn(url, "errorCode");
  trackLoginSpidError(errorCode);
  return { success: false, errorCode };
};

/**
 * Watches where a login's web view goes. True: the address must not be loaded, as it holds the token or
 * isn't for this page to name. `last` keeps the address that was let through before.
 */
export const onLoginUriChanged =
  (
    onFailure: (errorCode: string | undefined) => void,
    onSuccess: (token: string) => void,
    last: { current: string }
  ) =>
  ({ url, isTopFrame }: { readonly url: string; readonly isTopFrame: boolean }): boolean => {
    // only the system's browser comes back by this scheme
    if (isForApp(url)) {
      return true;
    }
    if (!isTopFrame) {
      return false;
    }
    // the backend's own redirect leads to the end; Android doesn't tell of the form that came before it
    if (endPage(url) && !os.isAndroid && !isOfBackend(last.current)) {
      return true;
    }
    const result = extractLoginResult(url);
    if (result?.success) {
      onSuccess(result.token);
      return true;
    }
    if (result) {
      onFailure(result.errorCode);
    }
    last.current = url;
    return false;
  };
