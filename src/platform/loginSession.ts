import { closedByCitizen, createAndroidBrowser } from "@/platform/androidBrowser";
import { httpFetch } from "@/platform/http";
import { createIphoneBrowser } from "@/platform/iphoneBrowser";
import { os } from "@/platform/os";
import { type PageRequest, redirected } from "@/platform/redirects";
import { deliverLink, hearLinks } from "@/platform/simulated/incomingLinks";
import { activity, onReset, section } from "@/platform/simulated/phone";
import { clearCookies, loadPage } from "@/platform/simulated/webClient";
import type { CieIdAnswer, LoginError, LoginSession } from "@/platform/types";

const loginError = (message: string, userInfo: LoginError["userInfo"]): LoginError =>
  Object.assign(new Error(message), { userInfo });

/**
 * The page in the system's browser. An iPhone's lies over the app until it leads to the scheme or the citizen closes
 * it. Android's may be left behind the app, and stays when that ends.
 */
export interface BrowserSession {
  readonly url: string;
  readonly callbackScheme?: string;
  /** where the citizen has got to */
  readonly current?: string;
}
export const browserSession = section<BrowserSession | undefined>("browserSession", undefined);

/** A phone may have none that opens over the app. */
export const browserState = section("browser", { isInstalled: true });

let settle: { resolve: (url: string) => void; reject: (error: Error) => void } | undefined;

const endSession = () => {
  const waiting = settle;
  settle = undefined;
  browserSession.set(undefined);
  return waiting;
};

/** A page leads to an address of the app. */
export const returnFromBrowser = (url: string) =>
  os.isAndroid ? deliverLink(url) : endSession()?.resolve(url);
export const closeBrowser = () => {
  endSession()?.reject(closedByCitizen());
};

export const isPageInFront = (page = browserSession.get(), { isBehindPage } = activity.get()) =>
  page !== undefined && (os.isIos || isBehindPage === true);

/** As the citizen left it. */
export const showLeftPage = () =>
  activity.set({ appState: "active", isAsleep: false, isBehindPage: true });

const androidBrowser = createAndroidBrowser(
  {
    open: async url => {
      if (!browserState.get().isInstalled) {
        throw new Error("No matching browser activity found");
      }
      browserSession.update(left => left ?? { url });
      showLeftPage();
    },
    addresses: async () => {
      const left = browserSession.get();
      return left ? [left.url] : [];
    },
    end: async () => browserSession.set(undefined)
  },
  hearLinks,
  listener =>
    activity.subscribe(() => {
      const { appState, isBehindPage } = activity.get();
      if (appState === "active" && !isBehindPage) {
        listener();
      }
    })
);

const openOverApp = createIphoneBrowser(
  {
    open: (url, callbackScheme) => {
      closeBrowser();
      return new Promise((resolve, reject) => {
        settle = { resolve, reject };
        browserSession.set({ url, callbackScheme });
      });
    },
    end: closeBrowser
  },
  hearLinks
);

/** The identity card's own app, asked to confirm a login. */
export interface CieIdAppRequest {
  readonly url: string;
}
export const cieIdApp = section("cieIdApp", { isInstalled: true });
export const cieIdAppRequest = section<CieIdAppRequest | undefined>("cieIdRequest", undefined, {
  transient: true
});
let answerApp: ((answer: CieIdAnswer) => void) | undefined;

/** "confirm": the citizen confirms; the identity provider then says where the login goes on. */
export const answerCieIdApp = async (answer: "confirm" | "cancel") => {
  const request = cieIdAppRequest.get();
  const callback = answerApp;
  answerApp = undefined;
  cieIdAppRequest.set(undefined);
  if (!request || !callback) {
    return;
  }
  if (answer === "cancel") {
    callback({ id: "ERROR", code: "CIEID_OPERATION_CANCEL" });
    return;
  }
  try {
    callback({ id: "URL", url: await confirmIdentity(request.url) });
  } catch {
    callback({ id: "ERROR", code: "GENERIC_ERROR" });
  }
};

/** What the card's issuer answers to a proof of identity: the address to go on with. */
export const confirmIdentity = async (url: string, citizen?: string): Promise<string> => {
  const response = await httpFetch(url, { method: "POST", body: JSON.stringify({ citizen }) });
  const answer: unknown = response.ok ? await response.json() : undefined;
  if (typeof answer !== "object" || answer === null || !("url" in answer)) {
    throw new Error("The identity could not be confirmed");
  }
  return String(answer.url);
};

onReset(() => {
  closeBrowser();
  answerApp = undefined;
  cieIdAppRequest.set(undefined);
});

const MOST_REDIRECTS = 20;

export const loginSession: LoginSession = {
  open: (...page) => (os.isAndroid ? androidBrowser.open(...page) : openOverApp(...page)),
  browse: url => {
    if (os.isAndroid) {
      androidBrowser.browse(url).catch(() => undefined);
    } else {
      browserSession.set({ url });
    }
  },
  endPage: () => {
    if (os.isAndroid) {
      browserSession.set(undefined);
    }
  },
  giveWay: () => {
    if (os.isIos && browserSession.get()?.callbackScheme === undefined) {
      browserSession.set(undefined);
    }
  },
  onPageOver: listener =>
    browserSession.subscribe(() => listener(os.isIos && browserSession.get() !== undefined)),
  canBrowse: async () => browserState.get().isInstalled,
  getRedirects: async (url, headers, untilQueryKey) => {
    const met: Array<string> = [];
    let next: PageRequest = { url, headers };
    while (met.length < MOST_REDIRECTS) {
      const page = await loadPage(next).catch(() => {
        throw loginError("The address can't be reached", { error: "REQUEST_ERROR", url: next.url });
      });
      if (page.location === undefined) {
        throw loginError("No redirect leads to the identity provider", {
          statusCode: page.status,
          error: page.statusText,
          url: next.url
        });
      }
      met.push(page.location);
      if (new URL(page.location).searchParams.has(untilQueryKey)) {
        return met;
      }
      next = redirected(next, page);
    }
    throw loginError("Too many redirects", { error: "TOO_MANY_REDIRECTS", url: next.url });
  },
  isCieIdAvailable: () => os.isIos || cieIdApp.get().isInstalled,
  openCieIdApp: (url, callback) => {
    if (!cieIdApp.get().isInstalled) {
      callback({ id: "ERROR", code: "NOT_INSTALLED" });
      return;
    }
    answerApp = callback;
    cieIdAppRequest.set({ url });
  },
  clearCookies: async () => clearCookies()
};
