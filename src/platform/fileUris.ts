/** Phones address a file by a URI, in which "#", "?" and "%" have a meaning; the app knows it by its path. */
const SCHEME = "file://";

export const toFileUri = (path: string) =>
  SCHEME + path.split("/").map(encodeURIComponent).join("/");

/** without a closing "/" */
export const toPath = (uri: string) =>
  decodeURIComponent(uri.slice(SCHEME.length)).replace(/\/$/, "");

/** The file that is shared, if it is one: callers put its path behind the scheme as it is. */
export const sharedPath = (url: string | undefined) =>
  url?.startsWith(SCHEME) ? url.slice(SCHEME.length) : undefined;
