import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Switch } from "react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { convertWalletV2toWalletV1 } from "@/features/paymentManager/api/convertWallet";
import type { PatchedWalletV2 } from "@/features/paymentManager/api/methods";
import {
  deleteWalletRequest,
  fetchWalletsSuccess,
  setFavouriteWalletRequest,
  updatePaymentStatus
} from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { navigationRef } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { pressAlertButton } from "@/platform/simulated/alerts";
import { CreditCardDetailScreen } from "./CreditCardDetailScreen";

const Stack = createStackNavigator<ScreenList>();
const Page = () => null;

const card = (idWallet: number, more: object = {}) =>
  convertWalletV2toWalletV1({
    idWallet,
    walletType: "Card",
    info: { blurredNumber: "1234", expireMonth: "12", expireYear: "99" },
    tallix: true,
    enableableFunctions: ["tallix"],
    ...more
  } as unknown as PatchedWalletV2);

const open = (shown: ReturnType<typeof card>) => {
  const dispatched: Array<Action> = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action as Action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  store.dispatch(fetchWalletsSuccess([card(1, { favourite: true }), shown]));
  const params = { creditCard: { idWallet: shown.idWallet } };
  render(
    <Provider store={store}>
      <BottomSheetModalProvider>
        <NavigationContainer
          ref={navigationRef}
          initialState={{
            routes: [{ name: ROUTES.MAIN }, { name: ROUTES.WALLET_CREDIT_CARD_DETAIL, params }]
          }}
        >
          <Stack.Navigator screenOptions={{ animation: "none" }}>
            <Stack.Screen name={ROUTES.MAIN} component={Page} />
            <Stack.Screen
              name={ROUTES.WALLET_CREDIT_CARD_DETAIL}
              component={CreditCardDetailScreen}
            />
          </Stack.Navigator>
        </NavigationContainer>
      </BottomSheetModalProvider>
    </Provider>
  );
  return dispatched;
};

const pays = I18n.t("wallet.methods.card.tallixCapability.title");
const favourite = I18n.t("wallet.favourite.setFavoriteTitle");
/** whether what bears the label is on; nothing without it */
const isOn = (label: string) =>
  screen.UNSAFE_queryAllByType(Switch).find(({ props }) => props.accessibilityLabel === label)
    ?.props.value;
const expired = { info: { expireMonth: "09", expireYear: "21" } };

it.each([
  ["pays, and could be the favourite", {}, true, false],
  ["is switched off", { tallix: false }, false, undefined],
  ["can't pay here", { enableableFunctions: ["BPD"] }, undefined, undefined],
  ["has expired", expired, undefined, undefined]
])("a card that %s", (_, more, doesPay, isFavourite) => {
  const dispatched = open(card(2, more));
  expect([isOn(pays), isOn(favourite)]).toEqual([doesPay, isFavourite]);
  expect(screen.queryByText(I18n.t("wallet.methodDetails.expired")) !== null).toBe(
    more === expired
  );
  if (doesPay !== undefined) {
    fireEvent(screen.getByLabelText(pays), "valueChange", !doesPay);
    expect(dispatched.at(-1)).toEqual(
      updatePaymentStatus.request({ idWallet: 2, paymentEnabled: !doesPay })
    );
  }
});

it("a card becomes the favourite, and is removed only if the citizen says so twice", async () => {
  const dispatched = open(card(2));
  fireEvent(screen.getByLabelText(favourite), "valueChange", true);
  expect(dispatched.at(-1)).toEqual(setFavouriteWalletRequest(2));

  const remove = () => fireEvent.press(screen.getByText(I18n.t("cardComponent.removeCta")));
  const removal = () => dispatched.findLast(deleteWalletRequest.match)?.payload;
  remove();
  await act(async () => pressAlertButton(I18n.t("global.buttons.cancel")));
  expect(removal()).toBeUndefined();
  remove();
  await act(async () => pressAlertButton(I18n.t("wallet.delete.android.confirm")));
  expect(removal()?.walletId).toBe(2);
  // it is still there after a failure
  await act(async () => removal()?.onFailure?.({ payload: new Error("offline") } as never));
  screen.getByText(I18n.t("cardComponent.removeCta"));
  await act(async () => removal()?.onSuccess?.({} as never));
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.MAIN);
});
