/** The real service's client against the local collector. */
import { type RunningBackend, startBackend } from "@/../backends/testing";

// the package's browser files can't be read here
jest.mock("uuid", () => ({ v4: () => jest.requireActual("node:crypto").randomUUID() }));

type Client = typeof import("./client");

const PAUSE = 1000;
const SENDING_INTERVAL = 10_000;

let backend: RunningBackend;
let client: Client;
let startIsOver: () => void;
let store: typeof import("@/platform/keyValueStore");
let optIn: jest.SpyInstance;

const until = async (isTrue: () => boolean | Promise<boolean>) => {
  while (!(await isTrue())) {
    await jest.advanceTimersByTimeAsync(0);
    await new Promise(setImmediate);
  }
};
const eventNames = () =>
  backend.collectors.state.events.map(({ event }) => event).filter(event => !event.startsWith("$"));
/** The client removes an event from its queue when the answer came. */
const delivery = (event: string) =>
  until(
    async () =>
      eventNames().includes(event) &&
      (await store.keyValueStore.getItem("MIXPANEL_test_/track/_QUEUE")) === "[]"
  );
/** Waits until the service listens, and then for its next sending. */
const arrival = async (event: string) => {
  startIsOver();
  await jest.advanceTimersByTimeAsync(PAUSE);
  await until(() => optIn.mock.calls.length > 0);
  optIn.mockClear();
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
