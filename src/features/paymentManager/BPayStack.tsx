/** The search for BANCOMAT Pay accounts, and what the citizen adds of them. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { BPaySearchBankScreen } from "./screens/BPaySearchBankScreen";
import { BPaySearchStartScreen } from "./screens/BPaySearchStartScreen";
import { SearchAvailableUserBPayScreen } from "./screens/SearchAvailableUserBPayScreen";
import { WALLET_ONBOARDING_BPAY_ROUTES } from "./store/onboardingRoutes";

const { START, CHOOSE_BANK, SEARCH_AVAILABLE_USER_ACCOUNT } = WALLET_ONBOARDING_BPAY_ROUTES;

const Stack = createStackNavigator<ScreenList>();

export const PaymentMethodOnboardingBPayNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: isGestureEnabled }}>
    <Stack.Screen name={START} component={BPaySearchStartScreen} />
    <Stack.Screen name={CHOOSE_BANK} component={BPaySearchBankScreen} />
    <Stack.Screen name={SEARCH_AVAILABLE_USER_ACCOUNT} component={SearchAvailableUserBPayScreen} />
  </Stack.Navigator>
);
