/**
 * Android's browser is an app of its own, and its page outlasts this one. It never says that it was closed:
 * that shows when the app is in front again, and the page is gone. Whoever only looks elsewhere in between, for a code
 * that came or by mistake, can still finish there.
 */
import { delayAsync } from "@/core/timers";
import type { Links, LoginError, LoginSession, Unsubscribe } from "@/platform/types";

/** As the system has it: there is one page at most. */
export interface BrowserPages {
  /** A page that is still there comes to the front instead, whatever its address. */
  open(url: string): Promise<unknown>;
  /** with which the pages that are still there were opened */
  addresses(): Promise<ReadonlyArray<string>>;
  end(): Promise<void>;
}

/** Enough for a page's link to reach the app that it has led back to. */
const MOMENT_MS = 1000;

/** as an iPhone tells it, too; `url`: the link that has closed it */
export const closedByCitizen = (url?: string): LoginError =>
  Object.assign(new Error("The citizen closed the browser"), {
    userInfo: { error: "NativeAuthSessionClosed", url }
  });

export const leadsTo = (callbackScheme: string) => (link: string) =>
  link.toLowerCase().startsWith(`${callbackScheme}:`);

/** `onReturn`: whenever the app comes to the front */
export const createAndroidBrowser = (
  pages: BrowserPages,
  onUrl: Links["onUrl"],
  onReturn: (listener: () => void) => Unsubscribe
) => {
  let stopWaiting = () => undefined as unknown;

  /** What is opened now is what is seen; the same page again is as the citizen left it. */
  const browse = async (url: string) => {
    const left = await pages.addresses();
    if (left.some(address => address !== url)) {
      await pages.end();
    }
    await pages.open(url);
  };

  /** asked when the app is in front again */
  const isClosed = async () => {
    await delayAsync(MOMENT_MS);
    return pages.addresses().then(
      left => left.length === 0,
      () => false
    );
  };

  const open: LoginSession["open"] = (url, callbackScheme, { isLateLinkWanted = false } = {}) =>
    new Promise((resolve, reject) => {
      stopWaiting();
      let isShown = false;
      let isOver = false;
      const isAnswer = leadsTo(callbackScheme);
      const stopLinks = onUrl(link => {
        if (isAnswer(link)) {
          stop();
          resolve(link);
        }
      });
      const stopReturns = onReturn(async () => {
        // meanwhile another call may have opened the same page again, and waits for it now
        if (isShown && !isLateLinkWanted && (await isClosed()) && !isOver) {
          fail(closedByCitizen());
        }
      });
      const stop = () => {
        isOver = true;
        stopLinks();
        stopReturns();
      };
      const fail = (error: unknown) => {
        stop();
        reject(error);
      };
      stopWaiting = stop;
      browse(url).then(() => {
        isShown = true;
      }, fail);
    });

  return { browse, open };
};
