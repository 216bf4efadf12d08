import type { Action } from "@reduxjs/toolkit";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import {
  isErrorServiceByIdSelector,
  isErrorServicePreferenceSelector,
  isLoadingServiceByIdSelector,
  isLoadingServicePreferenceSelector,
  serviceByIdSelector,
  servicePreferencePotSelector,
  servicePreferenceResponseSuccessSelector
} from "@/features/services/store/details";
import {
  loadServiceDetail,
  loadServicePreference,
  type ServicePreferenceValue,
  upsertServicePreference
} from "@/features/services/store/detailsActions";
import { logoutSuccess } from "@/session/store/authenticationActions";
import { watchServicesSaga } from "./services";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));
jest.mock("@/session/store/fastLogin", () => ({
  ...jest.requireActual("@/session/store/fastLogin"),
  isFastLoginEnabledSelector: () => true
}));

const [A, B] = ["tari-montefiorito", "korvel-notifiche"];
const PREFERENCES = "/api/v1/services/*/preferences";
const all = { inbox: true, push: true, email: true, can_access_message_read_status: true };
const none = { inbox: false, push: false, email: false, can_access_message_read_status: false };

let backend: RunningBackend;
let session: SignedIn;

beforeEach(async () => {
  mockTrack.mockClear();
  backend = await startBackend();
  session = await signedIn(backend, watchServicesSaga);
});
afterEach(async () => {
  session.end();
  await backend.close();
});

const state = () => session.store.getState();
const shown = () => servicePreferenceResponseSuccessSelector(state());
const settle = async (request: Action) => {
  session.store.dispatch(request);
  await session.until(now => !isLoadingServicePreferenceSelector(now));
};
const read = (id: string) => settle(loadServicePreference.request(id));
const write = (id: string, value: Partial<ServicePreferenceValue>) =>
  settle(upsertServicePreference.request({ id, ...all, settings_version: 0 as never, ...value }));

it("services load side by side, and an expired session delays them only", async () => {
  const { store, until, renew } = session;
  backend.addFault({ path: `/api/v1/services/${A}`, kind: "status", status: 401, times: 1 });
  for (const id of [A, B, "unknown", "a/../b", ".."]) {
    store.dispatch(loadServiceDetail.request(id));
  }
  await until(now => isErrorServiceByIdSelector(now, "unknown") && !!serviceByIdSelector(now, B));
  const failures = session.actions.filter(loadServiceDetail.failure.match);
  expect(
    Object.fromEntries(failures.map(({ payload }) => [payload.service_id, payload.error.message]))
  ).toEqual({
    unknown: "response status 404",
    "a/../b": "Unable to decode ServiceId to PathTraversalSafePathParam",
    "..": "Unable to decode ServiceId to PathTraversalSafePathParam"
  });
  expect(isLoadingServiceByIdSelector(state(), A)).toBe(true);
  await renew();
  await until(now => serviceByIdSelector(now, A)?.service_id === A);
  store.dispatch(logoutSuccess());
  expect(state().features.services.details).toEqual({
    byId: {},
    servicePreference: { kind: "PotNone" }
  });
});

it("the inbox takes every channel with it when it is switched off, and brings back its own", async () => {
  await session.ask(loadServiceDetail.request(B), loadServiceDetail.success.match);
  await read(B);
  expect(shown()).toEqual({ id: B, kind: "success", value: { ...all, settings_version: 0 } });
  await write(B, { email: false });
  await write(B, { inbox: false, settings_version: 1 as never });
  expect(shown()?.value).toEqual({ ...none, settings_version: 2 });
  await write(B, { ...none, inbox: true, settings_version: 2 as never });
  expect(shown()?.value).toEqual({ ...all, email: false, settings_version: 3 });
  expect(
    mockTrack.mock.calls.map(([event, { push_notification }]) => [event, push_notification])
  ).toEqual([
    ["KORVEL_PUSH_SETTINGS", true],
    ["KORVEL_PUSH_SETTINGS", true],
    ["KORVEL_PUSH_SETTINGS", false]
  ]);
});

it("one service's preferences never show on another, nor are written to it", async () => {
  await write(A, { ...none });
  expect(shown()?.value).toMatchObject(none);
  backend.addFault({ path: PREFERENCES, kind: "status", status: 500, times: 1 });
  await read(B);
  expect(servicePreferencePotSelector(state())).toMatchObject({
    kind: "PotNoneError",
    error: { id: B, kind: "generic", value: new Error("response status code 500") }
  });

  // the answer for A comes late
  backend.addFault({ path: `*/${A}/preferences`, kind: "slow", delayMs: 40 });
  const late = session.ask(
    upsertServicePreference.request({ id: A, ...all, settings_version: 1 as never }),
    upsertServicePreference.success.match
  );
  await read(B);
  await late;
  expect(shown()?.id).toBe(B);
});

it.each([
  [409, "conflictingVersion"],
  [404, "notFound"]
])("a refusal leaves no preferences to show: %s", async (status, kind) => {
  await read(A);
  backend.addFault({ path: PREFERENCES, kind: "status", status });
  await write(A, { push: false });
  expect(servicePreferencePotSelector(state())).toEqual({
    kind: "PotSome",
    value: { id: A, kind }
  });
  expect([shown(), isErrorServicePreferenceSelector(state())]).toEqual([undefined, true]);
});

it("a write whose answer comes after a renewal is sent once, and read", async () => {
  await read(A);
  backend.addFault({ path: PREFERENCES, kind: "slow", delayMs: 40, times: 1 });
  session.store.dispatch(
    upsertServicePreference.request({ id: A, ...none, settings_version: 0 as never })
  );
  await session.renew();
  await session.until(now => !isLoadingServicePreferenceSelector(now));
  expect(shown()?.id).toBe(A);
  expect(backend.state.log.filter(({ method }) => method === "POST")).toHaveLength(1);
});
