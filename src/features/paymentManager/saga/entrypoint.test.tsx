/*
 * Checks that a payment, when it is over, leads back to the screen from which it began, with the
 * params that screen had. The two sagas run on a bare store, while real stack navigators, reached
 * through the shared navigation reference, hold empty pages under the app's route names. Each case
 * opens a screen, starts a payment there, moves on to the outcome and asks to go back.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react-native";
import createSagaMiddleware from "redux-saga";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import {
  backToEntrypointPayment,
  paymentInitializeState
} from "@/features/paymentManager/store/paymentsActions";
import {
  NavigationService,
  navigationRef,
  setNavigationReady
} from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { watchBackToEntrypointPaymentSaga, watchPaymentInitializeSaga } from "./entrypoint";

const Stack = createStackNavigator<ScreenList>();
const Page = () => null;
/**
 * Builds a nested navigator with the given screens; the first name is the one it opens on by
 * default.
 */
const stackOf =
  (...names: ReadonlyArray<keyof ScreenList>) =>
  () => (
    <Stack.Navigator screenOptions={{ animation: "none" }}>
      {names.map(name => (
        <Stack.Screen key={name} name={name} component={Page} />
      ))}
    </Stack.Navigator>
  );
const Messages = stackOf(MESSAGES_ROUTES.MESSAGE_DETAIL);
/**
 * The outcome lies in the same navigator as the typed notice, so going back has to work within one
 * stack as well as across two.
 */
const Wallet = stackOf(ROUTES.PAYMENT_MANUAL_DATA_INSERTION, ROUTES.PAYMENT_OUTCOMECODE_MESSAGE);

const message = { messageId: "m", serviceId: "s" };

it.each([
  [
    "a message",
    () =>
      NavigationService.navigate(MESSAGES_ROUTES.MESSAGES_NAVIGATOR, {
        screen: MESSAGES_ROUTES.MESSAGE_DETAIL,
        params: message
      }),
    { name: MESSAGES_ROUTES.MESSAGE_DETAIL, params: message }
  ],
  [
    "the typed notice",
    () =>
      NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
        screen: ROUTES.PAYMENT_MANUAL_DATA_INSERTION
      }),
    { name: ROUTES.PAYMENT_MANUAL_DATA_INSERTION }
  ]
])("a payment leads back to %s, from which it began", async (_, begin, expected) => {
  const sagas = createSagaMiddleware();
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(sagas) });
  // Both watchers must run before the first step, since an action dispatched earlier would be
  // missed.
  sagas.run(watchPaymentInitializeSaga);
  sagas.run(watchBackToEntrypointPaymentSaga);
  render(
    <NavigationContainer ref={navigationRef} onReady={setNavigationReady}>
      <Stack.Navigator screenOptions={{ animation: "none" }}>
        <Stack.Screen name={ROUTES.MAIN} component={Page} />
        <Stack.Screen name={MESSAGES_ROUTES.MESSAGES_NAVIGATOR} component={Messages} />
        <Stack.Screen name={ROUTES.WALLET_NAVIGATOR} component={Wallet} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  // The order matters: the payment must be initialised while its starting screen is still the
  // current one, and the outcome opened only after that.
  const steps = [
    begin,
    () => store.dispatch(paymentInitializeState()),
    () =>
      NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
        screen: ROUTES.PAYMENT_OUTCOMECODE_MESSAGE,
        params: { fee: 0 }
      }),
    () => store.dispatch(backToEntrypointPayment())
  ];
  for (const step of steps) {
    // Each step has an act of its own, so its navigation and rendering have settled before the
    // next one reads the current route.
    await act(async () => void step());
  }
  expect(NavigationService.getCurrentRoute()).toMatchObject(expected);
  // It isn't enough to land on the right screen: the outcome must not stay open in any stack
  // either.
  expect(NavigationService.isOpen(ROUTES.PAYMENT_OUTCOMECODE_MESSAGE)).toBe(false);
});
