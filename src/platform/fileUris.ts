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

/** Whether a document that Android's own dialog made stands in the Download folder. */
export const isInDownloads = (uri: string) =>
  /^content:\/\/com\.android\.(providers\.downloads\.|externalstorage\..*\/primary(:|%3A)Download(\/|%2F))/i.test(
    uri
  );
