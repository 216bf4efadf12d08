import { mixpanelTrack } from "@/analytics/client";
import { buildEventProperties } from "@/analytics/properties";
import type { KorvelMessage } from "./api/notification";

export const trackKorvelPushSettings = (isPushEnabled: boolean) =>
  mixpanelTrack(
    "KORVEL_PUSH_SETTINGS",
    buildEventProperties("UX", "micro_action", { push_notification: isPushEnabled })
  );

export const trackKorvelPushOpened = () =>
  mixpanelTrack("KORVEL_PUSH_OPENED", buildEventProperties("UX", "action"));

/** Without a status there is nothing to tell. */
export const trackKorvelNotificationLoadSuccess = ({
  notificationStatusHistory,
  attachments
}: KorvelMessage) => {
  const last = notificationStatusHistory.at(-1);
  if (last) {
    mixpanelTrack(
      "KORVEL_NOTIFICATION_LOAD_SUCCESS",
      buildEventProperties("TECH", undefined, {
        NOTIFICATION_LAST_STATUS: last.status,
        HAS_ATTACHMENTS: attachments !== undefined && attachments.length > 0
      })
    );
  }
};

/** Without a reason the notification came, but couldn't be read. */
export const trackKorvelNotificationLoadError = (reason?: string) =>
  mixpanelTrack(
    "KORVEL_NOTIFICATION_LOAD_ERROR",
    buildEventProperties("KO", undefined, { ERROR_CODE: reason, JSON_DECODE_FAILED: !reason })
  );

export const trackKorvelPaymentStart = () =>
  mixpanelTrack("KORVEL_PAYMENT_START", buildEventProperties("UX", "action"));

const attachmentAction = (ending: string) => (category: string) =>
  mixpanelTrack(`KORVEL_ATTACHMENT_${ending}`, buildEventProperties("UX", "action", { category }));
export const trackKorvelAttachmentOpening = attachmentAction("OPENING");
export const trackKorvelAttachmentShare = attachmentAction("SHARE");
export const trackKorvelAttachmentSave = attachmentAction("SAVE");
export const trackKorvelAttachmentSaveShare = attachmentAction("SAVE_SHARE");

export const trackKorvelAttachmentDownloadFailure = (category: string) =>
  mixpanelTrack(
    "KORVEL_ATTACHMENT_DOWNLOAD_FAILURE",
    buildEventProperties("TECH", undefined, { category })
  );

export const trackKorvelAttachmentOpeningSuccess = (
  previewStatus: "displayer" | "error",
  category: string
) =>
  mixpanelTrack(
    "KORVEL_ATTACHMENT_OPENING_SUCCESS",
    buildEventProperties("UX", "screen_view", { PREVIEW_STATUS: previewStatus, category })
  );
