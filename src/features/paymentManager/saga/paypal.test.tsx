import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react-native";
import createSagaMiddleware from "redux-saga";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { getValue } from "@/core/remoteValue";
import { PAYPAL_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { pmSessionTokenSelector } from "@/features/paymentManager/store/payment";
import {
  walletAddPaypalBack,
  walletAddPaypalCompleted,
  walletAddPaypalFailure,
  walletAddPaypalRefreshPMToken,
  walletAddPaypalStart
} from "@/features/paymentManager/store/paypalActions";
import { fetchWalletsRequestWithExpBackoff } from "@/features/paymentManager/store/walletsActions";
import {
  NavigationService,
  navigationRef,
  setNavigationReady
} from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import type { PaymentManager } from "./outcome";
import { watchPaypalOnboardingSaga } from "./paypal";

const {
  MAIN,
  WALLET_NAVIGATOR,
  WALLET_ADD_PAYMENT_METHOD: chooser,
  WALLET_PAYPAL_DETAIL: account,
  PAYMENT_PICK_PAYMENT_METHOD: payment
} = ROUTES;

const Stack = createStackNavigator<ScreenList>();
const Page = () => null;
const stackOf = (screens: Partial<Record<keyof ScreenList, () => React.ReactNode>>) => () => (
  <Stack.Navigator screenOptions={{ animation: "none" }}>
    {Object.entries(screens).map(([name, component]) => (
      <Stack.Screen key={name} name={name as keyof ScreenList} component={component} />
    ))}
  </Stack.Navigator>
);
const Flow = stackOf({ [PAYPAL_ROUTES.ONBOARDING.START]: Page });
const Wallet = stackOf({
  [chooser]: Page,
  [account]: Page,
  [payment]: Page,
  [PAYPAL_ROUTES.ONBOARDING.MAIN]: Flow
});

interface Place {
  readonly routes: ReadonlyArray<{ readonly name: string; readonly state?: object }>;
}
/** The screens that lie one over the other, the navigators left out. */
const screensOf = (place: object | undefined): ReadonlyArray<string> =>
  (place as Place).routes.flatMap(({ name, state }) => (state ? screensOf(state) : [name]));

const open = (screen: typeof chooser | typeof payment) =>
  NavigationService.dispatchNavigationAction({
    type: "NAVIGATE",
    payload: { name: WALLET_NAVIGATOR, params: { screen } }
  });

const launch = async () => {
  const answers: Array<(token?: string) => void> = [];
  const getNewToken = () => new Promise<string | undefined>(resolve => answers.push(resolve));
  const dispatched: Array<unknown> = [];
  const sagas = createSagaMiddleware();
  const note: Middleware = () => next => action => {
    dispatched.push(action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(sagas, note) });
  sagas.run(watchPaypalOnboardingSaga, { manager: { getNewToken } } as unknown as PaymentManager);
  render(
    <NavigationContainer ref={navigationRef} onReady={setNavigationReady}>
      <Stack.Navigator screenOptions={{ animation: "none" }}>
        <Stack.Screen name={MAIN} component={Page} />
        <Stack.Screen name={WALLET_NAVIGATOR} component={Wallet} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  return {
    run: (step: () => unknown) => act(async () => void step()),
    dispatch: store.dispatch,
    dispatched,
    answer: (token?: string) => answers.shift()?.(token),
    token: () => getValue(pmSessionTokenSelector(store.getState()))
  };
};

const toDetails = "payment_method_details";
const leaveByLink = () => NavigationService.navigate(MAIN);

it.each([
  ["a new account shows itself", [chooser], toDetails, walletAddPaypalCompleted, [MAIN, account]],
  [
    "from among other screens too",
    [payment, chooser],
    toDetails,
    walletAddPaypalCompleted,
    [MAIN, payment, account]
  ],
  ["a payment goes on", [payment, chooser], "back", walletAddPaypalCompleted, [MAIN, payment]],
  ["back leads to the choice", [chooser], toDetails, walletAddPaypalBack, [MAIN, chooser]],
  [
    "so does a failure in a payment",
    [payment, chooser],
    "back",
    walletAddPaypalFailure,
    [MAIN, payment, chooser]
  ],
  ["a link leads where it wants", [chooser], toDetails, undefined, [MAIN]]
] as const)("%s, and no token stays", async (_, before, onCompleted, end, after) => {
  const app = await launch();
  for (const screen of before) {
    await app.run(() => open(screen));
  }
  await app.run(() => app.dispatch(walletAddPaypalStart(onCompleted)));
  expect(NavigationService.getCurrentRouteName()).toBe(PAYPAL_ROUTES.ONBOARDING.START);
  await app.run(() => app.dispatch(walletAddPaypalRefreshPMToken.request()));
  await app.run(() => app.answer("first"));
  expect(app.token()).toBe("first");
  // another one is on its way
  await app.run(() => app.dispatch(walletAddPaypalRefreshPMToken.request()));
  await app.run(() => (end ? app.dispatch(end()) : leaveByLink()));
  // what was agreed on the page shows, though nothing told of it; after a success it is known already
  expect(app.dispatched.filter(fetchWalletsRequestWithExpBackoff.match)).toHaveLength(
    end === walletAddPaypalCompleted ? 0 : 1
  );
  expect(screensOf(navigationRef.getRootState())).toEqual(after);
  await app.run(() => app.answer("late"));
  expect(app.token()).toBeUndefined();
});

it("where no token can be had, the app's own session is checked", async () => {
  const app = await launch();
  await app.run(() => app.dispatch(walletAddPaypalRefreshPMToken.request()));
  await app.run(() => app.answer());
  expect(app.dispatched).toContainEqual(checkCurrentSession.request());
});
