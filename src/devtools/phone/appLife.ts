/** Whether the app runs at all: a closed one leaves the phone on its home screen until something starts it. */
import { writeUnsentEvents } from "@/analytics/unsentEvents";
import { persistor } from "@/app/root/store";
import { launchUrl } from "@/platform/links";
import { browserSession, closeBrowser, isPageInFront, showLeftPage } from "@/platform/loginSession";
import { os } from "@/platform/os";
import { tapNotification } from "@/platform/push";
import { deliverLink } from "@/platform/simulated/incomingLinks";
import { moveAppTo, wake } from "@/platform/simulated/phone";

const RUNNING = "/?phone";
const CLOSED = "/?phone&closed";
const CLOSED_BEHIND_PAGE = `${CLOSED}=behind`;

const closed = new URLSearchParams(window.location.search).get("closed");
export const isAppClosed = closed !== null;

/** Android's browser is another app: its page stays where it is when this one ends. */
const isBehindPage = () => os.isAndroid && isPageInFront();

const goTo = (address: string) => window.location.replace(address);

/** An app that leaves the screen has time to store what changed. */
const leave = async () => {
  if (!isBehindPage()) {
    moveAppTo("background");
  }
  await persistor.flush();
  await writeUnsentEvents();
};

/** By the citizen, or by the system, which ends apps in the background whenever it likes. */
export const closeApp = async () => {
  await leave();
  goTo(isBehindPage() ? CLOSED_BEHIND_PAGE : CLOSED);
};

/** Starts a new process. One that still runs ends without notice. */
export const startApp = () => goTo(RUNNING);

export const restartApp = async () => {
  await leave();
  startApp();
};

/** As a touch of the app's icon does. */
export const openApp = () => (isAppClosed ? startApp() : wake());

/** Another app or a page leads here. */
export const followLink = (url: string) => {
  if (isAppClosed) {
    launchUrl.set(url);
  } else {
    deliverLink(url);
  }
  openApp();
};

/** Android then brings the app forward, and starts it if need be. */
export const closePage = () => {
  closeBrowser();
  openApp();
};

export const openNotification = (id: string) => {
  tapNotification(id);
  openApp();
};

/** All tabs show the same phone: its app runs only in the tab where it was started last. */
const endElsewhere = () => {
  const page = performance.timeOrigin;
  const tabs = new BroadcastChannel("app");
  // after a hot reload the page has two channels, which hear each other
  tabs.onmessage = ({ data }) => data !== page && closeApp();
  tabs.postMessage(page);
};

/** To be called once, when the page starts. */
export const startAppLife = () => {
  if (os.isIos) {
    // on iOS the browser's page belongs to the app, and ends with it
    browserSession.set(undefined);
  }
  // in another tab, the page may have been finished since
  if (closed === "behind" && browserSession.get()) {
    showLeftPage();
  } else if (isAppClosed) {
    moveAppTo("background");
  } else {
    endElsewhere();
  }
};
