import { useEffect, useState } from "react";
import { useUntilLoaded } from "./useUntilLoaded";

/**
 * What a screen tells of a failure, and how the citizen asks again. It stands until there is an answer, whatever
 * asks meanwhile: only who presses for another try sees the wait for it.
 *
 *     const [hasFailed, retry] = useFailure(pot.isError(details), pot.isLoading(details), load);
 */
export const useFailure = <Failure>(
  failure: Failure,
  isLoading: boolean,
  ask: () => void
): [failure: Failure | undefined, retry: () => void] => {
  // how an earlier visit has ended is no news
  const [hasBegun, setHasBegun] = useState(false);
  useEffect(() => setHasBegun(true), []);
  const [isAwaited, setIsAwaited] = useState(false);
  if (isAwaited && !isLoading) {
    setIsAwaited(false);
  }
  const standing = useUntilLoaded(failure, isLoading || !hasBegun);
  const retry = () => {
    // a request that is under way will answer this press, too
    if (!isLoading) {
      ask();
    }
    setIsAwaited(true);
  };
  return [isAwaited ? undefined : standing, retry];
};
