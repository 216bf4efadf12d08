/*
 * Runs actions through the whole root reducer and asks the selectors what is left, so the branches
 * of the message store are tested together with their readers. The fixtures start in the shape
 * that the backend sends, pass its decoders and are then converted as loaded messages would be.
 * Each case folds its actions in order, from the initial state or from one already loaded, so the
 * order of the arguments is the order of events.
 */
import type { Action } from "@reduxjs/toolkit";
import { isRight } from "fp-ts/Either";
import {
  CreatedMessageWithContentAndAttachments,
  ThirdPartyMessageWithContent
} from "@/api/backend/messages";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { clearCache } from "@/features/profile/store/profileActions";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import { toggleScheduledMessageArchivingAction } from "./archivingActions";
import { messageDetailsByIdSelector } from "./details";
import { toUIMessage, toUIMessageDetails } from "./message";
import {
  messageSuccessDataSelector,
  showSpinnerFromMessageGetStatusSelector
} from "./messageGetStatus";
import {
  addUserSelectedPaymentRptId,
  getMessageDataAction,
  loadMessageById,
  loadMessageDetails,
  loadThirdPartyMessage,
  reloadAllMessages,
  updatePaymentForMessage,
  upsertMessageStatusAttributes
} from "./messagesActions";
import { getPaginatedMessageById } from "./paginatedById";
import {
  isUserSelectedPaymentSelector,
  paymentExpirationBannerStateSelector,
  paymentsButtonStateSelector
} from "./payments";
import {
  messageMarkdownSelector,
  messageTitleSelector,
  missingContentSelector
} from "./thirdParty";

/**
 * Its length matters, as its own words say: a text under eighty characters would be refused. Upper
 * case keeps the length, so the variant used as the sender's text is valid as well.
 */
const markdown =
  "Il testo del messaggio deve essere lungo almeno ottanta caratteri per essere valido.";
/**
 * Dates are strings here, as in the JSON of a response.
 */
const wire = (id: string) => ({
  id,
  fiscal_code: "RSSMRA80A01H501U",
  created_at: "2024-05-01T10:00:00.000Z",
  sender_service_id: "service",
  content: {
    subject: "Un avviso da pagare",
    markdown,
    due_date: "2024-06-01T10:00:00.000Z",
    payment_data: {
      amount: 100,
      notice_number: "002000000000000000",
      payee: { fiscal_code: "00000000001" }
    }
  }
});
/**
 * The payee's 11 digits "00000000001" followed by the 18 of the notice number
 * "002000000000000000", 29 in all, as getRptIdStringFromPaymentData joins them.
 */
const rptId = "00000000001002000000000000000";

/**
 * The given content is laid over the default one field by field, so a case names only what it
 * changes.
 */
const messageOf = (id: string, content: object = {}) => {
  const decoded = CreatedMessageWithContentAndAttachments.decode({
    ...wire(id),
    content: { ...wire(id).content, ...content }
  });
  // A fixture that doesn't decode stops the test here, instead of showing up later as a puzzling
  // assertion.
  if (!isRight(decoded)) {
    throw new Error("The message is refused");
  }
  return decoded.right;
};
const contentOf = (id: string, details: Record<string, string>) => {
  const decoded = ThirdPartyMessageWithContent.decode({
    ...wire(id),
    third_party_message: { details }
  });
  if (!isRight(decoded)) {
    throw new Error("The content is refused");
  }
  return decoded.right;
};

/**
 * Without a state it begins at the initial one, so a call with no actions gives an untouched store
 * to compare with.
 */
const reduce = (state: GlobalState | undefined, ...actions: ReadonlyArray<Action>) =>
  actions.reduce<GlobalState>(rootReducer, state ?? rootReducer(undefined, { type: "" }));

const details = (id: string) => loadMessageDetails.success(toUIMessageDetails(messageOf(id)));
const notice = { messageId: "m", paymentId: rptId, serviceId: "service" };
/**
 * A finished opening of "m", which makes it the message on screen for openMessageId.
 */
const opened = getMessageDataAction.success({
  containsAttachments: false,
  firstTimeOpening: false,
  hasRemoteContent: false,
  isKorvelMessage: false,
  messageId: "m",
  serviceId: "service"
});
const reload = (fromUserAction: boolean) =>
  reloadAllMessages.request({ pageSize: 12, filter: {}, fromUserAction });

describe("a reload of the lists", () => {
  // Shared by the cases below, each of which derives its own state from it. Two messages are
  // loaded so that keeping one can be told from keeping both.
  const loaded = reduce(
    undefined,
    details("m"),
    details("other"),
    addUserSelectedPaymentRptId(rptId),
    updatePaymentForMessage.failure({ ...notice, details: "PAA_PAGAMENTO_SCADUTO" })
  );

  it("forgets the single messages", () => {
    // No opening was dispatched, so there is no message to spare, and even the payment that the
    // citizen selected is dropped.
    const state = reduce(loaded, reload(true));
    expect(messageDetailsByIdSelector(state, "m").kind).toBe("PotNone");
    expect(paymentsButtonStateSelector(state, "m")).toBe("hidden");
    expect(isUserSelectedPaymentSelector(state, rptId)).toBe(false);
  });

  // The opening has already succeeded, so it makes no difference who began the reload; only one
  // still loading is given up when the citizen asks.
  it.each([true, false])("keeps the message on screen (asked for: %s)", isAskedFor => {
    const state = reduce(loaded, opened, reload(isAskedFor));
    expect(messageDetailsByIdSelector(state, "m").kind).toBe("PotSome");
    expect(messageDetailsByIdSelector(state, "other").kind).toBe("PotNone");
    // Follows from the failed check of the notice in the loaded state, so the payments of the open
    // message have survived too.
    expect(paymentExpirationBannerStateSelector(state, "m")).toBe("visibleExpired");
    expect(messageSuccessDataSelector(state)?.messageId).toBe("m");
  });

  it("leaves a failed opening to who reads of it", () => {
    const state = reduce(
      loaded,
      getMessageDataAction.failure({ messageId: "m", phase: "messageDetails" })
    );
    // If the reload reset the error to idle, the selector would answer true and a spinner would
    // take the failure's place.
    expect(showSpinnerFromMessageGetStatusSelector(reduce(state, reload(false)))).toBe(false);
  });
});

it("the sender's own text is shown when it has the shape of one", () => {
  // The markdown is valid in both cases, so only the subject decides.
  const content = (subject: string) =>
    loadThirdPartyMessage.success({
      id: "m",
      content: contentOf("m", { subject, markdown: markdown.toUpperCase() })
    });
  const texts = (state: GlobalState) => [
    messageTitleSelector(state, "m"),
    messageMarkdownSelector(state, "m")
  ];
  // With nothing loaded there is no text to fall back on.
  expect(texts(reduce(undefined))).toEqual([undefined, undefined]);
  // The short subject rejects the sender's markdown along with it: title and text both come from
  // the message itself, never one from each.
  expect(texts(reduce(undefined, details("m"), content("Too short")))).toEqual([
    "Un avviso da pagare",
    markdown
  ]);
  expect(texts(reduce(undefined, details("m"), content("Long enough")))).toEqual([
    "Long enough",
    markdown.toUpperCase()
  ]);
});

// Remote content outweighs attachments: with both flags set it is the text that is missing. An
// empty object still stands for kept data and gives "text", while undefined means that nothing is
// kept.
it.each([
  [undefined, undefined],
  [{}, "text"],
  [{ has_attachments: true }, "attachments"],
  [{ has_attachments: true, has_remote_content: true }, "text"]
])("of what a sender keeps (%j), %s is missing until it is there", (kept, missing) => {
  // The guard leaves undefined as it is; spreading it would make an object with an id, and so data
  // that the sender keeps.
  const message = messageOf("m", { third_party_data: kept && { id: "kept", ...kept } });
  const opened = reduce(undefined, loadMessageDetails.success(toUIMessageDetails(message)));
  expect(missingContentSelector(opened, "m")).toBe(missing);
  // The content arrives without any details, so its mere presence is what ends the waiting.
  const content = loadThirdPartyMessage.success({ id: "m", content: contentOf("m", {}) });
  expect(missingContentSelector(reduce(opened, content), "m")).toBeUndefined();
});

it("a message by its id follows what the backend confirms", () => {
  // Archived from the start, so that an update which wrongly reset the flag would show.
  const message = { ...toUIMessage(messageOf("m")), isArchived: true };
  const after = (...actions: ReadonlyArray<Action>) =>
    getPaginatedMessageById(reduce(undefined, loadMessageById.success(message), ...actions), "m");
  const confirmed = (
    update: Parameters<typeof upsertMessageStatusAttributes.success>[0]["update"]
  ) => after(upsertMessageStatusAttributes.success({ message, update }));
  // Reading sets only the read flag; the message stays in the archive.
  expect(confirmed({ tag: "reading" })).toMatchObject({
    value: { isRead: true, isArchived: true }
  });
  // A bulk update does both at once: it marks as read and sets the archived flag to the given
  // value.
  expect(confirmed({ tag: "bulk", isArchived: false })).toMatchObject({
    value: { isRead: true, isArchived: false }
  });
  // This message is the one from before the change, still unread. Archiving after reading must
  // apply its own flag alone, and not bring back the old read state from the payload.
  const moved = { message, update: { tag: "archiving", isArchived: true } } as const;
  const read = upsertMessageStatusAttributes.success({ message, update: { tag: "reading" } });
  expect(after(read, upsertMessageStatusAttributes.success(moved))).toMatchObject({
    value: { isRead: true }
  });
  // The error joins the message that was loaded before, rather than replacing it.
  expect(after(loadMessageById.failure({ id: "m", error: new Error("no") })).kind).toBe(
    "PotSomeError"
  );
  expect(after(clearCache()).kind).toBe("PotNone");
});

it.each([sessionExpired(), sessionInvalid()])(
  "nothing is left for another citizen after $type",
  ended => {
    // Selects a message for archiving, so that this branch too differs from its initial state
    // before the session ends.
    const selected = toggleScheduledMessageArchivingAction({
      messageId: "m",
      fromInboxToArchive: true
    });
    const { messages } = reduce(undefined, details("m"), opened, selected, ended).entities;
    // The whole branch is compared with an untouched one, so a reducer added later is covered
    // without a change here, as long as the actions above fill it.
    expect(messages).toEqual(reduce(undefined).entities.messages);
  }
);
