import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useLayoutEffect } from "react";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";

type Navigation = StackNavigationProp<ScreenList>;

/** How many screens hold the navigator that they stand in: one may go while the next is there already. */
const holds = new WeakMap<Navigation, number>();

const hold = (around: Navigation, change: number) => {
  const count = (holds.get(around) ?? 0) + change;
  holds.set(around, count);
  around.setOptions({ gestureEnabled: count === 0 && isGestureEnabled });
};

/**
 * Whether a swipe leads back from the screen. Where it doesn't, the navigator around the screen doesn't take it
 * either.
 */
export const useBackGesture = (isAllowed: boolean) => {
  const navigation = useNavigation<Navigation>();
  useLayoutEffect(() => {
    const around = navigation.getParent<Navigation>();
    const own = isAllowed ? 0 : 1;
    navigation.setOptions({ gestureEnabled: isAllowed && isGestureEnabled });
    if (!around) {
      return undefined;
    }
    hold(around, own);
    return () => hold(around, -own);
  }, [navigation, isAllowed]);
};
