/** Every message that was ever listed or loaded since the start. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { clearCache } from "@/features/profile/store/profileActions";
import type { UIMessage } from "./message";
import {
  loadMessageById,
  loadNextPageMessages,
  loadPreviousPageMessages,
  reloadAllMessages,
  type UpsertMessageStatus,
  upsertMessageStatusAttributes
} from "./messagesActions";
import { emptyMessageTable, type MessageTable, readTable, writeTable } from "./messageTable";

type MessagePot = pot.Pot<UIMessage, Error>;
type PaginatedByIdState = MessageTable<MessagePot>;

/**
 * The tag names what changes: "archiving" leaves isRead as it was, "reading" leaves isArchived,
 * and with another tag both are set. A status change can turn isRead to true but never back to
 * false.
 */
export const withStatus = (message: UIMessage, { update }: UpsertMessageStatus): UIMessage => ({
  ...message,
  isArchived: update.tag === "reading" ? message.isArchived : update.isArchived,
  isRead: update.tag === "archiving" ? message.isRead : true
});

export const paginatedByIdReducer = (
  state: PaginatedByIdState = emptyMessageTable,
  action: Action
): PaginatedByIdState => {
  // An id without an entry starts from pot.none, so the function given always gets a pot.
  const write = (id: string, by: (message: MessagePot) => MessagePot) =>
    writeTable(state, [[id, by(readTable(state, id) ?? pot.none)]]);

  if (
    reloadAllMessages.success.match(action) ||
    loadNextPageMessages.success.match(action) ||
    loadPreviousPageMessages.success.match(action)
  ) {
    const { messages } = action.payload;
    // A listed message replaces its pot whole, which ends a loading or error mark left there by a
    // single load.
    return writeTable(
      state,
      messages.map(message => [message.id, pot.some(message)])
    );
  }
  if (loadMessageById.request.match(action)) {
    return write(action.payload.id, pot.toLoading);
  }
  if (loadMessageById.success.match(action)) {
    return write(action.payload.id, () => pot.some(action.payload));
  }
  if (loadMessageById.failure.match(action)) {
    const { id, error } = action.payload;
    return write(id, message => pot.toError(message, error));
  }
  // The change is applied to the message in the table; the one in the payload serves only when no
  // value is known. If the table has it archived and the payload's older copy doesn't, a "reading"
  // change leaves it archived.
  if (upsertMessageStatusAttributes.success.match(action)) {
    const { payload } = action;
    // another change may have been confirmed since this one was asked for
    return write(payload.message.id, known =>
      pot.some(withStatus(pot.getOrElse(known, payload.message), payload))
    );
  }
  return clearCache.match(action) ? emptyMessageTable : state;
};

/**
 * A missing entry reads as pot.none, so callers needn't handle undefined.
 */
export const getPaginatedMessageById = (state: GlobalState, id: string): MessagePot =>
  readTable(state.entities.messages.paginatedById, id) ?? pot.none;

export const getServiceByMessageId = (state: GlobalState, id: string): string | undefined =>
  pot.toUndefined(getPaginatedMessageById(state, id))?.serviceId;
