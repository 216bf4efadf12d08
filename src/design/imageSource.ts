/** Where pictures come from. */
import type { ImageURISource } from "react-native";
import { toAndroidCacheTimestamp } from "@/i18n/dates";
import { os } from "@/platform/os";

export const isImageUri = (value: unknown): value is ImageURISource =>
  typeof value === "object" && value !== null && "uri" in value;

export const withBase64Uri = (data: string, format = "png"): string =>
  `data:image/${format};base64,${data}`;

/** An address with a query may be signed, and the picture in a data address can't change. */
const takesQuery = (uri: string) => /^https?:\/\//.test(uri) && !/[?#]/.test(uri);

/**
 * Android keeps pictures for good: an address that changes once a day brings a new logo. One that is on screen may
 * stay as it is.
 */
export const addCacheTimestampToUri = <S extends number | ImageURISource>(source: S) =>
  os.isAndroid && typeof source === "object" && source.uri && takesQuery(source.uri)
    ? { ...source, uri: `${source.uri}?ts=${toAndroidCacheTimestamp()}` }
    : source;
