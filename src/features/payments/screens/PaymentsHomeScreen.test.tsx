import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { mixpanelTrack } from "@/analytics/client";
import { ROUTES } from "@/app/store/routes";
import { getGenericError } from "@/core/errors";
import { getPaymentsWalletUserMethods } from "@/features/payments/store/methodsActions";
import {
  getPaymentsLatestBizEventsTransactionsAction,
  paymentsReceiptExpectedAction
} from "@/features/payments/store/receiptsActions";
import { I18n } from "@/i18n/engine";
import { navigationRef } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { PaymentsHomeScreen } from "./PaymentsHomeScreen";

jest.mock("@/analytics/client", () => ({ mixpanelTrack: jest.fn() }));

const Tabs = createBottomTabNavigator<ScreenList>();
const methods = getPaymentsWalletUserMethods;
const receipts = getPaymentsLatestBizEventsTransactionsAction;
const noAnswer = getGenericError(new Error("no network"));

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name={ROUTES.PAYMENTS_HOME} component={PaymentsHomeScreen} />
    <Tabs.Screen name={ROUTES.PROFILE_MAIN}>{() => null}</Tabs.Screen>
  </Tabs.Navigator>
);

let dispatched: Array<Action>;
const open = () => {
  const opened = openScreen({ [ROUTES.MAIN]: Home });
  dispatched = opened.dispatched;
  return opened.dispatch;
};

const goTo = (name: typeof ROUTES.PAYMENTS_HOME | typeof ROUTES.PROFILE_MAIN) =>
  act(async () => navigationRef.navigate(name));
const visits = () => jest.mocked(mixpanelTrack).mock.calls.length;
const placeholders = () =>
  screen.queryAllByTestId(/TestID-loading$/, { includeHiddenElements: true }).length;
const missing = () => screen.queryAllByText(I18n.t("global.notLoaded")).length;
const invitation = () => screen.queryByTestId("PaymentsHomeUserMethodsListTestID-banner");

it("says what can't be loaded until it is there, and counts visits only", async () => {
  const dispatch = open();
  expect([placeholders(), visits()]).toEqual([2, 0]);
  await dispatch(methods.failure(noAnswer), receipts.failure(noAnswer));
  expect([placeholders(), missing(), invitation(), visits()]).toEqual([0, 2, null, 1]);

  fireEvent.press(screen.getAllByText(I18n.t("global.genericRetry"))[0]!);
  expect([placeholders(), missing()]).toEqual([0, 2]);
  await dispatch(methods.success({ wallets: [] }), receipts.failure(noAnswer));
  expect([missing(), invitation() === null]).toEqual([1, false]);
  await dispatch(receipts.success([]));
  expect(missing()).toBe(0);

  await dispatch(paymentsReceiptExpectedAction());
  expect(dispatched.filter(receipts.request.match)).toHaveLength(3);
  await dispatch(receipts.success([]));
  expect(visits()).toBe(1);
  dispatched.length = 0;
  await goTo(ROUTES.PROFILE_MAIN);
  await goTo(ROUTES.PAYMENTS_HOME);
  expect([visits(), dispatched.filter(({ type }) => type.endsWith("_REQUEST"))]).toEqual([2, []]);
});
