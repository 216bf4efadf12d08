/** Profile and settings. Each screen is named in a function, so that its code runs when it is first shown. */
import { createStackNavigator, type StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { ROUTES } from "@/app/store/routes";
import { DesignSystemNavigator } from "@/features/designSystem/DesignSystemStack";
import { DodLandingPlayground } from "@/features/developer/screens/DodLandingPlayground";
import { LollipopPlayground } from "@/features/developer/screens/LollipopPlayground";
import { MarkdownPlayground } from "@/features/developer/screens/MarkdownPlayground";
import { TrialSystemPlayground } from "@/features/developer/screens/TrialSystemPlayground";
import { VarekOnboardingPlayground } from "@/features/developer/screens/VarekOnboardingPlayground";
import { ZelvoMarkdownPlayground } from "@/features/developer/screens/ZelvoMarkdownPlayground";
import { EmailInsertScreen } from "@/features/onboarding/screens/EmailInsertScreen";
import { EmailValidationSendEmailScreen } from "@/features/onboarding/screens/EmailValidationSendEmailScreen";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { VarekCodePlayGround } from "@/features/varek/screens/VarekCodePlayGround";
import { guardedScreen } from "@/navigation/FallenScreen";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { Screen, ScreenList } from "@/navigation/service/screens";
import { useZelvoSelector } from "@/ui/hooks/store";
import { CalendarsPreferencesScreen } from "./screens/CalendarsPreferencesScreen";
import { DownloadProfileDataScreen } from "./screens/DownloadProfileDataScreen";
import { EmailForwardingScreen } from "./screens/EmailForwardingScreen";
import { FiscalCodeScreen } from "./screens/FiscalCodeScreen";
import { LanguagesPreferencesScreen } from "./screens/LanguagesPreferencesScreen";
import { LogoutScreen } from "./screens/LogoutScreen";
import { NotificationsPreferencesScreen } from "./screens/NotificationsPreferencesScreen";
import { PinScreen } from "./screens/PinScreen";
import { PreferencesScreen } from "./screens/PreferencesScreen";
import { PrivacyMainScreen } from "./screens/PrivacyMainScreen";
import { ProfileAboutApp } from "./screens/ProfileAboutApp";
import { ProfileDataScreen } from "./screens/ProfileDataScreen";
import { ProfileMainScreen } from "./screens/ProfileMainScreen";
import { RemoveAccountDetails } from "./screens/RemoveAccountDetails";
import { RemoveAccountInfo } from "./screens/RemoveAccountInfo";
import { RemoveAccountSuccess } from "./screens/RemoveAccountSuccess";
import { SecurityScreen } from "./screens/SecurityScreen";
import { ServicesPreferenceScreen } from "./screens/ServicesPreferenceScreen";
import { ShareDataScreen } from "./screens/ShareDataScreen";
import { TosScreen } from "./screens/TosScreen";

/** one leaves them by their own buttons, or not at all */
const final: StackNavigationOptions = { headerShown: false, gestureEnabled: false };

const routes: ReadonlyArray<
  readonly [name: Screen, getComponent: () => ComponentType, options?: StackNavigationOptions]
> = [
  [ROUTES.PROFILE_DATA, () => ProfileDataScreen],
  [ROUTES.PROFILE_PRIVACY_MAIN, () => PrivacyMainScreen],
  [ROUTES.PROFILE_PRIVACY, () => TosScreen],
  [ROUTES.PROFILE_PRIVACY_SHARE_DATA, () => ShareDataScreen],
  [ROUTES.PROFILE_SECURITY, () => SecurityScreen],
  [ROUTES.PROFILE_PREFERENCES_SERVICES, () => ServicesPreferenceScreen],
  [ROUTES.PROFILE_PREFERENCES_EMAIL_FORWARDING, () => EmailForwardingScreen],
  [ROUTES.PROFILE_PREFERENCES_HOME, () => PreferencesScreen],
  [ROUTES.PROFILE_PREFERENCES_CALENDAR, () => CalendarsPreferencesScreen],
  [ROUTES.PROFILE_PREFERENCES_LANGUAGE, () => LanguagesPreferencesScreen],
  [ROUTES.PROFILE_ABOUT_APP, () => ProfileAboutApp],
  [ROUTES.PROFILE_LOGOUT, () => LogoutScreen, final],
  [ROUTES.PROFILE_FISCAL_CODE, () => FiscalCodeScreen],
  [ROUTES.INSERT_EMAIL_SCREEN, () => EmailInsertScreen, { gestureEnabled: false }],
  [ROUTES.EMAIL_VERIFICATION_SCREEN, () => EmailValidationSendEmailScreen, final],
  [ROUTES.PIN_SCREEN, () => PinScreen],
  [ROUTES.PROFILE_DOWNLOAD_DATA, () => DownloadProfileDataScreen],
  [ROUTES.MARKDOWN_PLAYGROUND, () => MarkdownPlayground],
  [ROUTES.ZELVO_MARKDOWN_PLAYGROUND, () => ZelvoMarkdownPlayground],
  [ROUTES.LOLLIPOP_PLAYGROUND, () => LollipopPlayground],
  [ROUTES.DOD_LANDING_PLAYGROUND, () => DodLandingPlayground],
  [ROUTES.TRIALS_SYSTEM_PLAYGROUND, () => TrialSystemPlayground],
  [ROUTES.VAREK_ONBOARDING_PLAYGROUND, () => VarekOnboardingPlayground, { headerShown: false }],
  [ROUTES.VAREK_CODE_PLAYGROUND, () => VarekCodePlayGround, { headerShown: false }],
  [ROUTES.PROFILE_REMOVE_ACCOUNT_INFO, () => RemoveAccountInfo],
  [ROUTES.PROFILE_REMOVE_ACCOUNT_DETAILS, () => RemoveAccountDetails],
  [ROUTES.PROFILE_REMOVE_ACCOUNT_SUCCESS, () => RemoveAccountSuccess, final],
  [ROUTES.PROFILE_PREFERENCES_NOTIFICATIONS, () => NotificationsPreferencesScreen],
  [ROUTES.DESIGN_SYSTEM, () => DesignSystemNavigator, { headerShown: false }]
];

const Stack = createStackNavigator<ScreenList>();

export const ProfileStackNavigator = () => {
  const hasSettings = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);
  return (
    <Stack.Navigator
      initialRouteName={hasSettings ? ROUTES.SETTINGS_MAIN : ROUTES.PROFILE_DATA}
      screenLayout={guardedScreen}
      screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
    >
      {hasSettings && (
        <Stack.Screen name={ROUTES.SETTINGS_MAIN} getComponent={() => ProfileMainScreen} />
      )}
      {routes.map(([name, getComponent, options]) => (
        <Stack.Screen key={name} name={name} getComponent={getComponent} options={options} />
      ))}
    </Stack.Navigator>
  );
};
