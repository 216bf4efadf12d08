import { mixpanelTrack } from "@/analytics/client";
import { buildEventProperties, type EventType, type FlowType } from "@/analytics/properties";

const trackerOf = (event: string, type: EventType) => (flow: FlowType) =>
  mixpanelTrack(event, buildEventProperties("UX", type, undefined, flow));

export const trackBiometricActivationEducationalScreen = trackerOf(
  "ONBOARDING_EDU_BIOMETRIC_ACTIVATION",
  "screen_view"
);
export const trackBiometricConfigurationEducationalScreen = trackerOf(
  "ONBOARDING_EDU_BIOMETRIC_CONFIGURATION",
  "screen_view"
);
export const trackPinEducationalScreen = trackerOf(
  "ONBOARDING_EDU_PIN_CONFIGURATION",
  "screen_view"
);
export const trackBiometricActivationAccepted = trackerOf(
  "PREFERENCE_BIOMETRIC_ACTIVATION_ACCEPTED",
  "action"
);
export const trackBiometricActivationDeclined = trackerOf(
  "PREFERENCE_BIOMETRIC_ACTIVATION_DECLINED",
  "action"
);
