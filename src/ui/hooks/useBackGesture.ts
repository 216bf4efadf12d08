import { useLayoutEffect } from "react";
import { isGestureEnabled } from "@/navigation/links/urls";
import { useZelvoNavigation } from "@/navigation/service/hooks";

/** Whether a swipe leads back from the screen. */
export const useBackGesture = (isAllowed: boolean) => {
  const navigation = useZelvoNavigation();
  useLayoutEffect(
    () => navigation.setOptions({ gestureEnabled: isAllowed && isGestureEnabled }),
    [navigation, isAllowed]
  );
};
