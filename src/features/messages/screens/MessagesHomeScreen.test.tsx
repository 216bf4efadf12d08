import { act } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import { openScreen } from "@/../tests/openScreen";
import { CreatedMessageWithContentAndAttachments } from "@/api/backend/messages";
import { applicationChangeState } from "@/app/store/applicationActions";
import { toUIMessage } from "@/features/messages/store/message";
import {
  loadMessageById,
  loadPreviousPageMessages,
  reloadAllMessages
} from "@/features/messages/store/messagesActions";
import { preconditionsMessageIdSelector } from "@/features/messages/store/preconditions";
import {
  retrievingDataPreconditionStatusAction,
  scheduledPreconditionStatusAction,
  toRetrievingDataPayload,
  toScheduledPayload
} from "@/features/messages/store/preconditionsActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { MessagesHomeScreen } from "./MessagesHomeScreen";

afterEach(() => jest.useRealTimers());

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

it("looks for newer messages whenever the citizen comes back to the app, and again if that fails", async () => {
  jest.useFakeTimers();
  const filter = {};
  const { dispatch, count } = openScreen(
    { [MESSAGES_ROUTES.MESSAGES_HOME]: MessagesHomeScreen },
    {
      earlier: [
        applicationChangeState("active"),
        reloadAllMessages.success({
          messages: [],
          pagination: { previous: "newest" },
          filter,
          fromUserAction: false
        })
      ]
    }
  );
  const asked = async (ms: number) => {
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return count(loadPreviousPageMessages.request);
  };
  expect(await asked(3_600_000)).toBe(0);
  await dispatch(applicationChangeState("background"));
  await dispatch(applicationChangeState("active"));
  await dispatch(identificationRequest());
  expect(await asked(1000)).toBe(0);
  await dispatch(identificationSuccess({ isBiometric: false }));
  expect(await asked(1000)).toBe(1);
  await dispatch(loadPreviousPageMessages.failure({ error: new Error("no answer"), filter }));
  expect(await asked(10_000)).toBe(2);
});
