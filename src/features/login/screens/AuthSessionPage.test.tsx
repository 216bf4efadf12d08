import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import { Provider } from "react-redux";
import { initialContent, statusDocument } from "@/../backends/data/status";
import { BackendStatus } from "@/api/content/backendStatus";
import { loadIdps } from "@/app/content/store/contentActions";
import { idps as builtInIdps } from "@/app/content/store/idps";
import { rootReducer } from "@/app/root/reducer";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { NotAuthenticatedStackNavigator } from "@/navigation/NotAuthenticatedStack";
import type { PlainScreen } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { browserState, loginSession } from "@/platform/loginSession";
import { pageRules } from "@/platform/pageRules";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import { resetPhone } from "@/platform/simulated/phone";
import type { WebViewProps } from "@/platform/webViewTypes";
import {
  disableNativeAuthentication,
  idpSelected,
  loginSuccess
} from "@/session/store/authenticationActions";
import { lollipopKeyTagSave } from "@/session/store/lollipopActions";
import { isBrowserServingSelector, nativeLoginSelector } from "@/session/store/nativeLogin";

jest.mock("@/session/loginKey", () => ({
  ...jest.requireActual("@/session/loginKey"),
  regenerateKeyGetRedirectsAndVerifySaml: async () => "https://id.example"
}));
jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  nativeLoginEnabled: true,
  apiUrlPrefix: "https://backend.example"
}));
// where there is no back key, a swipe leads back
jest.mock("@/navigation/links/urls", () => ({
  ...jest.requireActual("@/navigation/links/urls"),
  isGestureEnabled: true
}));
let mockPage: WebViewProps = { source: { html: "" } };
jest.mock("@/platform/WebView", () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  }
}));

beforeEach(resetPhone);

const start = async () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const status = BackendStatus.decode(statusDocument("http://localhost", initialContent));
  store.dispatch(backendStatusLoadSuccess(E.getOrElseW(() => undefined as never)(status)));
  store.dispatch(idpSelected({ id: "posteid", name: "Poste ID" }));
  store.dispatch(lollipopKeyTagSave({ keyTag: "device" }));
  const navigation = createNavigationContainerRef();
  render(
    <Provider store={store}>
      <BottomSheetModalProvider>
        <NavigationContainer ref={navigation}>
          <NotAuthenticatedStackNavigator />
        </NavigationContainer>
      </BottomSheetModalProvider>
    </Provider>
  );
  await screen.findByText("Entra con SPID");
  const open = (name: PlainScreen) =>
    act(() => navigation.navigate(ROUTES.AUTHENTICATION, { screen: name }));
  open(ROUTES.AUTHENTICATION_IDP_SELECTION);
  return { store, navigation, open };
};

it("a browser that fails again and again is given up", async () => {
  jest.spyOn(loginSession, "open").mockRejectedValue(new Error("There is no browser"));
  const { store, navigation, open } = await start();
  for (const _ of ["first", "second"]) {
    open(ROUTES.AUTHENTICATION_AUTH_SESSION);
    fireEvent.press(await screen.findByText("Riprova"));
    expect(navigation.getCurrentRoute()?.name).toBe(ROUTES.AUTHENTICATION_IDP_SELECTION);
  }
  expect(nativeLoginSelector(store.getState()).enabled).toBe(true);
  open(ROUTES.AUTHENTICATION_AUTH_SESSION);
  await waitFor(() => expect(nativeLoginSelector(store.getState()).enabled).toBe(false));
  expect(navigation.getCurrentRoute()?.name).toBe(ROUTES.AUTHENTICATION_IDP_SELECTION);
});

it("a page that was left can be opened again", async () => {
  const browser = jest.spyOn(loginSession, "open").mockReturnValue(new Promise(() => undefined));
  browser.mockClear();
  const { open } = await start();
  open(ROUTES.AUTHENTICATION_AUTH_SESSION);
  fireEvent.press(await screen.findByText("Continua nel browser"));
  expect(browser.mock.calls.map(([address]) => address)).toEqual([
    "https://id.example",
    "https://id.example"
  ]);
});

it("a provider opens inside the app once its page has twice ended without an answer, not for who looks at several", async () => {
  jest.spyOn(loginSession, "open").mockReturnValue(new Promise(() => undefined));
  const { store, navigation } = await start();
  const choose = async (provider: string) => {
    fireEvent.press(await screen.findByTestId(`idp-${provider}`));
    return navigation.getCurrentRoute()?.name;
  };
  const [first, second] = screen
    .getAllByTestId(/^idp-(?!selection)/)
    .map(({ props }) => props.testID.slice("idp-".length));
  for (const provider of [first, second, first, second, second]) {
    expect(await choose(provider)).toBe(ROUTES.AUTHENTICATION_AUTH_SESSION);
    fireEvent.press(await screen.findByText("Torna alla lista"));
  }
  expect(await choose(second)).toBe(ROUTES.AUTHENTICATION_IDP_LOGIN);

  const logIn = () => act(() => void store.dispatch(loginSuccess({ token: "t", idp: second })));
  logIn();
  expect(isBrowserServingSelector(store.getState())).toBe(true);
  act(() => void store.dispatch(disableNativeAuthentication()));
  logIn();
  expect(isBrowserServingSelector(store.getState())).toBe(false);
});

it("inside the app, too, a provider's own app is tried before the page that stands in for it", async () => {
  const { open } = await start();
  open(ROUTES.AUTHENTICATION_IDP_LOGIN);
  await waitFor(() => expect(mockPage.source).toHaveProperty("uri"));
  const system = jest.fn(async (url: string) => {
    throw new Error(url);
  });
  const url =
    "intent://login#Intent;scheme=idapp;S.browser_fallback_url=https://id.example/app;end";
  expect(pageRules(mockPage, system)({ url, isTopFrame: true })).toBe(false);
  await waitFor(() =>
    expect(system.mock.calls).toEqual([["idapp://login"], ["https://id.example/app"]])
  );
});

it.each([
  { screen: ROUTES.AUTHENTICATION_IDP_LOGIN },
  { screen: ROUTES.AUTHENTICATION_CIE_ID_LOGIN, params: { spidLevel: "SpidL2", isUat: false } }
] as const)("$screen can be swiped away until the citizen is in", async place => {
  const { store, navigation } = await start();
  act(() => navigation.navigate(ROUTES.AUTHENTICATION, place));
  const isSwiped = () =>
    (navigation.getCurrentOptions() as { gestureEnabled?: boolean }).gestureEnabled;
  expect(isSwiped()).toBe(true);
  act(() => void store.dispatch(loginSuccess({ token: "t", idp: "posteid" })));
  expect(isSwiped()).toBe(false);
});

it("the card's consent page can be left by the back key until the citizen is in", async () => {
  const { navigation } = await start();
  const consent = {
    screen: ROUTES.CIE_CONSENT_DATA_USAGE,
    params: { cieConsentUri: "https://id.example" }
  } as const;
  const open = () => act(() => navigation.navigate(ROUTES.AUTHENTICATION, { ...consent }));
  const leave = () => act(() => pressAlertButton("Esci"));
  open();
  act(pressBack);
  leave();
  expect(navigation.getCurrentRoute()?.name).toBe(ROUTES.AUTHENTICATION_LANDING);
  open();
  act(pressBack);
  const url = "https://backend.example/profile.html?token=t";
  act(() => void mockPage.onShouldStartLoadWithRequest?.({ url, isTopFrame: true }));
  leave();
  act(pressBack);
  expect(alerts.get()).toEqual([]);
  expect(navigation.getCurrentRoute()?.name).toBe(consent.screen);
});

it("a phone without a browser begins inside the app", async () => {
  browserState.set({ isInstalled: false });
  const { navigation, open } = await start();
  const shown = new Set<string | undefined>();
  navigation.addListener("state", () => shown.add(navigation.getCurrentRoute()?.name));
  open(ROUTES.AUTHENTICATION_AUTH_SESSION);
  await waitFor(() => expect(shown).toContain(ROUTES.AUTHENTICATION_IDP_LOGIN));
});

it("no provider moves under the finger, and a slow entry is told", async () => {
  jest.useFakeTimers();
  jest
    .spyOn(loginSession, "open")
    .mockResolvedValue("zelvologin://localhost/profile.html?token=session");
  const { store, open } = await start();
  const providers = /^idp-(?!selection)/;
  await screen.findAllByTestId(providers);
  const shown = () => screen.getAllByTestId(providers).map(({ props }) => props.testID);
  const before = shown();
  const fresh = { id: "nuovo", name: "Nuovo ID", logo: "", profileUrl: "" };
  act(() => {
    store.dispatch(loadIdps.success({ items: [fresh, ...builtInIdps] }));
  });
  expect(shown().slice(0, before.length)).toEqual(before);

  open(ROUTES.AUTHENTICATION_AUTH_SESSION);
  await screen.findByText("Attendi qualche secondo...", {}, { timeout: 3000 });
  await screen.findByText("Ancora un po’ di pazienza...", {}, { timeout: 10_000 });
});
