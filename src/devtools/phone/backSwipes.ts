/** On iOS a finger that comes in from the left edge leads back. */
import { swipeCardAway } from "@/platform/simulated/cardSwipes";
import { followDrags } from "@/platform/simulated/drags";

const EDGE = 50;

export const startBackSwipes = () => {
  followDrags(document.documentElement, ["mouse", "touch"], ({ x, dx, dy }) =>
    x < EDGE && dx > Math.abs(dy)
      ? {
          move: () => undefined,
          end: ({ target, dx: distance }) => {
            if (distance > window.innerWidth / 2) {
              swipeCardAway(target);
            }
          }
        }
      : undefined
  );
};
