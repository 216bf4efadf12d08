import { useEffect, useEffectEvent, useReducer, useRef, useState } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import { createRetries } from "@/core/retries";
import { network } from "@/platform/network";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/**
 * Tries again what has failed, a few times after each return of the citizen or the network. Who reads of a first
 * failure isn't disturbed.
 */
export const useRetryOnReturn = (hasFailed: boolean, retry: () => void) => {
  const isActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const isInFront = useIsInFront() && isActive;
  const [reconnections, countReconnection] = useReducer((count: number) => count + 1, 0);
  useEffect(() => network.onReconnect(countReconnection), []);

  const [retries] = useState(createRetries);
  useEffect(() => retries.tell(hasFailed), [retries, hasFailed]);
  const hasBeenInFront = useRef(false);
  const begin = useEffectEvent(() => {
    if (hasFailed || hasBeenInFront.current) {
      retries.begin(ask);
    }
    hasBeenInFront.current = true;
  });
  const ask = useEffectEvent(retry);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each reconnection counts
  useEffect(() => {
    if (isInFront) {
      begin();
      return retries.end;
    }
  }, [retries, isInFront, reconnections]);
};
