import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useLayoutEffect } from "react";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";

/**
 * Whether a swipe leads back from the screen. Where it doesn't, the navigator around the screen doesn't take it
 * either.
 */
export const useBackGesture = (isAllowed: boolean) => {
  const navigation = useNavigation<StackNavigationProp<ScreenList>>();
  useLayoutEffect(() => {
    const around = navigation.getParent<StackNavigationProp<ScreenList>>();
    const gestureEnabled = isAllowed && isGestureEnabled;
    navigation.setOptions({ gestureEnabled });
    around?.setOptions({ gestureEnabled });
    return () => around?.setOptions({ gestureEnabled: isGestureEnabled });
  }, [navigation, isAllowed]);
};
