/** One notice, from its codes or its details to how its payment ended. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { WalletPaymentDetailScreen } from "./screens/WalletPaymentDetailScreen";
import { WalletPaymentFailureScreen } from "./screens/WalletPaymentFailureScreen";
import { WalletPaymentInputFiscalCodeScreen } from "./screens/WalletPaymentInputFiscalCodeScreen";
import { WalletPaymentInputNoticeNumberScreen } from "./screens/WalletPaymentInputNoticeNumberScreen";
import { WalletPaymentMakeScreen } from "./screens/WalletPaymentMakeScreen";
import { WalletPaymentOutcomeScreen } from "./screens/WalletPaymentOutcomeScreen";
import { WalletPaymentUpdateAppScreen } from "./screens/WalletPaymentUpdateAppScreen";
import { PaymentsCheckoutRoutes } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

export const PaymentsCheckoutNavigator = () => (
  <Stack.Navigator
    initialRouteName={PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false, headerMode: "screen" }}
  >
    <Stack.Screen
      name={PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER}
      component={WalletPaymentInputNoticeNumberScreen}
    />
    <Stack.Screen
      name={PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_FISCAL_CODE}
      component={WalletPaymentInputFiscalCodeScreen}
    />
    <Stack.Screen
      name={PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL}
      component={WalletPaymentDetailScreen}
    />
    <Stack.Screen
      name={PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_MAKE}
      component={WalletPaymentMakeScreen}
    />
    <Stack.Screen
      name={PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_OUTCOME}
      component={WalletPaymentOutcomeScreen}
    />
    <Stack.Screen
      name={PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_FAILURE}
      component={WalletPaymentFailureScreen}
    />
    <Stack.Screen
      name={PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_UPDATE_APP}
      component={WalletPaymentUpdateAppScreen}
    />
  </Stack.Navigator>
);
