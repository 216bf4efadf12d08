import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import {
  fetchWalletsFailure,
  fetchWalletsSuccess
} from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { alerts } from "@/platform/simulated/alerts";
import { ManualDataInsertionScreen } from "./ManualDataInsertionScreen";

const Stack = createStackNavigator<ScreenList>();
const Page = () => null;
const Wallet = () => (
  <Stack.Navigator screenOptions={{ animation: "none", headerShown: false }}>
    <Stack.Screen
      name={ROUTES.PAYMENT_MANUAL_DATA_INSERTION}
      component={ManualDataInsertionScreen}
    />
    <Stack.Screen name={ROUTES.PAYMENT_TRANSACTION_SUMMARY} component={Page} />
  </Stack.Navigator>
);

const open = async () => {
  alerts.set([]);
  return openScreen({ [ROUTES.WALLET_NAVIGATOR]: Wallet }).store;
};

it("only the codes of a notice lead on", async () => {
  await open();
  const type = (field: string, text: string) =>
    act(async () => fireEvent.changeText(screen.getByTestId(`${field}InputMask`), text));
  const isReady = () =>
    !screen.getByRole("button", { name: I18n.t("global.buttons.continue") }).props
      .accessibilityState?.disabled;
  for (const [notice, entity, isComplete] of [
    ["502000000000000012", "77777777777", false],
    ["302000000000000012", "7777777777", false],
    ["302000000000000012", "", false],
    ["3020 0000 0000 0000 12", "77777777777", true]
  ] as const) {
    await type("noticeCode", notice);
    await type("entityCode", entity);
    expect(isReady()).toBe(isComplete);
  }
  await act(async () =>
    fireEvent.press(screen.getByRole("button", { name: I18n.t("global.buttons.continue") }))
  );
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    name: ROUTES.PAYMENT_TRANSACTION_SUMMARY,
    params: { initialAmount: "1", paymentStartOrigin: "manual_insertion" }
  });
});

it("says that no method can pay as soon as that is known, and back closes the sample first", async () => {
  const store = await open();
  await act(async () => store.dispatch(fetchWalletsFailure(new Error("offline"))));
  expect(alerts.get()).toEqual([]);
  await act(async () => store.dispatch(fetchWalletsSuccess([])));
  expect(alerts.get()).toMatchObject([{ title: I18n.t("payment.alertNoPaymentMethods.title") }]);

  alerts.set([]);
  await act(async () => fireEvent.press(screen.getByText(I18n.t("wallet.insertManually.link"))));
  screen.getByTestId("sampleNotice");
  await act(async () => void pressBack());
  expect(screen.queryByTestId("sampleNotice")).toBeNull();
  expect(NavigationService.getCurrentRouteName()).toBe(ROUTES.PAYMENT_MANUAL_DATA_INSERTION);
});
