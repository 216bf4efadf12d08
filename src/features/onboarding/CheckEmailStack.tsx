import { createStackNavigator } from "@react-navigation/stack";
import { ROUTES } from "@/app/store/routes";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { EmailAlreadyTakenScreen, ValidateEmailScreen } from "./screens/checkEmailScreens";

const Stack = createStackNavigator<ScreenList>();

/** Shown at a start whose citizen has no confirmed e-mail address. */
export const CheckEmailNavigator = () => (
  <Stack.Navigator
    initialRouteName={ROUTES.CHECK_EMAIL_NOT_VERIFIED}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false, headerMode: "screen" }}
  >
    <Stack.Screen name={ROUTES.CHECK_EMAIL_ALREADY_TAKEN} component={EmailAlreadyTakenScreen} />
    <Stack.Screen name={ROUTES.CHECK_EMAIL_NOT_VERIFIED} component={ValidateEmailScreen} />
  </Stack.Navigator>
);
