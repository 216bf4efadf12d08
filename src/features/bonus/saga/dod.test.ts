import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer } from "@/../tests/answers";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import * as config from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import {
  dodDetailSelector,
  dodDetailsInformationSelector,
  isDodEnrolledSelector
} from "@/features/bonus/store/dod";
import {
  dodActivationBack,
  dodActivationStatus,
  dodDetails,
  dodRequestActivation,
  dodUnsubscribe
} from "@/features/bonus/store/dodActions";
import { dodEycaActivationLoading, dodEycaActivationStatus } from "@/features/bonus/store/eyca";
import {
  dodEycaActivation,
  dodEycaActivationStatusRequest,
  dodEycaStatus
} from "@/features/bonus/store/eycaActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { isWalletIncompleteSelector } from "@/features/wallet/store/contents";
import { selectWalletCards } from "@/features/wallet/store/wallet";
import type { Session } from "@/session/session";
import { sessionExpired } from "@/session/store/authenticationActions";
import { watchBonusDodSaga } from "./dod";

let mockPassedMs = 0;
jest.mock("@/platform/timers", () => ({
  backgroundTimer: {
    setTimeout: (callback: () => void, ms: number) => {
      mockPassedMs += ms;
      return setTimeout(callback);
    }
  }
}));

let backend: RunningBackend;
let session: SignedIn;
let held: Session;

beforeEach(async () => {
  mockPassedMs = 0;
  ZelvoToast.hideAll();
  // only what the test lets pass counts, however long the machine takes
  const start = Date.now();
  jest.spyOn(Date, "now").mockImplementation(() => start + mockPassedMs);
  backend = await startBackend();
  Object.assign(config, { apiUrlPrefix: backend.url });
  session = await signedIn(backend, function* (opened) {
    held = opened;
    yield* watchBonusDodSaga(opened);
  });
});
afterEach(async () => {
  session.end();
  await backend.close();
  jest.restoreAllMocks();
});

const state = () => session.store.getState();
const ACTIVATION = "/api/v1/dod/activation";
const STATUS = "/api/v1/dod/status";
const lost = (path: string): Fault => ({
  path,
  method: "POST",
  kind: "offline",
  afterWork: true,
  times: 1
});

type Course = RunningBackend["youthCard"]["state"]["cardCourse"];

it.each<readonly [Course, string, number]>([
  ["works", "SUCCESS", 4],
  // one reading a second, and a last one
  ["never", "TIMEOUT", 11],
  ["fails", "ERROR", 1],
  ["later", "PENDING", 0],
  ["ineligible", "INELIGIBLE", 0],
  ["exists", "EXISTS", 0],
  ["broken", "ERROR", 0]
])("an activation (%s) ends as %s", async (course, status, readings) => {
  backend.youthCard.state.cardCourse = course;
  session.store.dispatch(dodRequestActivation());
  expect(state().bonus.dod.activation.status).toBe("PROGRESS");
  await session.until(({ bonus }) => bonus.dod.activation.status !== "PROGRESS");
  expect(state().bonus.dod.activation.status).toBe(status);
  expect(backend.requests(ACTIVATION, "GET")).toHaveLength(readings);
});

/** as often as one question is sent */
const weak = (path: string): Fault => ({ path, method: "GET", kind: "offline", times: 3 });

it.each<readonly [string, Partial<Fault>, ReadonlyArray<Fault>]>([
  ["is lost", {}, []],
  ["is lost on a weak network", {}, [weak(STATUS), weak(ACTIVATION)]],
  [
    "is a gateway's, as is the next one",
    { kind: "status", status: 504 },
    [{ path: ACTIVATION, method: "GET", kind: "status", status: 504, times: 1 }]
  ],
  ["is a fault", { kind: "status", status: 500 }, []],
  [
    "is a gateway's, as is the card's",
    { kind: "status", status: 504 },
    [{ path: STATUS, method: "GET", kind: "status", status: 504, times: 1 }]
  ]
])("an activation whose answer %s is the one that the citizen gets", async (_, fault, faults) => {
  backend.addFault({ ...lost(ACTIVATION), ...fault }, ...faults);
  session.store.dispatch(dodRequestActivation());
  await session.until(({ bonus }) => bonus.dod.activation.status !== "PROGRESS");
  expect(state().bonus.dod.activation.status).toBe("SUCCESS");
  expect(backend.requests(ACTIVATION, "POST")).toHaveLength(1);
});

it("an activation waits for a session that is renewed at a later try", async () => {
  const { store, until, refused, renew } = session;
  backend.expireSessions();
  store.dispatch(dodRequestActivation());
  await refused();
  await renew();
  await until(({ bonus }) => bonus.dod.activation.status !== "PROGRESS");
  expect(state().bonus.dod.activation.status).toBe("SUCCESS");
});

it("a card is as old as its activation", async () => {
  const before = Date.now();
  await session.ask(dodRequestActivation(), dodActivationStatus.success.match);
  await session.until(({ bonus }) => bonus.dod.activation.status === "SUCCESS");
  await read();
  const card = pot.toUndefined(dodDetailSelector(state()));
  expect(card).toMatchObject({ status: "ACTIVATED" });
  const { activation_date } = card as { readonly activation_date: Date };
  expect(activation_date.getTime()).toBeGreaterThanOrEqual(before);
});

it("an activation that the citizen has given up tells nothing any more", async () => {
  const { store, actions, ask } = session;
  backend.addFault({ path: ACTIVATION, method: "POST", kind: "slow", delayMs: 50 });
  store.dispatch(dodRequestActivation());
  store.dispatch(dodActivationBack());
  // the second one ends after the first would have
  backend.youthCard.state.cardCourse = "ineligible";
  const answer = await ask(dodRequestActivation(), dodActivationStatus.success.match);
  expect(answer.payload.status).toBe("INELIGIBLE");
  expect(actions.filter(dodActivationStatus.success.match)).toHaveLength(1);
});

type CardStatus = Parameters<RunningBackend["youthCard"]["give"]>[1];

const read = async () => {
  session.store.dispatch(dodDetails.request());
  await session.until(now => !pot.isLoading(dodDetailSelector(now)));
};
const walletCards = () =>
  selectWalletCards(state()).map(
    card =>
      card.type === "dod" &&
      [card.isExpired && "expired", card.isRevoked && "revoked", card.expireDate && "valid"]
        .filter(Boolean)
        .join()
  );

it("the wallet has the card as long as there is one, and a date while it is valid", async () => {
  for (const [status, cards] of [
    ["ACTIVATED", ["valid"]],
    ["PENDING_DELETE", [""]],
    ["EXPIRED", ["expired"]],
    ["REVOKED", ["revoked"]],
    ["PENDING", [""]],
    ["", []]
  ] satisfies ReadonlyArray<[CardStatus, ReadonlyArray<string>]>) {
    backend.youthCard.give(mariaRossi, status);
    await read();
    expect({ status, cards: walletCards() }).toEqual({ status, cards });
    expect(isWalletIncompleteSelector(state())).toBe(false);
  }
});

it("what can't be read isn't told, and nothing of a card outlives its citizen's session", async () => {
  const initial = state().bonus;
  const body = { status: "REVOKED", revocation_reason: "a private matter" };
  backend.addFault({ path: STATUS, kind: "status", status: 200, body, times: 1 });
  const { payload } = await session.ask(dodDetails.request(), dodDetails.failure.match);
  expect(payload).toMatchObject({ value: { message: expect.not.stringContaining("private") } });
  expect(isWalletIncompleteSelector(state())).toBe(true);

  backend.youthCard.give(mariaRossi, "ACTIVATED", "ACTIVATED");
  await read();
  session.store.dispatch(clearCache());
  expect(state().bonus).toEqual(initial);
});

const WITHDRAWAL = "/api/v1/dod/delete";
const refused = (status: number): Fault => ({
  path: WITHDRAWAL,
  kind: "status",
  status,
  times: 1
});

it.each<readonly [string, CardStatus, ReadonlyArray<Fault>, boolean]>([
  ["is done", "ACTIVATED", [], true],
  ["loses its answer", "ACTIVATED", [lost(WITHDRAWAL)], true],
  ["was done before", "PENDING_DELETE", [], true],
  ["finds no card", "", [], true],
  ["is refused", "ACTIVATED", [refused(409)], false],
  ["fails", "EXPIRED", [refused(500)], false],
  [
    "fails, as does the question what has become of it",
    "ACTIVATED",
    [lost(WITHDRAWAL), { path: STATUS, kind: "status", status: 500 }],
    false
  ]
])("a withdrawal that %s", async (_, status, faults, isGone) => {
  backend.youthCard.give(mariaRossi, "ACTIVATED");
  await read();
  backend.youthCard.give(mariaRossi, status);
  backend.addFault(...faults);
  // pressed twice
  session.store.dispatch(dodUnsubscribe.request());
  session.store.dispatch(dodUnsubscribe.request());
  await session.until(({ bonus }) => bonus.dod.unsubscribe.kind !== "loading");
  expect(state().bonus.dod.unsubscribe.kind).toBe(isGone ? "ready" : "error");
  expect(walletCards()).toEqual(isGone ? [] : ["valid"]);
  expect(backend.requests(WITHDRAWAL)).toHaveLength(1);
  // no page is open that would tell
  expect(shownToasts.get()).toMatchObject([{ variant: isGone ? "success" : "error" }]);
});

it.each<CardStatus>(["ACTIVATED", "EXPIRED"])(
  "a card (%s) that was given back here is gone however often it is read, until there is another",
  async status => {
    const { store, until } = session;
    const known = () => ({ cards: walletCards(), isHeld: isDodEnrolledSelector(state()) });
    const nothing = { cards: [], isHeld: false };
    backend.youthCard.give(mariaRossi, status);
    await read();
    store.dispatch(dodUnsubscribe.request());
    await until(({ bonus }) => bonus.dod.unsubscribe.kind === "ready");
    expect(known()).toEqual(nothing);
    for (let readings = 2; readings > 0; readings--) {
      await read();
      expect(known()).toEqual(nothing);
    }
    store.dispatch(dodRequestActivation());
    await until(({ bonus }) => bonus.dod.activation.status === "SUCCESS");
    await read();
    expect(known()).toEqual({ cards: ["valid"], isHeld: true });
    // on another phone
    backend.youthCard.give(mariaRossi, "PENDING_DELETE");
    await read();
    expect(known()).toEqual({ cards: [""], isHeld: true });
  }
);

const activate = () => session.ask(dodRequestActivation(), dodActivationStatus.success.match);
const giveBack = () => session.ask(dodUnsubscribe.request(), dodUnsubscribe.success.match);

it.each<readonly [string, ReadonlyArray<() => Promise<unknown>>, CardStatus, number, CardStatus]>([
  ["activated", [activate], "", 0, "PENDING"],
  [
    "activated after another was given back",
    [activate, read, giveBack, activate],
    "PENDING_DELETE",
    0,
    "PENDING"
  ],
  ["given back", [activate, read, giveBack], "ACTIVATED", 0, ""],
  ["activated a minute ago", [activate], "", 60_000, ""],
  ["activated, and revoked since", [activate], "REVOKED", 0, "REVOKED"]
])(
  "what the backend still says of a card that was just changed here: %s",
  async (_, done, status, passedMs, held) => {
    for (const change of done) {
      await change();
    }
    backend.youthCard.give(mariaRossi, status);
    mockPassedMs += passedMs;
    await read();
    await read();
    expect(pot.toUndefined(dodDetailSelector(state()))?.status ?? "").toBe(held);
    expect(walletCards()).toHaveLength(held === "" ? 0 : 1);
  }
);

it("a card counts as held while no answer says otherwise, and isn't back once one did", async () => {
  const isHeld = () => isDodEnrolledSelector(state());
  const fail = async () => {
    backend.addFault({ path: STATUS, kind: "status", status: 500, times: 1 });
    await session.ask(dodDetails.request(), dodDetails.failure.match);
  };
  backend.youthCard.give(mariaRossi, "ACTIVATED");
  await read();
  await fail();
  expect(isHeld()).toBe(true);
  backend.youthCard.give(mariaRossi, "");
  await read();
  expect(isHeld()).toBe(false);
  await fail();
  expect([isHeld(), dodDetailsInformationSelector(state())]).toEqual([undefined, undefined]);
});

it("a reading that was sent before the card was given back doesn't bring it back", async () => {
  const { store, until, actions } = session;
  backend.youthCard.give(mariaRossi, "ACTIVATED");
  const body = { status: "ACTIVATED", activation_date: new Date(), expiration_date: new Date() };
  const answer = holdAnswer(backend, { path: STATUS, kind: "status", status: 200, body, times: 1 });
  store.dispatch(dodDetails.request());
  store.dispatch(dodUnsubscribe.request());
  await until(({ bonus }) => bonus.dod.unsubscribe.kind === "ready");
  answer();
  const { success, failure } = dodDetails;
  await until(() => actions.some(action => success.match(action) || failure.match(action)));
  expect([walletCards(), isDodEnrolledSelector(state())]).toEqual([[], false]);
});

const EYCA = "/api/v1/dod/eyca/activation";
type EycaStatus = RunningBackend["youthCard"]["state"]["eycaCourse"];

it.each<readonly [EycaStatus, ReadonlyArray<string>]>([
  ["works", ["POLLING", "POLLING", "POLLING", "COMPLETED"]],
  ["never", [...Array(10).fill("POLLING"), "POLLING_TIMEOUT"]],
  ["fails", ["ERROR"]],
  ["ineligible", ["INELIGIBLE"]],
  ["exists", ["ALREADY_ACTIVE"]],
  ["broken", ["response status 500"]]
])("the activation of a European card (%s)", async (course, told) => {
  backend.youthCard.give(mariaRossi, "ACTIVATED");
  backend.youthCard.state.eycaCourse = course;
  const { store, until, actions } = session;
  store.dispatch(dodEycaActivation.request());
  const seen = () =>
    actions.flatMap(action => {
      if (dodEycaActivation.success.match(action)) {
        return action.payload;
      }
      return dodEycaActivation.failure.match(action) && action.payload.kind === "generic"
        ? action.payload.value.message
        : [];
    });
  await until(() => seen().length === told.length);
  expect(seen()).toEqual(told);
  expect(backend.requests(EYCA, "POST")).toHaveLength(1);
});

it.each<readonly [string, Action, (now: GlobalState) => boolean]>([
  [
    "gives the youth card back",
    dodUnsubscribe.request(),
    ({ bonus }) => bonus.dod.unsubscribe.kind === "ready"
  ],
  [
    "activates the European card",
    dodEycaActivation.request(),
    now => dodEycaActivationStatus(now) === "COMPLETED"
  ]
])("who %s and has to log in anew gets it done", async (_, wanted, isDone) => {
  const { store, until, refused, end, run, renew } = session;
  backend.youthCard.give(mariaRossi, "ACTIVATED");
  backend.expireSessions();
  store.dispatch(wanted);
  await refused();
  store.dispatch(sessionExpired());
  end();
  const later = run(watchBonusDodSaga, held);
  await renew();
  await until(isDone);
  later.cancel();
});

it("reading the European card's activation begins none", async () => {
  const answer = await session.ask(
    dodEycaActivationStatusRequest(),
    dodEycaActivation.success.match
  );
  expect(answer.payload).toBe("NOT_FOUND");
  for (const [status, expected] of [
    ["ACTIVATED", { status: "FOUND", card: { card_number: expect.any(String) } }],
    ["PENDING", { status: "FOUND", card: { status: "PENDING" } }],
    ["INELIGIBLE", { status: "INELIGIBLE" }],
    ["", { status: "NOT_FOUND" }],
    ["ERROR", { status: "ERROR" }]
  ] as const) {
    backend.youthCard.give(mariaRossi, "ACTIVATED", status);
    const { payload } = await session.ask(dodEycaStatus.request(), dodEycaStatus.success.match);
    expect(payload).toMatchObject(expected);
  }
  expect(backend.requests(EYCA, "POST")).toEqual([]);

  // not all of the backend knows of it
  backend.youthCard.give(mariaRossi, "ACTIVATED", "");
  for (const [detail, activation] of [
    [{ status: "FOUND", card: { status: "PENDING" } }, "COMPLETED"],
    [{ status: "NOT_FOUND" }, "NOT_FOUND"]
  ]) {
    session.store.dispatch(dodEycaActivation.success("COMPLETED"));
    session.store.dispatch(dodEycaActivationStatusRequest());
    const { payload } = await session.ask(dodEycaStatus.request(), dodEycaStatus.success.match);
    await session.until(now => !dodEycaActivationLoading(now));
    expect([payload, dodEycaActivationStatus(state())]).toEqual([detail, activation]);
    mockPassedMs += 60_000;
  }
});
