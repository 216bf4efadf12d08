import { mixpanelTrack } from "@/analytics/client";
import { action, fault, screen, tech } from "@/analytics/events";
import { buildEventProperties } from "@/analytics/properties";
import type { KorvelMessage } from "./api/notification";

export const trackKorvelPushSettings = (isPushEnabled: boolean) =>
  mixpanelTrack(
    "KORVEL_PUSH_SETTINGS",
    buildEventProperties("UX", "micro_action", { push_notification: isPushEnabled })
  );

export const trackKorvelPushOpened = () => action("KORVEL_PUSH_OPENED");

/** Without a status there is nothing to tell. */
export const trackKorvelNotificationLoadSuccess = ({
  notificationStatusHistory,
  attachments
}: KorvelMessage) => {
  const last = notificationStatusHistory.at(-1);
  if (last) {
    tech("KORVEL_NOTIFICATION_LOAD_SUCCESS", {
      NOTIFICATION_LAST_STATUS: last.status,
      HAS_ATTACHMENTS: attachments !== undefined && attachments.length > 0
    });
  }
};

/** Without a reason the notification came, but couldn't be read. */
export const trackKorvelNotificationLoadError = (reason?: string) =>
  fault("KORVEL_NOTIFICATION_LOAD_ERROR", { ERROR_CODE: reason, JSON_DECODE_FAILED: !reason });

export const trackKorvelPaymentStart = () => action("KORVEL_PAYMENT_START");

const attachmentAction = (ending: string) => (category: string) =>
  action(`KORVEL_ATTACHMENT_${ending}`, { category });
export const trackKorvelAttachmentOpening = attachmentAction("OPENING");
export const trackKorvelAttachmentShare = attachmentAction("SHARE");
export const trackKorvelAttachmentSave = attachmentAction("SAVE");
export const trackKorvelAttachmentSaveShare = attachmentAction("SAVE_SHARE");

export const trackKorvelAttachmentDownloadFailure = (category: string) =>
  tech("KORVEL_ATTACHMENT_DOWNLOAD_FAILURE", { category });

export const trackKorvelAttachmentOpeningSuccess = (
  previewStatus: "displayer" | "error",
  category: string
) => screen("KORVEL_ATTACHMENT_OPENING_SUCCESS", { PREVIEW_STATUS: previewStatus, category });

// the message that offers to switch the notifications on

export const trackKorvelOptInMessageOpened = () => screen("KORVEL_OPTIN_MESSAGE_OPENED");
export const trackKorvelOptInMessageCTADisplaySuccess = () =>
  mixpanelTrack(
    "KORVEL_OPTIN_MESSAGE_CTA_DISPLAY_SUCCESS",
    buildEventProperties("TECH", "control")
  );
export const trackKorvelOptInMessageAccepted = () => action("KORVEL_OPTIN_MESSAGE_ACCEPTED");
