import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { NavigationContainer } from "@react-navigation/native";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { I18n } from "@/i18n/engine";
import { pressBack } from "@/platform/backButton";
import type { WebViewProps } from "@/platform/webViewTypes";
import { PaymentMethodOnboardingPayPalOnboardingNavigator } from "./PayPalStack";
import {
  searchPaypalPsp,
  walletAddPaypalBack,
  walletAddPaypalCompleted,
  walletAddPaypalFailure,
  walletAddPaypalRefreshPMToken,
  walletAddPaypalStart
} from "./store/paypalActions";
import { fetchWalletsSuccess } from "./store/walletsActions";

let mockPage: WebViewProps | undefined;
jest.mock("@/platform/WebView", () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  }
}));
jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  tallixApiUrlPrefix: "https://pay.example"
}));

const psp = (id: string, fee: number) => ({ id, name: `Banca ${id}`, logoUrl: "", fee });
const proceed = () => screen.getByRole("button", { name: I18n.t("global.buttons.continue") });

beforeEach(() => {
  mockPage = undefined;
  // no logo can be had
  jest.spyOn(Image, "getSize").mockReturnValue(undefined as never);
});

it.each([
  ["is added", "0", walletAddPaypalCompleted],
  ["can't be read yet", "0", walletAddPaypalBack],
  ["was refused", "1", walletAddPaypalFailure],
  ["has no known end", undefined, walletAddPaypalFailure]
])("a PayPal account with the provider that the citizen chose %s", async (_, outcome, end) => {
  const dispatched: Array<Action> = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action as Action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  const dispatch = (action: Action) => act(async () => void store.dispatch(action));
  store.dispatch(walletAddPaypalStart("back"));
  render(
    <Provider store={store}>
      <BottomSheetModalProvider>
        <NavigationContainer>
          <PaymentMethodOnboardingPayPalOnboardingNavigator />
        </NavigationContainer>
      </BottomSheetModalProvider>
    </Provider>
  );
  await act(async () => fireEvent.press(proceed()));
  await dispatch(searchPaypalPsp.success([psp("A", 100), psp("B", 150)]));
  // the citizen must choose who takes their payments from now on
  expect(proceed()).toBeDisabled();
  await act(async () => fireEvent.press(screen.getByRole("radio", { name: "Banca B" })));
  await act(async () => fireEvent.press(proceed()));
  await dispatch(walletAddPaypalRefreshPMToken.success("token"));
  expect(JSON.stringify(mockPage?.source)).toMatch(/name=\\"idPsp\\" value=\\"B\\"/);

  const query = outcome === undefined ? "" : `?outcome=${outcome}`;
  const url = `https://pay.example/v3/webview/logout/bye${query}`;
  await act(async () => {
    mockPage?.onShouldStartLoadWithRequest?.({ url, isTopFrame: true });
  });
  if (end !== walletAddPaypalBack) {
    await dispatch(fetchWalletsSuccess([]));
  }
  await act(async () => pressBack());
  expect(dispatched.at(-1)).toEqual(end());
});
