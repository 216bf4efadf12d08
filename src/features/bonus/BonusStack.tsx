/** The bonuses that the citizen can ask for. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { AvailableBonusScreen } from "./screens/AvailableBonusScreen";
import { BONUS_ROUTES } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

export const BonusNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: isGestureEnabled }}>
    <Stack.Screen name={BONUS_ROUTES.BONUS_AVAILABLE_LIST} component={AvailableBonusScreen} />
  </Stack.Navigator>
);
