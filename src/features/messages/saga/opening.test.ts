import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import { messageFrom, type SignedIn, signedIn } from "@/../tests/signedIn";
import * as config from "@/app/config";
import * as pot from "@/core/pot";
import { openMessage } from "@/features/messages/opening";
import {
  cancelGetMessageDataAction,
  getMessageDataAction,
  loadMessageById,
  loadMessageDetails,
  loadPreviousPageMessages,
  loadThirdPartyMessage,
  reloadAllMessages,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import { messageListForCategorySelector } from "@/features/messages/store/paginated";
import { thirdPartyFromIdSelector } from "@/features/messages/store/thirdParty";
import { clearCache } from "@/features/profile/store/profileActions";
import { watchServicesSaga } from "@/features/services/saga/services";
import { serviceByIdPotSelector } from "@/features/services/store/details";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { sessionExpired } from "@/session/store/authenticationActions";
import { savedPendingActionsSelector } from "@/session/store/tokenRefresh";
import { watchMessagesSaga } from "./messages";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));
jest.mock("@/app/config", () => ({ ...jest.requireActual("@/app/config"), __esModule: true }));

let backend: RunningBackend;
let session: SignedIn;

beforeEach(async () => {
  mockTrack.mockClear();
  Object.assign(config, { euCovidCertificateEnabled: true });
  backend = await startBackend();
  session = await signedIn(backend, function* (signedInSession) {
    yield* watchServicesSaga(signedInSession);
    yield* watchMessagesSaga(signedInSession);
  });
});
afterEach(async () => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  session.end();
  await backend.close();
});

const isEnd = (action: Action) =>
  getMessageDataAction.success.match(action) || getMessageDataAction.failure.match(action);
const opening = (messageId: string, fromPushNotification = false) =>
  getMessageDataAction.request({ messageId, fromPushNotification });
const count = ({ match }: { match: (action: Action) => boolean }) =>
  session.actions.filter(match).length;
/**
 * Gives how the opening ended, once the backend has also heard that the message was read, and has given anew what the
 * sender keeps.
 */
const open = async (messageId: string, fromPushNotification = false) => {
  await session.ask(opening(messageId, fromPushNotification), (action): action is Action =>
    isEnd(action)
  );
  const { request, success, failure } = upsertMessageStatusAttributes;
  await session.until(
    state =>
      count(request) === count(success) + count(failure) &&
      !pot.isLoading(thirdPartyFromIdSelector(state, messageId))
  );
  return session.store.getState().entities.messages.messageGetStatus;
};
const asked = (part: string) => backend.state.log.filter(({ path }) => path.includes(part));
const events = () => mockTrack.mock.calls.map(([event]) => event);

it.each([
  ["tari-montefiorito", { containsPayment: true, firstTimeOpening: true, hasRemoteContent: false }],
  [
    "anagrafe-montefiorito",
    { containsAttachments: true, firstTimeOpening: true, hasRemoteContent: true }
  ],
  [
    "korvel-notifiche",
    { isKorvelMessage: true, firstTimeOpening: true, containsPayment: undefined }
  ],
  [
    "certificato-verde",
    { euCovidCerficateAuthCode: "7d0c1f6a52e84b1f9a3e", firstTimeOpening: false }
  ]
])("a message from %s opens, and is read", async (service, expected) => {
  const message = messageFrom(backend, service);
  expect(await open(message.id)).toMatchObject({
    status: "success",
    successData: { messageId: message.id, serviceId: service, ...expected }
  });
  expect(message.isRead).toBe(true);
  expect(asked("/message-status")).toHaveLength(expected.firstTimeOpening ? 1 : 0);
});

it.each([
  ["tari-montefiorito", "MESSAGE_DETAIL"],
  ["anagrafe-montefiorito", "MESSAGE_DETAIL"],
  ["certificato-verde", "EUCOVIDCERT_ROUTES_MAIN"],
  // it is fetched each time
  ["korvel-notifiche", "MESSAGE_ROUTER"]
])("a press on a message from %s that is known leads to %s at once", async (service, known) => {
  const lead = jest.spyOn(NavigationService, "dispatchNavigationAction").mockReturnValue();
  const { id } = messageFrom(backend, service);
  const { payload } = await session.ask(
    loadMessageById.request({ id }),
    loadMessageById.success.match
  );
  openMessage(session.store, payload);
  await open(id);
  mockTrack.mockClear();
  openMessage(session.store, payload);
  expect(lead.mock.calls).toMatchObject([
    [{ payload: { params: { screen: "MESSAGE_ROUTER" } } }],
    [{ payload: { params: { screen: known } } }]
  ]);
  // the screen that waits records it otherwise
  expect(events().includes("OPEN_MESSAGE")).toBe(known !== "MESSAGE_ROUTER");
});

it.each(["korvel-notifiche", "fascicolo-valsole"])(
  "a notification doesn't open what the citizen must agree to first: %s",
  async service => {
    const message = messageFrom(backend, service);
    expect(await open(message.id, true)).toEqual({
      status: "blocked",
      messageId: message.id,
      failurePhase: "preconditions"
    });
    expect(message.isRead).toBe(false);
    expect(asked("/third-party-messages")).toEqual([]);
    expect(events().includes("KORVEL_PUSH_OPENED")).toBe(service === "korvel-notifiche");

    expect(await open(message.id)).toMatchObject({ status: "success" });
    expect(message.isRead).toBe(true);
  }
);

it.each([
  ["paginatedMessage", "/api/v1/messages/*", "anagrafe-montefiorito", "error", 5],
  ["messageDetails", "/api/v1/messages/*", "anagrafe-montefiorito", "error", 3],
  ["serviceDetails", "/api/v1/services/*", "anagrafe-montefiorito", "success", 2],
  // the sender's part is always asked for again
  ["thirdPartyMessageDetails", "*/third-party-messages/*", "anagrafe-montefiorito", "success", 1],
  ["thirdPartyMessageDetails", "*/third-party-messages/*", "korvel-notifiche", "error", 2],
  ["readStatusUpdate", "*/message-status", "anagrafe-montefiorito", "success", 2]
])(
  "a step that fails is named, ends the opening only if nothing is left to show, and is done again by the next: %s (%s) of %s",
  async (phase, path, service, status, repeated) => {
    const { id } = messageFrom(backend, service);
    if (phase !== "paginatedMessage") {
      await session.ask(loadMessageById.request({ id }), loadMessageById.success.match);
    }
    backend.addFault({ path, kind: "status", status: 500, times: 1 });
    expect(await open(id)).toMatchObject({ status });
    expect(mockTrack.mock.calls.filter(([event]) => event === "MESSAGE_DATA_LOAD_FAILURE")).toEqual(
      [[expect.anything(), expect.objectContaining({ phase })]]
    );

    // an opening that ends without a text leaves its service on the way
    await session.until(state => !pot.isLoading(serviceByIdPotSelector(state, service)));
    const before = backend.state.log.length;
    expect(await open(id)).toMatchObject({ status: "success" });
    expect(backend.state.log.length - before).toBe(repeated);
  }
);

const inbox = { pageSize: 12, filter: {}, fromUserAction: false };

it("a message that isn't there any more is withdrawn if it was listed, and leaves the list", async () => {
  const { id } = messageFrom(backend, "tari-montefiorito");
  const listed = () => {
    const page = pot.toUndefined(
      session.store.getState().entities.messages.allPaginated.inbox.data
    );
    return page?.page.some(message => message.id === id);
  };
  const path = `/api/v1/messages/${id}`;
  await session.ask(loadMessageById.request({ id }), loadMessageById.success.match);
  backend.addFault({ path, kind: "status", status: 404 });
  // a notification has told of it
  expect(await open(id, true)).toMatchObject({ status: "error", isWithdrawn: false });
  expect(count(reloadAllMessages.request)).toBe(0);

  await session.ask(reloadAllMessages.request(inbox), reloadAllMessages.success.match);
  expect(listed()).toBe(true);
  const { messages } = backend.state.citizens.get(mariaRossi)!;
  messages.splice(
    messages.findIndex(message => message.id === id),
    1
  );
  expect(await open(id)).toMatchObject({ status: "error", isWithdrawn: true });
  await session.until(() => !listed());
  // from its notification, or the results of a search
  expect(await open(id, true)).toMatchObject({ status: "error", isWithdrawn: true });
});

it("a withdrawn message takes no others from who has scrolled down to it", async () => {
  backend.fillMailbox(60);
  const list = () => messageListForCategorySelector(session.store.getState(), "INBOX") ?? [];
  const { request, success } = reloadAllMessages;
  await session.ask(request({ ...inbox, pageSize: 30 }), success.match);
  const before = list().map(({ id }) => id);
  const { messages } = backend.state.citizens.get(mariaRossi)!;
  const [withdrawn] = messages.splice(
    messages.findIndex(({ id }) => id === before[25]),
    1
  );
  await open(withdrawn!.id);
  await session.until(() => list().every(({ id }) => id !== withdrawn!.id));
  expect(
    list()
      .slice(0, 29)
      .map(({ id }) => id)
  ).toEqual(before.toSpliced(25, 1));
});

const timers = ["Date", "nextTick", "setImmediate", "setInterval", "queueMicrotask"] as const;

it("a text isn't held back for long by all that comes with it", async () => {
  const { id } = messageFrom(backend, "anagrafe-montefiorito");
  jest.useFakeTimers({ doNotFake: [...timers] });
  const late = ["/services/", "/third-party-messages/"];
  for (const path of late) {
    backend.addFault({ path: `*${path}*`, kind: "silent" });
  }
  session.store.dispatch(opening(id));
  while (late.some(path => asked(path).length === 0)) {
    await new Promise(setImmediate);
  }
  await jest.advanceTimersByTimeAsync(5000);
  await session.until(() => session.actions.some(getMessageDataAction.success.match));
});

it.each([
  ["is refreshed at a return", loadPreviousPageMessages.request({ ...inbox, cursor: "" }), 0],
  ["loads anew", reloadAllMessages.request(inbox), 5000]
])(
  "a message doesn't wait for an answer that the inbox doesn't get while it %s",
  async (_, load, patience) => {
    const { id } = messageFrom(backend, "tari-montefiorito");
    jest.useFakeTimers({ doNotFake: [...timers] });
    backend.addFault({ path: "/api/v1/messages", kind: "silent" });
    session.store.dispatch(load);
    session.store.dispatch(opening(id));
    await jest.advanceTimersByTimeAsync(patience);
    await session.until(() => session.actions.some(getMessageDataAction.success.match));
  }
);

it("what the backend didn't mark as read is marked when the inbox is refreshed", async () => {
  const message = messageFrom(backend, "tari-montefiorito");
  backend.addFault({ path: "*/message-status", kind: "status", status: 500, times: 1 });
  await open(message.id);
  expect(message.isRead).toBe(false);

  const failedAt = Date.now();
  jest.spyOn(Date, "now").mockReturnValue(failedAt + 10_000);
  session.store.dispatch(reloadAllMessages.request(inbox));
  await session.until(() => count(upsertMessageStatusAttributes.success) === 1);
  expect(message.isRead).toBe(true);
});

it("an opening waits for what is on its way, and asks for it no second time", async () => {
  const { id } = messageFrom(backend, "tari-montefiorito");
  backend.addFault({ path: "/api/v1/*", kind: "slow", delayMs: 30 });
  session.store.dispatch(loadServiceDetail.request("tari-montefiorito"));
  session.store.dispatch(loadMessageById.request({ id }));
  expect(await open(id)).toMatchObject({ status: "success" });
  expect(asked("/services/")).toHaveLength(1);
  expect(asked("/messages/").filter(({ method }) => method === "GET")).toHaveLength(2);
});

it("what its sender keeps of a message is asked for once by who opens it, leaves and opens it again", async () => {
  const { id } = messageFrom(backend, "fascicolo-valsole");
  const answer = holdAnswer(backend, { path: "/api/v1/third-party-messages/*" });
  session.store.dispatch(opening(id));
  await untilAsked(backend, `/api/v1/third-party-messages/${id}`);
  session.store.dispatch(cancelGetMessageDataAction());
  const end = open(id);
  await session.until(() => count(loadThirdPartyMessage.request) === 2);
  answer();
  expect(await end).toMatchObject({ status: "success" });
  expect(asked("/third-party-messages")).toHaveLength(1);
});

it("an opening asks once itself when what was on its way fails", async () => {
  const { id } = messageFrom(backend, "tari-montefiorito");
  const path = `/api/v1/messages/${id}`;
  backend.addFault({ path, kind: "status", status: 500, times: 1, delayMs: 30 });
  session.store.dispatch(loadMessageById.request({ id }));
  expect(await open(id)).toMatchObject({ status: "success" });

  backend.addFault({ path, kind: "status", status: 500 });
  session.store.dispatch(clearCache());
  session.store.dispatch(loadMessageById.request({ id }));
  const before = asked(path).length;
  expect(await open(id)).toMatchObject({ status: "error" });
  expect(asked(path)).toHaveLength(before + 2);
});

it("failures of other messages don't end an opening", async () => {
  const { id } = messageFrom(backend, "anagrafe-montefiorito");
  const { store, actions } = session;
  backend.addFault({ path: `*${id}*`, kind: "slow", delayMs: 30 });
  const stop = store.subscribe(() => {
    const asked = actions.at(-1);
    for (const { request } of [loadMessageById, loadMessageDetails, loadThirdPartyMessage]) {
      if (request.match(asked) && asked.payload.id === id) {
        store.dispatch({ ...asked, payload: { ...asked.payload, id: "unknown" } });
      }
    }
    const { request } = upsertMessageStatusAttributes;
    if (request.match(asked) && asked.payload.message.id === id) {
      const message = { ...asked.payload.message, id: "unknown" };
      store.dispatch(request({ ...asked.payload, message }));
    }
  });
  expect(await open(id)).toMatchObject({ status: "success", successData: { messageId: id } });
  stop();
  await session.until(() => actions.filter(({ type }) => type.endsWith("FAILURE")).length === 4);
});

it("an opening that is called off dispatches nothing more, nor starts again with a renewed session", async () => {
  const { id } = messageFrom(backend, "tari-montefiorito");
  backend.addFault({ path: `/api/v1/messages/${id}`, kind: "slow", delayMs: 20 });
  const loaded = session.ask(opening(id), loadMessageById.success.match);
  session.store.dispatch(cancelGetMessageDataAction());
  await loaded;
  expect(session.actions.some(isEnd)).toBe(false);
  expect(asked("/services/")).toEqual([]);
});

it("a renewal while a page loads ends neither the list nor the opening that waits for it", async () => {
  const { id } = messageFrom(backend, "tari-montefiorito");
  const { store, renew, until, actions } = session;
  const answer = holdAnswer(backend, { path: "/api/v1/messages", times: 1 });
  store.dispatch(reloadAllMessages.request(inbox));
  store.dispatch(opening(id));
  expect(events()).toContain("MESSAGE_DATA_LOAD_PENDING");

  await renew();
  answer();
  await until(() => actions.some(isEnd));
  const { allPaginated, messageGetStatus } = store.getState().entities.messages;
  expect(allPaginated.inbox.data.kind).toBe("PotSome");
  expect(messageGetStatus).toMatchObject({ status: "success", successData: { messageId: id } });
});

describe("what the sender keeps, refused by an expired session,", () => {
  const refuse = async (service: string) => {
    const { id } = messageFrom(backend, service);
    // the message itself is known already
    backend.addFault({ path: "*/third-party-messages/*", kind: "status", status: 500, times: 1 });
    await open(id);
    backend.expireSessions();
    session.store.dispatch(opening(id));
    await session.refused();
  };
  const fetched = () => asked("/third-party-messages/").filter(({ status }) => status === 200);

  it.each([
    ["korvel-notifiche", 0],
    ["anagrafe-montefiorito", 1]
  ])(
    "is fetched for who has left the message, unless it counts as received then: %s",
    async (service, times) => {
      await refuse(service);
      session.store.dispatch(cancelGetMessageDataAction());
      await session.renew();
      await session.until(
        state => !pot.isLoading(thirdPartyFromIdSelector(state, messageFrom(backend, service).id))
      );
      expect(fetched()).toHaveLength(times);
    }
  );

  it.each([
    ["korvel-notifiche", 0],
    ["anagrafe-montefiorito", 1]
  ])("is kept for the next login, with the same exception: %s", async (service, times) => {
    await refuse(service);
    session.store.dispatch(sessionExpired());
    session.end();
    const saved = savedPendingActionsSelector(session.store.getState());
    expect(saved.filter(loadThirdPartyMessage.request.match)).toHaveLength(times);
  });
});

describe("what the sender keeps", () => {
  const secret = "the citizen's illness";
  const load = async (service: string) => {
    const { id, tag } = messageFrom(backend, service);
    const { payload } = await session.ask(
      loadThirdPartyMessage.request({ id, serviceId: service, tag }),
      (
        action
      ): action is ReturnType<
        typeof loadThirdPartyMessage.success | typeof loadThirdPartyMessage.failure
      > =>
        loadThirdPartyMessage.success.match(action) || loadThirdPartyMessage.failure.match(action)
    );
    return "error" in payload ? payload.error.message : payload.content;
  };

  it.each([
    [404, { detail: "Gone" }, "Response status 404 - Gone"],
    [403, undefined, "Response status 403 - no detail field provided"],
    [200, { id: secret }, expect.not.stringContaining(secret)]
  ])("tells why it can't be had, and no more: %s", async (status, body, reason) => {
    backend.addFault({ path: "/api/v1/third-party-messages/*", kind: "status", status, body });
    expect(await load("korvel-notifiche")).toEqual(reason);
    expect(mockTrack).toHaveBeenCalledWith(
      "REMOTE_CONTENT_LOAD_FAILURE",
      expect.objectContaining({ reason, message_category_tag: "KORVEL" })
    );
    expect(mockTrack).toHaveBeenCalledWith(
      "KORVEL_NOTIFICATION_LOAD_ERROR",
      expect.objectContaining({ ERROR_CODE: reason, JSON_DECODE_FAILED: false })
    );
  });

  it("is told apart by what it is, for the analytics only", async () => {
    const korvel = messageFrom(backend, "korvel-notifiche");
    await load("korvel-notifiche");
    korvel.thirdParty = { attachments: [], details: { subject: "No notification" } };
    expect(await load("korvel-notifiche")).toMatchObject({ id: korvel.id });
    await load("anagrafe-montefiorito");
    const told = mockTrack.mock.calls.filter(([event]) => !event.startsWith("REMOTE_CONTENT"));
    expect(told).toEqual([
      [
        "KORVEL_NOTIFICATION_LOAD_SUCCESS",
        expect.objectContaining({ NOTIFICATION_LAST_STATUS: "VIEWED", HAS_ATTACHMENTS: true })
      ],
      ["KORVEL_NOTIFICATION_LOAD_ERROR", expect.objectContaining({ JSON_DECODE_FAILED: true })],
      ["THIRD_PARTY_MESSAGE_ATTACHMENT_COUNT", expect.objectContaining({ attachmentCount: 2 })]
    ]);
  });
});
