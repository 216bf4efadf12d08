/** The screens that add a PayPal account. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { PayPalOnboardingCheckoutCompletedScreen } from "./screens/paypal/PayPalOnboardingCheckoutCompletedScreen";
import { PayPalOnboardingCheckoutScreen } from "./screens/paypal/PayPalOnboardingCheckoutScreen";
import { PayPalPspSelectionScreen } from "./screens/paypal/PayPalPspSelectionScreen";
import { PayPalStartOnboardingScreen } from "./screens/paypal/PayPalStartOnboardingScreen";
import { PAYPAL_ROUTES } from "./store/onboardingRoutes";

const { START, SEARCH_PSP, CHECKOUT, CHECKOUT_COMPLETED } = PAYPAL_ROUTES.ONBOARDING;

const Stack = createStackNavigator<ScreenList>();

export const PaymentMethodOnboardingPayPalOnboardingNavigator = () => (
  <Stack.Navigator
    initialRouteName={START}
    screenOptions={{ headerShown: false, gestureEnabled: isGestureEnabled }}
  >
    <Stack.Screen name={START} component={PayPalStartOnboardingScreen} />
    <Stack.Screen name={SEARCH_PSP} component={PayPalPspSelectionScreen} />
    <Stack.Screen name={CHECKOUT} component={PayPalOnboardingCheckoutScreen} />
    <Stack.Screen name={CHECKOUT_COMPLETED} component={PayPalOnboardingCheckoutCompletedScreen} />
  </Stack.Navigator>
);
