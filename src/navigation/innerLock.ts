import type { StackNavigationOptions } from "@react-navigation/stack";
import { useSyncExternalStore } from "react";
import { isGestureEnabled } from "./links/urls";
import { navigationRef } from "./service/NavigationService";

const onScreenChange = (listener: () => void) => {
  const stopOptions = navigationRef.addListener("options", listener);
  // a stack that was only just opened is known later than the options of its screen
  const stopState = navigationRef.addListener("state", listener);
  return () => {
    stopOptions();
    stopState();
  };
};

/**
 * Whether the screen in front, which stands in a stack within one of these, takes no swipe. Every stack around it
 * needs to know: the swipe that a screen doesn't take would take away the whole stack that it stands in.
 */
export const useIsInnerScreenLocked = (screens: object): boolean =>
  useSyncExternalStore(onScreenChange, () => {
    const options: StackNavigationOptions | undefined = navigationRef.current?.getCurrentOptions();
    const name = navigationRef.current?.getCurrentRoute()?.name ?? "";
    return isGestureEnabled && options?.gestureEnabled === false && !(name in screens);
  });
