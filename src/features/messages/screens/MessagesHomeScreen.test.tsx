import { act } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import { openScreen } from "@/../tests/openScreen";
import { CreatedMessageWithContentAndAttachments } from "@/api/backend/messages";
import { toUIMessage } from "@/features/messages/store/message";
import { loadMessageById } from "@/features/messages/store/messagesActions";
import { preconditionsMessageIdSelector } from "@/features/messages/store/preconditions";
import {
  retrievingDataPreconditionStatusAction,
  scheduledPreconditionStatusAction,
  toRetrievingDataPayload,
  toScheduledPayload
} from "@/features/messages/store/preconditionsActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { MessagesHomeScreen } from "./MessagesHomeScreen";

it("asks about the message whose notification was tapped while another one's sheet still closes", async () => {
  const message = CreatedMessageWithContentAndAttachments.decode({
    id: "second",
    fiscal_code: "RSSMRA85D52H501P",
    created_at: "2026-05-20T10:00:00.000Z",
    sender_service_id: "s1",
    has_precondition: true,
    content: { subject: "Una comunicazione a valore legale", markdown: "a".repeat(80) }
  });
  if (E.isLeft(message)) {
    throw new Error("The message is refused");
  }
  const { store } = openScreen(
    { [MESSAGES_ROUTES.MESSAGES_HOME]: MessagesHomeScreen },
    {
      params: { messageId: "second" },
      earlier: [
        loadMessageById.success(toUIMessage(message.right)),
        scheduledPreconditionStatusAction(toScheduledPayload("first", "KORVEL")),
        retrievingDataPreconditionStatusAction(toRetrievingDataPayload())
      ]
    }
  );
  await act(async () => undefined);
  expect(preconditionsMessageIdSelector(store.getState())).toBe("second");
});
