/** Which addresses a page inside the app may lead to. */
import { wildcards } from "@/core/text";
import type { WebViewProps, WebViewRequest } from "@/platform/webViewTypes";

/** How the addresses begin that open the app itself. */
export const ownSchemes = ["zelvoit:", "zelvologin:", "zelvologincie:", "zelvowallet:"];

export const isListed = (url: string, origins: ReadonlyArray<string>): boolean =>
  origins.some(pattern => new RegExp(`^${wildcards(pattern)}`, "i").test(url));

/** The screen's own rules, and that no page opens the app's own addresses: those listed are answers to the screen. */
export const pageRules = ({
  originWhitelist = ["*"],
  onShouldStartLoadWithRequest: mayLoad = () => true
}: Pick<WebViewProps, "originWhitelist" | "onShouldStartLoadWithRequest">) => ({
  // the system would open what isn't in it
  originWhitelist: [...originWhitelist, ...ownSchemes],
  onShouldStartLoadWithRequest: (request: WebViewRequest): boolean => {
    if (!isListed(request.url, ownSchemes)) {
      return mayLoad(request);
    }
    if (isListed(request.url, originWhitelist)) {
      mayLoad(request);
    }
    return false;
  }
});
