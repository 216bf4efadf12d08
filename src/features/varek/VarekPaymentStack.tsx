/** How a citizen pays at a merchant's with an initiative's money. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import { backThrough } from "@/navigation/service/backThrough";
import type { ScreenList } from "@/navigation/service/screens";
import { VarekPaymentMachineProvider } from "@/navigation/VarekPaymentMachineProvider";
import { useFlowActor } from "./flows";
import { VarekPaymentMachineContext } from "./payment";
import { VarekPaymentAuthorizationScreen } from "./screens/payment/VarekPaymentAuthorizationScreen";
import { VarekPaymentCodeInputScreen } from "./screens/payment/VarekPaymentCodeInputScreen";
import { VarekPaymentResultScreen } from "./screens/payment/VarekPaymentResultScreen";
import { VarekPaymentRoutes } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

const InnerNavigator = () => (
  <Stack.Navigator
    initialRouteName={VarekPaymentRoutes.VAREK_PAYMENT_CODE_INPUT}
    screenOptions={{ headerShown: false, gestureEnabled: false, headerMode: "screen" }}
    screenListeners={backThrough(useFlowActor(VarekPaymentMachineContext))}
  >
    <Stack.Screen
      name={VarekPaymentRoutes.VAREK_PAYMENT_CODE_INPUT}
      component={VarekPaymentCodeInputScreen}
      options={{ gestureEnabled: isGestureEnabled }}
    />
    <Stack.Screen
      name={VarekPaymentRoutes.VAREK_PAYMENT_AUTHORIZATION}
      component={VarekPaymentAuthorizationScreen}
    />
    <Stack.Screen
      name={VarekPaymentRoutes.VAREK_PAYMENT_RESULT}
      component={VarekPaymentResultScreen}
    />
  </Stack.Navigator>
);

export const VarekPaymentNavigator = () => (
  <VarekPaymentMachineProvider>
    <InnerNavigator />
  </VarekPaymentMachineProvider>
);
