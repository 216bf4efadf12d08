/** Moves the selected messages to the archive and back, one after the other. */
import type { Action } from "@reduxjs/toolkit";
import { put, select, take } from "typed-redux-saga";
import * as pot from "@/core/pot";
import { trackArchivedRestoredMessages } from "@/features/messages/analytics";
import {
  isArchivingInProcessingModeSelector,
  nextQueuedMessageDataUncachedSelector
} from "@/features/messages/store/archiving";
import {
  interruptMessageArchivingProcessingAction,
  removeScheduledMessageArchivingAction,
  resetMessageArchivingAction
} from "@/features/messages/store/archivingActions";
import { upsertMessageStatusAttributes } from "@/features/messages/store/messagesActions";
import {
  isAnyListAwaitedSelector,
  paginatedMessageFromIdForCategorySelector
} from "@/features/messages/store/paginated";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import { I18n } from "@/i18n/engine";
import { isEndOfStatusChange } from "./status";

export const archivingFailure = () =>
  interruptMessageArchivingProcessingAction({
    type: "error",
    reason: I18n.t("messages.operations.generic.failure")
  });

export function* handleMessageArchivingRestoring() {
  // What a list under way brings may be older than the moves: a moved message would stand in no list, or in both.
  while (yield* select(isAnyListAwaitedSelector)) {
    yield* take();
  }
  if (!(yield* select(isArchivingInProcessingModeSelector))) {
    return;
  }
  let archived = 0;
  let restored = 0;
  while (true) {
    const queued = yield* select(nextQueuedMessageDataUncachedSelector);
    if (!queued) {
      break;
    }
    const { messageId, archiving } = queued;
    const listed = yield* select(
      paginatedMessageFromIdForCategorySelector,
      messageId,
      archiving ? "INBOX" : "ARCHIVE"
    );
    // a reload takes later pages off the list, not what was selected on them
    const message = listed ?? pot.toUndefined(yield* select(getPaginatedMessageById, messageId));
    if (message) {
      const move = { message, update: { tag: "archiving", isArchived: archiving } } as const;
      yield* put(upsertMessageStatusAttributes.request(move));
      const isMoveEnd = isEndOfStatusChange(move);
      const end: Action = yield* take(
        (action: Action) => resetMessageArchivingAction.match(action) || isMoveEnd(action)
      );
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
