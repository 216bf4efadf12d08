import { mixpanel, mixpanelTrack } from "@/analytics/client";
import { action, screen, tech } from "@/analytics/events";
import { buildEventProperties } from "@/analytics/properties";
import {
  type PushNotificationsContentType,
  PushNotificationsContentTypeEnum,
  type ReminderStatus,
  ReminderStatusEnum
} from "@/api/backend/profile";

/** False: what is tracked now is lost. */
export const areEventsRecorded = () => mixpanel !== undefined;

export const trackNewPushNotificationsTokenGenerated = () =>
  tech("NOTIFICATIONS_INSTALLATION_TOKEN_UPDATE");
export const trackNotificationPermissionsStatus = (isEnabled: boolean) =>
  tech("PUSH_NOTIF_STATE_UPDATED", { new_notification_status: isEnabled });

export const trackNotificationInstallationTokenNotChanged = () =>
  tech("NOTIFICATIONS_INSTALLATION_TOKEN_NOT_CHANGED");
export const trackPushNotificationTokenUploadSucceeded = () =>
  tech("NOTIFICATIONS_INSTALLATION_TOKEN_REGISTERED");
export const trackPushNotificationTokenUploadFailure = (reason: string) =>
  mixpanelTrack(
    "NOTIFICATIONS_INSTALLATION_UPDATE_FAILURE",
    buildEventProperties("KO", "error", { reason })
  );

export const trackNotificationsOptInPreviewStatus = (type: PushNotificationsContentType) =>
  action("NOTIFICATIONS_OPTIN_PREVIEW_STATUS", {
    enabled: type === PushNotificationsContentTypeEnum.FULL
  });
export const trackNotificationsOptInReminderStatus = (status: ReminderStatus) =>
  action("NOTIFICATIONS_OPTIN_REMINDER_STATUS", {
    enabled: status === ReminderStatusEnum.ENABLED
  });
export const trackNotificationsOptInSkipSystemPermissions = () =>
  action("NOTIFICATIONS_OPTIN_SKIP_SYSTEM_PERMISSIONS");
export const trackNotificationsOptInReminderOnPermissionsOff = () =>
  mixpanelTrack(
    "NOTIFICATIONS_OPTIN_REMINDER_ON_PERMISSIONS_OFF",
    buildEventProperties("UX", "control")
  );
export const trackNotificationsOptInOpenSettings = () =>
  action("NOTIFICATIONS_OPTIN_OPEN_SETTINGS");

export const trackSystemNotificationPermissionScreenShown = () => screen("PUSH_NOTIF_APP_MODAL");
export const trackSystemNotificationPermissionScreenOutcome = (outcome: "activate" | "dismiss") =>
  action("PUSH_NOTIF_APP_MODAL_INTERACTION", { outcome });
