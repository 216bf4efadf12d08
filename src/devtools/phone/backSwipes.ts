/** On iOS a finger that comes in from the left edge leads back. */
import { swipeCard } from "@/platform/simulated/cardSwipes";
import { followDrags } from "@/platform/simulated/drags";

const EDGE = 50;

export const startBackSwipes = () => {
  followDrags(document.documentElement, ["mouse", "touch"], ({ target, x, dx, dy }) =>
    x < EDGE && dx > Math.abs(dy) ? swipeCard(target) : undefined
  );
};
