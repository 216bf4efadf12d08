/** Entering other bodies' sites, and the list of those accesses. */
import { createStackNavigator } from "@react-navigation/stack";
import type { ScreenList } from "@/navigation/service/screens";
import { FimsFlowHandlerScreen } from "./screens/FimsFlowHandlerScreen";
import { FimsHistoryScreen } from "./screens/FimsHistoryScreen";
import { FIMS_ROUTES } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

export const FimsNavigator = () => (
  <Stack.Navigator
    initialRouteName={FIMS_ROUTES.CONSENTS}
    screenOptions={{ gestureEnabled: false, headerMode: "screen", headerShown: true }}
  >
    <Stack.Screen name={FIMS_ROUTES.CONSENTS} component={FimsFlowHandlerScreen} />
    <Stack.Screen name={FIMS_ROUTES.HISTORY} component={FimsHistoryScreen} />
  </Stack.Navigator>
);
