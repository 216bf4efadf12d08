/** The screens above the tabs. Each is named in a function, so that its code runs when it is first shown. */
import {
  createStackNavigator,
  type StackNavigationOptions,
  TransitionPresets
} from "@react-navigation/stack";
import type { ComponentType } from "react";
import { ROUTES } from "@/app/store/routes";
import { isRecord } from "@/core/collections";
import { BarcodeScanScreen } from "@/features/barcodes/screens/BarcodeScanScreen";
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { DodActivationNavigator } from "@/features/bonus/DodActivationStack";
import { DodDetailsNavigator } from "@/features/bonus/DodDetailsStack";
import { DodEYCAActivationNavigator } from "@/features/bonus/DodEycaActivationStack";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { CdcStackNavigator } from "@/features/cultureCard/CdcStack";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { DorvanStackNavigator } from "@/features/dorvan/DorvanStack";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { FimsNavigator } from "@/features/fims/FimsStack";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import { KestoStackNavigator } from "@/features/kesto/KestoStack";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MessagesStackNavigator } from "@/features/messages/MessagesStack";
import { MessagesSearchScreen } from "@/features/messages/screens/MessagesSearchScreen";
import { SystemNotificationPermissionsScreen } from "@/features/messages/screens/SystemNotificationPermissionsScreen";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import { CheckEmailNavigator } from "@/features/onboarding/CheckEmailStack";
import { OnboardingNavigator } from "@/features/onboarding/OnboardingStack";
import { WalletNavigator } from "@/features/paymentManager/WalletStack";
import { PaymentsCheckoutNavigator } from "@/features/payments/PaymentsCheckoutStack";
import { PaymentsMethodDetailsNavigator } from "@/features/payments/PaymentsMethodDetailsStack";
import { PaymentsOnboardingNavigator } from "@/features/payments/PaymentsOnboardingStack";
import { PaymentsTransactionBizEventsNavigator } from "@/features/payments/PaymentsTransactionBizEventsStack";
import { PaymentsTransactionNavigator } from "@/features/payments/PaymentsTransactionStack";
import {
  PaymentsCheckoutRoutes,
  PaymentsMethodDetailsRoutes,
  PaymentsOnboardingRoutes,
  PaymentsTransactionBizEventsRoutes,
  PaymentsTransactionRoutes
} from "@/features/payments/store/routes";
import { WalletBarcodeNavigator } from "@/features/payments/WalletBarcodeStack";
import { ProfileStackNavigator } from "@/features/profile/ProfileStack";
import { ServicesNavigator } from "@/features/services/ServicesStack";
import { SearchScreen } from "@/features/services/screens/SearchScreen";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { VarekPaymentCodeScanScreen } from "@/features/varek/screens/payment/VarekPaymentCodeScanScreen";
import {
  VarekBarcodeRoutes,
  VarekCodeRoutes,
  VarekConfigurationRoutes,
  VarekDetailsRoutes,
  VarekOnboardingRoutes,
  VarekPaymentRoutes,
  VarekUnsubscriptionRoutes
} from "@/features/varek/store/routes";
import { VarekBarcodeNavigator } from "@/features/varek/VarekBarcodeStack";
import { VarekCodeNavigator } from "@/features/varek/VarekCodeStack";
import { VarekConfigurationNavigator } from "@/features/varek/VarekConfigurationStack";
import { VarekDetailsNavigator } from "@/features/varek/VarekDetailsStack";
import { VarekOnboardingNavigator } from "@/features/varek/VarekOnboardingStack";
import { VarekPaymentNavigator } from "@/features/varek/VarekPaymentStack";
import { VarekUnsubscriptionNavigator } from "@/features/varek/VarekUnsubscriptionStack";
import { guardedScreen } from "@/navigation/FallenScreen";
import { os } from "@/platform/os";
import { WorkunitGenericFailure } from "@/ui/classic/WorkunitGenericFailure";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useModalOptions } from "@/ui/hooks/useModalOptions";
import { helpCenterRoute } from "./helpCenterRoute";
import { useIsInnerScreenLocked } from "./innerLock";
import { isGestureEnabled } from "./links/urls";
import { UnsupportedDeviceScreen } from "./modals/UnsupportedDeviceScreen";
import { mountedRoutesSelector } from "./mountedRoutes";
import { routerFrom } from "./outermostRouter";
import type { RootRoute, ScreenList } from "./service/screens";
import { MainTabNavigator } from "./tabs/MainTabs";

interface RootScreen {
  readonly getComponent: () => ComponentType;
  readonly options?: StackNavigationOptions;
  /** of what may be open several times */
  readonly getId?: (route: { readonly params?: object }) => string | undefined;
}

const hidden: StackNavigationOptions = { headerShown: false };

/** what a stack was opened on, such as the notice that is paid there */
const opensOn =
  (name: "rptId" | "serviceId") =>
  ({ params }: { readonly params?: unknown }): string | undefined => {
    const subject = isRecord(params) && isRecord(params.params) && params.params[name];
    return typeof subject === "string" ? subject : undefined;
  };
/** a search opens in place on phones that slide screens in */
const search: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  ...(os.isIos && { animation: "none" })
};

const screens: Readonly<Record<RootRoute, RootScreen>> = {
  [ROUTES.MAIN]: { getComponent: () => MainTabNavigator, options: hidden },
  [ROUTES.ONBOARDING]: { getComponent: () => OnboardingNavigator, options: hidden },
  [ROUTES.CHECK_EMAIL]: { getComponent: () => CheckEmailNavigator, options: hidden },
  [ROUTES.UNSUPPORTED_DEVICE]: { getComponent: () => UnsupportedDeviceScreen, options: hidden },
  [MESSAGES_ROUTES.MESSAGES_NAVIGATOR]: {
    getComponent: () => MessagesStackNavigator,
    options: hidden
  },
  [NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS]: {
    getComponent: () => SystemNotificationPermissionsScreen,
    options: { gestureEnabled: true, headerShown: true, presentation: "modal" }
  },
  [MESSAGES_ROUTES.MESSAGES_SEARCH]: { getComponent: () => MessagesSearchScreen, options: search },
  [ROUTES.WALLET_NAVIGATOR]: { getComponent: () => WalletNavigator, options: hidden },
  [ROUTES.PROFILE_NAVIGATOR]: {
    getComponent: () => ProfileStackNavigator,
    options: {
      ...TransitionPresets.SlideFromRightIOS,
      ...hidden,
      gestureEnabled: isGestureEnabled
    }
  },
  [ROUTES.BARCODE_SCAN]: {
    getComponent: () => BarcodeScanScreen,
    options: { ...TransitionPresets.ModalSlideFromBottomIOS, ...hidden, gestureEnabled: false }
  },
  [PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR]: {
    getComponent: () => WalletBarcodeNavigator,
    options: {
      ...TransitionPresets.ModalSlideFromBottomIOS,
      ...hidden,
      gestureEnabled: isGestureEnabled
    }
  },
  [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR]: {
    getComponent: () => PaymentsCheckoutNavigator,
    // a payment that begins over another one neither closes what lies between nor ends up in it
    getId: opensOn("rptId"),
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_NAVIGATOR]: {
    getComponent: () => PaymentsOnboardingNavigator,
    options: hidden
  },
  [PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_NAVIGATOR]: {
    getComponent: () => PaymentsMethodDetailsNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_NAVIGATOR]: {
    getComponent: () => PaymentsTransactionBizEventsNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [PaymentsTransactionRoutes.PAYMENT_TRANSACTION_NAVIGATOR]: {
    getComponent: () => PaymentsTransactionNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [SERVICES_ROUTES.SERVICES_NAVIGATOR]: {
    getComponent: () => ServicesNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [SERVICES_ROUTES.SEARCH]: { getComponent: () => SearchScreen, options: search },
  [FIMS_ROUTES.MAIN]: { getComponent: () => FimsNavigator, options: hidden },
  [KESTO_ROUTES.MAIN]: { getComponent: () => KestoStackNavigator, options: hidden },
  [DOD_ROUTES.ACTIVATION.MAIN]: { getComponent: () => DodActivationNavigator, options: hidden },
  [DOD_ROUTES.DETAILS.MAIN]: {
    getComponent: () => DodDetailsNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [DOD_ROUTES.EYCA.ACTIVATION.MAIN]: {
    getComponent: () => DodEYCAActivationNavigator,
    options: hidden
  },
  [CDC_ROUTES.BONUS_REQUEST_MAIN]: {
    getComponent: () => CdcStackNavigator,
    options: hidden
  },
  [DORVAN_ROUTES.MAIN]: {
    getComponent: () => DorvanStackNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [VarekOnboardingRoutes.VAREK_ONBOARDING_MAIN]: {
    getComponent: () => VarekOnboardingNavigator,
    // another initiative is joined over the one that was begun
    getId: opensOn("serviceId"),
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [VarekDetailsRoutes.VAREK_DETAILS_MAIN]: {
    getComponent: () => VarekDetailsNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR]: {
    getComponent: () => VarekConfigurationNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_MAIN]: {
    getComponent: () => VarekUnsubscriptionNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [VarekPaymentRoutes.VAREK_PAYMENT_CODE_SCAN]: {
    getComponent: () => VarekPaymentCodeScanScreen,
    options: {
      ...TransitionPresets.ModalSlideFromBottomIOS,
      ...hidden,
      gestureEnabled: isGestureEnabled
    }
  },
  [VarekPaymentRoutes.VAREK_PAYMENT_MAIN]: {
    getComponent: () => VarekPaymentNavigator,
    options: hidden
  },
  [VarekCodeRoutes.VAREK_CODE_MAIN]: {
    getComponent: () => VarekCodeNavigator,
    options: hidden
  },
  [VarekBarcodeRoutes.VAREK_BARCODE_MAIN]: {
    getComponent: () => VarekBarcodeNavigator,
    options: { headerShown: false, gestureEnabled: isGestureEnabled }
  },
  [ROUTES.WORKUNIT_GENERIC_FAILURE]: {
    getComponent: () => WorkunitGenericFailure,
    options: hidden
  },
  [ZENDESK_ROUTES.MAIN]: {
    getComponent: () => helpCenterRoute.component,
    options: helpCenterRoute.options
  }
};

const Stack = createStackNavigator<ScreenList>();
const router = routerFrom(ROUTES.MAIN);

export const AuthenticatedStackNavigator = () => {
  const routes = useZelvoSelector(mountedRoutesSelector);
  const modal = useModalOptions();
  const isLocked = useIsInnerScreenLocked(screens);
  return (
    <Stack.Navigator
      screenLayout={guardedScreen}
      initialRouteName={ROUTES.MAIN}
      UNSTABLE_router={router}
      screenOptions={{ gestureEnabled: false, headerMode: "screen" }}
    >
      {routes.map(name => {
        const { options: own, ...screen } = screens[name];
        const options: StackNavigationOptions =
          own?.presentation === "modal" ? { ...own, ...modal } : { ...own, presentation: "card" };
        return (
          <Stack.Screen
            key={name}
            name={name}
            {...screen}
            options={isLocked ? { ...options, gestureEnabled: false } : options}
          />
        );
      })}
    </Stack.Navigator>
  );
};
