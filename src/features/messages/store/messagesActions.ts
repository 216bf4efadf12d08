/** What the screens and the workers of the messages tell each other. */
import { createAction } from "@reduxjs/toolkit";
import type { ThirdPartyAttachment, ThirdPartyMessageWithContent } from "@/api/backend/messages";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import { asyncAction } from "@/core/actions";
import type { MessageListCategory, UIMessage, UIMessageDetails } from "./message";

/** Nothing, or false, asks for the inbox. */
export interface MessageListFilter {
  readonly getArchived?: boolean;
}

export interface ReloadMessages {
  readonly pageSize: number;
  readonly filter: MessageListFilter;
  /** the citizen asked for it */
  readonly fromUserAction: boolean;
}
interface LoadMessagesPage extends ReloadMessages {
  /** a message's id; nothing begins at the newest */
  readonly cursor: string | undefined;
}
interface MessagesPage<Cursors> {
  readonly messages: ReadonlyArray<UIMessage>;
  readonly pagination: Cursors;
  readonly filter: MessageListFilter;
  readonly fromUserAction: boolean;
}
export interface MessagesPageFailure {
  readonly error: Error;
  readonly filter: MessageListFilter;
}

export const reloadAllMessages = asyncAction("MESSAGES_RELOAD")<
  ReloadMessages,
  MessagesPage<{ readonly previous?: string; readonly next?: string }>,
  MessagesPageFailure
>();
/** the older ones */
export const loadNextPageMessages = asyncAction("MESSAGES_LOAD_NEXT_PAGE")<
  LoadMessagesPage,
  MessagesPage<{ readonly next?: string }>,
  MessagesPageFailure
>();
/** the newer ones */
export const loadPreviousPageMessages = asyncAction("MESSAGES_LOAD_PREVIOUS_PAGE")<
  LoadMessagesPage,
  MessagesPage<{ readonly previous?: string }>,
  MessagesPageFailure
>();

interface OfMessage {
  readonly id: string;
}
interface MessageFailure extends OfMessage {
  readonly error: Error;
}

export const loadMessageById = asyncAction("MESSAGE_BY_ID_LOAD")<
  OfMessage,
  UIMessage,
  MessageFailure
>();
export const loadMessageDetails = asyncAction("MESSAGE_DETAILS_LOAD")<
  OfMessage,
  UIMessageDetails,
  MessageFailure
>();
/** how `loadMessageDetails` fails for a message that the backend doesn't have */
export const noMessage = new Error("response status 404");
/** It was listed, and the backend doesn't have it any more. */
export const messageWithdrawn = createAction<OfMessage>("MESSAGE_WITHDRAWN");
export const loadThirdPartyMessage = asyncAction("THIRD_PARTY_MESSAGE_LOAD")<
  OfMessage & { readonly serviceId: string; readonly tag: string },
  OfMessage & { readonly content: ThirdPartyMessageWithContent },
  MessageFailure
>();

export type MessageStatusUpdate =
  | { readonly tag: "reading" }
  | { readonly tag: "archiving" | "bulk"; readonly isArchived: boolean };

export interface UpsertMessageStatus {
  /** as it was before the change */
  readonly message: UIMessage;
  readonly update: MessageStatusUpdate;
}

export const upsertMessageStatusAttributes = asyncAction("UPSERT_MESSAGE_STATUS_ATTRIBUTES")<
  UpsertMessageStatus,
  UpsertMessageStatus,
  { readonly error: Error; readonly payload: UpsertMessageStatus }
>();

export const setShownMessageCategoryAction = createAction<MessageListCategory>(
  "SET_SHOWN_MESSAGE_CATEGORY"
);
export const requestAutomaticMessagesRefresh = createAction<MessageListCategory>(
  "REQUEST_AUOMATIC_MESSAGE_REFRESH"
);

// opening a message

export interface OpenMessage {
  readonly messageId: string;
  readonly fromPushNotification: boolean;
}

export type MessageGetStatusFailurePhase =
  | "paginatedMessage"
  | "serviceDetails"
  | "messageDetails"
  | "preconditions"
  | "thirdPartyMessageDetails"
  | "readStatusUpdate";

/** What decides how a message is shown. */
export interface MessageGetStatusSuccess {
  readonly containsAttachments: boolean;
  /** absent for a legal notification */
  readonly containsPayment?: boolean;
  readonly euCovidCerficateAuthCode?: string;
  /** the message was unread */
  readonly firstTimeOpening: boolean;
  readonly hasRemoteContent: boolean;
  readonly isKorvelMessage: boolean;
  readonly messageId: string;
  readonly organizationFiscalCode?: string;
  readonly organizationName?: string;
  readonly serviceId: string;
  readonly serviceName?: string;
}

export const getMessageDataAction = asyncAction("GET_MESSAGE_DATA")<
  OpenMessage,
  MessageGetStatusSuccess,
  {
    readonly messageId: string;
    readonly phase: MessageGetStatusFailurePhase;
    readonly blockedFromPushNotificationOpt?: boolean;
    /** it was listed, and there is nothing to be had of it any more */
    readonly isWithdrawn?: boolean;
  }
>();
export const resetGetMessageDataAction = createAction("GET_MESSAGE_DATA_RESET_REQUEST");
export const cancelGetMessageDataAction = createAction("GET_MESSAGE_DATA_CANCEL_REQUEST");

// attachments

export interface MessageAttachmentOf {
  readonly messageId: string;
  readonly attachment: ThirdPartyAttachment;
}
export interface DownloadedAttachment extends MessageAttachmentOf {
  readonly path: string;
}

export const downloadAttachment = asyncAction("DOWNLOAD_ATTACHMENT")<
  MessageAttachmentOf & { readonly skipMixpanelTrackingOnFailure?: boolean },
  DownloadedAttachment,
  MessageAttachmentOf & { readonly error: Error },
  MessageAttachmentOf
>();
interface LeftAttachments {
  readonly messageId: string;
  /** without them all of the message */
  readonly ids?: ReadonlyArray<string>;
}
/** Ends the download under way if it is of one of these. Without any it ends whatever is under way. */
export const cancelPreviousAttachmentDownload = createAction<LeftAttachments | undefined>(
  "CANCEL_PREVIOUS_ATTACHMENT_DOWNLOAD"
);
/** Its preview opens. */
export const openAttachment = createAction<DownloadedAttachment>("OPEN_ATTACHMENT");
export const clearRequestedAttachmentDownload = createAction("CLEAR_REQUESTED_ATTACHMNET_DOWNLOAD");
export const removeCachedAttachment = createAction<
  MessageAttachmentOf & { readonly path: string | undefined }
>("REMOVE_CACHED_ATTACHMENT");

// notices to pay

export interface PaymentOfMessage {
  readonly messageId: string;
  /** the notice: 29 digits */
  readonly paymentId: string;
  readonly serviceId: string;
  /** what is known is checked once more, without the citizen's doing: nothing to record */
  readonly isRepeated?: boolean;
}

export const updatePaymentForMessage = asyncAction("UPDATE_PAYMENT_FOR_MESSAGE")<
  PaymentOfMessage,
  PaymentOfMessage & { readonly paymentData: PaymentRequestsGetResponse },
  PaymentOfMessage & { readonly details: Detail_v2Enum },
  ReadonlyArray<PaymentOfMessage>
>();
export const cancelQueuedPaymentUpdates = createAction("CANCEL_QUEUED_PAYMENT_UPDATES");
export const startPaymentStatusTracking = createAction("MESSAGES_START_TRACKING_PAYMENT_STATUS");
export const cancelPaymentStatusTracking = createAction("MESSAGES_CANCEL_PAYMENT_STATUS_TRACKING");
export const addUserSelectedPaymentRptId = createAction(
  "MESSAGES_ADD_USER_SELECTED_PAYMENT_RPTID",
  (paymentId: string) => ({ payload: { paymentId } })
);
