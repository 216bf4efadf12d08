/*
 * Sends the events of the identity card's login, from the PIN to the reading, straight to
 * mixpanelTrack. Screens, actions and confirmations are marked "UX"; the two errors are marked
 * "KO" and have undefined in place of a kind of action.
 */
import { mixpanelTrack } from "@/analytics/client";
import { buildEventProperties } from "@/analytics/properties";

export const trackLoginCiePinScreen = () =>
  mixpanelTrack("LOGIN_CIE_PIN", buildEventProperties("UX", "screen_view"));
export const trackLoginCiePinInfo = () =>
  mixpanelTrack("LOGIN_CIE_PIN_INFO", buildEventProperties("UX", "action"));
export const trackLoginCieCardReaderScreen = () =>
  mixpanelTrack("LOGIN_CIE_CARD_READER", buildEventProperties("UX", "screen_view"));
export const trackLoginCieCardReadingError = () =>
  mixpanelTrack("LOGIN_CIE_CARD_READING_ERROR", buildEventProperties("KO", undefined));
export const trackLoginCieCardReadingSuccess = () =>
  mixpanelTrack("LOGIN_CIE_CARD_READING_SUCCESS", buildEventProperties("UX", "confirm"));
export const trackLoginCieDataSharingError = () =>
  mixpanelTrack("LOGIN_CIE_DATA_SHARING_ERROR", buildEventProperties("KO", undefined));
