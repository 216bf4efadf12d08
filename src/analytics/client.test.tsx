/** The real service's client against the local collector. */
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { DeferredPromise } from "@/core/deferred";

// the package's browser files can't be read here
jest.mock("uuid", () => ({ v4: () => jest.requireActual("node:crypto").randomUUID() }));

type Client = typeof import("./client");

const PAUSE = 1000;
const SENDING_INTERVAL = 10_000;

let backend: RunningBackend;
let client: Client;
let startIsOver: () => void;
let store: typeof import("@/platform/keyValueStore");
let phone: typeof import("@/platform/simulated/phone");
let optIn: jest.SpyInstance;

const until = async (isTrue: () => boolean | Promise<boolean>) => {
  while (!(await isTrue())) {
    await jest.advanceTimersByTimeAsync(0);
    await new Promise(setImmediate);
  }
};
const eventNames = () =>
  backend.collectors.state.events.map(({ event }) => event).filter(event => !event.startsWith("$"));
const events = "MIXPANEL_test_/track/_QUEUE";
const changes = "MIXPANEL_test_/engage/_QUEUE";
const stored = async (key: string): Promise<Array<{ event: string }>> =>
  JSON.parse((await store.keyValueStore.getItem(key)) ?? "[]");

/** The client removes an event from its queue once the answer has come, and stores that at once in the background. */
const delivery = async (event: string) => {
  phone.moveAppTo("background");
  await until(async () => eventNames().includes(event) && (await stored(events)).length === 0);
  phone.moveAppTo("active");
};
const serviceListens = async () => {
  startIsOver();
  await jest.advanceTimersByTimeAsync(PAUSE);
  await until(() => optIn.mock.calls.length > 0);
  optIn.mockClear();
};
/** Waits until the service listens, and then for its next sending. */
const arrival = async (event: string) => {
  await serviceListens();
  await jest.advanceTimersByTimeAsync(SENDING_INTERVAL);
  await delivery(event);
};

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ["setImmediate", "nextTick", "queueMicrotask"] });
  backend = await startBackend();
  globalThis.ZELVO_CONFIG = { MIXPANEL_TOKEN: "test", MIXPANEL_URL: `${backend.url}/collectors` };
  jest.resetModules();
  client = require("./client");
  startIsOver = require("./startSettled").startIsOver;
  store = require("@/platform/keyValueStore");
  phone = require("@/platform/simulated/phone");
  optIn = jest.spyOn(require("mixpanel-react-native").Mixpanel.prototype, "optInTracking");
});

afterEach(async () => {
  globalThis.ZELVO_CONFIG = undefined;
  jest.useRealTimers();
  await backend.close();
});

it("sends what was tracked while the library was on its way, under the device's identity", async () => {
  client.mixpanelTrack("BEFORE_CONSENT");
  const opened = client.openMixpanel();
  expect(client.openMixpanel()).toBeUndefined();
  opened?.registerSuperProperties({ fontScale: 1 });
  const firstTime = Date.now();
  client.mixpanelTrack("FIRST", { step: 1 });
  await jest.advanceTimersByTimeAsync(5000);
  client.identifyMixpanel();
  opened?.setProfileProperties({ TRACKING: "accepted" });
  client.mixpanelTrack("SECOND");

  await arrival("SECOND");
  await until(() => backend.collectors.state.people.length > 0);

  expect(eventNames()).toEqual(["FIRST", "SECOND"]);
  expect(
    backend.collectors.state.events.find(({ event }) => event === "FIRST")?.properties
  ).toMatchObject({
    step: 1,
    fontScale: 1,
    time: firstTime
  });
  expect(backend.collectors.state.people[0]).toMatchObject({ $set: { TRACKING: "accepted" } });
});

it("tells nothing of the former citizen in what the next one does", async () => {
  client.openMixpanel()?.registerSuperProperties({ fontScale: 1 });
  client.identifyMixpanel();
  client.mixpanelTrack("FIRST");
  client.resetMixpanel();
  client.mixpanelTrack("SECOND");
  await arrival("SECOND");
  const [first, second] = ["FIRST", "SECOND"].map(
    name => backend.collectors.state.events.find(({ event }) => event === name)?.properties
  );
  expect(first).toMatchObject({ fontScale: 1, distinct_id: expect.any(String) });
  expect(second).toMatchObject({ distinct_id: expect.any(String) });
  expect(second).not.toMatchObject({ distinct_id: first?.distinct_id });
  expect(second).not.toHaveProperty("fontScale");
});

it("sends nothing when the citizen refuses before the library is there", async () => {
  client.openMixpanel();
  client.mixpanelTrack("FIRST");
  client.terminateMixpanel();
  client.mixpanelTrack("SECOND");

  await jest.advanceTimersByTimeAsync(3 * SENDING_INTERVAL);

  expect(client.mixpanel).toBeUndefined();
  expect(backend.collectors.state.events).toEqual([]);
});

it.each([
  ["before the opt-out", 500],
  ["after it", 2 * SENDING_INTERVAL]
])("sends each event once when consent comes back %s", async (_, pause) => {
  client.openMixpanel();
  client.mixpanelTrack("FIRST");
  await arrival("FIRST");

  client.mixpanelTrack("LAST_BEFORE_REFUSAL");
  await jest.advanceTimersByTimeAsync(0);
  client.terminateMixpanel();
  client.mixpanelTrack("REFUSED");
  await delivery("LAST_BEFORE_REFUSAL");
  await jest.advanceTimersByTimeAsync(pause);

  client.openMixpanel();
  await jest.advanceTimersByTimeAsync(pause);
  client.mixpanelTrack("SECOND");
  await arrival("SECOND");
  await jest.advanceTimersByTimeAsync(2 * SENDING_INTERVAL);

  expect(eventNames()).toEqual(["FIRST", "LAST_BEFORE_REFUSAL", "SECOND"]);
});

/** The service gets what is sent, but its answer waits for this. */
const delayAnswer = () => {
  const { fetch } = globalThis;
  const { e1: patience, e2: end } = DeferredPromise<void>();
  jest.spyOn(globalThis, "fetch").mockImplementationOnce(async (...request) => {
    const answer = await fetch(...request);
    await patience;
    return answer;
  });
  return end;
};

it("sends each event once, however late the answer comes", async () => {
  const answer = delayAnswer();
  client.openMixpanel();
  client.mixpanelTrack("FIRST");
  await serviceListens();
  await jest.advanceTimersByTimeAsync(SENDING_INTERVAL);
  await until(() => eventNames().includes("FIRST"));
  client.mixpanelTrack("SECOND");
  await jest.advanceTimersByTimeAsync(2 * SENDING_INTERVAL);
  answer();
  await delivery("SECOND");
  expect(eventNames()).toEqual(["FIRST", "SECOND"]);
});

it("loses nothing to an answer that comes after a refusal and a new consent", async () => {
  const answer = delayAnswer();
  client.openMixpanel();
  client.mixpanelTrack("FIRST");
  await serviceListens();
  await jest.advanceTimersByTimeAsync(SENDING_INTERVAL);
  await until(() => eventNames().includes("FIRST"));
  client.terminateMixpanel();
  await jest.advanceTimersByTimeAsync(PAUSE);
  client.openMixpanel();
  client.mixpanelTrack("SECOND");
  await serviceListens();
  answer();
  await jest.advanceTimersByTimeAsync(2 * SENDING_INTERVAL);
  await delivery("SECOND");
});

it("goes on after a request without an answer, and forgets at once what has been sent", async () => {
  jest.spyOn(globalThis, "fetch").mockReturnValueOnce(new Promise(() => undefined));
  client.openMixpanel();
  client.mixpanelTrack("FIRST");
  await serviceListens();
  await jest.advanceTimersByTimeAsync(5 * SENDING_INTERVAL);
  expect(await stored(events)).not.toEqual([]);
  await until(async () => (await stored(events)).length === 0);
  expect(eventNames()).toEqual(["FIRST"]);
});

it("keeps the newest of what can't be sent, writes it now and then, and erases it at a refusal", async () => {
  await backend.close();
  const older = (count: number) =>
    JSON.stringify(
      Array.from({ length: count }, (_, event) => ({
        $mp_metadata: {},
        event: `${event}`,
        properties: { text: ',{"$mp_metadata":' }
      }))
    );
  await store.keyValueStore.setItem(events, older(5000));
  await store.keyValueStore.setItem(changes, older(1));
  const parse = jest.spyOn(JSON, "parse");
  const write = jest.spyOn(store.keyValueStore, "setItem");
  const writings = () => write.mock.calls.filter(([key]) => key === events).length;

  client.openMixpanel()?.incrementProfileCounter("PAYMENT_COMPLETED", 1);
  await serviceListens();
  for (let step = 0; step < 20; step++) {
    client.mixpanelTrack(`NEW_${step}`);
  }
  await jest.advanceTimersByTimeAsync(1000);
  expect(writings()).toBe(0);
  await jest.advanceTimersByTimeAsync(4000);
  expect(writings()).toBe(1);
  expect(Math.max(...parse.mock.calls.map(([text]) => text.length))).toBeLessThan(50_000);

  client.mixpanelTrack("LAST");
  await jest.advanceTimersByTimeAsync(0);
  phone.moveAppTo("background");
  const kept = await stored(events);
  expect(kept).toHaveLength(200);
  expect(kept.slice(-22).map(({ event }) => event)).toEqual([
    "$opt_in",
    ...Array.from({ length: 20 }, (_, step) => `NEW_${step}`),
    "LAST"
  ]);
  expect(await stored(changes)).toMatchObject([{ event: "0" }, { $add: { PAYMENT_COMPLETED: 1 } }]);

  const send = jest.spyOn(globalThis, "fetch").mockRejectedValue(new Error("offline"));
  client.terminateMixpanel();
  await jest.advanceTimersByTimeAsync(PAUSE);
  expect([await stored(events), await stored(changes)]).toEqual([[], []]);
  expect(send).toHaveBeenCalled();
  send.mockClear();
  await jest.advanceTimersByTimeAsync(6 * SENDING_INTERVAL);
  expect(send).not.toHaveBeenCalled();
  send.mockRestore();
});
