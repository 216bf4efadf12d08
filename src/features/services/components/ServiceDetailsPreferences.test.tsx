/*
 * Draws the preferences over a store with the app's real reducer, and checks which switches
 * appear, what they ask for and when they are locked. Each test first plays a request and its
 * success, so the component starts from a known preference. The first looks at the action
 * dispatched by a switch; the other two change the store and look at the `Switch` props and the
 * visible labels.
 */
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Switch } from "react-native";
import { Provider } from "react-redux";
import type { ServicePublic } from "@/api/backend/services";
import { rootReducer } from "@/app/root/reducer";
import { dodActivationStatus } from "@/features/bonus/store/dodActions";
import {
  loadServiceDetail,
  loadServicePreference,
  type ServicePreferenceValue,
  upsertServicePreference
} from "@/features/services/store/detailsActions";
import { localeIT } from "@/i18n/texts/it";
import { ServiceDetailsPreferences } from "./ServiceDetailsPreferences";

const texts = localeIT.services.details.preferences;
const id = "tari-montefiorito";
const value = {
  inbox: true,
  push: true,
  email: true,
  can_access_message_read_status: true,
  settings_version: 0
} as ServicePreferenceValue; // a version is a refined number

// Each case gives what differs from `value` in the store, the label of a switch, and the whole
// preference that it should ask for; undefined means that the switch must not be there.
it.each<[Partial<ServicePreferenceValue>, string, object | undefined]>([
  [{}, texts.inbox, { ...value, inbox: false }],
  [{}, texts.pushNotifications, { ...value, push: false }],
  [{ push: false }, texts.pushNotifications, { ...value, push: true }],
  [{ inbox: false }, texts.inbox, value],
  // no notification of a message that doesn't come
  [{ inbox: false }, texts.pushNotifications, undefined]
])("with %j, the switch '%s' asks for %j", (held, label, wanted) => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const current = { ...value, ...held };
  store.dispatch(loadServicePreference.request(id));
  store.dispatch(loadServicePreference.success({ id, kind: "success", value: current }));
  // Spied on only after the two preparing actions, so that they don't count among the calls.
  const dispatch = jest.spyOn(store, "dispatch");
  render(
    <Provider store={store}>
      <ServiceDetailsPreferences serviceId={id} availableChannels={["WEBHOOK"]} />
    </Provider>
  );
  // A query, not a get, because the last case expects nothing; hidden elements are included so
  // that a label kept from screen readers is still found.
  const found = screen.queryByText(label, { includeHiddenElements: true });
  expect(found !== null).toBe(wanted !== undefined);
  if (found) {
    // The event climbs from the label to the nearest parent with `onSwitchValueChange`. With
    // `push: false` held, it passes true, and the action must carry `push: true` with the other
    // fields unchanged.
    fireEvent(found, "switchValueChange", !(label === texts.inbox ? current.inbox : current.push));
    expect(dispatch.mock.lastCall).toEqual([
      upsertServicePreference.request({ ...value, ...wanted, id })
    ]);
  }
});

it.each(["STANDARD", "SPECIAL"])(
  "what a %s service sends is switched off here, unless the service has a way of its own",
  category => {
    // An empty `Tuple` means no middleware: actions reach the reducer and nothing else answers
    // them.
    const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
    const service_metadata = { scope: "NATIONAL", category };
    store.dispatch(
      loadServiceDetail.success({ service_id: id, service_metadata } as unknown as ServicePublic) // nothing else is read
    );
    store.dispatch(loadServicePreference.request(id));
    store.dispatch(loadServicePreference.success({ id, kind: "success", value }));
    render(
      <Provider store={store}>
        <ServiceDetailsPreferences serviceId={id} />
      </Provider>
    );
    // The inbox switch is drawn first; without `availableChannels` the one for push notifications
    // isn't drawn.
    const [inbox] = screen.UNSAFE_getAllByType(Switch);
    expect([inbox?.props.value, inbox?.props.disabled]).toEqual([true, category === "SPECIAL"]);
  }
);

it("what a service sends is hidden after a switch of its own, until it is read", () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const service_metadata = { category: "SPECIAL", custom_special_flow: "dod", scope: "NATIONAL" };
  // The preference as read before the switch: with the inbox off, the row for push notifications
  // is hidden.
  const off = { ...value, inbox: false, push: false };
  store.dispatch(
    loadServiceDetail.success({ service_id: id, service_metadata } as unknown as ServicePublic) // nothing else is read
  );
  store.dispatch(loadServicePreference.request(id));
  store.dispatch(loadServicePreference.success({ id, kind: "success", value: off }));
  render(
    <Provider store={store}>
      <ServiceDetailsPreferences serviceId={id} availableChannels={["WEBHOOK"]} />
    </Provider>
  );
  const isShown = () =>
    screen.queryByText(texts.pushNotifications, { includeHiddenElements: true }) !== null;
  // The card's activation succeeds without a new read of the preference.
  act(() => void store.dispatch(dodActivationStatus.success({ status: "SUCCESS" })));
  // The inbox already shows as on, but the push row stays hidden, since its value hasn't been read
  // since the switch.
  expect([screen.UNSAFE_getByType(Switch).props.value, isShown()]).toEqual([true, false]);
  act(() => void store.dispatch(loadServicePreference.success({ id, kind: "success", value })));
  expect(isShown()).toBe(true);
});
