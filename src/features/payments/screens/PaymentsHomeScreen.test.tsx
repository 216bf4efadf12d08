import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer } from "@react-navigation/native";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import createSagaMiddleware from "redux-saga";
import { mixpanelTrack } from "@/analytics/client";
import { rootReducer } from "@/app/root/reducer";
import { watchSources } from "@/app/saga/sources";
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

let requests: Array<string>;
const open = () => {
  requests = [];
  const note: Middleware = () => next => action => {
    const { type } = action as Action;
    if (type.endsWith("_REQUEST")) {
      requests.push(type);
    }
    return next(action);
  };
  const workers = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: () => new Tuple(note, workers)
  });
  workers.run(watchSources);
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Tabs.Navigator>
          <Tabs.Screen name={ROUTES.PAYMENTS_HOME} component={PaymentsHomeScreen} />
          <Tabs.Screen name={ROUTES.PROFILE_MAIN}>{() => null}</Tabs.Screen>
        </Tabs.Navigator>
      </NavigationContainer>
    </Provider>
  );
  return (...actions: ReadonlyArray<Action>) =>
    act(async () => void actions.forEach(store.dispatch));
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
  expect(requests.filter(type => type === receipts.request.type)).toHaveLength(3);
  await dispatch(receipts.success([]));
  expect(visits()).toBe(1);
  requests.length = 0;
  await goTo(ROUTES.PROFILE_MAIN);
  await goTo(ROUTES.PAYMENTS_HOME);
  expect([visits(), requests]).toEqual([2, []]);
});
