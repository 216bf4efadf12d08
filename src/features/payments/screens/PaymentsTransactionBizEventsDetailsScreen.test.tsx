import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import type { NoticeDetailResponse } from "@/features/payments/api/receipts/records";
import { getPaymentsBizEventsTransactionDetailsAction } from "@/features/payments/store/receiptsActions";
import { PaymentsTransactionBizEventsRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import type { ScreenList } from "@/navigation/service/screens";
import { PaymentsTransactionBizEventsDetailsScreen } from "./PaymentsTransactionBizEventsDetailsScreen";

const Stack = createStackNavigator<ScreenList>();

it.each([
  ["a payment", "PM", "1,50", "101,50 €", false],
  ["a payment", "UNKNOWN", "1,50", "101,50 €", true],
  ["one without a known fee", "UNKNOWN", undefined, "100,00 €", true]
])("the receipt of %s, from %s with the fee %s: %s, its document %p", async (...receipt) => {
  const [, origin, fee, total, hasDocument] = receipt;
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name={PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS}
            component={PaymentsTransactionBizEventsDetailsScreen}
            initialParams={{ transactionId: "r" }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  const infoNotice = { eventId: "r", pspName: "Banca", amount: "100,00", origin, fee };
  const details = { infoNotice, carts: [] } as unknown as NoticeDetailResponse; // the other members aren't read
  await act(
    async () => void store.dispatch(getPaymentsBizEventsTransactionDetailsAction.success(details))
  );
  screen.getByText(total);
  const download = I18n.t("features.payments.transactions.receipt.download");
  expect(screen.queryAllByRole("button", { name: download })).toHaveLength(hasDocument ? 1 : 0);
});
