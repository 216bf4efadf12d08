import { useEffect, useEffectEvent, useReducer, useState } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import { createRetries } from "@/core/retries";
import { network } from "@/platform/network";
import { useZelvoSelector } from "./store";
import { useIsInFront } from "./useIsInFront";

/**
 * Tries again what has failed, a few times after each return of the citizen or the network. For what no source
 * (`useSource`) stands for; `useFailure` keeps the page calm meanwhile.
 */
export const useRetryOnReturn = (hasFailed: boolean, retry: () => void) => {
  const isActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const isInFront = useIsInFront() && isActive;
  const [reconnections, countReconnection] = useReducer((count: number) => count + 1, 0);
  useEffect(() => network.onReconnect(countReconnection), []);

  const [retries] = useState(createRetries);
  useEffect(() => retries.tell(hasFailed), [retries, hasFailed]);
  const ask = useEffectEvent(retry);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each reconnection counts
  useEffect(() => {
    if (isInFront) {
      retries.begin(() => ask());
      return retries.end;
    }
  }, [retries, isInFront, reconnections]);
};
