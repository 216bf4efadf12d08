/** Pages for Android name another app by `intent://path#Intent;scheme=…;end`, which only browsers can read. */
import * as O from "fp-ts/Option";

/** An address that came encoded, as a part of something else. */
export const decodedAddress = (encoded: string): string | undefined => {
  try {
    const address = decodeURIComponent(encoded);
    return URL.canParse(address) ? address : undefined;
  } catch {
    return undefined;
  }
};

const FALLBACK_MARKER = "S.browser_fallback_url=";

/** Where a link to another app leads when that app isn't there. */
export const getIntentFallbackUrl = (intentUrl: string): O.Option<string> => {
  const start = intentUrl.indexOf(FALLBACK_MARKER);
  const end = intentUrl.indexOf(";end", start);
  if (!/^intent:\/\//i.test(intentUrl) || start < 0 || end < 0) {
    return O.none;
  }
  // some come encoded, others as they are
  const written = intentUrl.slice(start + FALLBACK_MARKER.length, end);
  return O.fromNullable(URL.canParse(written) ? written : decodedAddress(written));
};

/** The address to hand to the other app. */
export const getIntentAddress = (intentUrl: string): O.Option<string> => {
  const [, path, scheme] = /^intent:(.*?)#Intent;(?:.*;)?scheme=([\w.+-]+);/i.exec(intentUrl) ?? [];
  return scheme === undefined ? O.none : O.some(`${scheme}:${path}`);
};
