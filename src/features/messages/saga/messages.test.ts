import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer } from "@/../tests/answers";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import type { GlobalState } from "@/app/root/state";
import { DeferredPromise } from "@/core/deferred";
import { processingResultTypeSelector } from "@/features/messages/store/archiving";
import {
  resetMessageArchivingAction,
  startProcessingMessageArchivingAction,
  toggleScheduledMessageArchivingAction
} from "@/features/messages/store/archivingActions";
import type { MessageListCategory, UIMessage } from "@/features/messages/store/message";
import {
  loadMessageById,
  loadMessageDetails,
  loadNextPageMessages,
  loadPreviousPageMessages,
  reloadAllMessages,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import {
  isLoadingOrUpdatingInbox,
  messageCollectionSelector,
  messageListForCategorySelector,
  messagePagePotFromCategorySelector
} from "@/features/messages/store/paginated";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import { sessionExpired } from "@/session/store/authenticationActions";
import { fastLoginPendingActionsSelector } from "@/session/store/tokenRefresh";
import { watchMessagesSaga } from "./messages";

let backend: RunningBackend;
let citizen: SignedIn;

/** what happens to an answer with a list on its way */
let onTheWay: () => Promise<void>;

const start = async () => {
  citizen = await signedIn(backend, session => {
    const { client } = session;
    const getMessages: typeof client.getMessages = async params => {
      const answer = await client.getMessages(params);
      await onTheWay();
      return answer;
    };
    return watchMessagesSaga({ ...session, client: { ...client, getMessages } });
  });
  const { store, until } = citizen;
  const list = (category: MessageListCategory) =>
    messageListForCategorySelector(store.getState(), category) ?? [];
  const ids = (category: MessageListCategory) => list(category).map(({ id }) => id);
  const isLoaded = (state: GlobalState) =>
    (["INBOX", "ARCHIVE"] as const).every(
      category => messagePagePotFromCategorySelector(category)(state).kind === "PotSome"
    );
  const load = async () => {
    store.dispatch(reload(false));
    store.dispatch(reload(true));
    await until(isLoaded);
  };
  return { ...citizen, list, ids, load, isLoaded };
};

const reload = (getArchived: boolean) =>
  reloadAllMessages.request({ pageSize: 12, filter: { getArchived }, fromUserAction: true });
const archive = (message: UIMessage) =>
  upsertMessageStatusAttributes.request({
    message,
    update: { tag: "archiving", isArchived: true }
  });
const select = (messageId: string, fromInboxToArchive = true) =>
  toggleScheduledMessageArchivingAction({ messageId, fromInboxToArchive });

const LISTS = "/api/v1/messages";
const statusPath = (id: string) => `/api/v1/messages/${id}/message-status`;
const newest = <T>(list: ReadonlyArray<T>, at = 0): T => {
  const item = list[at];
  if (item === undefined) {
    throw new Error("The list is shorter than the test needs");
  }
  return item;
};

beforeEach(async () => {
  onTheWay = async () => undefined;
  backend = await startBackend();
  backend.fillMailbox(200);
});

afterEach(async () => {
  citizen.end();
  await backend.close();
});

describe("the lists", () => {
  it("load side by side, and grow by older messages", async () => {
    const { store, load, ids, until } = await start();
    await load();
    const inbox = ids("INBOX");
    const archived = ids("ARCHIVE");
    expect(inbox).toHaveLength(12);
    expect(archived.length).toBeGreaterThan(0);
    expect(inbox).not.toEqual(expect.arrayContaining(archived));

    const next = loadNextPageMessages.request({
      pageSize: 12,
      filter: {},
      cursor: inbox[11],
      fromUserAction: true
    });
    store.dispatch(next);
    await until(state => !isLoadingOrUpdatingInbox(state));
    // the same page once more, as after a renewed session
    store.dispatch(next);
    await until(state => !isLoadingOrUpdatingInbox(state));
    expect(ids("INBOX")).toHaveLength(24);
    expect(ids("INBOX")).toEqual([...ids("INBOX")].sort().reverse());
    expect(ids("ARCHIVE")).toEqual(archived);
  });

  it("end where one leads on to itself below what was moved", async () => {
    const { list, load, ask, actions } = await start();
    await load();
    const { success } = upsertMessageStatusAttributes;
    await ask(archive(newest(list("INBOX"))), success.match);
    const body = { items: [], next: newest(list("INBOX")).id };
    backend.addFault({ path: LISTS, kind: "status", status: 200, body });
    await ask(reload(false), loadNextPageMessages.success.match);
    expect(actions.filter(loadNextPageMessages.request.match)).toHaveLength(1);
  });

  it("grow while a refresh is late, which then changes nothing and is still due", async () => {
    const { store, load, ids, until } = await start();
    await load();
    const hold = (request: Action) => {
      const { e1: held, e2: arrive } = DeferredPromise<void>();
      return new Promise<typeof arrive>(resolve => {
        onTheWay = () => {
          resolve(arrive);
          return held;
        };
        store.dispatch(request);
      });
    };
    const lastUpdate = () => messageCollectionSelector(store.getState(), "INBOX").lastUpdateTime;
    const before = lastUpdate();
    const ask = { pageSize: 12, filter: {}, fromUserAction: false };
    const [first, last] = [ids("INBOX")[0], ids("INBOX")[11]];
    const refreshed = await hold(loadPreviousPageMessages.request({ ...ask, cursor: first }));
    const grown = await hold(loadNextPageMessages.request({ ...ask, cursor: last }));

    refreshed();
    await new Promise(setImmediate);
    expect(isLoadingOrUpdatingInbox(store.getState())).toBe(true);
    grown();
    await until(state => !isLoadingOrUpdatingInbox(state));
    expect(ids("INBOX")).toHaveLength(24);
    expect(lastUpdate()).toBe(before);
  });

  it.each([
    ["500 with a title", { kind: "status", status: 500, body: { title: "Broken" } }, "Broken"],
    ["500 without one", { kind: "status", status: 500, body: {} }, "UNKNOWN"],
    ["404", { kind: "status", status: 404 }, "UNKNOWN"],
    [
      "a record that isn't one",
      { kind: "status", status: 200, body: { items: [{ id: 7, fiscal_code: "secret" }] } },
      expect.not.stringContaining("secret")
    ]
  ] as const)("tell why a load failed: %s", async (_, fault, reason) => {
    const { store, until } = await start();
    backend.addFault({ path: LISTS, ...fault });
    store.dispatch(reload(false));
    await until(state => !isLoadingOrUpdatingInbox(state));
    expect(messagePagePotFromCategorySelector("INBOX")(store.getState())).toMatchObject({
      kind: "PotNoneError",
      error: { reason }
    });
  });
});

it("one message's record and text are loaded for several messages at once", async () => {
  const { store, actions, load, ids, until } = await start();
  await load();
  const [first, second] = [newest(ids("INBOX")), newest(ids("INBOX"), 1)];
  store.dispatch(loadMessageDetails.request({ id: first }));
  store.dispatch(loadMessageDetails.request({ id: second }));
  store.dispatch(loadMessageById.request({ id: "unknown" }));
  await until(
    state =>
      Object.values(state.entities.messages.detailsById).filter(({ kind }) => kind === "PotSome")
        .length === 2 && getPaginatedMessageById(state, "unknown").kind === "PotNoneError"
  );
  expect(actions.find(loadMessageById.failure.match)?.payload).toEqual({
    id: "unknown",
    error: new Error("UNKNOWN")
  });
});

it("a message whose reading was taken stays read, though the answer gets lost", async () => {
  const { store, actions, load, list, until } = await start();
  await load();
  const message = newest(list("INBOX").filter(({ isRead }) => !isRead));
  const path = statusPath(message.id);
  backend.addFault({ path, kind: "status", status: 504, afterWork: true });
  const { request, success, failure } = upsertMessageStatusAttributes;
  store.dispatch(request({ message, update: { tag: "reading" } }));
  await until(() => actions.some(action => success.match(action) || failure.match(action)));
  expect(list("INBOX").find(({ id }) => id === message.id)).toMatchObject({ isRead: true });
});

describe("after a renewed session", () => {
  it("a message archived meanwhile stands once in the archive, and not in the inbox", async () => {
    const { store, actions, load, list, ids, until, refused, renew } = await start();
    await load();
    const message = newest(list("INBOX"));
    backend.expireSessions();
    store.dispatch(archive(message));
    await refused();

    await renew();
    await until(() => actions.some(upsertMessageStatusAttributes.success.match));
    expect(ids("ARCHIVE").filter(id => id === message.id)).toHaveLength(1);
    expect(ids("INBOX")).not.toContain(message.id);
  });

  it("the lists that load beside it are asked for once, and one that was refused once more", async () => {
    const { store, refused, renew, until, isLoaded } = await start();
    store.dispatch(reload(false));
    backend.addFault({ path: LISTS, kind: "status", status: 401, times: 1 });
    await refused();
    store.dispatch(reload(true));

    await renew();
    await until(isLoaded);
    expect(backend.state.log.filter(({ path }) => path === LISTS)).toHaveLength(3);
  });

  it("a run over selected messages goes on to its end", async () => {
    const { store, load, ids, until, refused, renew } = await start();
    await load();
    const chosen = ids("INBOX").slice(0, 2);
    for (const id of chosen) {
      store.dispatch(select(id));
    }
    backend.expireSessions();
    store.dispatch(startProcessingMessageArchivingAction());
    await refused();

    await renew();
    await until(state => processingResultTypeSelector(state) === "success");
    expect(ids("ARCHIVE").slice(0, 2).sort()).toEqual([...chosen].sort());
  });
});

describe("when the session has ended, the next login brings", () => {
  const kept = async (ask: (started: Awaited<ReturnType<typeof start>>) => void) => {
    const started = await start();
    await started.load();
    backend.expireSessions();
    ask(started);
    await started.refused();
    started.store.dispatch(sessionExpired());
    started.end();
    return fastLoginPendingActionsSelector(started.store.getState());
  };

  it.each([
    ["newer", loadPreviousPageMessages.request],
    ["older", loadNextPageMessages.request]
  ])("no page with %s messages, which would belong to the former list", async (_, request) => {
    const saved = await kept(({ store, ids }) => {
      const [cursor] = ids("INBOX");
      store.dispatch(request({ pageSize: 12, filter: {}, cursor, fromUserAction: false }));
    });
    expect(saved).toEqual([]);
  });

  it("all moves of a run that weren't made yet", async () => {
    let chosen: ReadonlyArray<string> = [];
    const saved = await kept(({ store, ids }) => {
      const [restored] = ids("ARCHIVE");
      chosen = [...ids("INBOX").slice(0, 3), newest(ids("ARCHIVE"))];
      for (const id of chosen) {
        store.dispatch(select(id, id !== restored));
      }
      store.dispatch(startProcessingMessageArchivingAction());
    });
    const moves = saved.filter(upsertMessageStatusAttributes.request.match);
    expect(moves.map(({ payload: { message, update } }) => [message.id, update])).toEqual(
      chosen.map((id, at) => [id, { tag: "archiving", isArchived: at < 3 }])
    );
  });
});

describe("a run over selected messages", () => {
  const selected = async () => {
    const started = await start();
    await started.load();
    const messages = started.list("INBOX").slice(0, 3);
    for (const { id } of messages) {
      started.store.dispatch(select(id));
    }
    const end = () => started.until(state => processingResultTypeSelector(state) !== undefined);
    return { ...started, messages, end };
  };

  it("moves them all", async () => {
    const { store, messages, ids, end } = await selected();
    store.dispatch(startProcessingMessageArchivingAction());
    await end();
    expect(processingResultTypeSelector(store.getState())).toBe("success");
    expect(ids("ARCHIVE")).toEqual(expect.arrayContaining(messages.map(({ id }) => id)));
    const { archiving } = store.getState().entities.messages;
    expect([archiving.status, archiving.fromInboxToArchive.size]).toEqual(["disabled", 0]);
  });

  it("leads on to what follows when it has moved all, though the backend still lists them there", async () => {
    const { store, load, list, ids, until } = await start();
    await load();
    const messages = list("INBOX");
    for (const { id } of messages) {
      store.dispatch(select(id));
    }
    store.dispatch(startProcessingMessageArchivingAction());
    await until(state => processingResultTypeSelector(state) === "success");
    for (const message of backend.state.citizens.get(mariaRossi)!.messages) {
      message.isArchived &&= messages.every(({ id }) => id !== message.id);
    }
    store.dispatch(reload(false));
    await until(() => ids("INBOX").length > 0);
    expect(ids("INBOX")).toHaveLength(12);
    expect(ids("ARCHIVE")).toEqual(expect.arrayContaining(messages.map(({ id }) => id)));
    expect(ids("INBOX").filter(id => ids("ARCHIVE").includes(id))).toEqual([]);
  });

  it("moves what a reload has taken off the list", async () => {
    const { store, list, load, until, end } = await selected();
    store.dispatch(resetMessageArchivingAction());
    store.dispatch(
      loadNextPageMessages.request({
        pageSize: 12,
        filter: {},
        cursor: newest(list("INBOX"), 11).id,
        fromUserAction: true
      })
    );
    await until(state => !isLoadingOrUpdatingInbox(state));
    const { id } = newest(list("INBOX"), 20);
    store.dispatch(select(id));
    await load();
    store.dispatch(startProcessingMessageArchivingAction());
    await end();
    const { messages } = backend.state.citizens.get(mariaRossi)!;
    expect(messages.find(message => message.id === id)).toMatchObject({ isArchived: true });
  });

  it("waits for a list under way, which doesn't know of the moves yet", async () => {
    const { store, messages, ids, end, isLoaded, until } = await selected();
    const { e1: held, e2: arrive } = DeferredPromise<void>();
    await new Promise<void>(resolve => {
      onTheWay = () => {
        resolve();
        return held;
      };
      store.dispatch(reload(true));
    });
    store.dispatch(startProcessingMessageArchivingAction());
    await new Promise(setImmediate);
    arrive();
    await end();
    await until(isLoaded);
    expect(ids("ARCHIVE")).toEqual(expect.arrayContaining(messages.map(({ id }) => id)));
  });

  it("doesn't wait for a refresh at a return, which brings nothing back", async () => {
    const { store, messages, ids, end, until } = await selected();
    const [first, ...others] = messages.map(({ id }) => id);
    const { e1: held, e2: arrive } = DeferredPromise<void>();
    onTheWay = () => held;
    store.dispatch(
      loadPreviousPageMessages.request({
        pageSize: 100,
        filter: {},
        cursor: first,
        fromUserAction: false
      })
    );
    store.dispatch(startProcessingMessageArchivingAction());
    await end();
    arrive();
    await until(state => !isLoadingOrUpdatingInbox(state));
    expect(ids("ARCHIVE")).toEqual(expect.arrayContaining([first, ...others]));
    expect(ids("INBOX")).toHaveLength(9);
  });

  it("goes on where an answer gets lost and the move is done, to the archive and back", async () => {
    const { store, messages, ids, end } = await selected();
    const restored = newest(ids("ARCHIVE"));
    store.dispatch(select(restored, false));
    backend.addFault({ path: statusPath("*"), kind: "status", status: 504, afterWork: true });
    store.dispatch(startProcessingMessageArchivingAction());
    await end();
    expect(processingResultTypeSelector(store.getState())).toBe("success");
    expect(ids("ARCHIVE")).toEqual(expect.arrayContaining(messages.map(({ id }) => id)));
    expect(ids("ARCHIVE")).not.toContain(restored);
  });

  it("stops at the first that fails, and leaves it selected", async () => {
    const { store, messages, ids, end } = await selected();
    const [first, second, third] = messages.map(({ id }) => id);
    backend.addFault({ path: statusPath(second ?? ""), kind: "status", status: 500 });
    store.dispatch(startProcessingMessageArchivingAction());
    await end();
    expect(processingResultTypeSelector(store.getState())).toBe("error");
    expect(ids("INBOX").slice(0, 2)).toEqual([second, third]);
    expect(ids("ARCHIVE")).toContain(first);
    expect([...store.getState().entities.messages.archiving.fromInboxToArchive]).toEqual([
      second,
      third
    ]);
  });

  it("isn't mistaken by another message that is being read, nor stops its reading", async () => {
    const { store, actions, list, messages, end, until } = await selected();
    const other = newest(list("INBOX"), 5);
    const answer = holdAnswer(backend, { path: statusPath(newest(messages).id) });
    store.dispatch(startProcessingMessageArchivingAction());
    store.dispatch(
      upsertMessageStatusAttributes.request({ message: other, update: { tag: "reading" } })
    );
    await until(state => getPaginatedMessageById(state, other.id).kind === "PotSome");
    answer();
    await end();
    const moved = actions
      .filter(upsertMessageStatusAttributes.success.match)
      .filter(({ payload }) => payload.update.tag === "archiving");
    expect(moved.map(({ payload }) => payload.message.id)).toEqual(messages.map(({ id }) => id));
  });

  it("can be called off: what was sent ends as the backend says, and nothing more is moved", async () => {
    const { store, actions, messages, ids, until } = await selected();
    const [sent, ...others] = messages.map(({ id }) => id);
    backend.addFault({ path: statusPath("*"), kind: "slow", delayMs: 100 });
    store.dispatch(startProcessingMessageArchivingAction());
    store.dispatch(resetMessageArchivingAction());
    const { success, failure } = upsertMessageStatusAttributes;
    await until(() => actions.some(action => success.match(action) || failure.match(action)));
    expect(ids("ARCHIVE")).toContain(sent);
    expect(ids("INBOX").slice(0, 2)).toEqual(others);
    const held = backend.state.citizens.get(mariaRossi)!.messages;
    expect(messages.map(({ id }) => held.find(one => one.id === id)?.isArchived)).toEqual([
      true,
      false,
      false
    ]);
  });
});
