/** Events of the first run, and of the settings where the same choices are made again. */
import { action, error, exit, fault, screen } from "@/analytics/events";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import type { FlowType } from "@/analytics/properties";
import {
  getNotificationPreferenceConfiguration,
  type PropertyOverride
} from "@/analytics/propertyValues";
import { updateMixpanelSuperProperties } from "@/analytics/superProperties";
import type { GlobalState } from "@/app/root/state";

type Send = typeof action;

/** An event that tells nothing but the flow. */
const plain = (send: Send, event: string) => (flow: FlowType) => send(event, undefined, flow);

/** The event that follows already travels with the new value. */
const refreshBoth = async (state: GlobalState, override: PropertyOverride) => {
  await updateMixpanelProfileProperties(state, override);
  await updateMixpanelSuperProperties(state, override);
};

export const trackThankYouPageScreen = () => screen("LOGIN_TYP");

// sharing how the app is used

/** what a citizen wanted to know before deciding */
export enum TrackingInfo {
  WHY = "finalità",
  FIND_OUT_MORE = "sicurezza",
  SUPPLIERS = "fornitori",
  TOS = "ToS"
}

export const trackMixpanelScreen = plain(screen, "TRACKING");
export const trackMixPanelTrackingInfo = (flow: FlowType, info: TrackingInfo) =>
  action("TRACKING_INFO", { info }, flow);
export const trackMixpanelDeclined = plain(action, "PREFERENCE_MIXPANEL_DECLINED");
export const trackMixpanelSetEnabled = async (
  value: boolean,
  flow: FlowType,
  state: GlobalState
) => {
  await updateMixpanelProfileProperties(state, {
    property: "TRACKING",
    value: value ? "accepted" : "declined"
  });
  action("MIXPANEL_SET_ENABLED", { value }, flow);
};

// terms of service

export const trackTosScreen = plain(screen, "TOS");
export const trackTosAccepted = async (
  acceptedTosVersion: number,
  flow: FlowType,
  state: GlobalState
) => {
  await updateMixpanelProfileProperties(state, {
    property: "TOS_ACCEPTED_VERSION",
    value: acceptedTosVersion
  });
  action("TOS_ACCEPTED", { acceptedTosVersion }, flow);
};
export const trackToSWebViewError = plain(fault, "TOS_LOAD_FAILURE");
export const trackToSWebViewErrorRetry = plain(action, "TOS_LOAD_RETRY");
export const trackTosUserExit = plain(exit, "TOS_USER_EXIT");

// e-mail address

export const trackEmailAlreadyTaken = plain(screen, "EMAIL_DUPLICATE_STOP");
export const trackEmailDuplicateEditing = plain(screen, "EMAIL_DUPLICATE_EDITING");
export const trackEmailDuplicateEditingConfirm = plain(action, "EMAIL_DUPLICATE_EDITING_CONFIRM");
export const trackEmailEditing = plain(screen, "EMAIL_EDITING");
export const trackEmailEditingError = plain(error, "EMAIL_EDITING_ERROR");
export const trackEmailNotAlreadyConfirmed = plain(screen, "EMAIL_VALIDATION_STOP");
export const trackEmailValidation = plain(screen, "EMAIL_VALIDATION");
export const trackEmailValidationSuccess = plain(screen, "EMAIL_VALIDATION_SUCCESS");
export const trackEmailValidationSuccessConfirmed = plain(
  action,
  "EMAIL_VALIDATION_SUCCESS_CONFIRMED"
);
export const trackResendValidationEmail = plain(action, "EMAIL_VALIDATION_RESEND");
export const trackSendValidationEmail = plain(action, "EMAIL_VALIDATION_SEND");

// unlock code and biometrics

export const trackPinScreen = plain(screen, "PIN_CREATION");
/** "creation": the code is too simple; "confirm": the repeated code differs */
export const trackPinError = (reason: "creation" | "confirm", flow: FlowType) =>
  error("PIN_CREATION_ERROR", { error: reason }, flow);
export const trackCreatePinSuccess = plain(action, "CREATE_PIN_SUCCESS");
export const trackPinEducationalScreen = plain(screen, "ONBOARDING_EDU_PIN_CONFIGURATION");
export const trackBiometricActivationEducationalScreen = plain(
  screen,
  "ONBOARDING_EDU_BIOMETRIC_ACTIVATION"
);
export const trackBiometricConfigurationEducationalScreen = plain(
  screen,
  "ONBOARDING_EDU_BIOMETRIC_CONFIGURATION"
);
export const trackBiometricActivationAccepted = plain(
  action,
  "PREFERENCE_BIOMETRIC_ACTIVATION_ACCEPTED"
);
export const trackBiometricActivationDeclined = plain(
  action,
  "PREFERENCE_BIOMETRIC_ACTIVATION_DECLINED"
);

// what services may do, and notifications

export const trackServiceConfigurationScreen = plain(screen, "SERVICE_PREFERENCE");
export const trackServiceConfiguration = async (
  mode: string,
  flow: FlowType,
  state: GlobalState
) => {
  await refreshBoth(state, { property: "SERVICE_CONFIGURATION", value: mode });
  action("SERVICE_PREFERENCE_CONFIGURATION", { mode }, flow);
};

export const trackNotificationScreen = plain(screen, "NOTIFICATION_PREFERENCE");
export const trackNotificationsPreferencesPreviewStatus = (enabled: boolean, flow: FlowType) =>
  action("NOTIFICATIONS_PREFERENCES_PREVIEW_STATUS", { enabled }, flow);
export const trackNotificationsPreferencesReminderStatus = (enabled: boolean, flow: FlowType) =>
  action("NOTIFICATIONS_PREFERENCES_REMINDER_STATUS", { enabled }, flow);
export const trackNotificationPreferenceConfiguration = async (
  reminder: boolean,
  preview: boolean,
  flow: FlowType,
  state: GlobalState
) => {
  const configuration = getNotificationPreferenceConfiguration(reminder, preview);
  await refreshBoth(state, { property: "NOTIFICATION_CONFIGURATION", value: configuration });
  action("NOTIFICATION_PREFERENCE_CONFIGURATION", { configuration }, flow);
};
