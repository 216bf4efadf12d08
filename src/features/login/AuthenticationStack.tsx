/** Every screen of the login. */
import {
  createStackNavigator,
  type StackNavigationOptions,
  TransitionPresets
} from "@react-navigation/stack";
import type { ComponentType } from "react";
import { View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { ZelvoVisualCostants } from "@/design/constants";
import { IconButton } from "@/design/IconButton";
import { I18n } from "@/i18n/engine";
import { isGestureEnabled } from "@/navigation/links/urls";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { Screen, ScreenList } from "@/navigation/service/screens";
import { os } from "@/platform/os";
import { useModalOptions } from "@/ui/hooks/useModalOptions";
import { AuthErrorScreen } from "./screens/AuthErrorScreen";
import { AuthSessionPage } from "./screens/AuthSessionPage";
import { CieAuthorizeDataUsageScreen } from "./screens/CieAuthorizeDataUsageScreen";
import { CieCardReaderScreenWrapper } from "./screens/CieCardReaderScreen";
import { CieConsentDataUsageScreen } from "./screens/CieConsentDataUsageScreen";
import { CieIdErrorScreen, CieIdNotInstalledScreen } from "./screens/CieIdErrorScreens";
import { CieIdLoginScreen } from "./screens/CieIdLoginScreen";
import { CieLoginConfigScreen } from "./screens/CieLoginConfigScreen";
import { CiePinScreen } from "./screens/CiePinScreen";
import { ActivateNfcScreen, CieNotSupported } from "./screens/ciePhoneScreens";
import {
  CieExpiredOrInvalidScreen,
  CieExtendedApduNotSupportedScreen,
  CieUnexpectedErrorScreen,
  CieWrongCardScreen,
  CieWrongCiePinScreen
} from "./screens/cieResultScreens";
import { IdpLoginScreen } from "./screens/IdpLoginScreen";
import { IdpSelectionScreen } from "./screens/IdpSelectionScreen";
import { LandingScreen } from "./screens/LandingScreen";
import { OptInScreen } from "./screens/OptInScreen";
import { TestAuthenticationScreen } from "./screens/TestAuthenticationScreen";
import { CieIdWizard, CiePinWizard, IDActivationWizard, SpidWizard } from "./screens/wizards";

/**
 * Goes back one screen when pressed. The margin keeps it off the edge, since the header places it
 * at the far right.
 */
export const CloseButton = () => {
  const { goBack } = useZelvoNavigation();
  return (
    <View style={{ marginRight: ZelvoVisualCostants.appMarginDefault }}>
      <IconButton
        icon="closeMedium"
        color="neutral"
        accessibilityLabel={I18n.t("global.buttons.close")}
        onPress={goBack}
      />
    </View>
  );
};

/**
 * The navigator hides headers unless told otherwise, so a screen that needs one must ask for it
 * with these options.
 */
const shown: StackNavigationOptions = { headerShown: true };
/**
 * For screens that tell how a login step ended: they can't be swiped away and have no header, so
 * the way on is left to the screen itself. On iOS they slide in from the bottom; elsewhere the
 * spread `false` adds nothing and the default transition stays.
 */
const result: StackNavigationOptions = {
  gestureEnabled: false,
  headerShown: false,
  ...(os.isIos && TransitionPresets.ModalSlideFromBottomIOS)
};
/**
 * Options of the sheets. As it calls a hook, it has to run while a component renders, which is why
 * the sheets form a group of their own in the navigator and aren't rows of `routes`.
 */
const useSheet = (): StackNavigationOptions => {
  // headerStyle is taken out to be merged below; left within `modal` it would be replaced as a
  // whole, and its other styles lost.
  const { headerStyle, ...modal } = useModalOptions();
  return {
    ...modal,
    headerShown: true,
    // Rendering null removes the back button and the title; without these two lines the header
    // would show its defaults.
    headerLeft: () => null,
    headerTitle: () => null,
    headerRight: () => <CloseButton />,
    headerStyle: { ...headerStyle, elevation: 0, boxShadow: "none", borderBottomWidth: 0 }
  };
};

/**
 * One row for each screen outside the sheets. A row's options are laid over the navigator's, so
 * `shown` changes the header and leaves the gesture setting as it was, and a row without options
 * gets no header. The order of rows doesn't choose the first screen, as initialRouteName does
 * that. Names must be unique, since they serve as React keys too.
 */
const routes: ReadonlyArray<
  readonly [name: Screen, component: ComponentType, options?: StackNavigationOptions]
> = [
  [ROUTES.AUTHENTICATION_LANDING, LandingScreen, shown],
  [ROUTES.AUTHENTICATION_CIE_ID_WIZARD, CieIdWizard, shown],
  [ROUTES.AUTHENTICATION_CIE_PIN_WIZARD, CiePinWizard, shown],
  [ROUTES.AUTHENTICATION_SPID_WIZARD, SpidWizard, shown],
  [ROUTES.AUTHENTICATION_ID_ACTIVATION_WIZARD, IDActivationWizard, shown],
  [ROUTES.AUTHENTICATION_OPT_IN, OptInScreen, shown],
  [ROUTES.AUTHENTICATION_IDP_SELECTION, IdpSelectionScreen, shown],
  [ROUTES.AUTHENTICATION_IDP_LOGIN, IdpLoginScreen],
  [ROUTES.AUTHENTICATION_AUTH_SESSION, AuthSessionPage],
  [ROUTES.AUTHENTICATION_IDP_TEST, TestAuthenticationScreen],
  [ROUTES.CIE_PIN_SCREEN, CiePinScreen, shown],
  [ROUTES.AUTHENTICATION_CIE_ID_LOGIN, CieIdLoginScreen],
  [ROUTES.CIE_LOGIN_CONFIG_SCREEN, CieLoginConfigScreen],
  [ROUTES.CIE_AUTHORIZE_USAGE_SCREEN, CieAuthorizeDataUsageScreen],
  [ROUTES.CIE_CARD_READER_SCREEN, CieCardReaderScreenWrapper],
  // leaving it is asked about first
  [ROUTES.CIE_CONSENT_DATA_USAGE, CieConsentDataUsageScreen, { gestureEnabled: false }],
  [ROUTES.CIE_WRONG_PIN_SCREEN, CieWrongCiePinScreen, result],
  [ROUTES.CIE_UNEXPECTED_ERROR, CieUnexpectedErrorScreen, result],
  [ROUTES.CIE_EXTENDED_APDU_NOT_SUPPORTED_SCREEN, CieExtendedApduNotSupportedScreen, result],
  [ROUTES.CIE_WRONG_CARD_SCREEN, CieWrongCardScreen, result],
  [ROUTES.AUTH_ERROR_SCREEN, AuthErrorScreen, result],
  [ROUTES.CIE_EXPIRED_SCREEN, CieExpiredOrInvalidScreen, result],
  [ROUTES.AUTHENTICATION_CIE_ID_ERROR, CieIdErrorScreen, result],
  [ROUTES.CIE_NOT_INSTALLED, CieIdNotInstalledScreen, result]
];

/**
 * Made once, outside any component: made during a render, it would be a new component type each
 * time, and React would mount every screen anew and drop its state.
 */
const Login = createStackNavigator<ScreenList>();

/**
 * Options are merged from the navigator to the group to the screen, the last one winning. So the
 * sheets show a header although the navigator hides it. With headerMode "screen" each screen
 * carries its own header, which moves along with it during a transition.
 */
export const AuthenticationStackNavigator = () => (
  <Login.Navigator
    initialRouteName={ROUTES.AUTHENTICATION_LANDING}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false, headerMode: "screen" }}
  >
    {routes.map(([name, component, options]) => (
      <Login.Screen key={name} name={name} component={component} options={options} />
    ))}
    <Login.Group screenOptions={useSheet()}>
      <Login.Screen name={ROUTES.CIE_NOT_SUPPORTED} component={CieNotSupported} />
      <Login.Screen name={ROUTES.CIE_ACTIVATE_NFC_SCREEN} component={ActivateNfcScreen} />
    </Login.Group>
  </Login.Navigator>
);
