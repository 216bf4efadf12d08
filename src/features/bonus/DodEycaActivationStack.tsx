/** The activation of the European youth card. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { EycaActivationLoading } from "./screens/EycaActivationLoading";
import { DOD_ROUTES } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

/**
 * With no `initialRouteName` the stack opens on its first child, here the loading screen. The
 * header is hidden for the whole stack, so a screen added later starts without one too.
 */
export const DodEYCAActivationNavigator = () => (
  <Stack.Navigator screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false }}>
    <Stack.Screen name={DOD_ROUTES.EYCA.ACTIVATION.LOADING} component={EycaActivationLoading} />
  </Stack.Navigator>
);
