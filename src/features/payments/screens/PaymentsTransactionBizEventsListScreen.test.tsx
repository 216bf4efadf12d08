import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { getPaymentsBizEventsTransactionsAction } from "@/features/payments/store/receiptsActions";
import { PaymentsTransactionBizEventsListScreen } from "./PaymentsTransactionBizEventsListScreen";

const mockDrawn = jest.fn();
jest.mock("@/design/Avatar", () => ({
  Avatar: ({ logoUri }: { logoUri: { uri: string } }) => {
    mockDrawn(/(\d+)\.png/.exec(logoUri.uri)?.[1]);
    return null;
  }
}));

const page = (...serials: ReadonlyArray<number>) =>
  getPaymentsBizEventsTransactionsAction.success({
    data: serials.map(serial => ({
      eventId: `event-${serial}`,
      payeeTaxCode: String(serial),
      payeeName: `Ente ${serial}`,
      amount: "1,00",
      noticeDate: "2026-03-02T10:00:00",
      isCart: false,
      isPayer: true,
      isDebtor: true
    }))
  });

it("draws only what is new when a page is added", () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const Stack = createStackNavigator();
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="receipts" component={PaymentsTransactionBizEventsListScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  act(() => {
    store.dispatch(page(1, 2, 3));
  });
  mockDrawn.mockClear();
  act(() => {
    store.dispatch(page(4, 5));
  });
  screen.getByText("Ente 5");
  expect(mockDrawn.mock.calls).toEqual([["4"], ["5"]]);
});
