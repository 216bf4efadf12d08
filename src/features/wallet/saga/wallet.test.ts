import { configureStore, Tuple } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import {
  selectIsWalletCardsLoading,
  selectSortedWalletCards,
  selectWalletCards,
  selectWalletPlaceholders
} from "@/features/wallet/store/wallet";
import {
  type WalletCard,
  walletAddCards,
  walletRemoveCards,
  walletRemoveCardsByType,
  walletResetPlaceholders,
  walletToggleLoadingState,
  walletUpsertCard
} from "@/features/wallet/store/walletActions";
import { replaceCards } from "./cards";
import { watchWalletSaga } from "./wallet";

const dod: WalletCard = { key: "dod_card", type: "dod", category: "dod" };
const method = (walletId: string, brand?: string): WalletCard => ({
  key: `method_${walletId}`,
  type: "payment",
  category: "payment",
  walletId,
  brand
});

/** A launch of the app that finds these cards remembered. */
const launch = (...remembered: ReadonlyArray<WalletCard>) => {
  const workers = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: () => new Tuple(workers),
    devTools: false
  });
  store.dispatch(walletResetPlaceholders(remembered));
  workers.run(watchWalletSaga);
  const cards = (select: (state: GlobalState) => ReadonlyArray<WalletCard> = selectWalletCards) =>
    select(store.getState()).map(({ key, type }) => `${key} ${type}`);
  return {
    workers,
    dispatch: store.dispatch,
    cards,
    sorted: () => cards(selectSortedWalletCards),
    remembered: () => selectWalletPlaceholders(store.getState()).map(({ key }) => key),
    isLoading: () => selectIsWalletCardsLoading(store.getState())
  };
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

it("cards take the places of their placeholders, and those that don't come are forgotten", async () => {
  const wallet = launch(method("1"), method("2"), dod);
  wallet.dispatch(walletToggleLoadingState(true));
  wallet.dispatch(walletAddCards([method("3"), method("2")]));
  expect(wallet.sorted()).toEqual([
    "dod_card placeholder",
    "method_1 placeholder",
    "method_2 payment",
    "method_3 payment"
  ]);

  await jest.advanceTimersByTimeAsync(1999);
  expect(wallet.cards()).toHaveLength(4);
  await jest.advanceTimersByTimeAsync(1);
  expect(wallet.cards()).toEqual(["method_2 payment", "method_3 payment"]);
  expect(wallet.remembered()).toEqual(["method_2", "method_3"]);
});

it("without any answer the remembered cards give way to an empty wallet, which doesn't load", async () => {
  const wallet = launch(method("1"), method("2"), dod);
  wallet.dispatch(walletToggleLoadingState(true));
  await jest.advanceTimersByTimeAsync(500);
  wallet.dispatch(walletToggleLoadingState(true)); // doesn't put it off
  await jest.advanceTimersByTimeAsync(1499);
  expect([wallet.cards().length, wallet.isLoading()]).toEqual([3, true]);
  await jest.advanceTimersByTimeAsync(1);
  expect([wallet.cards().length, wallet.isLoading()]).toEqual([0, false]);
});

it.each([
  ["the first answer, even without cards", 300, [walletAddCards([])]],
  ["two seconds", 2000, []]
])("an empty wallet loads until %s", async (_, end, answers) => {
  const wallet = launch();
  wallet.dispatch(walletToggleLoadingState(true));
  await jest.advanceTimersByTimeAsync(end - 1);
  expect(wallet.isLoading()).toBe(true);
  answers.forEach(wallet.dispatch);
  await jest.advanceTimersByTimeAsync(1);
  expect(wallet.isLoading()).toBe(false);
});

it("a replaced card keeps its place; a removed one is forgotten, unless its whole type goes", () => {
  const wallet = launch();
  wallet.dispatch(walletAddCards([method("1"), method("2"), dod]));
  wallet.dispatch(walletUpsertCard(method("1", "VISA")));
  expect(wallet.cards()).toEqual(["method_1 payment", "method_2 payment", "dod_card dod"]);

  wallet.dispatch(walletRemoveCards(["method_1"]));
  wallet.dispatch(walletRemoveCardsByType("dod"));
  expect(wallet.cards()).toEqual(["method_2 payment"]);
  expect(wallet.remembered()).toEqual(["method_2", "dod_card"]);
});

it("a new list of one kind takes away what isn't in it, and nothing of another kind", () => {
  const wallet = launch();
  wallet.dispatch(walletAddCards([method("1"), method("2"), dod]));
  wallet.workers.run(replaceCards<"payment">, "payment", [method("2"), method("3")] as never);
  expect(wallet.cards()).toEqual(["method_2 payment", "dod_card dod", "method_3 payment"]);
});

it.each([
  clearCache(),
  differentProfileLoggedIn({ isNewInstall: false }),
  differentProfileLoggedIn({ isNewInstall: true })
])("the next citizen finds no card and no placeholder: $type", action => {
  const wallet = launch(dod);
  wallet.dispatch(walletToggleLoadingState(true));
  wallet.dispatch(walletAddCards([method("1")]));
  wallet.dispatch(action);
  expect([wallet.cards(), wallet.remembered(), wallet.isLoading()]).toEqual([[], [], false]);
});
