/** Where the steps of a sign-in lead. Only whole origins are compared: how an address begins proves nothing. */
import { parsedUrl } from "@/core/urls";

/** scheme, host and port */
export const getDomainFromUrl = (url: string): string | undefined => parsedUrl(url)?.origin;

/** Whatever is no whole address stands below the root of `base`. */
export const buildAbsoluteUrl = (url: string | undefined, base: string): string | undefined => {
  if (!url) {
    return undefined;
  }
  const root = getDomainFromUrl(base);
  return (parsedUrl(url) ?? parsedUrl(`${root}${url.startsWith("/") ? "" : "/"}${url}`))?.href;
};

export const isSameOrigin = (url: string, other: string): boolean => {
  const origin = getDomainFromUrl(url);
  return origin !== undefined && origin === getDomainFromUrl(other);
};

export const isWebAddress = (url: string): boolean =>
  /^https?:$/.test(parsedUrl(url)?.protocol ?? "");
