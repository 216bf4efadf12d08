/** The addition of a payment method: the choice, and how it ended. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { PaymentsOnboardingFeedbackScreen } from "./screens/PaymentsOnboardingFeedbackScreen";
import { PaymentsOnboardingSelectMethodScreen } from "./screens/PaymentsOnboardingSelectMethodScreen";
import { PaymentsOnboardingRoutes } from "./store/routes";

/**
 * Made once, when the module loads: a navigator created inside the component would be a new
 * component type at every render, and its screens would lose their state.
 */
const Stack = createStackNavigator<ScreenList>();

/**
 * Without a named screen this opens on the feedback, though the choice is listed first, because
 * initialRouteName outranks the order of the screens. Both screens set gestureEnabled to false
 * over the shared isGestureEnabled, and the choice alone turns the hidden header back on.
 */
export const PaymentsOnboardingNavigator = () => (
  <Stack.Navigator
    initialRouteName={PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_RESULT_FEEDBACK}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false, headerMode: "screen" }}
  >
    <Stack.Screen
      name={PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD}
      component={PaymentsOnboardingSelectMethodScreen}
      options={{ headerShown: true, gestureEnabled: false }}
    />
    <Stack.Screen
      name={PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_RESULT_FEEDBACK}
      component={PaymentsOnboardingFeedbackScreen}
      options={{ gestureEnabled: false }}
    />
  </Stack.Navigator>
);
