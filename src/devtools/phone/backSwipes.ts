/** On iOS a finger that comes in from the left edge leads back. Browsers' stacks leave that out. */
import type { NavigationState, PartialState } from "@react-navigation/native";
import { loadedLoggedIn } from "@/navigation/loadLoggedIn";
import { navigationRef } from "@/navigation/service/NavigationService";
import { followDrags } from "@/platform/simulated/drags";

const EDGE = 50;

type Place = NavigationState | PartialState<NavigationState> | undefined;

/** Whether the screen in front lies on another one of its own stack. */
const hasScreenBelow = (place: Place): boolean => {
  const index = place?.index ?? 0;
  const inner = place?.routes[index]?.state;
  return inner ? hasScreenBelow(inner) : index > 0;
};

/** Screens that left are out of the page: what is in it, but out of reach, lies under a sheet or window. */
const isCovered = () =>
  [...document.querySelectorAll<HTMLElement>("#root [inert]")].some(
    ({ offsetHeight }) => offsetHeight > 0
  );

const isSwipeAllowed = () => {
  const options: { gestureEnabled?: boolean } = navigationRef.getCurrentOptions() ?? {};
  const root = navigationRef.getRootState();
  const stack = root?.routes[root.index]?.name ?? "";
  return (
    options.gestureEnabled === true &&
    (hasScreenBelow(root) || loadedLoggedIn()?.isStackSwipeable(stack)) &&
    !isCovered()
  );
};

export const startBackSwipes = () => {
  followDrags(document.documentElement, ["mouse", "touch"], ({ x, dx, dy }) =>
    x < EDGE && dx > Math.abs(dy)
      ? {
          move: () => undefined,
          end: drag => {
            if (drag.dx > window.innerWidth / 2 && isSwipeAllowed()) {
              navigationRef.goBack();
            }
          }
        }
      : undefined
  );
};
