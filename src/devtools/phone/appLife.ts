/** Whether the app runs at all: a closed one leaves the phone on its home screen until something starts it. */
import { writeUnsentEvents } from "@/analytics/unsentEvents";
import { persistor } from "@/app/root/store";
import { deliverLink, launchUrl } from "@/platform/links";
import { tapNotification } from "@/platform/push";
import { moveAppTo, wake } from "@/platform/simulated/phone";

const RUNNING = "/?phone";
const CLOSED = "/?phone&closed";

export const isAppClosed = new URLSearchParams(window.location.search).has("closed");

const goTo = (address: string) => window.location.replace(address);

/** An app that leaves the screen has time to store what changed. */
const leave = async () => {
  moveAppTo("background");
  await persistor.flush();
  await writeUnsentEvents();
};

export const closeApp = async () => {
  await leave();
  goTo(CLOSED);
};

/** A new process; one that still runs is told nothing. */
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

export const openNotification = (id: string) => {
  tapNotification(id);
  openApp();
};

/** To be called once, when the page starts. */
export const startAppLife = () => {
  if (isAppClosed) {
    moveAppTo("background");
  }
};
