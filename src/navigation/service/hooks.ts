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
import { type NavigationService, returning } from "./NavigationService";
import type { Destination, Screen, ScreenList, ScreenParams } from "./screens";

type Navigation = Omit<StackNavigationProp<ScreenList>, "navigate"> &
  Pick<typeof NavigationService, "navigate">;

/** The navigation of the enclosing stack; going to a screen that is already open returns to it. */
export const useZelvoNavigation = (): Navigation => {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  return useMemo(
    () => ({
      ...navigation,
      navigate: (name: string, params?: object) =>
        navigation.navigate(name, returning(params) as object | undefined, { pop: true })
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
 * Puts another screen in the place of the navigator that this one stands in, and so of all that is open there.
 * What has opened above that navigator meanwhile stays in front.
 */
export const useReplaceNavigator = () => {
  const around = useNavigation().getParent<StackNavigationProp<ParamListBase>>();
  return <Name extends Screen>(...[name, params]: Destination<Name>) =>
    around?.dispatch(({ key }) => ({ ...StackActions.replace(name, params), target: key }));
};
