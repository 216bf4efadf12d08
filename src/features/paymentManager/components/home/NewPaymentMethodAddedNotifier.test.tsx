import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer } from "@react-navigation/native";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { addBancomatToWallet } from "@/features/paymentManager/store/bancomatActions";
import { WALLET_ONBOARDING_COBADGE_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { I18n } from "@/i18n/engine";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import { NewPaymentMethodAddedNotifier } from "./NewPaymentMethodAddedNotifier";

const mockSheet = { present: jest.fn(), dismiss: jest.fn((next?: () => void) => next?.()) };
jest.mock("@/ui/sheets/bottomSheet", () => ({
  useLegacyZelvoBottomSheetModal: (content: ReactNode) => ({ ...mockSheet, bottomSheet: content })
}));

const Tabs = createBottomTabNavigator<{ home: undefined; other: undefined }>();

it("proposes other circuits once for each set of PagoBANCOMAT cards that were added", async () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Tabs.Navigator>
          <Tabs.Screen name="home" component={NewPaymentMethodAddedNotifier} />
          <Tabs.Screen name="other">{() => null}</Tabs.Screen>
        </Tabs.Navigator>
      </NavigationContainer>
    </Provider>
  );
  const add = (idWallet: number) =>
    store.dispatch(
      addBancomatToWallet.success({
        idWallet,
        kind: "Bancomat",
        walletType: "Bancomat",
        info: { type: "DEB" },
        enableableFunctions: [],
        tallix: false
      })
    );
  const proposalsAfterVisit = async () => {
    for (const name of ["other", "home"]) {
      await act(async () => navigationRef.navigate(name as never));
    }
    return mockSheet.present.mock.calls.length;
  };
  expect(await proposalsAfterVisit()).toBe(0);
  await act(async () => add(1));
  expect(await proposalsAfterVisit()).toBe(1);
  expect(await proposalsAfterVisit()).toBe(1);
  await act(async () => add(23));
  expect(await proposalsAfterVisit()).toBe(2);

  const navigate = jest.spyOn(NavigationService, "navigate").mockReturnValue(undefined);
  fireEvent.press(
    screen.getByRole("button", { name: I18n.t("wallet.bancomat.details.debit.addCta") })
  );
  expect(navigate).toHaveBeenCalledWith(ROUTES.WALLET_NAVIGATOR, {
    screen: WALLET_ONBOARDING_COBADGE_ROUTES.MAIN,
    params: { screen: WALLET_ONBOARDING_COBADGE_ROUTES.CHOOSE_TYPE, params: {} }
  });
  expect(mockSheet.dismiss).toHaveBeenCalled();
});
