/** Tells the backend that a message was read, archived or taken back from the archive. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type { MessageStatusChange } from "@/api/backend/client";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { trackUpsertMessageStatusAttributesFailure } from "@/features/messages/analytics";
import type { BackendMessage } from "@/features/messages/store/message";
import {
  type MessageStatusUpdate,
  type UpsertMessageStatus,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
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

const holds = ({ is_read, is_archived }: BackendMessage, update: MessageStatusUpdate) =>
  (update.tag === "archiving" || is_read === true) &&
  (update.tag === "reading" || is_archived === update.isArchived);

/** What was sent is told as it ends, also when the citizen has called off the moves that were to follow. */
export function* handleUpsertMessageStatusAttributes(session: Session, action: UpsertRequest) {
  const { payload } = action;
  const { update } = payload;
  const { id } = payload.message;
  yield* request(
    session,
    action,
    () => session.client.upsertMessageStatusAttributes({ id, body: validatePayload(update) }),
    {
      answers: { 200: () => upsertMessageStatusAttributes.success(payload) },
      failure: error => upsertMessageStatusAttributes.failure({ error, payload }),
      track: trackUpsertMessageStatusAttributesFailure,
      *ifLost(lost) {
        const ask = () => session.client.getMessage({ id, public_message: true });
        const answer = yield* askWhatHolds(() => withRefreshApiCall(session, ask), lost);
        const isDone =
          answer &&
          E.isRight(answer) &&
          answer.right.status === 200 &&
          holds(answer.right.value, update);
        return isDone ? upsertMessageStatusAttributes.success(payload) : undefined;
      }
    }
  );
}

/** Tells the answer to one change from those to others, which may be under way at the same time. */
export const isEndOfStatusChange =
  (change: UpsertMessageStatus) =>
  (action: Action): boolean => {
    const { success, failure } = upsertMessageStatusAttributes;
    return (
      (success.match(action) && action.payload === change) ||
      (failure.match(action) && action.payload.payload === change)
    );
  };
