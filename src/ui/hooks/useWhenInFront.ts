/**
 * For what a screen does without a press. While something lies over it, or the citizen is elsewhere, that waits;
 * a screen that has been left does nothing more.
 */
import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { useIsInFront } from "./useIsInFront";

/**
 * Acts on what is due, each time that it changes or the citizen comes back to it. An act that should happen only once
 * has to end what made it due. Nothing is due while it is undefined or false.
 */
export const useWhenInFront = <Due>(due: Due | undefined | false, act: (due: Due) => void) => {
  const isInFront = useIsInFront();
  const onDue = useEffectEvent(act);
  useEffect(() => {
    if (isInFront && due !== undefined && due !== false) {
      onDue(due);
    }
  }, [isInFront, due]);
};

/** Gives a function that takes what an answer leads to: only the newest act is done, once. Without an act, none is. */
export const useOnceInFront = () => {
  const [due, setDue] = useState<() => void>();
  useWhenInFront(due, act => {
    setDue(undefined);
    act();
  });
  return useCallback((act?: () => void) => setDue(() => act), []);
};
