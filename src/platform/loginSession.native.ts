import { requireNativeModule } from "expo";
import { fetch } from "expo/fetch";
import { startActivityAsync } from "expo-intent-launcher";
import {
  dismissAuthSession,
  dismissBrowser,
  getCustomTabsSupportingBrowsersAsync,
  openAuthSessionAsync,
  openBrowserAsync
} from "expo-web-browser";
import { cieIdAndroidApp } from "@/app/config";
import {
  type BrowserPages,
  closedByCitizen,
  createAndroidBrowser
} from "@/platform/androidBrowser";
import { appState } from "@/platform/appState";
import { createIphoneBrowser } from "@/platform/iphoneBrowser";
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import { onPageOver, overApp } from "@/platform/pageOver";
import { siteAt } from "@/platform/sites.native";
import type { CieIdAnswer, LoginError, LoginSession } from "@/platform/types";

const loginError = (message: string, userInfo: LoginError["userInfo"]): LoginError =>
  Object.assign(new Error(message), { userInfo });

const MOST_REDIRECTS = 20;

const androidPages = () => requireNativeModule<Omit<BrowserPages, "open">>("BrowserPages");
const androidBrowser = createAndroidBrowser(
  {
    open: openBrowserAsync,
    addresses: () => androidPages().addresses(),
    end: () => androidPages().end()
  },
  links.onUrl,
  listener => appState.onChange(state => state === "active" && listener())
);

const openOverApp = createIphoneBrowser(
  {
    open: async (url, callbackScheme) => {
      const result = await overApp(openAuthSessionAsync(url, `${callbackScheme}://`));
      if (result.type !== "success") {
        throw closedByCitizen();
      }
      return result.url;
    },
    end: dismissAuthSession
  },
  links.onUrl
);

/** The CieID app as Android starts it, if this build knows how. */
const cieIdActivity = (isUat: boolean) => {
  const { packageName, testPackageName, activity: className, answerKey } = cieIdAndroidApp;
  const wanted = isUat ? testPackageName : packageName;
  return wanted && className && answerKey
    ? { answerKey, component: { packageName: wanted, className } }
    : undefined;
};

const askCieIdApp = async (url: string, isUat: boolean): Promise<CieIdAnswer> => {
  const missing = { id: "ERROR", code: "NOT_INSTALLED" } as const;
  const activity = cieIdActivity(isUat);
  if (!activity) {
    return missing;
  }
  try {
    const { extra } = await startActivityAsync("android.intent.action.VIEW", {
      ...activity.component,
      data: url
    });
    const answer: unknown = Object(extra)[activity.answerKey];
    return typeof answer === "string" ? { id: "URL", url: answer } : { id: "ERROR" };
  } catch {
    return missing;
  }
};

export const loginSession: LoginSession = {
  open: os.isAndroid ? androidBrowser.open : openOverApp,
  browse: url => {
    const { address } = siteAt(url);
    const page = os.isAndroid ? androidBrowser.browse(address) : overApp(openBrowserAsync(address));
    // an iPhone's fails only while another page is open
    page.catch(() => undefined);
  },
  endPage: () => {
    if (os.isAndroid) {
      androidPages()
        .end()
        .catch(() => undefined);
    }
  },
  giveWay: () => {
    if (os.isIos) {
      // fails where none is open
      dismissBrowser().catch(() => undefined);
    }
  },
  onPageOver,
  canBrowse: async () =>
    !os.isAndroid ||
    getCustomTabsSupportingBrowsersAsync().then(
      ({ browserPackages }) => browserPackages.length > 0,
      () => false
    ),
  getRedirects: async (url, headers, untilQueryKey) => {
    const met: Array<string> = [];
    let next = url;
    while (met.length < MOST_REDIRECTS) {
      const response = await fetch(next, {
        // another site gets none of the headers that were meant for the first
        headers: new URL(next).origin === new URL(url).origin ? headers : undefined,
        redirect: "manual"
      }).catch(() => {
        throw loginError("The address can't be reached", { error: "REQUEST_ERROR", url: next });
      });
      const location = response.headers.get("location");
      if (location === null) {
        throw loginError("No redirect leads to the identity provider", {
          statusCode: response.status,
          error: response.statusText,
          url: next
        });
      }
      next = new URL(location, next).href;
      met.push(next);
      if (new URL(next).searchParams.has(untilQueryKey)) {
        return met;
      }
    }
    throw loginError("Too many redirects", { error: "TOO_MANY_REDIRECTS", url: next });
  },
  isCieIdAvailable: isUat => os.isIos || cieIdActivity(isUat) !== undefined,
  openCieIdApp: (url, callback, isUat) => void askCieIdApp(url, isUat).then(callback),
  clearCookies: () => requireNativeModule<{ clear(): Promise<void> }>("WebCookies").clear()
};
