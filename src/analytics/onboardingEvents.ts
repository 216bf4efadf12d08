/** Events of the first run and of the settings where the same choices are made again. */
import type { GlobalState } from "@/app/root/state";
import { mixpanelTrack } from "./client";
import { updateMixpanelProfileProperties } from "./profileProperties";
import { buildEventProperties, type FlowType } from "./properties";
import { getNotificationPreferenceConfiguration, type PropertyOverride } from "./propertyValues";
import { updateMixpanelSuperProperties } from "./superProperties";

const trackScreen = (event: string, flow?: FlowType) =>
  mixpanelTrack(event, buildEventProperties("UX", "screen_view", {}, flow));

const trackChoice = (
  event: string,
  flow: FlowType,
  properties?: Readonly<Record<string, unknown>>
) => mixpanelTrack(event, buildEventProperties("UX", "action", properties, flow));

/** The event that follows already travels with the new value. */
const refreshBoth = async (state: GlobalState, override: PropertyOverride) => {
  await updateMixpanelProfileProperties(state, override);
  await updateMixpanelSuperProperties(state, override);
};

export const trackIngressScreen = () => trackScreen("INITIALIZATION_LOADING");

/** `idp`: the identifier of the provider that the citizen logged in with */
export const trackIdpAuthenticationSuccessScreen = (idp: string | undefined) =>
  mixpanelTrack("IDENTIFICATION_CONFIRM_SCREEN", {
    idp,
    ...buildEventProperties("UX", "screen_view")
  });

export const trackMixpanelScreen = (flow: FlowType) => trackScreen("TRACKING", flow);

export const trackTosScreen = (flow: FlowType) => trackScreen("TOS", flow);

export const trackTosAccepted = async (
  acceptedTosVersion: number,
  flow: FlowType,
  state: GlobalState
) => {
  await updateMixpanelProfileProperties(state, {
    property: "TOS_ACCEPTED_VERSION",
    value: acceptedTosVersion
  });
  trackChoice("TOS_ACCEPTED", flow, { acceptedTosVersion });
};

export const trackServiceConfigurationScreen = (flow: FlowType) =>
  trackScreen("SERVICE_PREFERENCE", flow);

export const trackServiceConfiguration = async (
  mode: string,
  flow: FlowType,
  state: GlobalState
) => {
  await refreshBoth(state, { property: "SERVICE_CONFIGURATION", value: mode });
  trackChoice("SERVICE_PREFERENCE_CONFIGURATION", flow, { mode });
};

export const trackPinScreen = (flow: FlowType) => trackScreen("PIN_CREATION", flow);

/** "creation": the code is too simple; "confirm": the repeated code differs */
export const trackPinError = (error: "creation" | "confirm", flow: FlowType) =>
  mixpanelTrack("PIN_CREATION_ERROR", buildEventProperties("UX", "error", { error }, flow));

export const trackCreatePinSuccess = (flow: FlowType) => trackChoice("CREATE_PIN_SUCCESS", flow);

export const trackNotificationScreen = (flow: FlowType) =>
  trackScreen("NOTIFICATION_PREFERENCE", flow);

export const trackNotificationsPreferencesPreviewStatus = (enabled: boolean, flow: FlowType) =>
  trackChoice("NOTIFICATIONS_PREFERENCES_PREVIEW_STATUS", flow, { enabled });

export const trackNotificationsPreferencesReminderStatus = (enabled: boolean, flow: FlowType) =>
  trackChoice("NOTIFICATIONS_PREFERENCES_REMINDER_STATUS", flow, { enabled });

export const trackNotificationPreferenceConfiguration = async (
  reminder: boolean,
  preview: boolean,
  flow: FlowType,
  state: GlobalState
) => {
  const configuration = getNotificationPreferenceConfiguration(reminder, preview);
  await refreshBoth(state, { property: "NOTIFICATION_CONFIGURATION", value: configuration });
  trackChoice("NOTIFICATION_PREFERENCE_CONFIGURATION", flow, { configuration });
};

export const trackThankYouPageScreen = () => trackScreen("LOGIN_TYP");

export const trackProfileLoadSuccess = async (state: GlobalState) => {
  await updateMixpanelSuperProperties(state);
  await updateMixpanelProfileProperties(state);
  mixpanelTrack("PROFILE_LOAD_SUCCESS");
};
