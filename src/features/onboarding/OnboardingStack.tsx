/** The steps of the first run. The start shows them one at a time and waits for each. */
import { createStackNavigator, type StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { ROUTES } from "@/app/store/routes";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { Screen, ScreenList } from "@/navigation/service/screens";
import { useModalOptions } from "@/ui/hooks/useModalOptions";
import {
  FingerprintScreen,
  MissingDeviceBiometricScreen,
  MissingDevicePinScreen
} from "./screens/biometricScreens";
import { EmailInsertScreen } from "./screens/EmailInsertScreen";
import { EmailValidationSendEmailScreen } from "./screens/EmailValidationSendEmailScreen";
import { OnboardingCompletedScreen } from "./screens/OnboardingCompletedScreen";
import { OnboardingNotificationsInfoScreenConsent } from "./screens/OnboardingNotificationsInfoScreenConsent";
import { OnboardingNotificationsPreferencesScreen } from "./screens/OnboardingNotificationsPreferencesScreen";
import { OnboardingPinScreen } from "./screens/OnboardingPinScreen";
import { OnboardingServicesPreferenceScreen } from "./screens/OnboardingServicesPreferenceScreen";
import { OnboardingShareDataScreen } from "./screens/OnboardingShareDataScreen";
import { OnboardingTosScreen } from "./screens/OnboardingTosScreen";
import { ServicePreferenceCompleteScreen } from "./screens/ServicePreferenceCompleteScreen";

const hidden: StackNavigationOptions = { headerShown: false };

const routes: ReadonlyArray<
  readonly [name: Screen, component: ComponentType, options?: StackNavigationOptions]
> = [
  [ROUTES.ONBOARDING_SHARE_DATA, OnboardingShareDataScreen],
  [ROUTES.ONBOARDING_SERVICES_PREFERENCE, OnboardingServicesPreferenceScreen],
  [ROUTES.ONBOARDING_SERVICES_PREFERENCE_COMPLETE, ServicePreferenceCompleteScreen, hidden],
  [ROUTES.ONBOARDING_TOS, OnboardingTosScreen],
  [ROUTES.ONBOARDING_PIN, OnboardingPinScreen],
  [ROUTES.ONBOARDING_FINGERPRINT, FingerprintScreen, hidden],
  [ROUTES.ONBOARDING_MISSING_DEVICE_PIN, MissingDevicePinScreen, hidden],
  [ROUTES.ONBOARDING_MISSING_DEVICE_BIOMETRIC, MissingDeviceBiometricScreen, hidden],
  [ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN, EmailInsertScreen, { gestureEnabled: false }],
  [
    ROUTES.ONBOARDING_EMAIL_VERIFICATION_SCREEN,
    EmailValidationSendEmailScreen,
    { ...hidden, gestureEnabled: false }
  ],
  [ROUTES.ONBOARDING_COMPLETED, OnboardingCompletedScreen, hidden],
  [ROUTES.ONBOARDING_NOTIFICATIONS_PREFERENCES, OnboardingNotificationsPreferencesScreen],
  [
    ROUTES.ONBOARDING_NOTIFICATIONS_INFO_SCREEN_CONSENT,
    OnboardingNotificationsInfoScreenConsent,
    { ...hidden, gestureEnabled: false, presentation: "modal" }
  ]
];

const Stack = createStackNavigator<ScreenList>();

export const OnboardingNavigator = () => {
  const modal = useModalOptions();
  return (
    <Stack.Navigator
      initialRouteName={ROUTES.ONBOARDING_SHARE_DATA}
      screenOptions={{
        gestureEnabled: isGestureEnabled,
        headerMode: "screen",
        presentation: "card"
      }}
    >
      {routes.map(([name, component, options]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={options?.presentation === "modal" ? { ...options, ...modal } : options}
        />
      ))}
    </Stack.Navigator>
  );
};
