/*
 * Checks the notification button on a page opened by `openScreen`: when a link's `activate` sends
 * the request, when the first display is tracked, which value a press asks for and how long the
 * button stays busy. Actions passed as `earlier` prepare the store, and those dispatched later
 * play what happens while the page is open. The results are read from the dispatched requests, the
 * tracked events or the button's accessibility state.
 */
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import * as analytics from "@/analytics/client";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import {
  loadServicePreference,
  type ServicePreferenceValue,
  upsertServicePreference
} from "@/features/services/store/detailsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { useScreenParams } from "@/navigation/service/hooks";
import { sessionExpired } from "@/session/store/authenticationActions";
import { identificationStart, identificationSuccess } from "@/session/store/identificationActions";
import { KorvelServiceCta } from "./KorvelServiceCta";

const Page = () => <KorvelServiceCta {...useScreenParams(SERVICES_ROUTES.SERVICE_DETAIL)} />;
const serviceId = "korvel-notifiche";

/**
 * A finished read of the preference; a request for the same service is dispatched before it in
 * each test that uses it.
 */
const known = (isOn: boolean) => {
  const value = { inbox: isOn } as ServicePreferenceValue; // nothing else is read
  return loadServicePreference.success({ id: serviceId, kind: "success", value });
};

const open = (activate: boolean, ...earlier: ReadonlyArray<Action>) => {
  const opened = openScreen(
    { [SERVICES_ROUTES.SERVICE_DETAIL]: Page },
    { params: { serviceId, activate }, earlier }
  );
  return {
    ...opened,
    // Filters `dispatched` afresh on each call, so it can be compared before and after a step.
    asked: () =>
      opened.dispatched
        .filter(korvelActivationUpsert.request.match)
        .map(({ payload }) => payload.value)
  };
};

it("a link that switches the notifications on does so once the citizen has unlocked", () => {
  const { store, asked } = open(true, identificationStart("890123"));
  // The link is already open, but identification has only begun, so nothing may be asked for yet.
  expect(asked()).toEqual([]);
  // `void` drops the action that `dispatch` returns, so `act` gets a plain synchronous callback.
  act(() => void store.dispatch(identificationSuccess({ isBiometric: false })));
  expect(asked()).toEqual([true]);
});

it("the first display is told once it is known whether they are on", async () => {
  const track = jest.spyOn(analytics, "mixpanelTrack");
  const { dispatch } = open(false, loadServicePreference.request(serviceId));
  // The read is still running; an event sent now would report "off" for a state that isn't known.
  expect(track).not.toHaveBeenCalled();
  await dispatch(known(true));
  // The second read turns the notifications off, yet the list below holds one event, because only
  // the first known state is tracked.
  await dispatch(known(false));
  expect(track.mock.calls.map(([event]) => event)).toEqual(["KORVEL_SERVICE_ACTIVATED"]);
});

/**
 * A write of `inbox: true` that is never answered, used to leave the store with a preference that
 * is being changed.
 */
const change = upsertServicePreference.request({
  id: serviceId,
  inbox: true
} as ServicePreferenceValue & { id: string }); // nothing else is read

it.each([
  [true, []],
  [false, []],
  [true, [change]]
])("the button turns over whether they are on: %p, after %j", (isOn, earlier) => {
  // In the third case the held value is true and the write is still open; a press must
  // nevertheless ask for false, the opposite of what was read.
  const { asked } = open(false, loadServicePreference.request(serviceId), known(isOn), ...earlier);
  expect(asked()).toEqual([]);
  // The pattern has to match both labels, since `isOn` decides which of them is shown.
  fireEvent.press(screen.getByRole("button", { name: /attiva/i }));
  expect(asked()).toEqual([!isOn]);
});

it("the button waits for the switch, whatever is read meanwhile, but not for one of a session that is over", async () => {
  const { dispatch } = open(false, loadServicePreference.request(serviceId), known(false));
  const button = () => screen.getByRole("button", { name: /attiva/i });
  const isBusy = () => button().props.accessibilityState.busy;
  fireEvent.press(button());
  expect(isBusy()).toBe(true);
  // A complete read of the preference ends the reading but not the switch, so the button has to
  // stay busy.
  await dispatch(loadServicePreference.request(serviceId), known(false));
  expect(isBusy()).toBe(true);
  // The end of the session drops the open switch. The preference is read again afterwards, as
  // without one there would be no button to look at.
  await dispatch(sessionExpired(), loadServicePreference.request(serviceId), known(false));
  expect(isBusy()).toBe(false);
});
