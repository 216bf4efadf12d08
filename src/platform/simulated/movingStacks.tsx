/** In browsers the library's stacks show each page at once: here they move as those of the simulated phone. */
import { createStackNavigator as createStillNavigator } from "@react-navigation/stack";
import { type ComponentProps, useSyncExternalStore } from "react";
import { os } from "@/platform/os";

/** The app uses nothing else of the library: whatever is exported here runs at the start. */
export { TransitionPresets } from "@react-navigation/stack";

const stillness = matchMedia("(prefers-reduced-motion: reduce)");

const followStillness = (onChange: () => void) => {
  stillness.addEventListener("change", onChange);
  return () => stillness.removeEventListener("change", onChange);
};

type Navigator = ReturnType<typeof createStillNavigator>["Navigator"];
type PageOf<Options> = Parameters<Extract<Options, (page: never) => unknown>>[0];

const withMoves =
  (StillNavigator: Navigator) =>
  ({ screenOptions, ...props }: ComponentProps<Navigator>) => {
    const isStill = useSyncExternalStore(followStillness, () => stillness.matches);
    const animation = isStill ? "none" : os.isIos ? "slide_from_right" : "default";
    return (
      <StillNavigator
        {...props}
        screenOptions={(page: PageOf<typeof screenOptions>) => ({
          animation,
          ...(typeof screenOptions === "function" ? screenOptions(page) : screenOptions)
        })}
      />
    );
  };

export const createStackNavigator = () => {
  const { Navigator, ...stack } = createStillNavigator();
  return { ...stack, Navigator: withMoves(Navigator) };
};
