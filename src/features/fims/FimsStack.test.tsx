import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  StackActions
} from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import { Provider } from "react-redux";
import { initialContent, statusDocument } from "@/../backends/data/status";
import { openScreen } from "@/../tests/openScreen";
import { BackendStatus } from "@/api/content/backendStatus";
import { rootReducer } from "@/app/root/reducer";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { pressBack } from "@/platform/backButton";
import { beginPress } from "@/platform/hastyPresses";
import { holdAlerts, locateAlerts, releaseAlerts } from "@/platform/heldAlerts";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import { activity } from "@/platform/simulated/phone";
import { identificationStart, identificationSuccess } from "@/session/store/identificationActions";
import { FimsNavigator } from "./FimsStack";
import {
  fimsFlowClosed,
  fimsGetConsentsListAction,
  fimsHistoryExport,
  fimsHistoryGet
} from "./store/fimsActions";
import { CLOSING_MS, FIMS_ROUTES } from "./store/routes";

const status = (min_app_version: string) => {
  const fims = { min_app_version: { ios: min_app_version, android: min_app_version } };
  const content = { ...initialContent, changes: { config: { fims } } };
  const decoded = BackendStatus.decode(statusDocument("http://localhost", content));
  if (E.isLeft(decoded)) {
    throw new Error("The status is refused");
  }
  return backendStatusLoadSuccess(decoded.right);
};

/** A screen without its workers: what it asks for is only noted. */
const open = (route: { name: string; params?: object }, minAppVersion = "1.0.0") => {
  ZelvoToast.hideAll();
  alerts.update(() => []);
  const { store, count } = openScreen(
    { [FIMS_ROUTES.MAIN]: FimsNavigator },
    { params: { screen: route.name, params: route.params }, earlier: [status(minAppVersion)] }
  );
  return {
    happens: (action: Action) => act(() => void store.dispatch(action)),
    count
  };
};

const openHistory = (minAppVersion?: string) => open({ name: FIMS_ROUTES.HISTORY }, minAppVersion);

const accesses = (...services: ReadonlyArray<string>) =>
  fimsHistoryGet.success({
    items: services.map((service_id, index) => ({
      id: `${index}`,
      service_id,
      timestamp: new Date(2026, 2, 5, 9, 7)
    }))
  });

const texts = "FIMS.history";
const placeholders = () =>
  screen.queryAllByTestId("loadingAccess", { includeHiddenElements: true });

it("says that there are no accesses only once that is known", () => {
  const { happens, count } = openHistory();
  expect(placeholders()).toHaveLength(3);
  happens(fimsHistoryGet.failure("500"));
  fireEvent.press(screen.getByText(I18n.t("global.buttons.retry")));
  expect(count(fimsHistoryGet.request)).toBe(2);
  expect(placeholders()).toHaveLength(3);
  expect(screen.queryByText(I18n.t(`${texts}.emptyBody`))).toBeNull();
  happens(accesses());
  screen.getByText(I18n.t(`${texts}.emptyBody`));
});

it("tells of a page that failed, at the latest when the citizen is back", () => {
  const { happens } = openHistory();
  const told = () => shownToasts.get().map(({ message }) => message);
  const toast = I18n.t(`${texts}.errorStates.toast`);
  happens(accesses("A"));
  happens(identificationStart("890123"));
  happens(fimsHistoryGet.failure("500"));
  expect(told()).toEqual([]);
  happens(identificationSuccess({ isBiometric: false }));
  expect(told()).toEqual([toast]);
});

it("asks for nothing when the app is too old", () => {
  const { count } = openHistory("99.0.0");
  screen.getByText(I18n.t("FIMS.updateApp.header"));
  expect(count(fimsHistoryGet.request)).toBe(0);
});

it("asks for each service once, however many rows show it", () => {
  const { happens, count } = openHistory();
  happens(accesses("A", "B", "A", "A", "B"));
  expect(count(loadServiceDetail.request)).toBe(2);
  happens(loadServiceDetail.failure({ service_id: "A", error: new Error("500") }));
  expect(screen.getAllByText("05,03,2026")).toHaveLength(3);
  expect(count(loadServiceDetail.request)).toBe(2);
});

const { success, failure } = fimsHistoryExport;
it.each([
  ["sent", success("SUCCESS"), "successToast"],
  ["under way already", success("ALREADY_EXPORTING"), undefined],
  ["refused", failure(), "errorToast"]
] as const)("a copy that is %s: one request, until the citizen knows", (_, outcome, toast) => {
  const { happens, count } = openHistory();
  happens(accesses("A"));
  const press = () => fireEvent.press(screen.getByText(I18n.t(`${texts}.exportData.CTA`)));
  press();
  press();
  expect(alerts.get()).toHaveLength(1);
  act(() => pressAlertButton(I18n.t("global.buttons.confirm")));
  happens(outcome);
  expect(shownToasts.get().map(({ message }) => message)).toEqual(
    toast ? [I18n.t(`${texts}.exportData.${toast}`)] : []
  );
  if (!toast) {
    press();
    expect(alerts.get()).toHaveLength(1);
    act(() => pressAlertButton(I18n.t("global.buttons.ok")));
  }
  expect(count(fimsHistoryExport.request)).toBe(1);
});

it("a copy can be asked for again after its question went with a notification that led elsewhere", () => {
  jest.useFakeTimers();
  const { happens } = openHistory();
  happens(accesses("A"));
  const press = () => fireEvent.press(screen.getByText(I18n.t(`${texts}.exportData.CTA`)));
  press();
  let screenInFront = "message";
  locateAlerts(() => screenInFront);
  holdAlerts();
  act(() => pressAlertButton(I18n.t("global.buttons.cancel")));
  releaseAlerts();
  screenInFront = "history";
  act(() => jest.runAllTimers());
  expect(alerts.get()).toEqual([]);
  press();
  expect(alerts.get()).toHaveLength(1);
  locateAlerts(() => undefined);
  jest.useRealTimers();
});

it.each([
  ["can", "https://town.example/privacy", 1],
  ["can't", undefined, 0]
])("who %s read up on a site's privacy can consent", (_, privacy_url, buttons) => {
  const params = { ctaText: "Accedi", ctaUrl: "https://town.example" };
  const { happens } = open({ name: FIMS_ROUTES.CONSENTS, params });
  const _links = { abort: { href: "/abort" }, consent: { href: "/consent" } };
  // the provider has no other word for it
  const user_metadata = [{ name: "fiscal_number" }];
  const site = { _links, service_id: "A", redirect: {}, type: "consent", user_metadata };
  happens(fimsGetConsentsListAction.success(site));
  happens(
    loadServiceDetail.success({
      service_id: "A",
      service_name: "Town",
      organization_name: "Town",
      department_name: "",
      organization_fiscal_code: "12345678901",
      version: 1,
      service_metadata: { scope: "LOCAL", privacy_url }
    } as Parameters<typeof loadServiceDetail.success>[0])
  );
  expect(screen.queryAllByText(I18n.t("global.buttons.consent"))).toHaveLength(buttons);
  expect(screen.queryAllByText("fiscal_number")).toHaveLength(buttons);
});

const Stack = createStackNavigator();

it("a press on back that comes as a sign-in closes leads no further", () => {
  jest.useFakeTimers();
  const navigation = createNavigationContainerRef();
  render(
    <Provider store={configureStore({ reducer: rootReducer })}>
      <NavigationContainer
        ref={navigation}
        initialState={{
          routes: [
            { name: "Message" },
            { name: FIMS_ROUTES.MAIN, params: { screen: FIMS_ROUTES.CONSENTS, params: {} } }
          ]
        }}
      >
        <Stack.Navigator screenOptions={{ headerShown: false, animation: "none" }}>
          <Stack.Screen name="Message">{() => null}</Stack.Screen>
          <Stack.Screen name={FIMS_ROUTES.MAIN} component={FimsNavigator} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  act(() => navigation.dispatch(StackActions.pop()));
  const arrow = { x: 24, y: 60 };
  expect(beginPress(arrow)).toBe(false);
  pressBack();
  expect(activity.get().appState).toBe("active");
  act(() => jest.advanceTimersByTime(CLOSING_MS));
  expect(beginPress(arrow)).toBe(true);
  pressBack();
  expect(activity.get().appState).toBe("background");
  jest.useRealTimers();
});

it("a sign-in in whose place another one has come begins anew once it is in front again", async () => {
  const consentsOf = (ctaUrl: string) => ({
    screen: FIMS_ROUTES.CONSENTS,
    params: { ctaText: "Accedi", ctaUrl }
  });
  const { dispatch, dispatched, navigation } = openScreen(
    { [FIMS_ROUTES.MAIN]: FimsNavigator, [MESSAGES_ROUTES.MESSAGES_NAVIGATOR]: undefined },
    { params: consentsOf("https://a.example"), earlier: [status("1.0.0")] }
  );
  const begun = () =>
    dispatched.filter(fimsGetConsentsListAction.request.match).map(({ payload }) => payload.ctaUrl);
  const open = (...[name, params]: [name: string, params?: object]) =>
    act(async () => navigation.dispatch(CommonActions.navigate(name, params)));
  const back = () => act(async () => navigation.goBack());

  await open(MESSAGES_ROUTES.MESSAGES_NAVIGATOR);
  await back();
  expect(begun()).toEqual(["https://a.example"]);
  await open(MESSAGES_ROUTES.MESSAGES_NAVIGATOR);
  await open(FIMS_ROUTES.MAIN, consentsOf("https://b.example"));
  await back();
  await dispatch(fimsFlowClosed());
  expect(begun()).toEqual(["https://a.example", "https://b.example"]);
  await back();
  expect(begun()).toEqual(["https://a.example", "https://b.example", "https://a.example"]);
});
