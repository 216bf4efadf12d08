import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import {
  isErrorServiceByIdSelector,
  isErrorServicePreferenceSelector,
  isLoadingServiceByIdSelector,
  isLoadingServicePreferenceSelector,
  mayServiceReturnSelector,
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
import { I18n } from "@/i18n/engine";
import { logoutSuccess, sessionExpired } from "@/session/store/authenticationActions";
import { calculateUpdatingPreference } from "./details";
import { watchServicesSaga } from "./services";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));

const [A, B] = ["tari-montefiorito", "korvel-notifiche"];
const PREFERENCES = "/api/v1/services/*/preferences";
const all = { inbox: true, push: true, email: true, can_access_message_read_status: true };
const none = { inbox: false, push: false, email: false, can_access_message_read_status: false };

let backend: RunningBackend;
let session: SignedIn;

beforeEach(async () => {
  mockTrack.mockClear();
  ZelvoToast.hideAll();
  backend = await startBackend();
  session = await signedIn(backend, watchServicesSaga);
});
afterEach(async () => {
  session.end();
  await backend.close();
});

const told = () => shownToasts.get().map(({ message }) => message);
const state = () => session.store.getState();
const shown = (id: string) => servicePreferenceResponseSuccessSelector(state(), id);
const settle = async (id: string, request: Action) => {
  session.store.dispatch(request);
  await session.until(now => !isLoadingServicePreferenceSelector(now, id));
};
const read = (id: string) => settle(id, loadServicePreference.request(id));
const write = (id: string, value: Partial<ServicePreferenceValue>) =>
  settle(
    id,
    upsertServicePreference.request({ id, ...all, settings_version: 0 as never, ...value })
  );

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
  expect(mayServiceReturnSelector(state(), "unknown")).toBe(false);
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
  expect(shown(B)).toEqual({ id: B, kind: "success", value: { ...all, settings_version: 0 } });
  await write(B, { email: false });
  await write(B, { inbox: false, settings_version: 1 as never });
  expect(shown(B)?.value).toEqual({ ...none, settings_version: 2 });
  await write(B, { ...none, inbox: true, settings_version: 2 as never });
  expect(shown(B)?.value).toEqual({ ...all, email: false, settings_version: 3 });
  expect(
    mockTrack.mock.calls.map(([event, { push_notification }]) => [event, push_notification])
  ).toEqual([
    ["KORVEL_PUSH_SETTINGS", true],
    ["KORVEL_PUSH_SETTINGS", true],
    ["KORVEL_PUSH_SETTINGS", false]
  ]);
});

it("a service that may not write has no channel, whatever else was wanted", () => {
  const settings_version = 0 as ServicePreferenceValue["settings_version"];
  const held = { ...all, settings_version };
  expect(calculateUpdatingPreference(held, { ...held, inbox: false })).toEqual({
    is_inbox_enabled: false,
    is_webhook_enabled: false,
    is_email_enabled: false,
    can_access_message_read_status: false,
    settings_version
  });
});

it("the inbox brings back what the citizen had chosen for it, until the logout", async () => {
  const chosen = { ...all, push: false, can_access_message_read_status: false };
  const switchInbox = async (inbox: boolean) => {
    const { settings_version, ...value } = shown(A)!.value;
    await write(A, { ...value, inbox, settings_version });
  };
  await read(A);
  await write(A, chosen);
  const former = shown(A)!;
  await switchInbox(false);
  // a read may still tell of before the switch
  session.store.dispatch(loadServicePreference.success(former));
  expect(shown(A)?.value).toMatchObject(none);
  await switchInbox(true);
  expect(shown(A)?.value).toMatchObject(chosen);

  await switchInbox(false);
  // another phone has switched it on since, and off again
  const { settings_version } = shown(A)!.value;
  for (const [later, is_inbox_enabled] of [true, false].entries()) {
    maria().set(A, held(settings_version + later + 1, { is_inbox_enabled }));
    await read(A);
  }
  await switchInbox(true);
  expect(shown(A)?.value).toMatchObject(all);

  await switchInbox(false);
  session.store.dispatch(logoutSuccess());
  await read(A);
  await switchInbox(true);
  expect(shown(A)?.value).toMatchObject({ ...all, email: false });
});

it("one service's preferences never show on another, nor are written to it", async () => {
  await write(A, { ...none });
  expect(shown(A)?.value).toMatchObject(none);
  expect([shown(B), isLoadingServicePreferenceSelector(state(), B)]).toEqual([undefined, true]);
  backend.addFault({ path: PREFERENCES, kind: "status", status: 500, times: 1 });
  await read(B);
  expect(servicePreferencePotSelector(state())).toMatchObject({
    kind: "PotNoneError",
    error: { id: B, kind: "generic", value: new Error("response status code 500") }
  });

  // the answer for A comes late
  const answer = holdAnswer(backend, { path: `*/${A}/preferences` });
  const late = session.ask(
    upsertServicePreference.request({ id: A, ...all, settings_version: 1 as never }),
    upsertServicePreference.success.match
  );
  await read(B);
  answer();
  await late;
  expect([shown(A), shown(B)?.id]).toEqual([undefined, B]);
});

it("a switch that goes out after a new login brings the channels back, or nothing is sent", async () => {
  await read(A);
  await write(A, { inbox: false });
  session.store.dispatch(sessionExpired());
  backend.addFault({ path: PREFERENCES, method: "GET", kind: "status", status: 500, times: 1 });
  const on = { ...none, inbox: true, settings_version: 1 as never };
  await write(A, on);
  expect(backend.requests(PREFERENCES, "POST")).toHaveLength(1);
  expect(told()).toEqual([I18n.t("global.genericError")]);
  await write(A, on);
  expect(shown(A)?.value).toEqual({ ...all, settings_version: 2 });
});

it("each switch that couldn't be saved is told of anew, whatever is switched since, but not beside another error", async () => {
  await read(A);
  const answer = holdAnswer(backend, {
    path: `*/${A}/preferences`,
    method: "POST",
    kind: "status",
    status: 500
  });
  const fail = () =>
    session.ask(
      upsertServicePreference.request({ id: A, ...all, push: false, settings_version: 0 as never }),
      upsertServicePreference.failure.match
    );
  const failed = fail();
  await write(B, { push: false });
  expect(told()).toEqual([]);
  answer();
  await failed;
  const first = shownToasts.get();
  expect(told()).toEqual([I18n.t("global.genericError")]);
  await fail();
  expect(told()).toHaveLength(1);
  // which has its whole time
  expect(shownToasts.get()).not.toEqual(first);

  ZelvoToast.hideAll();
  ZelvoToast.error("No network");
  await fail();
  expect(told()).toEqual(["No network"]);
});

const maria = () => backend.state.citizens.get(mariaRossi)!.preferences;
const held = (version: number, changes = {}) => ({
  is_inbox_enabled: true,
  is_webhook_enabled: true,
  is_email_enabled: true,
  can_access_message_read_status: true,
  settings_version: version,
  ...changes
});

it.each<[string, () => void, object, boolean]>([
  [
    "its answer got lost",
    () => backend.addFault({ path: PREFERENCES, method: "POST", kind: "offline", afterWork: true }),
    { push: false, email: true },
    false
  ],
  [
    "another device made the same change, and one more",
    () => maria().set(A, held(4, { is_webhook_enabled: false, is_email_enabled: false })),
    { push: false, email: false, settings_version: 4 },
    false
  ],
  [
    "another device changed something else",
    () => maria().set(A, held(4, { is_email_enabled: false })),
    { push: true, email: false, settings_version: 4 },
    true
  ],
  [
    "nobody answers any more",
    () => backend.addFault({ path: PREFERENCES, kind: "status", status: 500 }),
    { push: true, email: true },
    true
  ]
])("a write is told by what the backend holds then: %s", async (_, happens, value, isError) => {
  await read(A);
  happens();
  await write(A, { push: false });
  expect(shown(A)?.value).toMatchObject(value);
  expect(isErrorServicePreferenceSelector(state(), A)).toBe(isError);
});

it("a service that is gone leaves no preferences to show", async () => {
  await read(A);
  backend.addFault({ path: PREFERENCES, kind: "status", status: 404 });
  await write(A, { push: false });
  expect([shown(A), isErrorServicePreferenceSelector(state(), A)]).toEqual([undefined, true]);
});

it("what held before a write doesn't count for a minute, but a record that begins anew then does", async () => {
  const { success } = loadServicePreference;
  await read(A);
  const answerWrite = holdAnswer(backend, { path: PREFERENCES, method: "POST" });
  const answerRead = holdAnswer(backend, { path: PREFERENCES, method: "GET", afterWork: true });
  const written = session.ask(
    upsertServicePreference.request({ id: A, ...all, push: false, settings_version: 0 as never }),
    upsertServicePreference.success.match
  );
  const late = session.ask(loadServicePreference.request(A), success.match);
  await untilAsked(backend, PREFERENCES, 3);
  answerWrite();
  await written;
  answerRead();
  await late;
  expect(shown(A)?.value).toMatchObject({ push: false, settings_version: 1 });

  // not all of the backend knows of it, nor does the app once it has shown another service
  maria().set(A, held(0, { is_email_enabled: false }));
  await read(B);
  await read(A);
  expect(shown(A)?.value).toMatchObject({ push: false, settings_version: 1 });

  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 60_000);
  await read(A);
  clock.mockRestore();
  expect(shown(A)?.value).toMatchObject({ push: true, email: false, settings_version: 0 });
});

it("a write whose answer comes after a renewal is sent once, and read", async () => {
  await read(A);
  const answer = holdAnswer(backend, { path: PREFERENCES, times: 1 });
  session.store.dispatch(
    upsertServicePreference.request({ id: A, ...none, settings_version: 0 as never })
  );
  await session.renew();
  answer();
  await session.until(now => !isLoadingServicePreferenceSelector(now, A));
  expect(shown(A)?.value).toMatchObject(none);
  expect(backend.state.log.filter(({ method }) => method === "POST")).toHaveLength(1);
});
