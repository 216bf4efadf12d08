/** The attachments that were fetched to the phone, and the one that the citizen waits for. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { type KeyedPots, readPot, toError, toLoading, toNone, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import {
  cancelPreviousAttachmentDownload,
  clearRequestedAttachmentDownload,
  type DownloadedAttachment,
  downloadAttachment,
  loadThirdPartyMessage,
  type MessageAttachmentOf,
  openAttachment,
  removeCachedAttachment
} from "./messagesActions";

/**
 * The message id is left out because it is already the key under which the download is kept.
 */
type Download = Pick<DownloadedAttachment, "attachment" | "path">;
type DownloadsOfMessage = KeyedPots<Download, Error>;

interface DownloadsState {
  /** by message id, then by attachment id */
  readonly byMessageId: Readonly<Record<string, DownloadsOfMessage>>;
  /**
   * Only one is awaited at a time: a new request replaces it, while the pot of the earlier
   * attachment stays as it was. Success and failure leave it set, so that a screen can still tell
   * whether the result is the one it waits for.
   */
  readonly requestedDownload?: { readonly messageId: string; readonly attachmentId: string };
  /** as it was pressed: its sender may replace it before its preview stands */
  readonly opened?: DownloadedAttachment;
}

const initialState: DownloadsState = { byMessageId: {} };
const noDownloads: DownloadsOfMessage = {};

/**
 * Attachment ids are compared only within their message, so the same id in two messages isn't
 * confused. With nothing requested the first comparison already fails.
 */
const isRequested = (
  { requestedDownload }: DownloadsState,
  messageId: string,
  attachmentId: string
) => requestedDownload?.messageId === messageId && requestedDownload.attachmentId === attachmentId;

/** Whether the citizen has gone on from an attachment that they have asked for. */
export const isCalledOff =
  (messageId: string, attachmentId: string) =>
  (action: Action): boolean => {
    if (!cancelPreviousAttachmentDownload.match(action)) {
      return false;
    }
    const { payload: left } = action;
    // No payload means that everything is left. With one the message must match, and missing ids
    // stand for all of its attachments: { messageId: "m", ids: ["a"] } calls off "a" of "m" but
    // not "b", { messageId: "m" } calls off both, and an empty list calls off none.
    return !left || (left.messageId === messageId && (left.ids?.includes(attachmentId) ?? true));
  };

/** What the sender has replaced has the same id. The one that the citizen waits for still opens. */
const withoutFinished = (state: DownloadsState, messageId: string): DownloadsState => {
  const downloads = Object.entries(state.byMessageId[messageId] ?? noDownloads);
  // Failed downloads go as well as completed ones. With "a" loading, "b" done, and "c" done and
  // requested, "a" and "c" are kept.
  const kept = downloads.filter(
    ([id, download]) => pot.isLoading(download) || isRequested(state, messageId, id)
  );
  // The filter only removes, so equal lengths mean that nothing was dropped. The same state is
  // then returned, and nobody sees a change. This also covers a message without downloads.
  return kept.length === downloads.length
    ? state
    : {
        ...state,
        byMessageId: { ...state.byMessageId, [messageId]: Object.fromEntries(kept) }
      };
};

export const downloadsReducer = (
  state: DownloadsState = initialState,
  action: Action
): DownloadsState => {
  // Applies a pot function to one attachment and copies only the path that leads to it; the
  // downloads of other messages keep their references.
  const change = (
    { messageId, attachment }: MessageAttachmentOf,
    by: (id: string, downloads: DownloadsOfMessage) => DownloadsOfMessage
  ): DownloadsState => ({
    ...state,
    byMessageId: {
      ...state.byMessageId,
      [messageId]: by(attachment.id, state.byMessageId[messageId] ?? noDownloads)
    }
  });

  if (downloadAttachment.request.match(action)) {
    const { messageId, attachment } = action.payload;
    // The spread brings along the earlier requestedDownload, so the new one has to come after it.
    return {
      ...change(action.payload, toLoading),
      requestedDownload: { messageId, attachmentId: attachment.id }
    };
  }
  if (downloadAttachment.success.match(action)) {
    const { attachment, path } = action.payload;
    return change(action.payload, (id, downloads) => toSome(id, downloads, { attachment, path }));
  }
  if (downloadAttachment.failure.match(action)) {
    const { error } = action.payload;
    // The request stays set, which hasErrorOccourredOnRequestedDownloadSelector needs to report
    // the failure.
    return change(action.payload, (id, downloads) => toError(id, downloads, error));
  }
  if (downloadAttachment.cancel.match(action)) {
    const { messageId, attachment } = action.payload;
    const changed = change(action.payload, toNone);
    // Cancelling "a" while "b" is awaited must not end the wait for "b".
    return isRequested(state, messageId, attachment.id)
      ? { ...changed, requestedDownload: undefined }
      : changed;
  }
  if (openAttachment.match(action)) {
    // Kept apart from the pots, so it survives when withoutFinished drops the pot of the same
    // attachment.
    return { ...state, opened: action.payload };
  }
  if (removeCachedAttachment.match(action)) {
    return change(action.payload, toNone);
  }
  if (loadThirdPartyMessage.success.match(action)) {
    return withoutFinished(state, action.payload.id);
  }
  const { requestedDownload } = state;
  // Only the waiting ends here; the pot is left as it is. With nothing requested this is undefined
  // and the state comes back unchanged.
  const isOver =
    requestedDownload &&
    (clearRequestedAttachmentDownload.match(action) ||
      // it may have come while another screen lay over its row
      isCalledOff(requestedDownload.messageId, requestedDownload.attachmentId)(action));
  return isOver ? { ...state, requestedDownload: undefined } : state;
};

const downloadsSelector = ({ entities }: GlobalState) => entities.messages.downloads;
const downloadSelector = (state: GlobalState, messageId: string, attachmentId: string) =>
  readPot(attachmentId, downloadsSelector(state).byMessageId[messageId] ?? noDownloads);

export const isRequestedAttachmentDownloadSelector = (
  state: GlobalState,
  messageId: string,
  attachmentId: string
) => isRequested(downloadsSelector(state), messageId, attachmentId);

export const isDownloadingMessageAttachmentSelector = (
  state: GlobalState,
  messageId: string,
  attachmentId: string
) => pot.isLoading(downloadSelector(state, messageId, attachmentId));

/**
 * Both must hold: once the citizen has asked for "b", an earlier failure of "a" is no longer
 * reported here, though attachmentDownloadErrorSelector still gives it.
 */
export const hasErrorOccourredOnRequestedDownloadSelector = (
  state: GlobalState,
  messageId: string,
  attachmentId: string
) =>
  isRequestedAttachmentDownloadSelector(state, messageId, attachmentId) &&
  pot.isError(downloadSelector(state, messageId, attachmentId));

export const attachmentDownloadErrorSelector = (
  state: GlobalState,
  messageId: string,
  attachmentId: string
) => {
  const download = downloadSelector(state, messageId, attachmentId);
  return pot.isError(download) ? download.error : undefined;
};

export const downloadedMessageAttachmentSelector = (
  state: GlobalState,
  messageId: string,
  attachmentId: string
) => pot.toUndefined(downloadSelector(state, messageId, attachmentId));

/** for its preview */
export const openedAttachmentSelector = (
  state: GlobalState,
  messageId: string,
  attachmentId: string
): Download | undefined => {
  const { opened } = downloadsSelector(state);
  // The pot comes first, and the opened attachment steps in when the pot has no value any more. As
  // there is a single opened one for all messages, both ids are compared before it is used.
  return (
    downloadedMessageAttachmentSelector(state, messageId, attachmentId) ??
    (opened?.messageId === messageId && opened.attachment.id === attachmentId ? opened : undefined)
  );
};
