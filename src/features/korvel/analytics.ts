import { mixpanelTrack } from "@/analytics/client";
import { action, exit, fault, screen, tech } from "@/analytics/events";
import {
  booleanToYesNo,
  buildEventProperties,
  numberToYesNoOnThreshold
} from "@/analytics/properties";
import type { TrackedPaymentStatus } from "@/features/messages/analytics";
import type { KorvelMessage } from "./api/notification";

export const trackKorvelPushSettings = (isPushEnabled: boolean) =>
  mixpanelTrack(
    "KORVEL_PUSH_SETTINGS",
    buildEventProperties("UX", "micro_action", { push_notification: isPushEnabled })
  );

const korvelServiceActivationStatusBoolToString = (isActive: boolean) =>
  isActive ? "activated" : "deactivated";

export const trackKorvelServiceActivated = () => screen("KORVEL_SERVICE_ACTIVATED");
export const trackKorvelServiceDeactivated = () => screen("KORVEL_SERVICE_DEACTIVATED");

export const trackKorvelServiceStatusChangeSuccess = (isActive: boolean) =>
  tech("KORVEL_SERVICE_STATUS_CHANGE_SUCCESS", {
    NEW_STATUS: korvelServiceActivationStatusBoolToString(isActive)
  });
export const trackKorvelServiceStatusChangeError = (isActive: boolean) =>
  fault("KORVEL_SERVICE_STATUS_CHANGE_ERROR", {
    CURRENT_STATUS: korvelServiceActivationStatusBoolToString(isActive)
  });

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

export const trackKorvelUxSuccess = ({
  paymentCount,
  firstTimeOpening,
  isCancelled,
  containsF24
}: {
  readonly paymentCount: number;
  readonly firstTimeOpening: boolean;
  readonly isCancelled: boolean;
  readonly containsF24: boolean;
}) =>
  screen("KORVEL_UX_SUCCESS", {
    contains_payment: numberToYesNoOnThreshold(paymentCount),
    first_time_opening: booleanToYesNo(firstTimeOpening),
    notification_status: isCancelled ? "cancelled" : "active",
    contains_multipayment: numberToYesNoOnThreshold(paymentCount, 1),
    count_payment: paymentCount,
    contains_f24: containsF24
  });

/** `statuses`: of the payments that were checked. */
export const trackKorvelPaymentStatus = (
  paymentCount: number,
  statuses: ReadonlyArray<TrackedPaymentStatus>
) => {
  const count = (wanted: TrackedPaymentStatus) =>
    statuses.filter(status => status === wanted).length;
  tech("KORVEL_PAYMENT_STATUS", {
    count_payment: paymentCount,
    count_unpaid: count("unpaid"),
    count_paid: count("paid"),
    count_error: count("error"),
    count_expired: count("expired"),
    count_revoked: count("revoked"),
    count_inprogress: count("inprogress")
  });
};

export const trackKorvelShowAllPayments = () => action("KORVEL_SHOW_ALL_PAYMENT");
export const trackKorvelPaymentStart = () => action("KORVEL_PAYMENT_START");
export const trackKorvelShowF24 = () => action("KORVEL_SHOW_F24");
export const trackKorvelShowTimeline = () => action("KORVEL_SHOW_TIMELINE");
export const trackKorvelTimelineExternal = () => exit("KORVEL_TIMELINE_EXTERNAL");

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
