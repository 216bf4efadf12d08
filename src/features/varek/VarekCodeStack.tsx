/** The payment code, with which the electronic identity card pays. Each page takes the place of the one before. */
import { createStackNavigator } from "@react-navigation/stack";
import { useEffect } from "react";
import { isGestureEnabled } from "@/navigation/links/urls";
import { NavigationService } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { VarekCodeDisplayScreen } from "./screens/code/VarekCodeDisplayScreen";
import { VarekCodeOnboardingScreen } from "./screens/code/VarekCodeOnboardingScreen";
import { VarekCodeRenewScreen } from "./screens/code/VarekCodeRenewScreen";
import { VarekCodeResultScreen } from "./screens/code/VarekCodeResultScreen";
import { VarekCodeRoutes } from "./store/routes";
import { varekResetCode } from "./store/spendingActions";

const Stack = createStackNavigator<ScreenList>();

export const VarekCodeNavigator = () => {
  const dispatch = useZelvoDispatch();
  // the code is dropped however the citizen leaves, unless another such stack below still shows it
  useEffect(
    () => () => {
      if (!NavigationService.isOpen(VarekCodeRoutes.VAREK_CODE_MAIN)) {
        dispatch(varekResetCode());
      }
    },
    [dispatch]
  );
  return (
    <Stack.Navigator
      initialRouteName={VarekCodeRoutes.VAREK_CODE_ONBOARDING}
      screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false, headerMode: "screen" }}
    >
      <Stack.Screen
        name={VarekCodeRoutes.VAREK_CODE_ONBOARDING}
        component={VarekCodeOnboardingScreen}
      />
      <Stack.Screen name={VarekCodeRoutes.VAREK_CODE_DISPLAY} component={VarekCodeDisplayScreen} />
      <Stack.Screen name={VarekCodeRoutes.VAREK_CODE_RENEW} component={VarekCodeRenewScreen} />
      <Stack.Screen name={VarekCodeRoutes.VAREK_CODE_RESULT} component={VarekCodeResultScreen} />
    </Stack.Navigator>
  );
};
