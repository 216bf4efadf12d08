/** One welfare initiative: what the citizen has of it, all that happened in it, and its rules. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { VarekBeneficiaryDetailsScreen } from "./screens/VarekBeneficiaryDetailsScreen";
import { VarekInitiativeDetailsScreen } from "./screens/VarekInitiativeDetailsScreen";
import { VarekOperationsListScreen } from "./screens/VarekOperationsListScreen";
import { VarekDetailsRoutes } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

export const VarekDetailsNavigator = () => (
  <Stack.Navigator
    initialRouteName={VarekDetailsRoutes.VAREK_DETAILS_MONITORING}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
  >
    <Stack.Screen
      name={VarekDetailsRoutes.VAREK_DETAILS_MONITORING}
      component={VarekInitiativeDetailsScreen}
    />
    <Stack.Screen
      name={VarekDetailsRoutes.VAREK_DETAILS_TIMELINE}
      component={VarekOperationsListScreen}
    />
    <Stack.Screen
      name={VarekDetailsRoutes.VAREK_DETAILS_BENEFICIARY}
      component={VarekBeneficiaryDetailsScreen}
    />
  </Stack.Navigator>
);
