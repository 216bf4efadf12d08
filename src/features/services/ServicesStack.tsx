/** A public body's services, and each of them. */
import { createStackNavigator } from "@react-navigation/stack";
import { guardedScreen } from "@/navigation/FallenScreen";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { InstitutionServicesScreen } from "./screens/InstitutionServicesScreen";
import { ServiceDetailsScreen } from "./screens/ServiceDetailsScreen";
import { SERVICES_ROUTES } from "./store/routes";

/**
 * Typed with the app's shared list of screens, so that route names and the parameters the
 * components expect are checked at compile time.
 */
const Stack = createStackNavigator<ScreenList>();

/**
 * `screenLayout` wraps every screen of this stack in `guardedScreen`, so a screen added here needs
 * no wrapping of its own. The list of services is the first screen unless the navigation asks for
 * another.
 */
export const ServicesNavigator = () => (
  <Stack.Navigator
    initialRouteName={SERVICES_ROUTES.INSTITUTION_SERVICES}
    screenLayout={guardedScreen}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
  >
    <Stack.Screen
      name={SERVICES_ROUTES.INSTITUTION_SERVICES}
      component={InstitutionServicesScreen}
    />
    <Stack.Screen name={SERVICES_ROUTES.SERVICE_DETAIL} component={ServiceDetailsScreen} />
  </Stack.Navigator>
);
