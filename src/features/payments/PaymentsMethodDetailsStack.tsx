/** One saved payment method. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { PaymentsMethodDetailsScreen } from "./screens/PaymentsMethodDetailsScreen";
import { PaymentsMethodDetailsRoutes } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

export const PaymentsMethodDetailsNavigator = () => (
  <Stack.Navigator screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}>
    <Stack.Screen
      name={PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_SCREEN}
      component={PaymentsMethodDetailsScreen}
    />
  </Stack.Navigator>
);
