/** Everything that lies above the tabs, under the names by which the rest of the app leads to it. */
import { createStackNavigator, type StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { ROUTES } from "@/app/store/routes";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { os } from "@/platform/os";
import { NotYetScreen } from "@/ui/ComingSoon";
import { useZelvoSelector } from "@/ui/hooks/store";
import { helpCenterRoute } from "./helpCenterRoute";
import { lazyScreen } from "./lazyScreen";
import { UnsupportedDeviceScreen } from "./modals/UnsupportedDeviceScreen";
import type { Screen, ScreenList } from "./service/screens";
import { MainTabNavigator } from "./tabs/MainTabs";
import { WorkunitGenericFailure } from "./WorkunitGenericFailure";

interface RootRoute {
  readonly name: Screen;
  readonly component: ComponentType;
  readonly options?: StackNavigationOptions;
}

const hidden: StackNavigationOptions = { headerShown: false };
/** a search opens in place on phones that slide screens in */
const search: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: os.isIos ? "none" : undefined
};

const routes: ReadonlyArray<RootRoute> = [
  { name: ROUTES.MAIN, component: MainTabNavigator, options: hidden },
  {
    name: ROUTES.ONBOARDING,
    component: lazyScreen(
      () => import("@/features/onboarding/OnboardingStack"),
      "OnboardingNavigator"
    ),
    options: hidden
  },
  {
    name: ROUTES.CHECK_EMAIL,
    component: lazyScreen(
      () => import("@/features/onboarding/CheckEmailStack"),
      "CheckEmailNavigator"
    ),
    options: hidden
  },
  { name: ROUTES.UNSUPPORTED_DEVICE, component: UnsupportedDeviceScreen, options: hidden },
  {
    name: MESSAGES_ROUTES.MESSAGES_NAVIGATOR,
    component: lazyScreen(
      () => import("@/features/messages/MessagesStack"),
      "MessagesStackNavigator"
    ),
    options: hidden
  },
  {
    name: NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS,
    component: lazyScreen(
      () => import("@/features/messages/screens/SystemNotificationPermissionsScreen"),
      "SystemNotificationPermissionsScreen"
    ),
    options: { gestureEnabled: true, headerShown: true, presentation: "modal" }
  },
  {
    name: MESSAGES_ROUTES.MESSAGES_SEARCH,
    component: lazyScreen(
      () => import("@/features/messages/screens/MessagesSearchScreen"),
      "MessagesSearchScreen"
    ),
    options: search
  },
  // sections to come: what leads there says so
  ...[
    ROUTES.WALLET_NAVIGATOR,
    ROUTES.BARCODE_SCAN,
    PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR,
    SERVICES_ROUTES.SERVICES_NAVIGATOR,
    FIMS_ROUTES.MAIN
  ].map(name => ({ name, component: NotYetScreen })),
  { name: ROUTES.WORKUNIT_GENERIC_FAILURE, component: WorkunitGenericFailure, options: hidden },
  helpCenterRoute
];

const mounted: ReadonlySet<string> = new Set(routes.map(({ name }) => name));

/** What links can lead to at this moment. */
export const useRootRoutes = () => ({
  mounted,
  hasPayments: useZelvoSelector(isNewPaymentSectionEnabledSelector)
});

const Stack = createStackNavigator<ScreenList>();

export const AuthenticatedStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={ROUTES.MAIN}
    screenOptions={{ gestureEnabled: false, headerMode: "screen" }}
  >
    {routes.map(route => (
      <Stack.Screen key={route.name} {...route} />
    ))}
  </Stack.Navigator>
);
