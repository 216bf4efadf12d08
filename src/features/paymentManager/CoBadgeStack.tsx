/** The way to the cards that a bank has issued on other circuits. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { CoBadgeChooseType } from "./screens/coBadge/CoBadgeChooseType";
import { CoBadgeStartScreen } from "./screens/coBadge/CoBadgeStartScreen";
import { SearchAvailableCoBadgeScreen } from "./screens/coBadge/SearchAvailableCoBadgeScreen";
import { WALLET_ONBOARDING_COBADGE_ROUTES } from "./store/onboardingRoutes";

const { CHOOSE_TYPE, START, SEARCH_AVAILABLE } = WALLET_ONBOARDING_COBADGE_ROUTES;
const Stack = createStackNavigator<ScreenList>();

export const PaymentMethodOnboardingCoBadgeNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: isGestureEnabled }}>
    <Stack.Screen name={CHOOSE_TYPE} component={CoBadgeChooseType} />
    <Stack.Screen name={START} component={CoBadgeStartScreen} />
    <Stack.Screen name={SEARCH_AVAILABLE} component={SearchAvailableCoBadgeScreen} />
  </Stack.Navigator>
);
