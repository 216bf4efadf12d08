import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer, untilAnswered, untilAsked } from "@/../tests/answers";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import type { UserDataProcessingStatus } from "@/api/backend/userData";
import * as pot from "@/core/pot";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import type { Card } from "@/features/bonus/api/card";
import { dodDetails } from "@/features/bonus/store/dodActions";
import { loadBonusBeforeRemoveAccount } from "@/features/profile/store/profileActions";
import { isRequestOpen } from "@/features/profile/store/userDataProcessing";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { I18n } from "@/i18n/engine";
import { changeSettings } from "@/platform/simulated/phone";
import { watchProfile } from "./profile";
import { watchUserDataProcessingSaga } from "./userDataProcessing";

let backend: RunningBackend;
let session: SignedIn;
beforeEach(async () => {
  ZelvoToast.hideAll();
  backend = await startBackend();
  session = await signedIn(backend, watchUserDataProcessingSaga);
});
afterEach(async () => {
  session.end();
  await backend.close();
});

const removal = () => session.store.getState().userDataProcessing.DELETE;
const settled = () =>
  session.until(state => !pot.isLoadingOrUpdating(state.userDataProcessing.DELETE));

const told = () => shownToasts.get().map(({ message }) => message);

const stands = async (status: UserDataProcessingStatus | undefined) => {
  const citizen = backend.state.citizens.get(mariaRossi);
  if (citizen && status) {
    backend.profile.setRequest(citizen, "DELETE", status);
  }
  session.store.dispatch(loadUserDataProcessing.request("DELETE"));
  await settled();
};

it("whether a youth card goes with the account is asked for unless it is known", async () => {
  const { store, actions, end } = await signedIn(backend, watchProfile);
  const requests = () => actions.filter(dodDetails.request.match).length;
  store.dispatch(loadBonusBeforeRemoveAccount());
  expect(requests()).toBe(1);
  store.dispatch(dodDetails.success({ status: "ACTIVATED" } as Card)); // nothing else is read
  store.dispatch(loadBonusBeforeRemoveAccount());
  expect(requests()).toBe(1);
  end();
});

const anywhere = "/api/v1/user-data-processing*";
const lost: Fault = { path: anywhere, kind: "offline", afterWork: true, times: 1 };
const refused: Fault = { path: anywhere, kind: "status", status: 500, times: 1 };
const unreadable: Fault = { path: anywhere, method: "GET", kind: "status", status: 403 };

/** as often as one question is sent */
const weak: Fault = { path: anywhere, method: "GET", kind: "offline", times: 3 };

const asked = "An error occurred while submitting a request to DELETE the profile";

it.each<[string, UserDataProcessingStatus | undefined, Fault[], object]>([
  ["done", undefined, [], { value: { status: "PENDING" } }],
  ["done, the answer lost", "ABORTED", [lost], { value: { status: "PENDING" } }],
  ["done, the network weak", undefined, [lost, weak], { value: { status: "PENDING" } }],
  ["open already", "PENDING", [], { value: { status: "PENDING" } }],
  ["being done already", "WIP", [], { value: { status: "WIP" } }],
  ["refused", "ABORTED", [refused], { error: new Error(asked) }],
  ["refused unheard", "ABORTED", [{ ...refused, status: 403 }], { error: new Error(asked) }],
  ["done, but nobody can tell", undefined, [lost, unreadable], { error: expect.any(Error) }]
])("a removal that is %s", async (_, before, faults, expected) => {
  await stands(before);
  backend.addFault(...faults);
  session.store.dispatch(upsertUserDataProcessing.request("DELETE"));
  await settled();

  expect(removal()).toMatchObject(expected);
  expect(pot.isError(removal())).toBe("error" in expected);
  expect(told()).toEqual("error" in expected ? [I18n.t("wallet.errors.GENERIC_ERROR")] : []);
});

it("a removal of which nobody could tell shows once the network is back", async () => {
  backend.addFault(lost, unreadable);
  session.store.dispatch(upsertUserDataProcessing.request("DELETE"));
  await settled();
  expect(isRequestOpen(removal())).toBe(false);

  backend.clearFaults();
  changeSettings({ isOnline: false });
  changeSettings({ isOnline: true });
  await session.until(() => isRequestOpen(removal()));
});

it.each<[string, UserDataProcessingStatus, Fault[], boolean]>([
  ["done", "PENDING", [], false],
  ["done, the answer lost", "PENDING", [lost], false],
  ["done, the network weak", "PENDING", [lost, weak], false],
  ["done before, on another device", "ABORTED", [], false],
  ["refused", "PENDING", [refused], true],
  ["refused, of a removal that has failed and is still due", "FAILED", [refused], true],
  [
    "refused, as nothing is left of it",
    "PENDING",
    [refused, { ...unreadable, status: 404 }],
    false
  ],
  ["refused, and nobody can tell", "PENDING", [refused, unreadable], true]
])("a withdrawal that is %s", async (_, before, faults, isStillOpen) => {
  await stands(before);
  backend.addFault(...faults);
  session.store.dispatch(deleteUserDataProcessing.request("DELETE"));
  await settled();

  expect(isRequestOpen(removal())).toBe(isStillOpen);
  expect(pot.isError(removal())).toBe(isStillOpen);
  expect(told()).toEqual(isStillOpen ? [I18n.t("global.genericError")] : []);
});

it("a withdrawal that comes just too late says so, and isn't offered again", async () => {
  await stands("PENDING");
  backend.profile.setRequest(backend.state.citizens.get(mariaRossi)!, "DELETE", "WIP");
  session.store.dispatch(deleteUserDataProcessing.request("DELETE"));
  await session.until(() => pot.isError(removal()));

  expect(removal()).toMatchObject({ value: { status: "WIP" } });
  expect(told()).toEqual([
    I18n.t("profile.main.privacy.removeAccount.alert.runningRequestSubtitle")
  ]);
});

const former: Fault = {
  ...unreadable,
  status: 200,
  body: { choice: "DELETE", status: "PENDING", version: 1 }
};

it.each([
  ["the request can't be read again", unreadable],
  ["the backend still says otherwise", former]
])("a withdrawal that is done stays so, though %s", async (_, fault) => {
  await stands("PENDING");
  backend.addFault(fault);
  await session.ask(deleteUserDataProcessing.request("DELETE"), (action): action is Action => {
    const { success, failure } = loadUserDataProcessing;
    return success.match(action) || failure.match(action);
  });
  await stands(undefined);
  expect(isRequestOpen(removal())).toBe(false);
  expect(told()).toEqual([]);

  backend.clearFaults();
  await stands("WIP");
  expect(isRequestOpen(removal())).toBe(true);
  session.store.dispatch(upsertUserDataProcessing.request("DELETE"));
  await settled();
  await stands("PENDING");
  expect(removal()).toMatchObject({ value: { status: "PENDING" } });
});

it("a removal that is done stays so, though a read that was sent before says otherwise", async () => {
  const path = "/api/v1/user-data-processing/DELETE";
  const answer = holdAnswer(backend, { path, afterWork: true, times: 1 });
  session.store.dispatch(loadUserDataProcessing.request("DELETE"));
  await untilAsked(backend, path);
  session.store.dispatch(upsertUserDataProcessing.request("DELETE"));
  await settled();
  answer();
  await untilAnswered(backend, path);
  await session.ask(
    loadUserDataProcessing.request("DOWNLOAD"),
    loadUserDataProcessing.success.match
  );
  expect(isRequestOpen(removal())).toBe(true);
});

it("a copy that is refused is told", async () => {
  backend.addFault(refused);
  await session.ask(
    upsertUserDataProcessing.request("DOWNLOAD"),
    upsertUserDataProcessing.failure.match
  );

  expect(told()).toEqual([I18n.t("profile.main.privacy.exportData.error")]);
});
