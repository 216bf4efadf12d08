import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Switch } from "react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import {
  getPaymentsWalletUserMethods,
  paymentsDeleteMethodAction,
  paymentsGetMethodDetailsAction,
  paymentsToggleTallixCapabilityAction
} from "@/features/payments/store/methodsActions";
import { PaymentsMethodDetailsRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { navigationRef } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { pressAlertButton } from "@/platform/simulated/alerts";
import { PaymentsMethodDetailsScreen } from "./PaymentsMethodDetailsScreen";

const { PAYMENT_METHOD_DETAILS_SCREEN } = PaymentsMethodDetailsRoutes;
const Stack = createStackNavigator<ScreenList>();
const Page = () => null;

const open = async (expiryDate: string, status: "ENABLED" | "DISABLED", isOnlyListed = false) => {
  const dispatched: Array<Action> = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action as Action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  const params = { walletId: "w" };
  render(
    <Provider store={store}>
      <BottomSheetModalProvider>
        <NavigationContainer
          ref={navigationRef}
          initialState={{
            routes: [{ name: ROUTES.MAIN }, { name: PAYMENT_METHOD_DETAILS_SCREEN, params }]
          }}
        >
          <Stack.Navigator screenOptions={{ animation: "none" }}>
            <Stack.Screen name={ROUTES.MAIN} component={Page} />
            <Stack.Screen
              name={PAYMENT_METHOD_DETAILS_SCREEN}
              component={PaymentsMethodDetailsScreen}
            />
          </Stack.Navigator>
        </NavigationContainer>
      </BottomSheetModalProvider>
    </Provider>
  );
  const method = {
    walletId: "w",
    applications: [{ name: "TALLIX", status }],
    details: { type: "CARDS", brand: "VISA", lastFourDigits: "1234", expiryDate }
  } as unknown as WalletInfo; // nothing else is read
  await act(async () => {
    store.dispatch(paymentsGetMethodDetailsAction.request(params));
    store.dispatch(
      isOnlyListed
        ? getPaymentsWalletUserMethods.success({ wallets: [method] })
        : paymentsGetMethodDetailsAction.success(method)
    );
  });
  return dispatched;
};

it.each([
  ["pays notices", "209912", "ENABLED", true],
  ["doesn't, as the citizen wants", "209912", "DISABLED", false],
  ["has expired", "202001", "ENABLED", undefined]
] as const)("a card that %s", async (_, expiryDate, status, pays) => {
  const dispatched = await open(expiryDate, status);
  const isExpired = screen.queryByText(I18n.t("wallet.methodDetails.expired")) !== null;
  const [control] = screen.UNSAFE_queryAllByType(Switch);
  expect([isExpired, control?.props.value]).toEqual([pays === undefined, pays]);
  if (control) {
    fireEvent(control, "valueChange", !pays);
    expect(dispatched.findLast(paymentsToggleTallixCapabilityAction.request.match)).toMatchObject({
      payload: { walletId: "w" }
    });
  }
});

it.each([false, true])(
  "a card is removed only if the citizen says so twice; all else still loads: %s",
  async isOnlyListed => {
    const dispatched = await open("209912", "ENABLED", isOnlyListed);
    const answer = async (name: string) => {
      fireEvent.press(screen.getByText(I18n.t("cardComponent.removeCta")));
      await act(async () => pressAlertButton(name));
      const removals = dispatched.filter(paymentsDeleteMethodAction.request.match);
      return [
        removals.map(({ payload }) => payload.walletId),
        navigationRef.getCurrentRoute()?.name
      ];
    };
    expect(await answer(I18n.t("global.buttons.cancel"))).toEqual([
      [],
      PAYMENT_METHOD_DETAILS_SCREEN
    ]);
    expect(await answer(I18n.t("wallet.delete.android.confirm"))).toEqual([["w"], ROUTES.MAIN]);
  }
);
