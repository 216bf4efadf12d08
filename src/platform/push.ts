import { links } from "@/platform/links";
import { permissionState } from "@/platform/permissions";
import { random } from "@/platform/random";
import { activity, onReset, section } from "@/platform/simulated/phone";
import type { PushService } from "@/platform/types";

export interface Notice {
  readonly id: string;
  readonly title: string;
  readonly message: string;
  readonly payload: unknown;
  /** whether the app was on screen when it came, and hasn't left it since */
  readonly foreground: boolean;
}

export const pushState = section("push", { token: "", isAllowed: false });

/** What stands in the phone's list of notifications. */
export const notices = section<ReadonlyArray<Notice>>("notices", []);

// who has left the app comes back to it by a tap, also on one that came before
activity.subscribe(() => {
  if (activity.get().appState === "background") {
    notices.update(all => all.map(notice => ({ ...notice, foreground: false })));
  }
});

/** Set before a start that a tap causes. */
export const launchNotice = section<Notice | null>("launchNotice", null);

let handlers: Parameters<PushService["configure"]>[0] | undefined;
onReset(() => {
  handlers = undefined;
});

const hand = ({ payload, foreground }: Notice, userInteraction: boolean) =>
  handlers?.onNotification({ payload, foreground, userInteraction });

/** A notification reaches the phone, which shows it if the citizen allowed that. */
export const deliverNotification = (content: Omit<Notice, "id" | "foreground">): boolean => {
  const { isAllowed } = pushState.get();
  if (isAllowed) {
    const foreground = activity.get().appState === "active";
    const notice: Notice = { ...content, id: random.uuid(), foreground };
    notices.update(all => [...all, notice]);
    hand(notice, false);
  }
  return isAllowed;
};

/** The citizen taps one. An app that doesn't listen yet hears of it when it does. */
export const tapNotification = (id: string) => {
  const notice = notices.get().find(candidate => candidate.id === id);
  dismissNotification(id);
  if (notice && handlers) {
    hand(notice, true);
  } else if (notice) {
    launchNotice.set(notice);
  }
};

export const dismissNotification = (id: string) =>
  notices.update(all => all.filter(notice => notice.id !== id));

export const push: PushService = {
  configure: next => {
    handlers = next;
    if (!pushState.get().token) {
      pushState.update(state => ({ ...state, token: random.uuid() }));
    }
    next.onRegister(pushState.get().token);
    const startedBy = launchNotice.get();
    launchNotice.set(null);
    if (startedBy) {
      hand({ ...startedBy, foreground: false }, true);
    }
  },
  createChannel: () => undefined,
  checkPermission: async () => pushState.get().isAllowed,
  requestPermission: async () => {
    const isGranted = permissionState.get().answer === "granted";
    pushState.update(state => ({ ...state, isAllowed: state.isAllowed || isGranted }));
    return pushState.get().isAllowed;
  },
  cancelAllLocalNotifications: () => undefined,
  dismissAll: () => notices.set([]),
  openSettings: () => {
    void links.openAppSettings();
  }
};
