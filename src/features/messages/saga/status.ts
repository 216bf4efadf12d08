/** Tells the backend that a message was read, archived or taken back from the archive. */
import type { Action } from "@reduxjs/toolkit";
import { call, cancelled, put, race, take } from "typed-redux-saga";
import type { MessageStatusChange } from "@/api/backend/client";
import { trackUpsertMessageStatusAttributesFailure } from "@/features/messages/analytics";
import { resetMessageArchivingAction } from "@/features/messages/store/archivingActions";
import {
  type MessageStatusUpdate,
  type UpsertMessageStatus,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import type { Session } from "@/session/session";
import { request } from "./request";

type UpsertRequest = ReturnType<typeof upsertMessageStatusAttributes.request>;

const validatePayload = (update: MessageStatusUpdate): MessageStatusChange => {
  switch (update.tag) {
    case "reading":
      return { change_type: "reading", is_read: true };
    case "archiving":
      return { change_type: "archiving", is_archived: update.isArchived };
    case "bulk":
      return { change_type: "bulk", is_read: true, is_archived: update.isArchived };
    default:
      throw new TypeError("invalid payload");
  }
};

export function* handleUpsertMessageStatusAttributes(session: Session, action: UpsertRequest) {
  const { payload } = action;
  const failure = (error: Error) => upsertMessageStatusAttributes.failure({ error, payload });
  try {
    yield* request(
      session,
      action,
      () =>
        session.client.upsertMessageStatusAttributes({
          id: payload.message.id,
          body: validatePayload(payload.update)
        }),
      {
        answers: { 200: () => upsertMessageStatusAttributes.success(payload) },
        failure,
        track: trackUpsertMessageStatusAttributesFailure
      }
    );
  } finally {
    if (yield* cancelled()) {
      // the lists already show the change
      yield* put(failure(new Error("Cancelled")));
    }
  }
}

/** Tells the answer to one change from those to others, which may be under way at the same time. */
export const isEndOfStatusChange =
  (messageId: string, tag: MessageStatusUpdate["tag"]) =>
  (action: Action): boolean => {
    const { success, failure } = upsertMessageStatusAttributes;
    const isChange = ({ message, update }: UpsertMessageStatus) =>
      message.id === messageId && update.tag === tag;
    return (
      (success.match(action) && isChange(action.payload)) ||
      (failure.match(action) && isChange(action.payload.payload))
    );
  };

/** The citizen can call off the moves that are under way, but not that a message was read. */
export function* raceUpsertMessageStatusAttributes(session: Session, action: UpsertRequest) {
  const change = call(handleUpsertMessageStatusAttributes, session, action);
  if (action.payload.update.tag === "archiving") {
    yield* race({ change, reset: take(resetMessageArchivingAction) });
  } else {
    yield* change;
  }
}
