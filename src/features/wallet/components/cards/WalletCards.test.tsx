import { type Action, configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { StyleSheet } from "react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { varekLeft } from "@/features/varek/store/initiativeActions";
import type { WalletCard } from "@/features/wallet/store/walletActions";
import { WalletCardsCategoryContainer } from "./WalletCardsCategoryContainer";

const initial = rootReducer(undefined, { type: "START" });
const draw = (element: ReactElement, changes: Partial<GlobalState> = {}) => {
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: { ...initial, ...changes },
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  render(element, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  return store;
};

const mockNavigate = jest.fn();
jest.mock("@/navigation/service/NavigationService", () => ({
  NavigationService: { navigate: (...to: ReadonlyArray<unknown>) => mockNavigate(...to) }
}));

const dod: WalletCard = { key: "dod_card", type: "dod", category: "dod" };
const method = (walletId: string): WalletCard => ({
  key: `method_${walletId}`,
  type: "payment",
  category: "payment",
  walletId,
  hpan: walletId
});
const initiative: WalletCard = {
  key: "varek_7",
  type: "varek",
  category: "bonus",
  initiativeId: "7",
  name: "Bonus",
  amount: 100_000,
  avatarSource: {},
  expireDate: new Date(2027, 2)
};

const licence: WalletCard = {
  key: "DORVAN_MDL",
  type: "dorvan",
  category: "dorvan",
  credentialType: "MDL"
};

it.each([
  [dod, "DOD_DETAILS_MAIN", { screen: "DOD_DETAILS" }],
  [
    licence,
    "DORVAN_MAIN",
    { screen: "DORVAN_PRESENTATION_CREDENTIAL_DETAIL", params: { credentialType: "MDL" } }
  ],
  [
    initiative,
    "VAREK_DETAILS_MAIN",
    { screen: "VAREK_DETAILS_MONITORING", params: { initiativeId: "7" } }
  ],
  [
    method("1"),
    "PAYMENT_METHOD_DETAILS_NAVIGATOR",
    { screen: "PAYMENT_METHOD_DETAILS_SCREEN", params: { walletId: "1" } }
  ]
])("card %# leads to its own page", (card, ...to) => {
  draw(<WalletCardsCategoryContainer cards={[card]} />);
  fireEvent.press(screen.getByRole("button"));
  expect(mockNavigate).toHaveBeenLastCalledWith(...to);
});

it.each([
  [30, true],
  [31, false],
  [undefined, false]
])("whoever was born %s years ago has the European card too: %s", (years, isEuropean) => {
  const birth = years && new Date(new Date().getFullYear() - years, 11, 31);
  draw(<WalletCardsCategoryContainer cards={[dod]} />, {
    // only what the card asks for
    profile: pot.some({ date_of_birth: birth }) as GlobalState["profile"]
  });
  expect(screen.queryByTestId("dodEycaLogoTestID") !== null).toBe(isEuropean);
});

it.each<[string, object, string | undefined]>([
  ["is still to come", {}, undefined],
  ["has expired", { isExpired: true }, "Scaduta"],
  ["was revoked", { isRevoked: true }, "Revocata"]
])("a youth card that %s says so, and nothing else", (_, end, told) => {
  draw(<WalletCardsCategoryContainer cards={[{ ...dod, isExpired: false, ...end }]} />);
  expect(screen.queryByText(/Scaduta|Revocata/)?.children[0]).toBe(told);
});

it.each<[string, string, object, ReadonlyArray<Action>, number]>([
  ["was left", "Rimossa", { isRemoved: true }, [], 0],
  ["was left just now", "Rimossa", {}, [varekLeft({ initiativeId: "7" })], 0],
  ["is paused", "In pausa", { isPaused: true }, [], 1]
])("an initiative that %s promises no money", (_, told, standing, news, promised) => {
  const promises = () => screen.queryAllByText(/1\.000,00|Valida/).length;
  const store = draw(<WalletCardsCategoryContainer cards={[initiative]} />);
  expect(promises()).toBe(2);
  act(() => news.forEach(store.dispatch));
  screen.rerender(<WalletCardsCategoryContainer cards={[{ ...initiative, ...standing }]} />);
  expect(promises()).toBe(promised);
  screen.getByText(told);
});

it("in a stack every card but the last shows its top alone", () => {
  const cards = [licence, method("1"), method("2")];
  const strips = () =>
    screen.root.findAll(
      ({ type, props }) =>
        typeof type === "string" && StyleSheet.flatten(props.style)?.aspectRatio === 16 / 3
    );
  draw(<WalletCardsCategoryContainer cards={cards} isStacked />);
  expect(strips()).toHaveLength(2);
  screen.rerender(<WalletCardsCategoryContainer cards={cards} />);
  expect(strips()).toHaveLength(0);
});
