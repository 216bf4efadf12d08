/** Where an initiative's refunds go, and which payment methods count. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import { backThrough } from "@/navigation/service/backThrough";
import type { ScreenList } from "@/navigation/service/screens";
import { VarekConfigurationMachineProvider } from "@/navigation/VarekConfigurationMachineProvider";
import { VarekConfigurationMachineContext } from "./configuration";
import { useFlowActor } from "./flows";
import { ConfigurationSuccessScreen } from "./screens/configuration/ConfigurationSuccessScreen";
import { IbanConfigurationLanding } from "./screens/configuration/IbanConfigurationLanding";
import { IbanEnrollmentScreen } from "./screens/configuration/IbanEnrollmentScreen";
import { IbanOnboardingScreen } from "./screens/configuration/IbanOnboardingScreen";
import { InitiativeConfigurationIntroScreen } from "./screens/configuration/InitiativeConfigurationIntroScreen";
import { InstrumentsEnrollmentScreen } from "./screens/configuration/InstrumentsEnrollmentScreen";
import { VarekDiscountInstrumentsScreen } from "./screens/configuration/VarekDiscountInstrumentsScreen";
import { VarekConfigurationRoutes } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

const InnerNavigator = () => (
  <Stack.Navigator
    initialRouteName={VarekConfigurationRoutes.VAREK_CONFIGURATION_INTRO}
    screenOptions={{
      headerShown: false,
      gestureEnabled: isGestureEnabled,
      headerMode: "screen"
    }}
    screenListeners={backThrough(useFlowActor(VarekConfigurationMachineContext))}
  >
    <Stack.Screen
      name={VarekConfigurationRoutes.VAREK_CONFIGURATION_INTRO}
      component={InitiativeConfigurationIntroScreen}
    />
    <Stack.Screen
      name={VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ENROLLMENT}
      component={IbanEnrollmentScreen}
    />
    <Stack.Screen
      name={VarekConfigurationRoutes.VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT}
      component={InstrumentsEnrollmentScreen}
    />
    <Stack.Screen
      name={VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_LANDING}
      component={IbanConfigurationLanding}
    />
    <Stack.Screen
      name={VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ONBOARDING}
      component={IbanOnboardingScreen}
    />
    <Stack.Screen
      name={VarekConfigurationRoutes.VAREK_CONFIGURATION_SUCCESS}
      component={ConfigurationSuccessScreen}
      options={{ gestureEnabled: false }}
    />
    <Stack.Screen
      name={VarekConfigurationRoutes.VAREK_CONFIGURATION_DISCOUNT_INSTRUMENTS}
      component={VarekDiscountInstrumentsScreen}
    />
  </Stack.Navigator>
);

export const VarekConfigurationNavigator = () => (
  <VarekConfigurationMachineProvider>
    <InnerNavigator />
  </VarekConfigurationMachineProvider>
);
