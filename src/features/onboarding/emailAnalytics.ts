import { mixpanelTrack } from "@/analytics/client";
import { buildEventProperties, type EventType, type FlowType } from "@/analytics/properties";

const trackerOf = (event: string, type: EventType) => (flow: FlowType) =>
  mixpanelTrack(event, buildEventProperties("UX", type, undefined, flow));

export const trackEmailAlreadyTaken = trackerOf("EMAIL_DUPLICATE_STOP", "screen_view");
export const trackEmailDuplicateEditing = trackerOf("EMAIL_DUPLICATE_EDITING", "screen_view");
export const trackEmailDuplicateEditingConfirm = trackerOf(
  "EMAIL_DUPLICATE_EDITING_CONFIRM",
  "action"
);
export const trackEmailEditing = trackerOf("EMAIL_EDITING", "screen_view");
export const trackEmailEditingError = trackerOf("EMAIL_EDITING_ERROR", "error");
export const trackEmailNotAlreadyConfirmed = trackerOf("EMAIL_VALIDATION_STOP", "screen_view");
export const trackEmailValidation = trackerOf("EMAIL_VALIDATION", "screen_view");
export const trackEmailValidationSuccess = trackerOf("EMAIL_VALIDATION_SUCCESS", "screen_view");
export const trackEmailValidationSuccessConfirmed = trackerOf(
  "EMAIL_VALIDATION_SUCCESS_CONFIRMED",
  "action"
);
export const trackResendValidationEmail = trackerOf("EMAIL_VALIDATION_RESEND", "action");
export const trackSendValidationEmail = trackerOf("EMAIL_VALIDATION_SEND", "action");
