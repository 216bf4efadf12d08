import { mixpanelTrack } from "@/analytics/client";
import { buildEventProperties } from "@/analytics/properties";

/** The session expired before the citizen had set an unlock code. */
export const trackLoginSessionTimeoutPrePin = () => {
  mixpanelTrack("LOGIN_SESSION_TIMEOUT_PRE_PIN", buildEventProperties("UX", "screen_view"));
};

export const trackLoginSessionTimeoutPostPin = () => {
  mixpanelTrack("LOGIN_SESSION_TIMEOUT_POST_PIN", buildEventProperties("UX", "screen_view"));
};
