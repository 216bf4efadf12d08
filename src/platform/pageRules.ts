/** Which addresses a page inside the app may lead to. */
import * as O from "fp-ts/Option";
import { dorvanIssuanceRedirectUriCie, universalLinkHost } from "@/app/config";
import { getIntentAddress, getIntentFallbackUrl } from "@/core/intents";
import { wildcards } from "@/core/text";
import type { WebViewProps, WebViewRequest } from "@/platform/webViewTypes";

/** The beginnings of addresses that open the app itself. */
export const ownSchemes = ["zelvoit:", "zelvologin:", "zelvologincie:", "zelvowallet:"];

export const isListed = (url: string, origins: ReadonlyArray<string>): boolean =>
  origins.some(pattern => new RegExp(`^${wildcards(pattern)}`, "i").test(url));

/** The system hands the app's own web addresses to it, too. */
const isOwn = (url: string) =>
  isListed(url, ownSchemes) ||
  (URL.canParse(url) &&
    [`https://${universalLinkHost}`, dorvanIssuanceRedirectUriCie].some(
      site => URL.canParse(site) && new URL(site).host === new URL(url).host
    ));

type Open = (url: string) => Promise<void>;

/** What no page can show is opened by the app that it is for, if there is one; never by this one. */
export const openForPage = (url: string, open: Open): void => {
  const addresses = /^intent:/i.test(url)
    ? [O.toUndefined(getIntentAddress(url)), O.toUndefined(getIntentFallbackUrl(url))]
    : [url];
  const [first, second] = addresses.filter(address => address !== undefined && !isOwn(address));
  if (first) {
    open(first)
      .catch(() => (second ? open(second) : undefined))
      .catch(() => undefined);
  }
};

/** Besides those of the web, pages make some addresses themselves, for their frames. */
const isPage = (url: string) => /^(?:https?|about|data|blob):/i.test(url);

/**
 * Whether a page may load an address. A listed one is first shown to the screen's own rule: so the screen gets its
 * answer, though no page may open the app's own addresses. Those of other apps, and unlisted pages, open outside.
 */
export const pageRules =
  (
    {
      originWhitelist = ["*"],
      onShouldStartLoadWithRequest: mayLoad = () => true
    }: Pick<WebViewProps, "originWhitelist" | "onShouldStartLoadWithRequest">,
    open: Open
  ) =>
  (request: WebViewRequest): boolean => {
    const { url, isTopFrame } = request;
    const isKnown = isListed(url, originWhitelist);
    if (isKnown && !mayLoad(request)) {
      return false;
    }
    if (isListed(url, ownSchemes)) {
      return false;
    }
    if (isPage(url) && (isKnown || !/^https?:/i.test(url))) {
      return true;
    }
    if (isTopFrame) {
      openForPage(url, open);
    }
    return false;
  };
