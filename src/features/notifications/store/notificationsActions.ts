import { createAction } from "@reduxjs/toolkit";

/** A message that a tapped notification asks to open. */
export interface PendingMessage {
  readonly id: string;
  readonly foreground: boolean;
  /** the tap is still to be recorded */
  readonly trackEvent: boolean;
  /** tapped earlier: it still loaded when the session ended */
  readonly isKept?: boolean;
}

export const notificationsInfoScreenConsent = createAction("NOTIFICATIONS_INFO_SCREEN_CONSENT");
export const updateSystemNotificationsEnabled = createAction<boolean>(
  "UPDATE_SYSTEM_NOTIFICATIONS_ENABLED"
);
export const updateNotificationsPendingMessage = createAction<PendingMessage>(
  "NOTIFICATIONS_PENDING_MESSAGE_UPDATE"
);
export const clearNotificationPendingMessage = createAction("NOTIFICATIONS_PENDING_MESSAGE_CLEAR");
export const setEngagementScreenShown = createAction("SET_ENGAGEMENT_SCREEN_SHOWN");
