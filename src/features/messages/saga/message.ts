/** Loads one message: its record, and its text. */
import type { BackendClient } from "@/api/backend/client";
import {
  trackLoadMessageByIdFailure,
  trackLoadMessageDetailsFailure
} from "@/features/messages/analytics";
import { toUIMessage, toUIMessageDetails } from "@/features/messages/store/message";
import { loadMessageById, loadMessageDetails } from "@/features/messages/store/messagesActions";
import { request } from "./request";

type GetMessage = BackendClient["getMessage"];

export function* handleLoadMessageById(
  getMessage: GetMessage,
  action: ReturnType<typeof loadMessageById.request>
) {
  const { id } = action.payload;
  yield* request(action, {
    ask: () => getMessage({ id, public_message: true }),
    success: message => loadMessageById.success(toUIMessage(message)),
    failure: error => loadMessageById.failure({ id, error }),
    track: trackLoadMessageByIdFailure
  });
}

export function* handleLoadMessageDetails(
  getMessage: GetMessage,
  action: ReturnType<typeof loadMessageDetails.request>
) {
  const { id } = action.payload;
  yield* request(action, {
    ask: () => getMessage({ id }),
    success: message => loadMessageDetails.success(toUIMessageDetails(message)),
    failure: error => loadMessageDetails.failure({ id, error }),
    track: trackLoadMessageDetailsFailure
  });
}
