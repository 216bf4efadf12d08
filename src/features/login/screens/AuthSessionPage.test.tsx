import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { loadIdps } from "@/app/content/store/contentActions";
import { idps as builtInIdps } from "@/app/content/store/idps";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { NotAuthenticatedStackNavigator } from "@/navigation/NotAuthenticatedStack";
import type { PlainScreen } from "@/navigation/service/screens";
import { browserState, loginSession } from "@/platform/loginSession";
import { resetPhone } from "@/platform/simulated/phone";
import { idpSelected } from "@/session/store/authenticationActions";
import { lollipopKeyTagSave } from "@/session/store/lollipopActions";
import { nativeLoginSelector } from "@/session/store/nativeLogin";

jest.mock("@/session/loginKey", () => ({
  ...jest.requireActual("@/session/loginKey"),
  regenerateKeyGetRedirectsAndVerifySaml: async () => "https://id.example"
}));

beforeEach(resetPhone);

const start = async () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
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

it("a page that was left can be opened again, and the second one without an answer is the last", async () => {
  const browser = jest.spyOn(loginSession, "open").mockReturnValue(new Promise(() => undefined));
  const { store, open } = await start();
  for (const isStillUsed of [true, false]) {
    browser.mockClear();
    open(ROUTES.AUTHENTICATION_AUTH_SESSION);
    fireEvent.press(await screen.findByText("Continua nel browser"));
    expect(browser.mock.calls.map(([address]) => address)).toEqual([
      "https://id.example",
      "https://id.example"
    ]);
    fireEvent.press(screen.getByText("Torna alla lista"));
    await waitFor(() => expect(nativeLoginSelector(store.getState()).enabled).toBe(isStillUsed));
  }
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
