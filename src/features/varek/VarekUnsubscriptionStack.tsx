/** Leaving an initiative. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { UnsubscriptionConfirmationScreen } from "./screens/unsubscription/UnsubscriptionConfirmationScreen";
import { UnsubscriptionResultScreen } from "./screens/unsubscription/UnsubscriptionResultScreen";
import { VarekUnsubscriptionRoutes } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

export const VarekUnsubscriptionNavigator = () => (
  <Stack.Navigator
    initialRouteName={VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_CONFIRMATION}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false }}
  >
    <Stack.Screen
      name={VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_CONFIRMATION}
      component={UnsubscriptionConfirmationScreen}
    />
    <Stack.Screen
      name={VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_RESULT}
      component={UnsubscriptionResultScreen}
    />
  </Stack.Navigator>
);
