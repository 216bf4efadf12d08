/** The receipts. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { PaymentsTransactionBizEventsCartItemDetailsScreen } from "./screens/PaymentsTransactionBizEventsCartItemDetailsScreen";
import { PaymentsTransactionBizEventsDetailsScreen } from "./screens/PaymentsTransactionBizEventsDetailsScreen";
import { PaymentsTransactionBizEventsListScreen } from "./screens/PaymentsTransactionBizEventsListScreen";
import { PaymentsTransactionBizEventsPreviewScreen } from "./screens/PaymentsTransactionBizEventsPreviewScreen";
import { PaymentsTransactionBizEventsRoutes } from "./store/routes";

/**
 * ScreenList ties each name and component below to the app's shared list of routes and parameters,
 * so a screen whose parameters don't fit its route fails to compile.
 */
const Stack = createStackNavigator<ScreenList>();

/**
 * The details are the initial route, so a caller that wants the list, a cart item or the preview
 * has to name that screen. No screen has options of its own here: all four take their gesture
 * setting and header mode from screenOptions. With headerMode "screen" each screen carries its own
 * header, which moves with it during a transition instead of one header floating above them all.
 */
export const PaymentsTransactionBizEventsNavigator = () => (
  <Stack.Navigator
    initialRouteName={PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
  >
    <Stack.Screen
      name={PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS}
      component={PaymentsTransactionBizEventsDetailsScreen}
    />
    <Stack.Screen
      name={PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_CART_ITEM_DETAILS}
      component={PaymentsTransactionBizEventsCartItemDetailsScreen}
    />
    <Stack.Screen
      name={PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_LIST_SCREEN}
      component={PaymentsTransactionBizEventsListScreen}
    />
    <Stack.Screen
      name={PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_PREVIEW_SCREEN}
      component={PaymentsTransactionBizEventsPreviewScreen}
    />
  </Stack.Navigator>
);
