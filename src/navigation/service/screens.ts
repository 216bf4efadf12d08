/** What follows from the screens that the features declare in `ZelvoScreens`. */
import { CommonActions, StackActions } from "@react-navigation/native";
import { ROUTES } from "@/app/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";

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

const places = new Set<string>([
  ROUTES.MAIN,
  ROUTES.BARCODE_SCAN,
  ROUTES.WORKUNIT_GENERIC_FAILURE,
  NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS,
  MESSAGES_ROUTES.MESSAGES_NAVIGATOR,
  MESSAGES_ROUTES.MESSAGES_SEARCH,
  SERVICES_ROUTES.SERVICES_NAVIGATOR,
  SERVICES_ROUTES.SEARCH
]);
/** Whether the citizen has begun something there: what else lies above the tabs is only read. */
export const holdsFlow = (routes: ReadonlyArray<{ readonly name: string }>): boolean =>
  routes.some(({ name }) => !places.has(name));

/** For `dispatchNavigationAction`, where the way to a screen is made in one place and taken in another. */
export const navigateAction = <Name extends Screen>(...[name, params]: Destination<Name>) =>
  CommonActions.navigate(name, params);

/** Opens a screen over all others, though one of its stack may stand below. */
export const openOnTopAction = <Name extends Screen>(...[name, params]: Destination<Name>) =>
  CommonActions.navigate(name, params, { pop: false });

/**
 * Opens another navigator of that kind over all others. Of its screens, the last is in front. What lies below isn't
 * part of it, and shows again at its end.
 */
export const openAnewAction = (name: NavigatorScreen, screens: ReadonlyArray<PlainScreen>) =>
  StackActions.push(name, {
    isApart: true,
    state: { routes: screens.map(screen => ({ name: screen })) }
  });

/** Puts a screen in the place of the one in front. */
export const replaceAction = <Name extends Screen>(...[name, params]: Destination<Name>) =>
  StackActions.replace(name, params);

/** The citizen's own way back, by header, key or swipe; other moves take screens away too. */
export const isWayBack = ({ type }: { readonly type: string }): boolean =>
  type === "GO_BACK" || type === "POP";

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ScreenList {}
  }
}
