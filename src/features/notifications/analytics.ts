import { mixpanelTrack } from "@/analytics/client";
import { buildEventProperties } from "@/analytics/properties";
import {
  type PushNotificationsContentType,
  PushNotificationsContentTypeEnum,
  type ReminderStatus,
  ReminderStatusEnum
} from "@/api/backend/profile";

const tech = () => buildEventProperties("TECH", undefined);
const action = (properties?: Record<string, unknown>) =>
  buildEventProperties("UX", "action", properties);

export const trackNewPushNotificationsTokenGenerated = () =>
  mixpanelTrack("NOTIFICATIONS_INSTALLATION_TOKEN_UPDATE", tech());
export const trackNotificationPermissionsStatus = (isEnabled: boolean) =>
  mixpanelTrack(
    "PUSH_NOTIF_STATE_UPDATED",
    buildEventProperties("TECH", undefined, { new_notification_status: isEnabled })
  );

export const trackNotificationInstallationTokenNotChanged = () =>
  mixpanelTrack("NOTIFICATIONS_INSTALLATION_TOKEN_NOT_CHANGED", tech());
export const trackPushNotificationTokenUploadSucceeded = () =>
  mixpanelTrack("NOTIFICATIONS_INSTALLATION_TOKEN_REGISTERED", tech());
export const trackPushNotificationTokenUploadFailure = (reason: string) =>
  mixpanelTrack(
    "NOTIFICATIONS_INSTALLATION_UPDATE_FAILURE",
    buildEventProperties("KO", "error", { reason })
  );

export const trackNotificationsOptInPreviewStatus = (type: PushNotificationsContentType) =>
  mixpanelTrack(
    "NOTIFICATIONS_OPTIN_PREVIEW_STATUS",
    action({ enabled: type === PushNotificationsContentTypeEnum.FULL })
  );
export const trackNotificationsOptInReminderStatus = (status: ReminderStatus) =>
  mixpanelTrack(
    "NOTIFICATIONS_OPTIN_REMINDER_STATUS",
    action({ enabled: status === ReminderStatusEnum.ENABLED })
  );
export const trackNotificationsOptInSkipSystemPermissions = () =>
  mixpanelTrack("NOTIFICATIONS_OPTIN_SKIP_SYSTEM_PERMISSIONS", action());
export const trackNotificationsOptInReminderOnPermissionsOff = () =>
  mixpanelTrack(
    "NOTIFICATIONS_OPTIN_REMINDER_ON_PERMISSIONS_OFF",
    buildEventProperties("UX", "control")
  );
export const trackNotificationsOptInOpenSettings = () =>
  mixpanelTrack("NOTIFICATIONS_OPTIN_OPEN_SETTINGS", action());

export const trackSystemNotificationPermissionScreenShown = () =>
  mixpanelTrack("PUSH_NOTIF_APP_MODAL", buildEventProperties("UX", "screen_view"));
export const trackSystemNotificationPermissionScreenOutcome = (outcome: "activate" | "dismiss") =>
  mixpanelTrack("PUSH_NOTIF_APP_MODAL_INTERACTION", action({ outcome }));
