/** Loads one message: its record, and its text. */
import {
  trackLoadMessageByIdFailure,
  trackLoadMessageDetailsFailure
} from "@/features/messages/analytics";
import { toUIMessage, toUIMessageDetails } from "@/features/messages/store/message";
import {
  loadMessageById,
  loadMessageDetails,
  noMessage
} from "@/features/messages/store/messagesActions";
import type { Session } from "@/session/session";
import { request } from "./request";

export function* handleLoadMessageById(
  session: Session,
  action: ReturnType<typeof loadMessageById.request>
) {
  const { id } = action.payload;
  yield* request(session, action, () => session.client.getMessage({ id, public_message: true }), {
    answers: { 200: message => loadMessageById.success(toUIMessage(message)) },
    failure: error => loadMessageById.failure({ id, error }),
    track: trackLoadMessageByIdFailure
  });
}

export function* handleLoadMessageDetails(
  session: Session,
  action: ReturnType<typeof loadMessageDetails.request>
) {
  const { id } = action.payload;
  yield* request(session, action, () => session.client.getMessage({ id }), {
    answers: {
      200: message => loadMessageDetails.success(toUIMessageDetails(message)),
      404: () => {
        throw noMessage;
      }
    },
    failure: error => loadMessageDetails.failure({ id, error }),
    track: trackLoadMessageDetailsFailure
  });
}
