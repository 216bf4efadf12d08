/**
 * An iPhone's page lies over the app, and ends when it leads back. Another app, such as the identity provider's, may
 * lead back by way of Safari instead: the link then reaches the app beneath a page that still waits.
 */
import { closedByCitizen, leadsTo } from "@/platform/androidBrowser";
import type { Links, LoginSession } from "@/platform/types";

interface PageOverApp {
  /** resolves with the address that it led back to */
  open(url: string, callbackScheme: string): Promise<string>;
  end(): void;
}

export const createIphoneBrowser =
  (page: PageOverApp, onUrl: Links["onUrl"]): LoginSession["open"] =>
  (url, callbackScheme, { isLinkDoubtful = false } = {}) =>
    new Promise((resolve, reject) => {
      const isAnswer = leadsTo(callbackScheme);
      const stopLinks = onUrl(link => {
        if (isAnswer(link)) {
          stopLinks();
          if (isLinkDoubtful) {
            reject(closedByCitizen(link));
          } else {
            resolve(link);
          }
          page.end();
        }
      });
      page.open(url, callbackScheme).then(resolve, reject).finally(stopLinks);
    });
