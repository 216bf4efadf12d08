import { links } from "@/platform/links";
import { random } from "@/platform/random";
import { activity, section } from "@/platform/simulated/phone";
import type { PushNotification, PushService } from "@/platform/types";

export interface Notice {
  readonly id: string;
  readonly title: string;
  readonly message: string;
  readonly payload: unknown;
}

export const pushState = section("push", {
  token: "",
  /** asked for: what the citizen answers when the app asks */
  isAllowed: false,
  willAllow: true
});

/** What stands in the phone's list of notifications. */
export const notices = section<ReadonlyArray<Notice>>("notices", []);

type Handlers = Parameters<PushService["configure"]>[0];
let handlers: Handlers | undefined;
/** taps that came before the app listened */
const waiting: Array<PushNotification> = [];

const hand = (notification: PushNotification) =>
  handlers ? handlers.onNotification(notification) : waiting.push(notification);

/** A notification reaches the phone. */
export const deliverNotification = (notice: Omit<Notice, "id">) => {
  if (!pushState.get().isAllowed) {
    return;
  }
  notices.update(all => [...all, { ...notice, id: random.uuid() }]);
  hand({
    payload: notice.payload,
    foreground: activity.get().appState === "active",
    userInteraction: false
  });
};

/** The citizen taps one. */
export const tapNotification = (id: string) => {
  const notice = notices.get().find(candidate => candidate.id === id);
  notices.update(all => all.filter(candidate => candidate.id !== id));
  if (notice) {
    hand({
      payload: notice.payload,
      foreground: activity.get().appState === "active",
      userInteraction: true
    });
  }
};

export const push: PushService = {
  configure: next => {
    handlers = next;
    if (!pushState.get().token) {
      pushState.update(state => ({ ...state, token: random.uuid() }));
    }
    next.onRegister(pushState.get().token);
    waiting.splice(0).forEach(next.onNotification);
  },
  createChannel: () => undefined,
  checkPermission: async () => pushState.get().isAllowed,
  requestPermission: async () => {
    pushState.update(state => ({ ...state, isAllowed: state.isAllowed || state.willAllow }));
    return pushState.get().isAllowed;
  },
  cancelAllLocalNotifications: () => undefined,
  openSettings: () => {
    void links.openAppSettings();
  }
};
