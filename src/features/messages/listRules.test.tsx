import type { Action } from "@reduxjs/toolkit";
import { StyleSheet } from "react-native";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { paymentCompletedSuccess } from "@/features/payments/store/checkoutActions";
import {
  generateMessageListLayoutInfo,
  getInitialReloadAllMessagesActionIfNeeded,
  getLoadNextPageMessagesActionIfAllowed,
  getLoadPreviousPageMessagesActionIfAllowed,
  getReloadAllMessagesActionForRefreshIfAllowed
} from "./listRules";
import {
  startProcessingMessageArchivingAction,
  toggleScheduledMessageArchivingAction
} from "./store/archivingActions";
import type { UIMessage } from "./store/message";
import {
  loadNextPageMessages,
  loadPreviousPageMessages,
  reloadAllMessages,
  setShownMessageCategoryAction
} from "./store/messagesActions";
import { paymentsByRptIdSelector } from "./store/paymentByRptId";

const now = new Date(2026, 4, 20, 12);
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const reduce = (...actions: ReadonlyArray<Action>) =>
  actions.reduce<GlobalState>(rootReducer, rootReducer(undefined, { type: "" }));

const list = (getArchived = false) => ({ filter: { getArchived }, fromUserAction: false });
const inbox = reloadAllMessages.success({
  ...list(),
  messages: [],
  pagination: { previous: "newest", next: "oldest" }
});
const refreshing = loadPreviousPageMessages.request({ ...list(), pageSize: 100, cursor: "newest" });
const loadingArchive = reloadAllMessages.request({ ...list(true), pageSize: 12 });
const failure = { ...list(), error: new Error("no network") };
const after = (ms: number) => new Date(now.getTime() + ms);

const nextPage = (state: GlobalState, ms = 0) =>
  getLoadNextPageMessagesActionIfAllowed(state, "INBOX", after(ms))?.payload;

it("loads nothing while a list is awaited or messages are being moved", () => {
  const moving = [
    toggleScheduledMessageArchivingAction({ messageId: "a", fromInboxToArchive: true }),
    startProcessingMessageArchivingAction()
  ];
  const allowed = (...actions: ReadonlyArray<Action>) => {
    const state = reduce(inbox, ...actions);
    jest.setSystemTime(after(60_001));
    return [
      nextPage(state),
      getReloadAllMessagesActionForRefreshIfAllowed(state, "INBOX"),
      getLoadPreviousPageMessagesActionIfAllowed(state),
      getInitialReloadAllMessagesActionIfNeeded(
        rootReducer(state, setShownMessageCategoryAction("ARCHIVE"))
      )
    ].filter(action => action !== undefined).length;
  };
  expect(allowed()).toBe(4);
  expect(allowed(loadingArchive)).toBe(0);
  // all but a second refresh
  expect(allowed(refreshing)).toBe(3);
  expect(allowed(...moving)).toBe(0);
});

it("asks for the next page again two seconds after it failed", () => {
  const ask = { ...list(), pageSize: 12 };
  const failed = reduce(
    inbox,
    loadNextPageMessages.request({ ...ask, cursor: "oldest" }),
    loadNextPageMessages.failure(failure)
  );
  expect(nextPage(failed, 1999)).toBeUndefined();
  expect(nextPage(failed, 2000)).toMatchObject({ cursor: "oldest", pageSize: 12 });

  const reloadFailed = reduce(
    inbox,
    reloadAllMessages.request(ask),
    reloadAllMessages.failure(failure)
  );
  expect(nextPage(reloadFailed)).toMatchObject({ cursor: "oldest" });
});

it("looks for newer messages once the list is older than a minute", () => {
  const state = reduce(inbox);
  jest.setSystemTime(after(60_000));
  expect(getLoadPreviousPageMessagesActionIfAllowed(state)).toBeUndefined();
  jest.setSystemTime(after(60_001));
  expect(getLoadPreviousPageMessagesActionIfAllowed(state)?.payload).toMatchObject({
    cursor: "newest",
    pageSize: 100
  });
  // a clock that was set back doesn't make a list new
  jest.setSystemTime(after(-3_600_000));
  expect(getLoadPreviousPageMessagesActionIfAllowed(state)).toBeDefined();
  jest.setSystemTime(after(60_001));
  const failed = rootReducer(state, loadPreviousPageMessages.failure(failure));
  jest.setSystemTime(after(70_000));
  expect(getLoadPreviousPageMessagesActionIfAllowed(failed)).toBeUndefined();
  jest.setSystemTime(after(70_001));
  expect(getLoadPreviousPageMessagesActionIfAllowed(failed)).toBeDefined();
  jest.setSystemTime(now);
  const empty = reduce(reloadAllMessages.success({ ...list(), messages: [], pagination: {} }));
  expect(getLoadPreviousPageMessagesActionIfAllowed(empty)).toBeUndefined();
  jest.setSystemTime(after(120_002));
  expect(getLoadPreviousPageMessagesActionIfAllowed(empty)?.type).toBe("MESSAGES_RELOAD_REQUEST");
});

it("loads a list by itself only if it was never asked for, or failed before the other came", () => {
  expect(getInitialReloadAllMessagesActionIfNeeded(reduce())?.payload.filter).toEqual({
    getArchived: false
  });
  const failed = reduce(
    reloadAllMessages.request({ ...list(), pageSize: 12 }),
    reloadAllMessages.failure(failure)
  );
  expect(getInitialReloadAllMessagesActionIfNeeded(failed)).toBeUndefined();
  // the other list has found the way back to the backend
  const answered = rootReducer(
    failed,
    reloadAllMessages.success({ ...inbox.payload, ...list(true) })
  );
  expect(getInitialReloadAllMessagesActionIfNeeded(answered)).toBeDefined();
});

it("knows where each row stands, also once a notice is paid", () => {
  const rptId = "00000000201302000000000000001";
  // nothing else of a message matters here
  const row = (category: object) => ({ category }) as UIMessage;
  const messages = [
    row({ tag: "GENERIC" }),
    row({ tag: "PAYMENT", rptId }),
    row({ tag: "KORVEL" }),
    row({ tag: "GENERIC" })
  ];
  const offsets = (...actions: ReadonlyArray<Action>) =>
    generateMessageListLayoutInfo([], messages, paymentsByRptIdSelector(reduce(...actions))).map(
      ({ offset }) => offset
    );
  const line = StyleSheet.hairlineWidth;
  expect(offsets()).toEqual([0, 95 + line, 190 + 2 * line, 323 + 3 * line]);
  expect(offsets(paymentCompletedSuccess({ rptId, kind: "COMPLETED" }))).toEqual([
    0,
    95 + line,
    228 + 2 * line,
    361 + 3 * line
  ]);
});
