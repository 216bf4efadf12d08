/**
 * What nobody sees stands still: on a phone, each frame of an animation that runs by itself mounts anew all that is
 * drawn.
 */
import { createContext, type PropsWithChildren, useContext } from "react";
import { usePagePlace } from "./pages";

const Sight = createContext(true);

/** Around what may be hidden, though its page is in front. */
export const SightGround = ({ isHidden, children }: PropsWithChildren<{ isHidden: boolean }>) => (
  <Sight value={useContext(Sight) && !isHidden}>{children}</Sight>
);

export const useIsInSight = (): boolean => {
  const isShown = useContext(Sight);
  const place = usePagePlace();
  return isShown && (place === undefined || place === "in front");
};

/** Beside the style of whatever moves without end: it stops as it is, and goes on from there. */
export const useStillUnseen = () =>
  ({ animationPlayState: useIsInSight() ? "running" : "paused" }) as const;
