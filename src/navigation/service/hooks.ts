import type { BottomTabNavigationProp } from "@react-navigation/bottom-tabs";
import {
  type ParamListBase,
  type RouteProp,
  StackActions,
  useNavigation,
  useRoute
} from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useMemo } from "react";
import type { ROUTES } from "@/app/store/routes";
import { type NavigationService, navigationRef, returning } from "./NavigationService";
import { isOneOf, resetAction, routesAfter } from "./routesAfter";
import {
  beginsPile,
  type Destination,
  holdsFlow,
  type PlainScreen,
  type Screen,
  type ScreenList,
  type ScreenParams
} from "./screens";

type Navigation = Omit<StackNavigationProp<ScreenList>, "navigate"> &
  Pick<typeof NavigationService, "navigate"> & {
    /** opens the screen over this one, to which back leads, though one of its stack may stand below */
    readonly openOnTop: (typeof NavigationService)["navigate"];
  };

/** The navigation of the enclosing stack; going to a screen that is already open returns to it. */
export const useZelvoNavigation = (): Navigation => {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  return useMemo(
    () => ({
      ...navigation,
      navigate: (name: string, params?: object) =>
        navigation.navigate(name, returning(params) as object | undefined, { pop: true }),
      openOnTop: (name: string, params?: object) => navigation.navigate(name, params)
    }),
    [navigation]
  ) as Navigation;
};

/** The same, as the main tabs see it. */
export const useZelvoTabNavigation = () => useNavigation<BottomTabNavigationProp<ScreenList>>();

/** What the enclosing screen was given; its name tells the type. */
export const useScreenParams = <Name extends Screen>(_name: Name) =>
  useRoute<RouteProp<ScreenList> & { params: ScreenParams<Name> }>().params;

/**
 * For what runs beneath a navigator, and moves the citizen inside it without a press: wherever they are by
 * now, nothing comes to the front. To be asked for in the screen of the outermost stack that holds the navigator.
 */
export const useHeldNavigator = () => {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const { key } = useRoute();
  const isApart = beginsPile({ key });
  return useMemo(() => {
    const isInFront = () => {
      const { routes, index } = navigation.getState();
      return routes[index]?.key === key;
    };
    const leaveWith = (openers: ReadonlyArray<Screen>) =>
      navigation.dispatch(state =>
        resetAction(
          state,
          routesAfter(state.routes, { own: route => route.key === key, openers: isOneOf(openers) })
        )
      );
    const leave = () => leaveWith([]);
    return {
      /** opened over all others: what lies below isn't part of it, and shows again at its end */
      isApart,
      /** returns to the screen if it is open */
      show: (screen: PlainScreen) => {
        // the stack around it hears of a navigator only when that has moved
        const held = navigationRef.getRootState()?.routes.find(route => route.key === key)?.state;
        if (held?.key !== undefined) {
          const isOpen = held.routes.some(({ name }) => name === screen);
          const move = isOpen ? StackActions.popTo(screen) : StackActions.push(screen);
          // not by `navigation`, which would look for the way back from its own screen
          navigationRef.dispatch({ ...move, target: held.key });
        }
      },
      /** takes the navigator away, and nothing else */
      leave,
      /** the same, and the screen below it if that is one of these: messages may lie in between */
      leaveWith,
      /**
       * Takes away the navigator and all that lies below, unless it is apart or another flow lies there. What has opened
       * above it stays.
       */
      close: () => {
        if (isInFront() && !isApart && !holdsFlow(navigation.getState().routes.slice(0, -1))) {
          navigation.popToTop();
        } else {
          leave();
        }
      },
      /** to a screen that lies below; one that doesn't takes the navigator's place */
      returnTo: ([name, params]: Destination<Screen>) => {
        if (isInFront()) {
          const options = returning(params) as object | undefined;
          navigation.dispatch(({ key: target }) => ({
            ...StackActions.popTo(name, options),
            source: key,
            target
          }));
        } else {
          leave();
        }
      },
      /** never the tabs, which would open twice: `returnTo` leads there */
      replaceBy: ([name, params]: Destination<Exclude<Screen, typeof ROUTES.MAIN>>) =>
        navigation.dispatch(({ key: target }) => ({
          ...StackActions.replace(name, params),
          source: key,
          target
        }))
    };
  }, [navigation, key, isApart]);
};

/**
 * Puts another screen in the place of the navigator that this one stands in, and so of all that is open there.
 * What has opened above that navigator meanwhile stays in front.
 */
export const useReplaceNavigator = () => {
  const around = useNavigation().getParent<StackNavigationProp<ParamListBase>>();
  return <Name extends Screen>(...[name, params]: Destination<Name>) =>
    around?.dispatch(({ key }) => ({ ...StackActions.replace(name, params), target: key }));
};
