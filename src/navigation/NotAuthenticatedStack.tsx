/** What there is before a session: the login, and help over it. */
import { createStackNavigator } from "@react-navigation/stack";
import { ROUTES } from "@/app/store/routes";
import { guardedScreen } from "@/navigation/FallenScreen";
import { WorkunitGenericFailure } from "@/ui/classic/WorkunitGenericFailure";
import { helpCenterRoute } from "./helpCenterRoute";
import { lazyScreen } from "./lazyScreen";
import { routerFrom } from "./outermostRouter";
import type { ScreenList } from "./service/screens";

const AuthenticationStackNavigator = lazyScreen(
  () => import("@/features/login/AuthenticationStack"),
  "AuthenticationStackNavigator"
);

const Stack = createStackNavigator<ScreenList>();
const router = routerFrom(ROUTES.AUTHENTICATION);

export const NotAuthenticatedStackNavigator = () => (
  <Stack.Navigator
    screenLayout={guardedScreen}
    initialRouteName={ROUTES.AUTHENTICATION}
    UNSTABLE_router={router}
    screenOptions={{ gestureEnabled: false, headerMode: "screen" }}
  >
    <Stack.Screen
      name={ROUTES.AUTHENTICATION}
      component={AuthenticationStackNavigator}
      options={{ headerShown: false }}
    />
    <Stack.Screen {...helpCenterRoute} />
    <Stack.Screen
      name={ROUTES.WORKUNIT_GENERIC_FAILURE}
      component={WorkunitGenericFailure}
      options={{ headerShown: false, presentation: "card" }}
    />
  </Stack.Navigator>
);
