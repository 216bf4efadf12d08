/*
 * Drives the service screen by dispatching the answers of the backend by hand and by switching the
 * simulated phone's connection off and on. The tests then compare what is on screen, how many
 * requests went out and which toasts were shown. Since each step builds on the state left by the
 * one before, the order of the dispatches is part of what is tested.
 */
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Switch } from "react-native";
import { openScreen } from "@/../tests/openScreen";
import type { ServicePublic } from "@/api/backend/services";
import type { BackendStatus } from "@/api/content/backendStatus";
import type { BonusAvailable } from "@/api/content/bonuses";
import * as appConfig from "@/app/config";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { applicationChangeState } from "@/app/store/applicationActions";
import { getNetworkError } from "@/core/errors";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import { ID_CDC_TYPE } from "@/features/bonus/store/availableBonuses";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { dodActivationStatus, dodUnsubscribe } from "@/features/bonus/store/dodActions";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import {
  loadServiceDetail,
  loadServicePreference,
  noSuchService,
  type ServicePreferenceValue,
  upsertServicePreference
} from "@/features/services/store/detailsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { changeSettings } from "@/platform/simulated/phone";
import { ServiceDetailsScreen } from "./ServiceDetailsScreen";

/**
 * Has no metadata, so by itself it isn't a special service. The tests that need a special flow add
 * the metadata themselves.
 */
const service = {
  service_id: "s",
  service_name: "TARI",
  organization_name: "Comune"
} as ServicePublic;

// Toasts live in a module and not in the store of each test, so one left over would be counted by
// the next test.
afterEach(ZelvoToast.hideAll);

it("what is known of a service shows at once, and until it is no more", async () => {
  const { dispatch, count } = openScreen(
    { [SERVICES_ROUTES.SERVICE_DETAIL]: ServiceDetailsScreen },
    { params: { serviceId: "s" }, earlier: [loadServiceDetail.success(service)] }
  );
  // The screen uses the name both as its title and in its header. The query for all matches copes
  // with several, where the one for a single match would throw.
  const isShown = () => screen.queryAllByText("TARI").length > 0;
  // Details held from before are shown without waiting, yet they are asked for again.
  expect([isShown(), count(loadServiceDetail.request)]).toEqual([true, 1]);
  // An ordinary error may pass, so the details stay. The next one says that the service doesn't
  // exist, and that removes them even though they were known.
  await dispatch(loadServiceDetail.failure({ service_id: "s", error: new Error() }));
  expect(isShown()).toBe(true);
  await dispatch(loadServiceDetail.failure({ service_id: "s", error: noSuchService }));
  expect(isShown()).toBe(false);
  screen.getByText(I18n.t("services.details.failure.title"));
});

it("switches that couldn't be read don't look off, and are asked for by the app and the citizen", async () => {
  changeSettings({ isOnline: false });
  const { dispatch, count } = openScreen(
    { [SERVICES_ROUTES.SERVICE_DETAIL]: ServiceDetailsScreen },
    { params: { serviceId: "s" } }
  );
  // The failure carries the service's id, by which the store ties it to this screen's service.
  const failure = loadServicePreference.failure({ ...getNetworkError(new Error("")), id: "s" });
  await dispatch(applicationChangeState("active"), loadServiceDetail.success(service));
  await dispatch(failure);
  // Pairs the requests for the preferences with the toasts now on show, so [1, 1] reads as asked
  // once and told once.
  const asked = () => [count(loadServicePreference.request), shownToasts.get().length];
  const retry = () => screen.queryByText(I18n.t("global.genericRetry"));
  const inbox = () => screen.queryByText(I18n.t("services.details.preferences.inbox"));
  // The failed reading gives a toast, and the inbox switch is left out instead of being drawn as
  // off.
  expect([asked(), inbox()]).toEqual([[1, 1], null]);

  // Emptied so that the next counts show only the toasts of the steps that follow.
  ZelvoToast.hideAll();
  await act(async () => changeSettings({ isOnline: true }));
  expect(retry()).not.toBeNull();
  await dispatch(failure);
  // The second request came from the app itself when the connection returned, so its failure adds
  // no toast.
  expect(asked()).toEqual([2, 0]);

  fireEvent.press(retry()!);
  // The press sends the third request, and the retry button is away while that one is under way.
  expect([retry(), asked()]).toEqual([null, [3, 0]]);
  await dispatch(failure);
  // This time the citizen asked, so the failure is told, and the switch is still left out.
  expect([inbox(), asked()]).toEqual([null, [3, 1]]);

  // nor is what was known before taken for the truth
  const value = { inbox: true } as ServicePreferenceValue;
  changeSettings({ isOnline: false });
  await dispatch(loadServicePreference.success({ id: "s", kind: "success", value }));
  await dispatch(failure);
  await act(async () => changeSettings({ isOnline: true }));
  // A value was read before the last failure, but it doesn't count as up to date: the return of
  // the connection brings the fourth request.
  expect(asked()[0]).toBe(4);
});

it.each<[string, string, boolean, Action]>([
  ["the legal notifications", "korvel", true, korvelActivationUpsert.success(true)],
  ["the youth card", "dod", true, dodActivationStatus.success({ status: "SUCCESS" })],
  ["a youth card that was given back", "dod", false, dodUnsubscribe.success()]
])("%s show as switched, though that can't be read yet", async (_, flow, isOn, switched) => {
  const { dispatch, count } = openScreen(
    { [SERVICES_ROUTES.SERVICE_DETAIL]: ServiceDetailsScreen },
    { params: { serviceId: "s" } }
  );
  const error = { ...getNetworkError(new Error("")), id: "s" };
  // The backend's value is the opposite of what is expected, so the switch can look right only if
  // the activation has overridden it.
  const value = { inbox: !isOn } as ServicePreferenceValue;
  const metadata = { scope: "NATIONAL", category: "SPECIAL", custom_special_flow: flow };
  await dispatch(
    applicationChangeState("active"),
    loadServiceDetail.success({ ...service, service_metadata: metadata } as ServicePublic),
    loadServicePreference.success({ id: "s", kind: "success", value })
  );
  // The switch happens first and the reading after it fails, so what the screen shows can't come
  // from a newer answer.
  await dispatch(
    switched,
    loadServicePreference.request("s"),
    loadServicePreference.failure(error)
  );
  const isShownOn = () => screen.UNSAFE_getAllByType(Switch)[0]?.props.value;
  expect(isShownOn()).toBe(isOn);
  expect(shownToasts.get()).toEqual([]);

  // not all of the backend knows of it
  changeSettings({ isOnline: false });
  await dispatch(loadServicePreference.request("s"));
  // The reading now succeeds but still brings the old value. The switch must keep its state, and
  // the screen must ask once more when the connection returns.
  await dispatch(loadServicePreference.success({ id: "s", kind: "success", value }));
  const before = count(loadServicePreference.request);
  await act(async () => changeSettings({ isOnline: true }));
  expect([isShownOn(), count(loadServicePreference.request)]).toEqual([isOn, before + 1]);

  // whoever saves a change tells of its failure
  await dispatch(upsertServicePreference.request({ ...value, id: "s" }));
  await dispatch(upsertServicePreference.failure(error));
  expect(shownToasts.get()).toEqual([]);
  // Here a reading fails while a save is under way, and unlike the failed save above it gives a
  // toast.
  await dispatch(upsertServicePreference.request({ ...value, id: "s" }));
  await dispatch(loadServicePreference.failure(error));
  expect(shownToasts.get()).toHaveLength(1);
});

it("legal notifications that were switched on aren't told as failed, though nothing can be read", async () => {
  const { dispatch } = openScreen(
    { [SERVICES_ROUTES.SERVICE_DETAIL]: ServiceDetailsScreen },
    { params: { serviceId: "s" } }
  );
  const failure = loadServicePreference.failure({ ...getNetworkError(new Error("")), id: "s" });
  const service_metadata = {
    scope: "NATIONAL",
    category: "SPECIAL",
    custom_special_flow: "korvel"
  };
  // The activation is already under way when the preferences fail, and only then do the details
  // arrive that name the flow. So no preference has ever been read here.
  await dispatch(
    korvelActivationUpsert.request({ value: true }),
    failure,
    loadServiceDetail.success({ ...service, service_metadata } as ServicePublic)
  );
  await dispatch(korvelActivationUpsert.success(true), loadServicePreference.request("s"));
  await dispatch(failure);
  // The activation itself succeeded, so a failed reading after it must not sound like a failed
  // activation. The retry button still tells that the switches are unknown.
  expect(shownToasts.get()).toEqual([]);
  expect(screen.queryByText(I18n.t("global.genericRetry"))).not.toBeNull();
});

it("the culture card's service offers the card once the catalogue of bonuses is there, though it failed before", async () => {
  changeSettings({ isOnline: false });
  // Sets the flag on the imported module itself. Nothing sets it back, so a test added below this
  // one would run with it too.
  Object.assign(appConfig, { cdcEnabled: true });
  const config = { cdc: { enabled: true }, assistanceTool: { tool: "none" } };
  const { dispatch, count } = openScreen(
    { [SERVICES_ROUTES.SERVICE_DETAIL]: ServiceDetailsScreen },
    {
      params: { serviceId: "s" },
      earlier: [backendStatusLoadSuccess({ config } as unknown as BackendStatus)] // nothing else is read
    }
  );
  await dispatch(loadServiceDetail.success(service), loadAvailableBonuses.failure(new Error()));
  const offer = () => screen.queryByText(I18n.t("bonus.cdc.serviceCta.activable"));
  // The catalogue was asked for once on opening. Without it nothing ties the card to this service,
  // so there is no offer.
  expect([offer(), count(loadAvailableBonuses.request)]).toEqual([null, 1]);
  await act(async () => changeSettings({ isOnline: true }));
  // The return of the connection alone makes the app ask for the catalogue again, with nothing
  // pressed.
  expect(count(loadAvailableBonuses.request)).toBe(2);
  // The offer needs both fields: the type picks the culture card out of the catalogue, and the
  // service id must equal that of the open service.
  const card = { id_type: ID_CDC_TYPE, service_id: "s" } as BonusAvailable;
  await dispatch(loadAvailableBonuses.success([card]));
  expect(offer()).not.toBeNull();
});
