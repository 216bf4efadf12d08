/**
 * Android's browser is an app of its own, and its page outlasts this one. It never says that it was closed, and
 * whoever looks elsewhere in between, for a code that came or by mistake, can still finish there.
 */
import type { Links } from "@/platform/types";

/** As the system has it: there is one page at most. */
export interface BrowserPages {
  /** A page that is still there comes to the front instead, whatever its address. */
  open(url: string): Promise<unknown>;
  /** with which the pages that are still there were opened */
  addresses(): Promise<ReadonlyArray<string>>;
  end(): Promise<void>;
}

export const createAndroidBrowser = (pages: BrowserPages, onUrl: Links["onUrl"]) => {
  let stopWaiting = () => undefined as unknown;

  /** What is opened now is what is seen; the same page again is as the citizen left it. */
  const browse = async (url: string) => {
    const left = await pages.addresses();
    if (left.some(address => address !== url)) {
      await pages.end();
    }
    await pages.open(url);
  };

  const open = (url: string, callbackScheme: string) =>
    new Promise<string>((resolve, reject) => {
      stopWaiting();
      stopWaiting = onUrl(link => {
        if (link.toLowerCase().startsWith(`${callbackScheme}:`)) {
          stopWaiting();
          resolve(link);
        }
      });
      browse(url).catch((error: unknown) => {
        stopWaiting();
        reject(error);
      });
    });

  return { browse, open };
};
