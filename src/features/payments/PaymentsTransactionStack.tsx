/** What was paid through the former payment system. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { PaymentsTransactionDetailsScreen } from "./screens/PaymentsTransactionDetailsScreen";
import { PaymentsTransactionListScreen } from "./screens/PaymentsTransactionListScreen";
import { WalletTransactionOperationDetailsScreen } from "./screens/WalletTransactionOperationDetailsScreen";
import { PaymentsTransactionRoutes } from "./store/routes";

/**
 * This Stack belongs to this navigator alone; screens registered below can't be mixed with those
 * of a navigator built from another createStackNavigator call.
 */
const Stack = createStackNavigator<ScreenList>();

/**
 * Opens on the details of one transaction unless the caller names the operation details or the
 * list. The header stays visible, since nothing here sets headerShown, so a screen that wants none
 * must turn it off itself.
 */
export const PaymentsTransactionNavigator = () => (
  <Stack.Navigator
    initialRouteName={PaymentsTransactionRoutes.PAYMENT_TRANSACTION_DETAILS}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
  >
    <Stack.Screen
      name={PaymentsTransactionRoutes.PAYMENT_TRANSACTION_DETAILS}
      component={PaymentsTransactionDetailsScreen}
    />
    <Stack.Screen
      name={PaymentsTransactionRoutes.PAYMENT_TRANSACTION_OPERATION_DETAILS}
      component={WalletTransactionOperationDetailsScreen}
    />
    <Stack.Screen
      name={PaymentsTransactionRoutes.PAYMENT_TRANSACTION_LIST}
      component={PaymentsTransactionListScreen}
    />
  </Stack.Navigator>
);
