/** Moves the selected messages to the archive and back, one after the other. */
import type { Action } from "@reduxjs/toolkit";
import { put, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { trackArchivedRestoredMessages } from "@/features/messages/analytics";
import {
  isArchivingInProcessingModeSelector,
  nextQueuedMessageDataUncachedSelector,
  queuedMessagesSelector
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
import { keepForNextLogin } from "@/session/saga/refreshApiCall";
import { isEndOfStatusChange } from "./status";

export const archivingFailure = () =>
  interruptMessageArchivingProcessingAction({
    type: "error",
    reason: I18n.t("messages.operations.generic.failure")
  });

type Move = ReturnType<typeof upsertMessageStatusAttributes.request>;

const selectedMoves = (state: GlobalState): ReadonlyArray<readonly [id: string, move: Move]> =>
  queuedMessagesSelector(state).flatMap(({ messageId, archiving }) => {
    const list = archiving ? "INBOX" : "ARCHIVE";
    const message =
      paginatedMessageFromIdForCategorySelector(state, messageId, list) ??
      // a reload takes later pages off the list, not what was selected on them
      pot.toUndefined(getPaginatedMessageById(state, messageId));
    const update = { tag: "archiving", isArchived: archiving } as const;
    return message ? [[messageId, upsertMessageStatusAttributes.request({ message, update })]] : [];
  });

/** Takes from `moves` what is done. */
function* moveSelected(moves: Map<string, Move>) {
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
    const move = moves.get(messageId);
    if (move) {
      yield* put(move);
      const isMoveEnd = isEndOfStatusChange(move.payload);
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
      moves.delete(messageId);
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

export function* handleMessageArchivingRestoring() {
  // the session's end empties the selection before it ends the run
  const moves = new Map(yield* select(selectedMoves));
  try {
    yield* moveSelected(moves);
  } finally {
    yield* keepForNextLogin(moves.values());
  }
}
