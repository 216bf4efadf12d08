import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import * as pot from "@/core/pot";
import { isLoadingKorvelActivationSelector } from "@/features/korvel/store/korvel";
import {
  cancelKorvelPaymentStatusTracking,
  korvelActivationUpsert,
  startKorvelPaymentStatusTracking
} from "@/features/korvel/store/korvelActions";
import {
  getRptIdStringFromPayment,
  korvelMessageFromIdSelector,
  paymentsFromKorvelMessagePot
} from "@/features/korvel/store/notification";
import { watchMessagesSaga } from "@/features/messages/saga/messages";
import {
  loadThirdPartyMessage,
  updatePaymentForMessage
} from "@/features/messages/store/messagesActions";
import { watchProfileRequestsSaga } from "@/features/profile/saga/upsert";
import { profileLoadRequest, profileLoadSuccess } from "@/features/profile/store/profileActions";
import { watchServicesSaga } from "@/features/services/saga/services";
import {
  areChannelsKnownSelector,
  servicePreferenceResponseSuccessSelector
} from "@/features/services/store/details";
import { loadServiceDetail, loadServicePreference } from "@/features/services/store/detailsActions";
import { watchKorvelSaga } from "./korvel";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));
jest.mock("@/app/config", () => ({ ...jest.requireActual("@/app/config"), fetchMaxRetries: 1 }));

const service = "korvel-notifiche";
const path = "/api/v1/korvel/activation";

let backend: RunningBackend;
let session: SignedIn;
beforeEach(async () => {
  backend = await startBackend();
  session = await signedIn(backend, function* (own) {
    yield* watchServicesSaga(own);
    yield* watchMessagesSaga(own);
    yield* watchKorvelSaga(own);
    yield* watchProfileRequestsSaga(own);
  });
  mockTrack.mockClear();
});
afterEach(async () => {
  session.end();
  await backend.close();
});

describe("the service is switched off", () => {
  const lost: Fault = { path, method: "POST", kind: "offline", afterWork: true };
  const unheard: Fault = { path, method: "POST", kind: "offline" };
  const refused = (status: number): Fault => ({ path, method: "POST", kind: "status", status });
  const deactivated = ["KORVEL_SERVICE_STATUS_CHANGE_SUCCESS", { NEW_STATUS: "deactivated" }];
  const stillActive = ["KORVEL_SERVICE_STATUS_CHANGE_ERROR", { CURRENT_STATUS: "activated" }];

  it.each<{
    how: string;
    faults: ReadonlyArray<Fault>;
    due: "onSuccess" | "onFailure";
    event?: unknown;
    reason?: string;
  }>([
    { how: "done", faults: [], due: "onSuccess", event: deactivated },
    { how: "done, its answer lost", faults: [lost], due: "onSuccess", event: deactivated },
    { how: "neither done nor refused", faults: [unheard], due: "onFailure", event: stillActive },
    {
      how: "done, and nobody can tell",
      faults: [lost, { path, method: "GET", kind: "status", status: 500 }],
      due: "onFailure",
      event: stillActive
    },
    {
      how: "without a network",
      faults: [{ path: "*", kind: "offline" }],
      due: "onFailure",
      event: stillActive
    },
    {
      how: "refused",
      faults: [refused(400)],
      due: "onFailure",
      event: stillActive,
      reason: "response status 400"
    },
    {
      how: "not authorised",
      faults: [refused(401)],
      due: "onFailure",
      event: stillActive,
      reason: "response status 401"
    },
    {
      how: "answered by a broken backend",
      faults: [refused(500)],
      due: "onFailure",
      event: stillActive,
      reason: "response status 500"
    },
    { how: "answered with something else", faults: [refused(403)], due: "onFailure" }
  ])("$how", async ({ faults, due, event, reason }) => {
    backend.addFault(...faults);
    const calls: Array<string> = [];
    session.store.dispatch(
      korvelActivationUpsert.request({
        value: false,
        onSuccess: () => calls.push("onSuccess"),
        onFailure: () => calls.push("onFailure")
      })
    );
    expect(isLoadingKorvelActivationSelector(session.store.getState())).toBe(true);
    await session.until(state => !isLoadingKorvelActivationSelector(state));
    expect(backend.requests(path, "POST")).toMatchObject([
      { query: "?isTest=false", body: '{"activation_status":false}' }
    ]);
    expect(
      mockTrack.mock.calls.map(([name, { event_category: __, ...rest }]) => [name, rest])
    ).toEqual(event ? [event] : []);
    const { activation } = session.store.getState().features.korvel;
    if (reason) {
      expect(activation).toEqual(pot.noneError(new Error(reason)));
    }

    // the preferences tell what holds, and end the request's marker
    backend.clearFaults();
    const { payload } = await session.ask(
      loadServicePreference.request(service),
      loadServicePreference.success.match
    );
    const isDone = faults.length === 0 || faults.includes(lost);
    expect(payload).toMatchObject({ value: { inbox: !isDone } });
    expect(session.store.getState().features.korvel.activation).toEqual(pot.none);
    expect(calls).toEqual([due]);
  });
});

it("who had switched the service off can have it again", async () => {
  const { success, request } = korvelActivationUpsert;
  for (const value of [false, true]) {
    expect(await session.ask(request({ value }), success.match)).toEqual(success(value));
    const { payload } = await session.ask(
      loadServicePreference.request(service),
      loadServicePreference.success.match
    );
    expect(payload).toMatchObject({ value: { inbox: value } });
  }
});

it.each([
  ["what held before", 0, 0, false],
  ["a switch on another phone", 2, 0, true],
  ["what still holds a minute later", 0, 60_000, true]
])("the next answer after a switch: %s", async (_, settings_version, passedMs, isOn) => {
  const read = () =>
    session.ask(loadServicePreference.request(service), loadServicePreference.success.match);
  await session.ask(loadServiceDetail.request(service), loadServiceDetail.success.match);
  await read();
  const { request, success } = korvelActivationUpsert;
  await session.ask(request({ value: false }), success.match);
  backend.state.citizens.get(mariaRossi)!.preferences.set(service, {
    is_inbox_enabled: true,
    is_webhook_enabled: true,
    is_email_enabled: true,
    can_access_message_read_status: true,
    settings_version
  });
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + passedMs);
  await read();
  clock.mockRestore();
  const state = session.store.getState();
  expect(servicePreferenceResponseSuccessSelector(state, service)?.value.inbox).toBe(isOn);
  expect(areChannelsKnownSelector(state)).toBe(isOn);
});

describe("the payments of an open notification", () => {
  const open = async () => {
    const { id } = backend.korvel.deliver("Seven notices, one of someone else");
    await session.ask(
      loadThirdPartyMessage.request({ id, serviceId: service, tag: "KORVEL" }),
      loadThirdPartyMessage.success.match
    );
    await session.ask(profileLoadRequest(), profileLoadSuccess.match);
    const message = korvelMessageFromIdSelector(session.store.getState(), id);
    const notices = paymentsFromKorvelMessagePot(mariaRossi, message) ?? [];
    session.store.dispatch(startKorvelPaymentStatusTracking({ messageId: id }));
    return {
      /** Gives what waits for the answers. */
      check: (...more: ReadonlyArray<string>) => {
        const before = session.actions.length;
        const asked = [...notices.map(getRptIdStringFromPayment), ...more];
        for (const paymentId of asked) {
          session.store.dispatch(
            updatePaymentForMessage.request({ messageId: id, paymentId, serviceId: service })
          );
        }
        const { success, failure } = updatePaymentForMessage;
        const isAnswer = (action: Action) => success.match(action) || failure.match(action);
        return () =>
          session.until(
            () => session.actions.slice(before).filter(isAnswer).length === asked.length
          );
      }
    };
  };
  const recorded = () =>
    mockTrack.mock.calls.flatMap(([event, properties]) =>
      event === "KORVEL_PAYMENT_STATUS" ? [properties] : []
    );

  it("are counted once, when all answers are there", async () => {
    const { check } = await open();
    // the seventh is one too many
    const answered = check("no notice");
    expect(recorded()).toEqual([]);
    await answered();
    expect(recorded()).toEqual([
      {
        event_category: "TECH",
        count_payment: 6,
        count_unpaid: 2,
        count_paid: 1,
        count_expired: 1,
        count_revoked: 1,
        count_inprogress: 1,
        count_error: 0
      }
    ]);
  });

  it("are not counted once the citizen has left", async () => {
    const { check } = await open();
    const answered = check();
    session.store.dispatch(cancelKorvelPaymentStatusTracking());
    await answered();
    expect(recorded()).toEqual([]);
  });
});
