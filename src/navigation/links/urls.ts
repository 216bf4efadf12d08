/** Which kinds of links there are, how each is known, and where the app's own lead. */
import * as E from "fp-ts/Either";
import * as t from "io-ts";
import { apiUrlPrefix, kestoEnabled, universalLinkHost } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import { enumeration, record } from "@/core/codecs/records";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { os } from "@/platform/os";

export const ZELVO_INTERNAL_LINK_PROTOCOL = "zelvoit:";
export const ZELVO_INTERNAL_LINK_PREFIX = `${ZELVO_INTERNAL_LINK_PROTOCOL}//`;
export const ZELVO_FIMS_LINK_PROTOCOL = "zelvosso:";
export const ZELVO_FIMS_LINK_PREFIX = `${ZELVO_FIMS_LINK_PROTOCOL}//`;
export const ZELVO_UNIVERSAL_LINK_PREFIX = `https://${universalLinkHost}`;
/** Links that begin so lead to the screens of the app. */
export const ownLinkPrefixes = [ZELVO_INTERNAL_LINK_PREFIX, ZELVO_UNIVERSAL_LINK_PREFIX];
export const ZELVO_CUSTOM_HANDLED_PRESS_PREFIX = "zelvohandledlink://";

/** Android has a back button; elsewhere a swipe leads back. */
export const isGestureEnabled = !os.isAndroid;

export const isZelvoInternalLink = (link: string) => link.startsWith(ZELVO_INTERNAL_LINK_PREFIX);
/** one of the app's pages; the address alone is a web site */
export const isUniversalLink = (link: string) =>
  link.startsWith(ZELVO_UNIVERSAL_LINK_PREFIX) &&
  /^\/[^?#]/.test(link.slice(ZELVO_UNIVERSAL_LINK_PREFIX.length));
export const isZelvoFIMSLink = (link: string) => link.startsWith(ZELVO_FIMS_LINK_PREFIX);
export const removeFIMSPrefixFromUrl = (link: string) =>
  link.replace(new RegExp(`^${ZELVO_FIMS_LINK_PREFIX}`, "i"), "");

/** Only the beginning counts: what follows may name any other address. */
const beginsWith = (url: string, ...prefixes: ReadonlyArray<string>) => {
  const text = url.trim().toLowerCase();
  return prefixes.some(prefix => text.startsWith(prefix));
};
export const isHttp = (url: string) => beginsWith(url, "http://", "https://");
/** Unencrypted pages: in the app, phones load only those of a backend under development. */
export const isForBrowser = (url: string) =>
  beginsWith(url, "http://") && !beginsWith(url, `${apiUrlPrefix.toLowerCase()}/`);
/** People write "www.comune.it" for a web page. */
export const webAddress = (url: string) => url.replace(/^\s*(?=www\.)/i, "https://");
/** In the phone's own store, which opens at an app's page. */
export const isAppStore = (url: string) => beginsWith(url, "market://", "itms-apps://");
export const isZELVOIT = (url: string) => beginsWith(url, ZELVO_INTERNAL_LINK_PREFIX);

export const isServiceDetailNavigationLink = (link: string) =>
  [
    `${ZELVO_INTERNAL_LINK_PREFIX}services/service-detail`,
    `${ZELVO_UNIVERSAL_LINK_PREFIX}/services/service-detail`
  ].some(prefix => link.toUpperCase().startsWith(prefix.toUpperCase()));

// links to what other apps do

export const CustomHandledLink = record("CustomHandledLink", {
  url: t.string,
  schema: enumeration("schema", {
    http: "http",
    https: "https",
    sms: "sms",
    tel: "tel",
    mailto: "mailto",
    copy: "copy"
  }),
  value: t.string
});
export type CustomHandledLink = t.TypeOf<typeof CustomHandledLink>;

export const deriveCustomHandledLink = (link: string): E.Either<Error, CustomHandledLink> => {
  const url = link.trim().replace(new RegExp(ZELVO_CUSTOM_HANDLED_PRESS_PREFIX, "gi"), "");
  const [schema, value] = url.split(":");
  const isHandled = link.toLowerCase().includes(ZELVO_CUSTOM_HANDLED_PRESS_PREFIX);
  const decoded = CustomHandledLink.decode({ url, schema, value });
  return isHandled && E.isRight(decoded)
    ? decoded
    : E.left(new Error(`"${link}" is not recognized as a valid handled link`));
};

/** What a "copy" link copies may hold colons itself. */
export const textToCopy = ({ url }: CustomHandledLink) => url.slice("copy:".length);

// routes of the app

const ALLOWED_ROUTE_NAMES: Readonly<Record<string, string>> = {
  [MESSAGES_ROUTES.MESSAGES_HOME]: "/main/messages",
  [ROUTES.PROFILE_PREFERENCES_HOME]: "/profile/preferences",
  [ROUTES.WALLET_HOME]: "/main/wallet",
  [SERVICES_ROUTES.SERVICES_HOME]: "/main/services",
  [ROUTES.PROFILE_MAIN]: "/main/profile",
  [ROUTES.PROFILE_PRIVACY]: "/profile/privacy",
  [ROUTES.PROFILE_PRIVACY_MAIN]: "/profile/privacy-main",
  [ROUTES.PAYMENTS_HISTORY_SCREEN]: "/wallet/payments-history",
  [ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN]: "/wallet/card-onboarding-attempts",
  CTA_START_DOD: "/dod-activation/start",
  DOD_DETAILS: "/dod-details/detail",
  PREFERENCES_SERVICES: "/main/services",
  PREFERENCES_HOME: "/profile/preferences",
  ...(kestoEnabled && { KESTO_MAIN: "/kesto/main" })
};

export const escapeStringRegexp = (text: string): string => {
  if (typeof text !== "string") {
    throw new TypeError("Expected a string");
  }
  return text.replace(/[|\\{}()[\]^$+*?.]/g, "\\$&").replace(/-/g, "\\x2d");
};

const singleSlashes = (text: string) => text.replace(/\/+/g, "/");

/** What follows the first prefix that matches. Only the address itself is cleaned up, not its query. */
export const extractPathFromURL = (
  prefixes: ReadonlyArray<string>,
  url: string
): string | undefined => {
  const queryStart = url.indexOf("?");
  const end = queryStart < 0 ? url.length : queryStart;
  const address = singleSlashes(url.slice(0, end));
  for (const prefix of prefixes) {
    const protocol = prefix.slice(0, prefix.indexOf(":") + 1);
    const host = singleSlashes(prefix.slice(protocol.length)).replace(/^\//, "");
    const hostPattern = host
      .split(".")
      .map(label => (label === "*" ? "[^/]+" : escapeStringRegexp(label)))
      .join("\\.");
    const start = new RegExp(`^${escapeStringRegexp(protocol)}(/)*${hostPattern}`);
    if (start.test(address)) {
      return address.replace(start, "") + url.slice(end);
    }
  }
  return undefined;
};

/** The path under which the app's own links are mounted; another link comes back as it is. */
export const getInternalRoute = (link: string): string => {
  const path = extractPathFromURL(
    [ZELVO_INTERNAL_LINK_PREFIX, ZELVO_UNIVERSAL_LINK_PREFIX, ZELVO_FIMS_LINK_PREFIX],
    link
  );
  if (path === undefined) {
    return link;
  }
  const queryStart = path.indexOf("?");
  const route = queryStart < 0 ? path : path.slice(0, queryStart);
  const query = queryStart < 0 ? "" : path.slice(queryStart + 1);
  const known = ALLOWED_ROUTE_NAMES[route.toUpperCase()];
  if (known) {
    return query ? `${known}?${query}` : known;
  }
  return path.startsWith("/") ? path : `/${path}`;
};

// parts of addresses

/** To whom a call or a mail goes; the text can't add a copy, a subject or a body. */
export const contactAddress = (scheme: "tel" | "mailto", contact: string) =>
  `${scheme}:${contact.replace(/[?&#%]/g, encodeURIComponent)}`;

/** Without query and fragment, unless the address seems to begin its parameters with "&". */
export const getUrlBasepath = (url: string): string => {
  const first = url.search(/[&?#]/);
  return first >= 0 && url[first] === "&" ? url : (url.split(/[?#]/)[0] ?? url);
};
