import type { Action } from "@reduxjs/toolkit";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { clearCache } from "@/features/profile/store/profileActions";
import { type BackendMessage, type MessageListCategory, toUIMessage } from "./message";
import {
  loadNextPageMessages,
  loadPreviousPageMessages,
  type MessageStatusUpdate,
  messageWithdrawn,
  reloadAllMessages,
  requestAutomaticMessagesRefresh,
  setShownMessageCategoryAction,
  upsertMessageStatusAttributes
} from "./messagesActions";
import {
  cursorBelowMovedSelector,
  emptyListReasonSelector,
  emptyMessageArray,
  inboxMessagesErrorReasonSelector,
  messageCollectionSelector,
  messageListForCategorySelector,
  shouldShowFooterListComponentSelector,
  shouldShowRefreshControllOnListSelector,
  shownMessageCategorySelector
} from "./paginated";
import { searchMessagesUncachedSelector } from "./searchMessages";

const messageOf = (id: string, fields: Partial<BackendMessage> = {}) =>
  // the codecs' own refinements don't matter here
  toUIMessage({
    id,
    created_at: new Date(0),
    sender_service_id: "service",
    ...fields
  } as BackendMessage);

const page = (ids: string, getArchived = false) => ({
  messages: [...ids].map(id => messageOf(id, { is_archived: getArchived })),
  filter: { getArchived },
  fromUserAction: false
});
const ask = { pageSize: 12, filter: {}, fromUserAction: false, cursor: "x" };
const asked = { ...ask, fromUserAction: true };
const failure = { error: new Error("no network"), filter: {} };

const reduce = (...actions: ReadonlyArray<Action>) =>
  actions.reduce<GlobalState>(rootReducer, rootReducer(undefined, { type: "" }));

/** "ids" of a list, and its cursors */
const shown = (state: GlobalState, category: MessageListCategory = "INBOX") => {
  const { data } = messageCollectionSelector(state, category);
  return "value" in data
    ? [data.value.page.map(({ id }) => id).join(""), data.value.previous, data.value.next]
    : data.kind;
};

const inbox = (ids: string, next?: string) =>
  reloadAllMessages.success({ ...page(ids), pagination: { previous: ids[0], next } });
const archive = (ids: string, next?: string) =>
  reloadAllMessages.success({ ...page(ids, true), pagination: { previous: ids[0], next } });
const older = (ids: string, next?: string) =>
  loadNextPageMessages.success({ ...page(ids), pagination: { next } });
const olderArchived = (ids: string) =>
  loadNextPageMessages.success({ ...page(ids, true), pagination: {} });
const newer = (ids: string, previous?: string) =>
  loadPreviousPageMessages.success({ ...page(ids), pagination: { previous } });

it.each([
  ["older messages follow", [inbox("hg", "g"), older("fe", "e")], ["hgfe", "h", "e"]],
  ["the last page ends the list", [inbox("hg", "g"), older("f")], ["hgf", "h", undefined]],
  ["newer messages go first", [inbox("hg", "g"), newer("kj", "k")], ["kjhg", "k", "g"]],
  ["no newer messages keep the cursor", [inbox("hg", "g"), newer("")], ["hg", "h", "g"]],
  ["a page that comes twice", [inbox("hg"), older("fe"), older("fe")], ["hgfe", "h", undefined]],
  ["pages that overlap", [inbox("hgf"), older("fe"), newer("kh", "k")], ["khgfe", "k", undefined]],
  ["older messages without a list", [older("fe", "e")], ["fe", undefined, "e"]],
  ["newer messages without a list", [newer("fe", "f")], ["fe", "f", undefined]],
  ["nothing of the old list stays", [inbox("hg", "g"), inbox("k")], ["k", "k", undefined]]
])("pages: %s", (_, actions, expected) => {
  expect(shown(reduce(...actions))).toEqual(expected);
});

describe("a message that changes its status", () => {
  const change = (id: string, update: MessageStatusUpdate, isArchived = false) => {
    const payload = { message: messageOf(id, { is_archived: isArchived }), update };
    return {
      request: upsertMessageStatusAttributes.request(payload),
      success: upsertMessageStatusAttributes.success(payload),
      failure: upsertMessageStatusAttributes.failure({ error: new Error(), payload })
    };
  };
  const lists = [inbox("hgfe", "e"), archive("zc", "c")];
  const toArchive = { tag: "archiving", isArchived: true } as const;
  const toInbox = { tag: "archiving", isArchived: false } as const;

  it.each([
    ["is archived", change("g", toArchive), ["hfe", "h", "e"], ["zgc", "z", "c"]],
    ["is beyond what is loaded", change("f", toArchive), ["hge", "h", "e"], ["zfc", "z", "c"]],
    ["comes back", change("z", toInbox, true), ["zhgfe", "z", "e"], ["c", "c", "c"]],
    ["comes back out of sight", change("c", toInbox, true), ["hgfe", "h", "e"], ["z", "z", "c"]]
  ])("%s at once, and returns when the backend refuses", (_, change, ...expected) => {
    const { request, success, failure } = change;
    const state = reduce(...lists, request);
    const both = (of: GlobalState) => [shown(of), shown(of, "ARCHIVE")];
    expect(both(state)).toEqual(expected);
    // asked for again after a renewed session
    expect(both(rootReducer(state, request))).toEqual(expected);
    // the backend made the lists before it moved the message
    const reload = reloadAllMessages.request(ask);
    expect(both(reduce(...lists, request, reload, ...lists, success))).toEqual(expected);
    expect(both(rootReducer(state, failure))).toEqual([
      ["hgfe", "h", "e"],
      ["zc", "z", "c"]
    ]);
  });

  it("stays as it is now when a list arrives that was made before", () => {
    const refresh = loadPreviousPageMessages.request(ask);
    const opened = change("k", { tag: "reading" });
    const read = reduce(...lists, refresh, opened.request, opened.success, newer("k", "k"));
    expect(messageListForCategorySelector(read, "INBOX")?.[0]).toMatchObject({ isRead: true });

    const there = change("z", toInbox, true);
    const back = change("z", toArchive);
    const moves = [there.request, there.success, back.request, back.success];
    const moved = reduce(...lists, refresh, ...moves, newer("zk", "z"));
    expect([shown(moved)[0], shown(moved, "ARCHIVE")[0]]).toEqual(["khgfe", "zc"]);

    const last = change("g", toArchive);
    const emptied = reduce(inbox("g", "g"), refresh, last.request, last.success);
    expect(messageListForCategorySelector(emptied, "INBOX")).toBeUndefined();
    expect(shown(rootReducer(emptied, newer("")))).toBe("PotNone");
    expect(shown(rootReducer(emptied, loadPreviousPageMessages.failure(failure)))).toBe("PotNone");
  });

  const confirmed = (...made: Parameters<typeof change>) => {
    const { request, success } = change(...made);
    return [request, success];
  };
  const archived = confirmed("g", toArchive);
  const restored = confirmed("z", toInbox, true);
  const refused = change("g", toInbox, true);
  const pages = [reloadAllMessages, loadNextPageMessages, loadPreviousPageMessages];
  /** Each page was asked for after what stands before it. */
  const asking = (actions: ReadonlyArray<Action>) =>
    actions.flatMap(action => {
      const load = pages.find(({ success }) => success.match(action));
      const { filter } = (action as ReturnType<typeof inbox>).payload;
      return load ? [load.request({ ...ask, filter }), action] : [action];
    });
  const both = (state: GlobalState) => [shown(state)[0], shown(state, "ARCHIVE")[0]];

  it.each<[string, ReadonlyArray<Action>, string, string]>([
    ["the archive is opened", [inbox("hg"), ...archived, archive("zc")], "h", "zgc"],
    ["an empty archive is opened", [inbox("hg"), ...archived, archive("")], "h", "g"],
    ["the inbox is opened", [archive("zc"), ...restored, inbox("hg")], "zhg", "c"],
    ["both are refreshed", [...lists, ...archived, ...lists, ...lists], "hfe", "zgc"],
    [
      "the former list comes after its own",
      [...lists, ...archived, archive("zgc"), inbox("hgfe")],
      "hfe",
      "zgc"
    ],
    ["newer ones come", [...lists, ...archived, newer("kg", "k")], "khfe", "zgc"],
    ["its place isn't reached", [...archived, inbox("hg"), archive("zk", "k")], "h", "zk"],
    [
      "its place is reached",
      [...archived, inbox("hg"), archive("zk", "k"), olderArchived("c")],
      "h",
      "zkgc"
    ],
    [
      "its own page has it",
      [...archived, inbox("hg"), archive("zk", "k"), olderArchived("gc"), olderArchived("gc")],
      "h",
      "zkgc"
    ],
    [
      "it was moved back",
      [...lists, ...archived, ...confirmed("g", toInbox, true), inbox("hfe"), archive("zgc")],
      "hgfe",
      "zc"
    ],
    [
      "it couldn't be moved back",
      [...lists, ...archived, refused.request, refused.failure, ...lists],
      "hfe",
      "zgc"
    ]
  ])("is where it was moved, though not all pages know of it: %s", (_, actions, ...expected) => {
    expect(both(reduce(...asking(actions)))).toEqual(expected);
  });

  it("stays as read where it was moved, and goes when it is withdrawn", () => {
    const opened = confirmed("g", { tag: "reading" }, true);
    const state = reduce(...asking([...lists, ...archived, ...opened, archive("zc")]));
    expect(messageListForCategorySelector(state, "ARCHIVE")?.[1]).toMatchObject({
      id: "g",
      isRead: true
    });
    const without = asking([messageWithdrawn({ id: "g" }), archive("zc")]);
    expect(both(without.reduce(rootReducer, state))).toEqual(["hfe", "zc"]);
  });

  it("stays as read for a minute, though a page that was asked for later calls it new", () => {
    const opened = confirmed("g", { tag: "reading" });
    const state = reduce(...asking([...lists, ...opened]));
    const isRead = () => {
      const later = asking([inbox("hgfe", "e")]).reduce(rootReducer, state);
      return messageListForCategorySelector(later, "INBOX")?.map(message => message.isRead);
    };
    expect(isRead()).toEqual([false, true, false, false]);
    const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 60_000);
    expect(isRead()).toEqual([false, false, false, false]);
    clock.mockRestore();
  });

  it("leaves a list whose first page was moved to go on below it, though an old one was moved there", () => {
    const moved = [...confirmed("h", toArchive), ...archived, ...confirmed("a", toInbox, true)];
    const state = reduce(...asking([inbox("hg", "g"), ...moved, inbox("hg", "g")]));
    expect(cursorBelowMovedSelector(state, "INBOX")).toBe("g");
  });

  it("is where another phone has moved it since", () => {
    const state = reduce(...asking([...lists, ...archived]));
    const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 60_000);
    const later = asking([archive("zc"), inbox("hgfe")]).reduce(rootReducer, state);
    clock.mockRestore();
    expect(both(later)).toEqual(["hgfe", "zc"]);
  });

  it("keeps what was changed since when an earlier change ends", () => {
    const archived = change("g", toArchive);
    const back = change("g", toInbox, true);
    const restored = reduce(...lists, archived.request, back.request, back.success);
    expect(shown(rootReducer(restored, archived.success))[0]).toBe("hgfe");

    const opened = change("g", { tag: "reading" });
    const read = reduce(...lists, archived.request, opened.request, opened.success);
    const second = (end: Action, category: MessageListCategory) =>
      messageListForCategorySelector(rootReducer(read, end), category)?.[1];
    expect(second(archived.success, "ARCHIVE")).toMatchObject({ id: "g", isRead: true });
    expect(second(archived.failure, "INBOX")).toMatchObject({ id: "g", isRead: true });
  });

  it("leaves nothing known of a list that goes on below when it was the last one loaded", () => {
    const failed = loadNextPageMessages.failure(failure);
    const left = (...lists: ReadonlyArray<Action>) =>
      shown(reduce(...lists, change("g", toArchive).request));
    expect(left(inbox("g", "g"), loadNextPageMessages.request(ask), failed)).toBe("PotNone");
    expect(left(inbox("g"))).toEqual(["", undefined, undefined]);
  });

  it("is read in place, and unread again when the backend refuses", () => {
    const { request, failure } = change("g", { tag: "reading" });
    const state = reduce(...lists, request);
    const read = (of: GlobalState) =>
      messageListForCategorySelector(of, "INBOX")?.map(({ isRead }) => isRead);
    expect(read(state)).toEqual([false, true, false, false]);
    expect(read(rootReducer(state, failure))).toEqual([false, false, false, false]);
  });

  it("leaves lists alone that don't hold it", () => {
    const state = reduce(...lists);
    const { request } = change("q", { tag: "reading" });
    const { inbox, archive } = state.entities.messages.allPaginated;
    const after = rootReducer(state, request).entities.messages.allPaginated;
    expect(after.inbox).toBe(inbox);
    expect(after.archive).toBe(archive);
  });
});

it("rows that a reload brings unchanged stay the same objects", () => {
  const state = reduce(inbox("hg"));
  const again = rootReducer(state, inbox("hg"));
  expect(messageListForCategorySelector(again, "INBOX")).toBe(
    messageListForCategorySelector(state, "INBOX")
  );
  const changed = messageListForCategorySelector(rootReducer(state, inbox("khg")), "INBOX");
  expect(changed?.[1]).toBe(messageListForCategorySelector(state, "INBOX")?.[0]);
});

it.each([
  ["nothing asked yet", [], emptyMessageArray, "noData", false, false, undefined],
  ["first load", [reloadAllMessages.request(ask)], undefined, "notEmpty", false, false, undefined],
  [
    "first load failed",
    [reloadAllMessages.failure(failure)],
    emptyMessageArray,
    "error",
    false,
    false,
    undefined
  ],
  ["empty", [inbox("")], [], "noData", false, false, undefined],
  [
    "older ones load",
    [inbox("h"), loadNextPageMessages.request(ask)],
    1,
    "notEmpty",
    true,
    false,
    undefined
  ],
  [
    "newer ones load",
    [inbox("h"), loadPreviousPageMessages.request(asked)],
    1,
    "notEmpty",
    false,
    true,
    undefined
  ],
  [
    "newer ones load without the citizen's doing",
    [inbox("h"), loadPreviousPageMessages.request(ask)],
    1,
    "notEmpty",
    false,
    false,
    undefined
  ],
  [
    "that has failed",
    [inbox("h"), loadPreviousPageMessages.request(ask), loadPreviousPageMessages.failure(failure)],
    1,
    "notEmpty",
    false,
    false,
    undefined
  ],
  [
    "a later load failed",
    [inbox("h"), reloadAllMessages.request(asked), reloadAllMessages.failure(failure)],
    1,
    "notEmpty",
    false,
    false,
    "no network"
  ]
])("what a list shows: %s", (_, actions, list, reason, hasFooter, isRefreshing, error) => {
  const state = reduce(...actions);
  const messages = messageListForCategorySelector(state, "INBOX");
  expect(typeof list === "number" ? messages?.length : messages).toEqual(list);
  expect(emptyListReasonSelector(state, "INBOX")).toBe(reason);
  expect(shouldShowFooterListComponentSelector(state, "INBOX")).toBe(hasFooter);
  expect(shouldShowRefreshControllOnListSelector(state, "INBOX")).toBe(isRefreshing);
  expect(inboxMessagesErrorReasonSelector(state)).toBe(error);
});

it("a refresh can be asked for, and an emptied cache keeps the list that is shown", () => {
  const state = reduce(inbox("h"), archive("z"), setShownMessageCategoryAction("ARCHIVE"));
  const updated = (of: GlobalState, category: MessageListCategory) =>
    messageCollectionSelector(of, category).lastUpdateTime.getTime() > 0;
  const asked = rootReducer(state, requestAutomaticMessagesRefresh("ARCHIVE"));
  expect([updated(asked, "INBOX"), updated(asked, "ARCHIVE")]).toEqual([true, false]);
  const emptied = rootReducer(state, clearCache());
  expect([shown(emptied), shown(emptied, "ARCHIVE")]).toEqual(["PotNone", "PotNone"]);
  expect(shownMessageCategorySelector(emptied)).toBe("ARCHIVE");
});

it.each([
  ["too short", "ro ", []],
  ["any case, both lists, the newest first", "ROMA", ["z", "h", "c"]],
  ["the keyboard's blank behind a word", "roma ", ["z", "h", "c"]],
  ["an iPhone's apostrophe", "dell’acqua", ["g"]],
  ["with and without accents", "identità della citta", ["g"]],
  ["over two fields", "tasse comune", ["h"]],
  ["nothing", "milano", []]
])("a search: %s", (_, text, expected) => {
  const found = [
    messageOf("h", { message_title: "Tasse", organization_name: "Comune di Roma" }),
    messageOf("g", { message_title: "Servizio dell'acqua", service_name: "Identita della città" })
  ];
  const archived = [
    messageOf("z", { message_title: "A Roma domani" }),
    // archived on another phone: the inbox doesn't know yet
    messageOf("h", { message_title: "Tasse", organization_name: "Comune di Roma" }),
    messageOf("c", { service_name: "Metro Roma" })
  ];
  const list = (messages: typeof found, getArchived: boolean) =>
    reloadAllMessages.success({
      messages,
      pagination: {},
      filter: { getArchived },
      fromUserAction: true
    });
  const state = reduce(list(found, false), list(archived, true));
  expect(searchMessagesUncachedSelector(state, text, 3).map(({ id }) => id)).toEqual(expected);
});
