/** On iOS a finger that comes in from the left edge leads back. */
import { swipeCardAway } from "@/platform/simulated/cardSwipes";
import { followDrags } from "@/platform/simulated/drags";

const EDGE = 50;

/** Screens that left are out of the page: what is in it, but out of reach, lies under a sheet or window. */
const isCovered = () =>
  [...document.querySelectorAll<HTMLElement>("#root [inert]")].some(
    ({ offsetHeight }) => offsetHeight > 0
  );

export const startBackSwipes = () => {
  followDrags(document.documentElement, ["mouse", "touch"], ({ x, dx, dy }) =>
    x < EDGE && dx > Math.abs(dy)
      ? {
          move: () => undefined,
          end: ({ target, dx: distance }) => {
            if (distance > window.innerWidth / 2 && !isCovered()) {
              swipeCardAway(target);
            }
          }
        }
      : undefined
  );
};
