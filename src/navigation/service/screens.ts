/** What follows from the screens that the features declare in `ZelvoScreens`. */
import { CommonActions, StackActions } from "@react-navigation/native";
import { ROUTES } from "@/app/store/routes";
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import {
  PaymentsCheckoutRoutes,
  PaymentsMethodDetailsRoutes,
  PaymentsOnboardingRoutes,
  PaymentsTransactionBizEventsRoutes,
  PaymentsTransactionRoutes
} from "@/features/payments/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import {
  VarekBarcodeRoutes,
  VarekCodeRoutes,
  VarekConfigurationRoutes,
  VarekDetailsRoutes,
  VarekOnboardingRoutes,
  VarekPaymentRoutes,
  VarekUnsubscriptionRoutes
} from "@/features/varek/store/routes";

export type Screen = keyof ZelvoScreens;

export type ScreenParams<Name extends Screen> = ZelvoScreens[Name] extends "navigator"
  ? NestedScreen | undefined
  : ZelvoScreens[Name];

export type ScreenList = { [Name in Screen]: ScreenParams<Name> };

/** Those that hold other screens. */
export type NavigatorScreen = {
  [Name in Screen]: ZelvoScreens[Name] extends "navigator" ? Name : never;
}[Screen];

/** Those that open without parameters. */
export type PlainScreen = {
  [Name in Screen]: undefined extends ScreenParams<Name> ? Name : never;
}[Screen];

/** Where a navigator leads: a screen inside it, with that screen's parameters. */
export type NestedScreen = (
  | { screen: PlainScreen; params?: undefined }
  | {
      [Name in Screen]: ZelvoScreens[Name] extends undefined
        ? never
        : { screen: Name; params: NonNullable<ScreenParams<Name>> };
    }[Screen]
) & {
  /** false: the navigator's first screen lies below */
  initial?: boolean;
};

export type ParamsArgument<Name extends Screen> =
  undefined extends ScreenParams<Name>
    ? [params?: ScreenParams<Name>]
    : [params: ScreenParams<Name>];

/** A screen and its parameters, as arguments. */
export type Destination<Name extends Screen> = Name extends unknown
  ? [screen: Name, ...ParamsArgument<Name>]
  : never;

/** The tabs and all that opens above them. true: a flow, which the end of another one leaves alone */
export const rootRoutes = {
  [ROUTES.MAIN]: false,
  [ROUTES.ONBOARDING]: false,
  [ROUTES.CHECK_EMAIL]: false,
  [ROUTES.UNSUPPORTED_DEVICE]: false,
  [MESSAGES_ROUTES.MESSAGES_NAVIGATOR]: false,
  [NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS]: false,
  [MESSAGES_ROUTES.MESSAGES_SEARCH]: false,
  [ROUTES.WALLET_NAVIGATOR]: true,
  [ROUTES.PROFILE_NAVIGATOR]: false,
  [ROUTES.BARCODE_SCAN]: false,
  [PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR]: false,
  [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR]: true,
  [PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_NAVIGATOR]: true,
  [PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_NAVIGATOR]: false,
  [PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_NAVIGATOR]: false,
  [PaymentsTransactionRoutes.PAYMENT_TRANSACTION_NAVIGATOR]: false,
  [SERVICES_ROUTES.SERVICES_NAVIGATOR]: false,
  [SERVICES_ROUTES.SEARCH]: false,
  [FIMS_ROUTES.MAIN]: true,
  [KESTO_ROUTES.MAIN]: true,
  [DOD_ROUTES.ACTIVATION.MAIN]: true,
  [DOD_ROUTES.DETAILS.MAIN]: false,
  [DOD_ROUTES.EYCA.ACTIVATION.MAIN]: true,
  [CDC_ROUTES.BONUS_REQUEST_MAIN]: true,
  [DORVAN_ROUTES.MAIN]: true,
  [VarekOnboardingRoutes.VAREK_ONBOARDING_MAIN]: true,
  [VarekDetailsRoutes.VAREK_DETAILS_MAIN]: false,
  [VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR]: true,
  [VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_MAIN]: true,
  [VarekPaymentRoutes.VAREK_PAYMENT_CODE_SCAN]: false,
  [VarekPaymentRoutes.VAREK_PAYMENT_MAIN]: true,
  [VarekCodeRoutes.VAREK_CODE_MAIN]: false,
  [VarekBarcodeRoutes.VAREK_BARCODE_MAIN]: false,
  [ROUTES.WORKUNIT_GENERIC_FAILURE]: false,
  [ZENDESK_ROUTES.MAIN]: true
} as const;
export type RootRoute = keyof typeof rootRoutes;

const flows: Readonly<Record<string, boolean>> = rootRoutes;
/** Whether the citizen has begun something there: what else lies above the tabs is only read. */
export const holdsFlow = (routes: ReadonlyArray<{ readonly name: string }>): boolean =>
  routes.some(({ name }) => flows[name] === true);

/** For `dispatchNavigationAction`, where the way to a screen is made in one place and taken in another. */
export const navigateAction = <Name extends Screen>(...[name, params]: Destination<Name>) =>
  CommonActions.navigate(name, params);

/**
 * What opens over all others begins a pile: it and all that is opened from there. The key of its first screen tells,
 * and begins with this.
 */
export const PILE = "pile:";
export const beginsPile = ({ key }: { readonly key: string }): boolean => key.startsWith(PILE);

/** Opens a screen over all others, though one of its stack may stand below. */
export const openOnTopAction = <Name extends Screen>(...[name, params]: Destination<Name>) =>
  CommonActions.navigate(name, params, { pop: false });

/**
 * Opens another navigator of that kind over all others. Of its screens, the last is in front. What lies below isn't
 * part of it, and shows again at its end.
 */
export const openAnewAction = (name: NavigatorScreen, screens: ReadonlyArray<PlainScreen>) => {
  const routes = screens.map(screen => ({ name: screen }));
  const { type, payload } = StackActions.push(name, { state: { routes } });
  return { type, payload: { ...payload, pop: false } };
};

/** Puts a screen in the place of the one in front. */
export const replaceAction = <Name extends Screen>(...[name, params]: Destination<Name>) =>
  StackActions.replace(name, params);

/** The same for a screen that was named elsewhere. */
export const replaceByAction = ({ screen, params }: NestedScreen) =>
  StackActions.replace(screen, params);

/** The citizen's own way back, by header, key or swipe; other moves take screens away too. */
export const isWayBack = ({ type }: { readonly type: string }): boolean =>
  type === "GO_BACK" || type === "POP";

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ScreenList {}
  }
}
