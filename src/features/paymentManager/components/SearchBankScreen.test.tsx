import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { loadAbi } from "@/features/paymentManager/store/banks";
import { I18n } from "@/i18n/engine";
import { navigationRef } from "@/navigation/service/NavigationService";
import { SearchBankScreen } from "./SearchBankScreen";

const Stack = createStackNavigator<{ search: undefined; other: undefined }>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Image, "getSize").mockReturnValue(undefined as never);
});
afterEach(() => jest.useRealTimers());

const open = () => {
  const onItemPress = jest.fn();
  let requests = 0;
  const count: Middleware = () => next => action => {
    requests += loadAbi.request.match(action) ? 1 : 0;
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(count) });
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="search">
            {() => <SearchBankScreen methodType="bancomatPay" onItemPress={onItemPress} />}
          </Stack.Screen>
          <Stack.Screen name="other">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  return {
    onItemPress,
    requests: () => requests,
    answer: (action: Action) => act(async () => store.dispatch(action))
  };
};
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const field = () => screen.getByTestId("Input");
const rows = () => screen.queryAllByText(/^Banca \d+$/);

it("searches when the typing pauses, and draws what can be seen of hundreds of banks", async () => {
  const { answer, onItemPress } = open();
  const data = Array.from({ length: 600 }, (_, index) => ({
    abi: `${10_000 + index}`,
    name: `Banca ${index}`
  }));
  await answer(loadAbi.success({ data }));
  fireEvent.changeText(field(), "b");
  await pass(200);
  fireEvent.changeText(field(), "ba");
  await pass(200);
  expect(rows()).toHaveLength(0);
  await pass(100);
  expect(rows().length).toBeGreaterThan(0);
  expect(rows().length).toBeLessThan(50);

  fireEvent.changeText(field(), "10599");
  await pass(300);
  fireEvent.press(screen.getByText("Banca 599"));
  expect(onItemPress).toHaveBeenCalledWith("10599");
  expect(field().props.value).toBe("");
  await pass(300);
  expect(rows()).toHaveLength(0);
});

it("asks for the banks once, and a minute after a failure again, if the citizen is still there", async () => {
  const { answer, requests } = open();
  expect(requests()).toBe(1);
  const failure = loadAbi.failure(new Error("no network"));
  await answer(failure);
  await pass(59_000);
  screen.getByPlaceholderText(I18n.t("wallet.searchAbi.loading"));
  expect(requests()).toBe(1);
  await pass(1000);
  expect(requests()).toBe(2);
  await answer(failure);
  await act(async () => navigationRef.navigate("other" as never));
  await pass(120_000);
  expect(requests()).toBe(2);
});
