import type { BottomTabNavigationProp } from "@react-navigation/bottom-tabs";
import { type ParamListBase, useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useMemo } from "react";
import { returning } from "./NavigationService";

type Navigation = StackNavigationProp<ParamListBase>;

/** The navigation of the enclosing stack; going to a screen that is already open returns to it. */
export const useZelvoNavigation = (): Navigation => {
  const navigation = useNavigation<Navigation>();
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
export const useZelvoTabNavigation = () => useNavigation<BottomTabNavigationProp<ParamListBase>>();
