/** Moves the selected messages to the archive and back, one after the other. */
import type { Action } from "@reduxjs/toolkit";
import { put, select, take } from "typed-redux-saga";
import { trackArchivedRestoredMessages } from "@/features/messages/analytics";
import { nextQueuedMessageDataUncachedSelector } from "@/features/messages/store/archiving";
import {
  interruptMessageArchivingProcessingAction,
  removeScheduledMessageArchivingAction,
  resetMessageArchivingAction
} from "@/features/messages/store/archivingActions";
import {
  type UpsertMessageStatus,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import { paginatedMessageFromIdForCategorySelector } from "@/features/messages/store/paginated";
import { I18n } from "@/i18n/engine";

export const archivingFailure = () =>
  interruptMessageArchivingProcessingAction({
    type: "error",
    reason: I18n.t("messages.operations.generic.failure")
  });

/** Other messages are marked as read meanwhile: only this move's own answer counts. */
const isEndOf = (messageId: string) => {
  const isMove = ({ message, update }: UpsertMessageStatus) =>
    message.id === messageId && update.tag === "archiving";
  return (action: Action): boolean =>
    resetMessageArchivingAction.match(action) ||
    (upsertMessageStatusAttributes.success.match(action) && isMove(action.payload)) ||
    (upsertMessageStatusAttributes.failure.match(action) && isMove(action.payload.payload));
};

export function* handleMessageArchivingRestoring() {
  let archived = 0;
  let restored = 0;
  while (true) {
    const queued = yield* select(nextQueuedMessageDataUncachedSelector);
    if (!queued) {
      break;
    }
    const { messageId, archiving } = queued;
    const message = yield* select(
      paginatedMessageFromIdForCategorySelector,
      messageId,
      archiving ? "INBOX" : "ARCHIVE"
    );
    if (message) {
      yield* put(
        upsertMessageStatusAttributes.request({
          message,
          update: { tag: "archiving", isArchived: archiving }
        })
      );
      const end: Action = yield* take(isEndOf(messageId));
      if (resetMessageArchivingAction.match(end)) {
        return;
      }
      if (upsertMessageStatusAttributes.failure.match(end)) {
        yield* put(archivingFailure());
        return;
      }
      archived += archiving ? 1 : 0;
      restored += archiving ? 0 : 1;
    }
    yield* put(removeScheduledMessageArchivingAction({ messageId, fromInboxToArchive: archiving }));
  }
  if (archived > 0) {
    trackArchivedRestoredMessages(true, archived);
  }
  if (restored > 0) {
    trackArchivedRestoredMessages(false, restored);
  }
  yield* put(
    resetMessageArchivingAction({
      type: "success",
      reason: I18n.t("messages.operations.generic.success")
    })
  );
}
