import { useEffect, useEffectEvent, useReducer, useRef } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import { network } from "@/platform/network";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

const PAUSE_MS = 10_000;

/**
 * Tries again what has failed, once for each time that the citizen or the network comes back. Who has just refused is
 * left in peace for a while; what failed without a network has troubled nobody.
 */
export const useRetryOnReturn = (hasFailed: boolean, retry: () => void) => {
  const isActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const isInFront = useIsInFront() && isActive;
  const [reconnections, countReconnection] = useReducer((count: number) => count + 1, 0);
  useEffect(() => network.onReconnect(countReconnection), []);

  const restsUntil = useRef(0);
  useEffect(() => {
    if (hasFailed) {
      restsUntil.current = Date.now() + PAUSE_MS;
      network.isConnected().then(
        isConnected => {
          if (isConnected === false) {
            restsUntil.current = 0;
          }
        },
        () => undefined
      );
    }
  }, [hasFailed]);

  const retryIfFailed = useEffectEvent(() => {
    if (hasFailed) {
      retry();
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each reconnection counts
  useEffect(() => {
    if (isInFront) {
      const pause = restsUntil.current - Date.now();
      // a clock that was set back doesn't make it longer
      const timer = setTimeout(retryIfFailed, Math.max(0, Math.min(pause, PAUSE_MS)));
      return () => clearTimeout(timer);
    }
  }, [isInFront, reconnections]);
};
