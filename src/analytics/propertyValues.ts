/** How the state reads as the values of the analytics properties. */
import type { GlobalState } from "@/app/root/state";
import { checkNotificationPermissions } from "@/features/notifications/permissions";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import {
  profileNotificationSettingsSelector,
  profileServicePreferencesModeSelector
} from "@/features/profile/store/profile";
import { fastLoginOptInSelector } from "@/session/store/fastLogin";
import { walletProperties } from "./walletProperties";

type NotificationConfiguration = "not set" | "complete" | "reminder" | "preview" | "none";
type ServiceConfiguration = "AUTO" | "MANUAL" | "not set";

/** A value that the state doesn't hold yet. */
export interface PropertyOverride {
  readonly property: string;
  readonly value: unknown;
}

export const withOverrides = (
  properties: Readonly<Record<string, unknown>>,
  overrides: ReadonlyArray<PropertyOverride>
) => ({
  ...properties,
  ...Object.fromEntries(overrides.map(({ property, value }) => [property, value]))
});

/** days that a session lasts */
export const loginSessionConfigHandler = (state: GlobalState) => {
  const { enabled } = fastLoginOptInSelector(state);
  if (enabled === undefined) {
    return "not set";
  }
  return enabled ? "365" : "30";
};

export const getNotificationPreferenceConfiguration = (
  reminder: boolean | undefined,
  preview: boolean | undefined
): NotificationConfiguration => {
  if (reminder === undefined || preview === undefined) {
    return "not set";
  }
  if (reminder) {
    return preview ? "complete" : "reminder";
  }
  return preview ? "preview" : "none";
};

export const notificationConfigurationHandler = (state: GlobalState) => {
  const settings = profileNotificationSettingsSelector(state);
  return getNotificationPreferenceConfiguration(settings?.reminder, settings?.preview);
};

export const getNotificationPermissionType = (isGranted: boolean) =>
  isGranted ? "enabled" : "disabled";

export const serviceConfigHandler = (state: GlobalState): ServiceConfiguration => {
  const mode = profileServicePreferencesModeSelector(state);
  return mode === "AUTO" || mode === "MANUAL" ? mode : "not set";
};

export const mixpanelOptInHandler = (state: GlobalState) => {
  const isEnabled = isMixpanelEnabled(state) ?? undefined;
  if (isEnabled === undefined) {
    return "not set";
  }
  return isEnabled ? "accepted" : "declined";
};

/** What both the events and the citizen's profile tell. */
export const commonProperties = async (state: GlobalState) => ({
  LOGIN_SESSION: loginSessionConfigHandler(state),
  NOTIFICATION_CONFIGURATION: notificationConfigurationHandler(state),
  NOTIFICATION_PERMISSION: getNotificationPermissionType(await checkNotificationPermissions()),
  SERVICE_CONFIGURATION: serviceConfigHandler(state),
  ...walletProperties(state)
});
