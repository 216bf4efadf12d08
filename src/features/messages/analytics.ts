/** The events of the messages: never their text, nor who they are for. */
import type { Action } from "@reduxjs/toolkit";
import type * as t from "io-ts";
import { eventOf, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import { action, exit, fault, screen, tech } from "@/analytics/events";
import { booleanToYesNo, buildEventProperties } from "@/analytics/properties";
import { pageSize } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { serviceByIdSelector } from "@/features/services/store/details";
import type { MessageListCategory } from "./store/message";
import {
  loadNextPageMessages,
  loadPreviousPageMessages,
  type MessageGetStatusFailurePhase,
  reloadAllMessages
} from "./store/messagesActions";
import { messageCountForCategorySelector, shownMessageCategorySelector } from "./store/paginated";
import { searchMessagesEnabled } from "./store/search";

export const trackMessagesAction = trackerOf([eventOf(searchMessagesEnabled)]);

// lists

const ofList = (category: MessageListCategory, ending: string) =>
  `MESSAGES_${category === "ARCHIVE" ? "ARCHIVE" : "INBOX"}_${ending}`;

export const trackMessagesPage = (
  category: MessageListCategory,
  messageCount: number,
  messagesPerPage: number,
  fromUserAction: boolean
) =>
  screen(ofList(category, "PAGE"), {
    page: Math.max(1, Math.ceil(messageCount / messagesPerPage)),
    count_messages: messageCount,
    fromUserAction
  });

/** Tells how far the shown list reaches once a page has come, whichever list that page belongs to. */
export const trackMessagesActionsPostDispatch = (dispatched: Action, state: GlobalState) => {
  if (
    reloadAllMessages.success.match(dispatched) ||
    loadPreviousPageMessages.success.match(dispatched) ||
    loadNextPageMessages.success.match(dispatched)
  ) {
    const category = shownMessageCategorySelector(state);
    const count = messageCountForCategorySelector(state, category);
    trackMessagesPage(category, count, pageSize, dispatched.payload.fromUserAction);
  }
};

export const trackMessageListEndReached = (category: MessageListCategory, willLoad: boolean) =>
  action(ofList(category, willLoad ? "SCROLL" : "ENDLIST"));
export const trackPullToRefresh = (category: MessageListCategory) =>
  action(ofList(category, "REFRESH"));
export const trackAutoRefresh = (category: MessageListCategory) =>
  tech(ofList(category, "AUTO_REFRESH"));

export const trackArchivedRestoredMessages = (archived: boolean, count: number) => {
  const change = archived ? "archived" : "restored";
  action(`MESSAGES_${change.toUpperCase()}`, { [`count_messages_${change}`]: count });
};

export const trackMessageSearchPage = () => screen("MESSAGES_SEARCH_PAGE");
export const trackMessageSearchResult = (count: number) =>
  screen("MESSAGES_SEARCH_RESULT_PAGE", { count_result_returned: count });
export const trackMessageSearchSelection = () => action("MESSAGES_SEARCH_RESULT_SELECTED");
export const trackMessageSearchClosing = () => action("MESSAGES_SEARCH_CLOSE");

// one message

/** absent while the service isn't loaded */
type Service = [
  serviceId: string | undefined,
  serviceName: string | undefined,
  organizationName: string | undefined,
  organizationFiscalCode: string | undefined
];

const organization = ([, service_name, organization_name, organization_fiscal_code]: Service) => ({
  service_name,
  organization_name,
  organization_fiscal_code
});
const service = (fields: Service) => ({ service_id: fields[0], ...organization(fields) });

export const trackedService = (state: GlobalState, serviceId: string): Service => {
  const loaded = serviceByIdSelector(state, serviceId);
  return [
    serviceId,
    loaded?.service_name,
    loaded?.organization_name,
    loaded?.organization_fiscal_code
  ];
};

const fromPush = (fromPushNotification: boolean) => ({
  fromPushNotification: booleanToYesNo(fromPushNotification)
});

export const trackOpenMessage = (
  ...[
    serviceId,
    serviceName,
    organizationName,
    organizationFiscalCode,
    isFirstTime,
    containsPayment,
    hasRemoteContent,
    containsAttachments,
    fromPushNotification
  ]: [
    ...Service,
    isFirstTime: boolean,
    containsPayment: boolean | undefined,
    hasRemoteContent: boolean,
    containsAttachments: boolean,
    fromPushNotification: boolean
  ]
) =>
  screen("OPEN_MESSAGE", {
    ...service([serviceId, serviceName, organizationName, organizationFiscalCode]),
    contains_payment: containsPayment === undefined ? "unknown" : booleanToYesNo(containsPayment),
    remote_content: booleanToYesNo(hasRemoteContent),
    contains_attachment: booleanToYesNo(containsAttachments),
    first_time_opening: booleanToYesNo(isFirstTime),
    ...fromPush(fromPushNotification)
  });

export const trackMessageDataLoadRequest = (fromPushNotification: boolean) =>
  tech("MESSAGE_DATA_LOAD_REQUEST", fromPush(fromPushNotification));
export const trackMessageDataLoadPending = (fromPushNotification: boolean) =>
  tech("MESSAGE_DATA_LOAD_PENDING", fromPush(fromPushNotification));
export const trackMessageDataLoadFailure = (
  fromPushNotification: boolean,
  phase: MessageGetStatusFailurePhase
) => tech("MESSAGE_DATA_LOAD_FAILURE", { ...fromPush(fromPushNotification), phase });
export const trackMessageDataLoadSuccess = (fromPushNotification: boolean) =>
  tech("MESSAGE_DATA_LOAD_SUCCESS", fromPush(fromPushNotification));

const remoteContent =
  (event: string) =>
  (...[id, name, organizationName, fiscalCode, tag]: [...Service, tag: string]) =>
    tech(event, {
      message_category_tag: tag,
      ...service([id, name, organizationName, fiscalCode])
    });
const remoteContentProblem =
  (event: string) =>
  (
    ...[id, name, organizationName, fiscalCode, tag, reason]: [
      ...Service,
      tag: string,
      /** shows no part of the message */
      reason: string
    ]
  ) =>
    tech(event, {
      reason,
      message_category_tag: tag,
      serviceId: id,
      ...organization([id, name, organizationName, fiscalCode])
    });

export const trackRemoteContentLoadRequest = remoteContent("REMOTE_CONTENT_LOAD_REQUEST");
export const trackRemoteContentLoadSuccess = remoteContent("REMOTE_CONTENT_LOAD_SUCCESS");
export const trackRemoteContentLoadFailure = remoteContentProblem("REMOTE_CONTENT_LOAD_FAILURE");
export const trackRemoteContentMessageDecodingWarning = remoteContentProblem(
  "REMOTE_CONTENT_DETAILS_DECODING_WARNING"
);
export const trackRemoteContentInfo = () => action("REMOTE_CONTENT_INFO");

export const trackMessageCTAFrontMatterDecodingError = (serviceId: string | undefined) =>
  fault("CTA_FRONT_MATTER_DECODING_ERROR", { serviceId });
export const trackCTAPressed = (
  ...[id, name, organizationName, fiscalCode, isFirst, text]: [
    ...Service,
    isFirst: boolean,
    text: string
  ]
) =>
  action("MESSAGE_CTA_TAPPED", {
    ...service([id, name, organizationName, fiscalCode]),
    cta_category: isFirst ? "custom_1" : "custom_2",
    cta_id: text
  });

/** The button leads to another body's service, which asks who the citizen is. */
export const trackFIMSAuthenticationStart = (
  ...[id, name, organizationName, fiscalCode, text]: [...Service, text: string]
) =>
  action("FIMS_START", {
    ...service([id, name, organizationName, fiscalCode]),
    fims_label: text,
    source: "message_detail"
  });

export const trackPaymentStart = (...fields: Service) =>
  action("MESSAGE_PAYMENT_START", service(fields));

export type TrackedPaymentStatus =
  "unpaid" | "paid" | "expired" | "revoked" | "inprogress" | "error";
export const trackPaymentStatus = (
  ...[id, name, organizationName, fiscalCode, status]: [...Service, status: TrackedPaymentStatus]
) =>
  tech("MESSAGE_PAYMENT_STATUS", {
    ...service([id, name, organizationName, fiscalCode]),
    payment_status: status
  });

// attachments

export const trackThirdPartyMessageAttachmentCount = (attachmentCount: number) =>
  screen("THIRD_PARTY_MESSAGE_ATTACHMENT_COUNT", { attachmentCount });
export const trackThirdPartyMessageAttachmentShowPreview = () =>
  action("THIRD_PARTY_MESSAGE_ATTACHMENT_SHOW_PREVIEW");

const attachmentFault = (event: string) => (messageId: string, serviceId: string | undefined) =>
  fault(`THIRD_PARTY_MESSAGE_ATTACHMENT_${event}`, { messageId, service_id: serviceId });
export const trackThirdPartyMessageAttachmentUnavailable = attachmentFault("UNAVAILABLE");
export const trackThirdPartyMessageAttachmentBadFormat = attachmentFault("BAD_FORMAT");
export const trackThirdPartyMessageAttachmentDownloadFailed = attachmentFault("DOWNLOAD_FAILED");
export const trackThirdPartyMessageAttachmentCorruptedFile = attachmentFault("CORRUPTED_FILE");

export const trackThirdPartyMessageAttachmentPreviewSuccess = () =>
  mixpanelTrack(
    "THIRD_PARTY_MESSAGE_ATTACHMENT_PREVIEW_SUCCESS",
    buildEventProperties("TECH", "control")
  );
export const trackThirdPartyMessageAttachmentUserAction = (userAction: "share" | "download") =>
  action("THIRD_PARTY_MESSAGE_ATTACHMENT_USER_ACTION", { userAction });

// preconditions

const ofCategory = (categoryTag: string, ending: string) =>
  `${categoryTag.toUpperCase()}_${ending}`;

export const trackDisclaimerOpened = (categoryTag: string) =>
  screen(ofCategory(categoryTag, "DISCLAIMER_OPENED"));
export const trackDisclaimerLoadError = (categoryTag: string) =>
  tech(ofCategory(categoryTag, "DISCLAIMER_LOAD_ERROR"));
export const trackNotificationRejected = (categoryTag: string) =>
  exit(ofCategory(categoryTag, "NOTIFICATION_REJECTED"));
export const trackUxConversion = (categoryTag: string) =>
  action(ofCategory(categoryTag, "UX_CONVERSION"));

// advice on keeping the account safe

export const trackWhatsNewScreen = () => screen("WHATS_NEW");

// notifications

export const trackMessageNotificationTap = (messageId: string) =>
  action("NOTIFICATIONS_MESSAGE_TAP", { messageId });
export const trackMessageNotificationParsingFailure = (errors: t.Errors) =>
  fault("NOTIFICATION_PARSING_FAILURE", { reason: readablePrivacyReport(errors) });

// failures of the workers

const failure = (event: string) => (reason: string) => tech(`FAILURE_${event}`, { reason });
export const trackLoadNextPageMessagesFailure = failure("LOAD_NEXT_PAGE_MESSAGES");
export const trackLoadPreviousPageMessagesFailure = failure("LOAD_PREVIOUS_PAGE_MESSAGES");
export const trackReloadAllMessagesFailure = failure("RELOAD_ALL_MESSAGES");
export const trackLoadMessageByIdFailure = failure("LOAD_MESSAGE_BY_ID");
export const trackLoadMessageDetailsFailure = failure("LOAD_MESSAGE_DETAILS");
export const trackUpsertMessageStatusAttributesFailure = failure(
  "UPSERT_MESSAGE_STATUS_ATTRIBUTES"
);
