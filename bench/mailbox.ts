/** A long inbox, loaded page by page as the app does. */
import { isLeft } from "fp-ts/Either";
import { EnrichedMessage } from "@/api/backend/messages";
import { toUIMessage } from "@/features/messages/store/message";
import { type MessagesState, messagesReducer } from "@/features/messages/store/messages";
import { loadNextPageMessages } from "@/features/messages/store/messagesActions";

const PAGE_SIZE = 100;
/** of the longest inbox that is measured */
const PAGES = 100;

/** Greater for newer messages, and otherwise as scattered as the backend's. */
const idOf = (age: number) => {
  const scattered = Math.imul(age + 1, 0x9e3779b1) >>> 0;
  return `01HZ${String(PAGES * PAGE_SIZE - age).padStart(8, "0")}${scattered.toString(32).toUpperCase().padStart(14, "0")}`;
};

const messageOf = (age: number) => ({
  id: idOf(age),
  fiscal_code: "RSSMRA80A01H501U",
  created_at: new Date(1.7e12 - age * 1e6).toISOString(),
  sender_service_id: `service${age % 40}`,
  service_name: `Anagrafe e stato civile ${age % 40}`,
  organization_name: `Comune di Città ${age % 90}`,
  organization_fiscal_code: "00000000001",
  message_title: `Il tuo certificato numero ${age} è pronto`,
  is_read: age % 2 === 0
});

/** What the backend answers for a page, counted from 1. */
export const answerOf = (page: number): ReadonlyArray<unknown> =>
  Array.from({ length: PAGE_SIZE }, (_, at) => messageOf((page - 1) * PAGE_SIZE + at));

const decoded = (answered: unknown) => {
  const message = EnrichedMessage.decode(answered);
  if (isLeft(message)) {
    throw new Error("A message to measure is refused.");
  }
  return toUIMessage(message.right);
};

/** All that the app does with the answer before it draws. */
export const takeIn = (state: MessagesState, answer: ReadonlyArray<unknown>): MessagesState => {
  const messages = answer.map(decoded);
  return messagesReducer(
    state,
    loadNextPageMessages.success({
      messages,
      pagination: { next: messages.at(-1)?.id },
      filter: {},
      fromUserAction: true
    })
  );
};

export const loadPages = (count: number): MessagesState => {
  let state = messagesReducer(undefined, { type: "" });
  for (let page = 1; page <= count; page++) {
    state = takeIn(state, answerOf(page));
  }
  return state;
};
