/** The one navigation container, and which stack it shows. */
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import {
  type PropsWithChildren,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useRef,
  useState
} from "react";
import { routingInstrumentation } from "@/analytics/crashReports";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { setDebugCurrentRouteName } from "@/app/store/debugActions";
import { ROUTES } from "@/app/store/routes";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { useZelvoThemeContext } from "@/design/contexts";
import { useStoredExperimentalDesign } from "@/features/developer/useStoredExperimentalDesign";
import { isDorvanOfferedSelector } from "@/features/dorvan/store/dorvan";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { VarekOnboardingRoutes } from "@/features/varek/store/routes";
import { onLocaleChange } from "@/i18n/engine";
import { backButton } from "@/platform/backButton";
import { restPressedSpot } from "@/platform/hastyPresses";
import { pressed } from "@/platform/pressed";
import { loggedInAuthSelector } from "@/session/store/authentication";
import { isCoveredSelector } from "@/session/store/identification";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useLanguage } from "@/ui/hooks/useLanguage";
import { linkingSubscription } from "./heldLink";
import { IngressScreen } from "./IngressScreen";
import { actionOfLink } from "./linking";
import { loadedLoggedIn } from "./loadLoggedIn";
import { mountedRoutesSelector } from "./mountedRoutes";
import { NotAuthenticatedStackNavigator } from "./NotAuthenticatedStack";
import { trackScreen } from "./service/analytics";
import { NavigationService, navigationRef, setNavigationReady } from "./service/NavigationService";
import { holdsFlow } from "./service/screens";
import { ZelvoNavigationDarkTheme, ZelvoNavigationLightTheme } from "./themes";

export const InnerNavigationContainer = ({ children }: PropsWithChildren) => {
  const store = useZelvoStore();
  const dispatch = useZelvoDispatch();
  const { themeType } = useZelvoThemeContext();
  const hasPayments = useZelvoSelector(isNewPaymentSectionEnabledSelector);
  const isWalletOffered = useZelvoSelector(isDorvanOfferedSelector);
  const lastRoute = useRef<ReturnType<typeof navigationRef.getCurrentRoute>>(undefined);

  const openLink = useEffectEvent((url: string, isOwn: boolean) => {
    const mounted = new Set(mountedRoutesSelector(store.getState()));
    const inFront = NavigationService.getCurrentRoute();
    const action = actionOfLink(url, { mounted, hasPayments, isWalletOffered, inFront }, isOwn);
    if (
      action?.type === "NAVIGATE" &&
      holdsFlow([action.payload]) &&
      // each initiative is joined in a stack of its own, which the router finds
      action.payload.name !== VarekOnboardingRoutes.VAREK_ONBOARDING_MAIN
    ) {
      // what was begun there goes on
      NavigationService.raise(action.payload.name);
    }
    if (action) {
      NavigationService.dispatchNavigationAction(action);
    }
  });
  useEffect(() => linkingSubscription(store)((url, isOwn) => openLink(url, isOwn)), [store]);

  const onStateChange = () => {
    const route = navigationRef.getCurrentRoute();
    if (route?.key !== lastRoute.current?.key) {
      restPressedSpot();
      pressed.view = undefined;
    }
    if (route) {
      dispatch(setDebugCurrentRouteName(route.name));
      trackScreen(lastRoute.current?.name, route.name);
    }
    lastRoute.current = route;
  };
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={themeType === "light" ? ZelvoNavigationLightTheme : ZelvoNavigationDarkTheme}
      documentTitle={{ enabled: false }}
      onReady={() => {
        routingInstrumentation.registerNavigationContainer(navigationRef);
        setNavigationReady();
        lastRoute.current = navigationRef.getCurrentRoute();
      }}
      onStateChange={onStateChange}
    >
      {children}
    </NavigationContainer>
  );
};

const Ingress = createStackNavigator();

/** The framework is ready once some navigator is: the waiting screen is one of its own. */
const IngressNavigator = () => (
  <Ingress.Navigator screenOptions={{ headerShown: false }}>
    <Ingress.Screen name={ROUTES.INGRESS} component={IngressScreen} />
  </Ingress.Navigator>
);

/** The page of a login that has succeeded keeps its language: drawn anew, it would begin another login. */
const useLoginLanguage = (language: string) => {
  const isLoggedIn = useZelvoSelector(loggedInAuthSelector) !== undefined;
  const [drawn, setDrawn] = useState(language);
  if (!isLoggedIn && drawn !== language) {
    setDrawn(language);
  }
  return drawn;
};

/**
 * The framework learns where an inner stack stands only once somebody moves in it. Drawn anew before that, the stack
 * would begin at its first screen.
 */
const useKnownPlaces = () =>
  useEffect(
    () =>
      onLocaleChange(() => {
        if (navigationRef.isReady()) {
          navigationRef.resetRoot(navigationRef.getRootState());
        }
      }),
    []
  );

export const AppStackNavigator = () => {
  const dispatch = useZelvoDispatch();
  // each stack is drawn anew where it stood
  const language = useLanguage();
  const loginLanguage = useLoginLanguage(language);
  useKnownPlaces();
  const status = useZelvoSelector(isStartupLoaded);
  const drawnStatus = useDeferredValue(status);
  const isCovered = useZelvoSelector(isCoveredSelector);
  // the startup leads here once it is loaded
  const Stack = loadedLoggedIn()?.AuthenticatedStackNavigator;
  useStoredExperimentalDesign();
  useEffect(() => {
    dispatch(startApplicationInitialization());
  }, [dispatch]);
  switch (status) {
    case StartupStatusEnum.NOT_AUTHENTICATED:
      return <NotAuthenticatedStackNavigator key={loginLanguage} />;
    case StartupStatusEnum.INITIAL:
      return <IngressNavigator />;
    default:
      // a launch draws the prompt for the unlock code first: it takes keys while the app is drawn below it
      if (isCovered && drawnStatus === StartupStatusEnum.INITIAL) {
        return <IngressNavigator />;
      }
      return Stack && <Stack key={language} />;
  }
};

/** What the phone's back control does when no screen has its own answer. */
const useBackControl = () => {
  useEffect(
    () =>
      backButton.onPress(() => {
        const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
        if (canGoBack) {
          navigationRef.goBack();
        }
        return canGoBack;
      }),
    []
  );
};

export const ZelvoNavigationContainer = () => {
  useBackControl();
  return (
    <InnerNavigationContainer>
      <AppStackNavigator />
    </InnerNavigationContainer>
  );
};
