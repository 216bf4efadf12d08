import {
  AndroidImportance,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  cancelAllScheduledNotificationsAsync,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getNotificationChannelsAsync,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type Notification,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationHandler
} from "expo-notifications";
import { Linking } from "react-native";
import { appState } from "@/platform/appState";
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import type { PushService } from "@/platform/types";
import { expo } from "../../app.json";

/** With a provisional permission iOS shows notifications, too, but doesn't call it granted. */
const isAllowed = ({ granted, ios }: NotificationPermissionsStatus) =>
  granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;

/** On Android, who turns notifications off at one of them only turns off its channel, not the whole app. */
const isSilenced = async () =>
  os.isAndroid &&
  (await getNotificationChannelsAsync()).some(
    ({ importance }) => importance === AndroidImportance.NONE
  );

/** notifications that came while the app was on screen, until it leaves the screen: a tap doesn't tell */
const seen = new Set<string>();

const read = ({ request }: Notification, userInteraction: boolean) => {
  const { content, trigger, identifier } = request;
  // all that the sender wrote on iOS, where `data` leaves most of it out; Android has the data only
  const remote = trigger && "payload" in trigger ? trigger.payload : undefined;
  return {
    payload: remote ?? { data: content.data },
    foreground: seen.has(identifier),
    userInteraction
  };
};

/** The system itself shows none while the app is on screen. */
const showAll = () =>
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false
    })
  });

const openNotificationSettings = () =>
  os.isAndroid
    ? Linking.sendIntent("android.settings.APP_NOTIFICATION_SETTINGS", [
        { key: "android.provider.extra.APP_PACKAGE", value: expo.android.package }
      ])
    : Linking.openURL("app-settings:notifications");

export const push: PushService = {
  configure: ({ onRegister, onNotification }) => {
    showAll();
    addPushTokenListener(({ data }) => onRegister(String(data)));
    addNotificationReceivedListener(notification => {
      if (appState.current() === "active") {
        seen.add(notification.request.identifier);
      }
      onNotification(read(notification, false));
    });
    appState.onChange(state => {
      if (state === "background") {
        seen.clear();
      }
    });
    // a tap that is kept for the start may also be told once the app listens: it is taken from where it is kept
    const takeTap = () => {
      const tap = getLastNotificationResponse();
      if (tap) {
        clearLastNotificationResponse();
        onNotification(read(tap.notification, true));
      }
    };
    addNotificationResponseReceivedListener(takeTap);
    takeTap();
    // the listener hears the token; without the push service's registration there is none
    getDevicePushTokenAsync().catch(() => undefined);
  },
  createChannel: ({ id, name }) => {
    if (os.isAndroid) {
      void setNotificationChannelAsync(id, {
        name,
        importance: AndroidImportance.HIGH,
        enableVibrate: true
      });
    }
  },
  checkPermission: async () => isAllowed(await getPermissionsAsync()) && !(await isSilenced()),
  requestPermission: async () => (await requestPermissionsAsync()).granted && !(await isSilenced()),
  cancelAllLocalNotifications: () => {
    void cancelAllScheduledNotificationsAsync();
  },
  dismissAll: () => {
    void dismissAllNotificationsAsync();
  },
  openSettings: () => {
    openNotificationSettings()
      .catch(links.openAppSettings)
      .catch(() => undefined);
  }
};
