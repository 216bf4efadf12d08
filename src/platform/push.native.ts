import {
  AndroidImportance,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  cancelAllScheduledNotificationsAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type Notification,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
  setNotificationChannelAsync
} from "expo-notifications";
import { appState } from "@/platform/appState";
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import type { PushService } from "@/platform/types";

/** A provisional permission shows notifications, but isn't a yes of the citizen. */
const isAllowed = ({ granted, ios }: NotificationPermissionsStatus) =>
  granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;

/** those that came while the app was on screen: a tap doesn't tell */
const seen = new Set<string>();

const read = ({ request }: Notification, userInteraction: boolean) => {
  const { content, trigger, identifier } = request;
  const remote = trigger && "payload" in trigger ? trigger.payload : undefined;
  return {
    payload: { ...remote, data: content.data },
    foreground: seen.has(identifier),
    userInteraction
  };
};

export const push: PushService = {
  configure: ({ onRegister, onNotification }) => {
    addPushTokenListener(({ data }) => onRegister(String(data)));
    addNotificationReceivedListener(notification => {
      if (appState.current() === "active") {
        seen.add(notification.request.identifier);
      }
      onNotification(read(notification, false));
    });
    addNotificationResponseReceivedListener(({ notification }) =>
      onNotification(read(notification, true))
    );
    const atLaunch = getLastNotificationResponse();
    if (atLaunch) {
      onNotification(read(atLaunch.notification, true));
    }
    // without the push service's registration there is no token, and nothing to do about it
    getDevicePushTokenAsync().then(
      ({ data }) => onRegister(String(data)),
      () => undefined
    );
  },
  createChannel: ({ id, name }) => {
    if (os.isAndroid) {
      void setNotificationChannelAsync(id, { name, importance: AndroidImportance.HIGH });
    }
  },
  checkPermission: async () => isAllowed(await getPermissionsAsync()),
  requestPermission: async () => (await requestPermissionsAsync()).granted,
  cancelAllLocalNotifications: () => {
    void cancelAllScheduledNotificationsAsync();
  },
  openSettings: () => {
    void links.openAppSettings();
  }
};
