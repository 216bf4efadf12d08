import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import { PushNotificationsContentTypeEnum } from "@/api/backend/profile";
import { isDeepEqual } from "@/core/equality";
import * as pot from "@/core/pot";
import {
  type ProfileUpdate,
  profileLoadRequest,
  profileLoadSuccess,
  profileUpsert,
  resetProfileState
} from "@/features/profile/store/profileActions";
import { changeSettings } from "@/platform/simulated/phone";
import { watchProfileRequestsSaga } from "./upsert";

let backend: RunningBackend;
let session: SignedIn;
beforeEach(async () => {
  backend = await startBackend();
  session = await signedIn(backend, watchProfileRequestsSaga);
  session.store.dispatch(profileLoadRequest());
  await settled();
});
afterEach(async () => {
  session.end();
  await backend.close();
});

const path = "/api/v1/profile";
const profile = () => session.store.getState().profile;
const settled = () =>
  session.until(state => pot.isSome(state.profile) && !pot.isLoadingOrUpdating(state.profile));
const citizen = () => {
  const found = backend.state.citizens.get(mariaRossi);
  if (!found) {
    throw new Error("There is no such citizen");
  }
  return found;
};
const update = (wanted: ProfileUpdate) => session.store.dispatch(profileUpsert.request(wanted));
/** in the app, and at the backend */
const holds = (wanted: ProfileUpdate) =>
  [pot.toUndefined(profile()), citizen().profile].map(one =>
    isDeepEqual(one, { ...one, ...wanted })
  );

const noPreviews = { push_notifications_content_type: PushNotificationsContentTypeEnum.ANONYMOUS };
const noForwarding = { is_email_enabled: false };
const lost: Fault = { path, method: "POST", kind: "offline", afterWork: true, times: 1 };
/** as often as one question is sent */
const weak: Fault = { path, method: "GET", kind: "offline", times: 3 };
const refused: Fault = { path, method: "POST", kind: "status", status: 500, times: 1 };

it("updates wait for each other, and for what is read meanwhile", async () => {
  const kinds: Array<string> = [];
  session.store.subscribe(() => kinds.push(profile().kind));
  update(noPreviews);
  session.store.dispatch(profileLoadRequest());
  update(noForwarding);
  await settled();
  expect(holds({ ...noPreviews, ...noForwarding })).toEqual([true, true]);
  expect(backend.requests(path).map(({ method }) => method)).toEqual([
    "GET",
    "POST",
    "GET",
    "POST"
  ]);
  // updating all the time, up to the last action
  expect(kinds.indexOf("PotSome")).toBe(kinds.length - 1);
});

const onAnotherDevice = () =>
  backend.profile.change(citizen(), { accepted_tos_version: 4.92, is_inbox_enabled: true });
/** as if it had changed once more by the second try */
const conflicts: Fault = { path, method: "POST", kind: "status", status: 409, times: 2 };

it.each<[string, () => unknown, boolean]>([
  ["is done", () => undefined, true],
  ["is done, the answer lost", () => backend.addFault(lost), true],
  ["is done, the network weak", () => backend.addFault(lost, weak), true],
  ["fails", () => backend.addFault(refused), false],
  ["meets a change from another device", onAnotherDevice, true],
  [
    "meets more changes",
    () => {
      onAnotherDevice();
      backend.addFault(conflicts);
    },
    false
  ]
])("an update that %s is told as it is, and the next one is done", async (_, prepare, isDone) => {
  prepare();
  update(noForwarding);
  await settled();
  expect([holds(noForwarding), pot.isError(profile())]).toEqual([[isDone, isDone], !isDone]);

  update(noPreviews);
  await settled();
  expect([holds(noPreviews), pot.isError(profile())]).toEqual([[true, true], false]);
  expect(holds({ accepted_tos_version: citizen().profile.accepted_tos_version })).toEqual([
    true,
    true
  ]);
});

it("after an update that has failed the profile is read once the network is back", async () => {
  backend.addFault(refused);
  update(noForwarding);
  await settled();
  backend.profile.change(citizen(), noForwarding);
  changeSettings({ isOnline: false });
  changeSettings({ isOnline: true });
  await session.until(() => holds(noForwarding)[0] === true);
});

it("an update that fails is told although the next one is done", async () => {
  backend.addFault(refused);
  update(noForwarding);
  update(noPreviews);
  await settled();
  expect([holds(noForwarding), holds(noPreviews), pot.isError(profile())]).toEqual([
    [false, false],
    [true, true],
    true
  ]);
});

const sent = () =>
  JSON.parse(backend.requests(path).findLast(({ method }) => method === "POST")?.body ?? "");

it("an update sends every other consent as it stands", async () => {
  const consents = {
    is_inbox_enabled: true,
    is_webhook_enabled: false,
    is_email_enabled: false,
    blocked_inbox_or_channels: { "tari-montefiorito": ["EMAIL"] },
    accepted_tos_version: 4.91,
    reminder_status: "DISABLED",
    push_notifications_content_type: "ANONYMOUS",
    service_preferences_settings: { mode: "MANUAL" }
  } as const;
  backend.profile.change(citizen(), consents);
  session.store.dispatch(profileLoadRequest());
  await settled();
  update({ preferred_languages: ["en_GB"] });
  await settled();
  expect(sent()).toMatchObject({ ...consents, preferred_languages: ["en_GB"] });
});

const confirmed = { email: "maria@casa.example", is_email_validated: true };
const readFrom = async (body: object) => {
  backend.addFault({ path, method: "GET", kind: "status", status: 200, body, times: 1 });
  await session.ask(profileLoadRequest(), profileLoadSuccess.match);
  return pot.toUndefined(profile());
};

it.each([
  ["updated", { has_profile: true }],
  ["created", { has_profile: false, version: 0 }]
])("what a profile was before it was %s doesn't come back", async (_, before) => {
  const former = { ...citizen().profile, ...confirmed, ...before };
  citizen().profile = former;
  session.store.dispatch(resetProfileState());
  await readFrom(former);
  // who returns to the first address has to confirm it again
  for (const email of ["maria@orto.example", confirmed.email]) {
    update({ email } as ProfileUpdate);
    await settled();
    for (const read of [await readFrom(former), await readFrom(former)]) {
      expect(read).toMatchObject({ has_profile: true, email, is_email_validated: false });
    }
  }
});

it("a profile that was deleted and made anew is read a minute later, though its versions begin again", async () => {
  const held = citizen().profile.email;
  const madeAnew = { ...citizen().profile, ...confirmed, version: 0 };
  expect(await readFrom(madeAnew)).toMatchObject({ email: held });
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 60_000);
  const later = await readFrom(madeAnew);
  clock.mockRestore();
  expect(later).toMatchObject(confirmed);
});

it("an update begins with what the last one has left", async () => {
  backend.profile.change(citizen(), {
    blocked_inbox_or_channels: { "tari-montefiorito": ["EMAIL"] }
  });
  session.store.dispatch(profileLoadRequest());
  await settled();
  update({ is_email_enabled: true, blocked_inbox_or_channels: {} });
  await settled();
  update({ preferred_languages: ["en_GB"] });
  await settled();
  expect(sent().blocked_inbox_or_channels).toEqual({});
});

it("a new profile accepts the terms just read, and nothing that was never asked", async () => {
  backend.profile.change(citizen(), { has_profile: false, accepted_tos_version: undefined });
  session.store.dispatch(resetProfileState());
  session.store.dispatch(profileLoadRequest());
  await settled();
  update({ preferred_languages: ["it_IT"] });
  await settled();
  expect(sent()).toMatchObject({
    accepted_tos_version: 4.91,
    is_inbox_enabled: false,
    is_webhook_enabled: false,
    is_email_enabled: false,
    service_preferences_settings: { mode: "LEGACY" }
  });
});

it("an update ends with the session", async () => {
  backend.addFault({ path, kind: "silent" });
  update(noForwarding);
  session.end();
  await settled();
  expect(holds(noForwarding)).toEqual([false, false]);
});
