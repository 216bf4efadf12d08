import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import type { RawPaymentMethod } from "@/features/paymentManager/api/methodKinds";
import {
  addBPayToWalletAction,
  searchUserBPay,
  walletAddBPayCancel,
  walletAddBPayCompleted
} from "@/features/paymentManager/store/bPayActions";
import { WALLET_ONBOARDING_BPAY_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { I18n } from "@/i18n/engine";
import type { ScreenList } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { SearchAvailableUserBPayScreen } from "./SearchAvailableUserBPayScreen";

const Stack = createStackNavigator<ScreenList>();

let dispatched: Array<Action>;
const open = (...uidHashes: ReadonlyArray<string>) => {
  dispatched = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action as Action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  store.dispatch(searchUserBPay.success(uidHashes.map(uidHash => ({ uidHash }))));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name={WALLET_ONBOARDING_BPAY_ROUTES.SEARCH_AVAILABLE_USER_ACCOUNT}
            component={SearchAvailableUserBPayScreen}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  return (action: Action) => act(async () => store.dispatch(action));
};

const count = ({ type }: { readonly type: string }) =>
  dispatched.filter(action => action.type === type).length;
/** once the haste of the last press is over */
const press = (name: string) => {
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByRole("button", { name }));
};
const add = I18n.t("global.buttons.add");
const skip = I18n.t("global.buttons.skip");
const added = addBPayToWalletAction.success({} as RawPaymentMethod<"BPay">);
const failed = addBPayToWalletAction.failure({ kind: "timeout" });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it("ends with the answer to the last addition, not to an earlier one", async () => {
  const answer = open("a", "b", "c");
  press(add);
  await answer(added);
  fireEvent.press(screen.getByRole("button", { name: add })); // the second press of a hasty finger
  expect(count(addBPayToWalletAction.request)).toBe(1);
  press(skip);
  press(add);
  expect(count(walletAddBPayCompleted)).toBe(0);
  await answer(failed);
  press(I18n.t("global.buttons.retry"));
  expect(count(walletAddBPayCompleted)).toBe(0);
  await answer(added);
  expect([count(addBPayToWalletAction.request), count(walletAddBPayCompleted)]).toEqual([3, 1]);
});

it("is over when all are skipped; the phone's own key gives up only what has failed", async () => {
  const answer = open("a", "b");
  press(add);
  pressBack();
  expect(count(walletAddBPayCancel)).toBe(0);
  await answer(failed);
  pressBack();
  expect(count(walletAddBPayCancel)).toBe(1);
  await answer(searchUserBPay.request());
  await answer(searchUserBPay.success([{}, {}]));
  press(skip);
  pressBack();
  expect(count(walletAddBPayCompleted)).toBe(0);
  press(skip);
  expect([count(walletAddBPayCancel), count(walletAddBPayCompleted)]).toEqual([1, 1]);
});
