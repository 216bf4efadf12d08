/** Where the steps of a sign-in lead. Only whole origins are compared: how an address begins proves nothing. */

const parsed = (url: string): URL | undefined => (URL.canParse(url) ? new URL(url) : undefined);

/** scheme, host and port */
export const getDomainFromUrl = (url: string): string | undefined => parsed(url)?.origin;

/** Whatever is no whole address stands below the root of `base`. */
export const buildAbsoluteUrl = (url: string | undefined, base: string): string | undefined => {
  if (!url) {
    return undefined;
  }
  const root = getDomainFromUrl(base);
  return (parsed(url) ?? parsed(`${root}${url.startsWith("/") ? "" : "/"}${url}`))?.href;
};

export const isSameOrigin = (url: string, other: string): boolean => {
  const origin = getDomainFromUrl(url);
  return origin !== undefined && origin === getDomainFromUrl(other);
};

export const isWebAddress = (url: string): boolean => /^https?:$/.test(parsed(url)?.protocol ?? "");
