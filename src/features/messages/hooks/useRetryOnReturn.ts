import { useEffect, useEffectEvent, useRef } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

const PAUSE_MS = 10_000;

/** Tries again what has failed when the citizen comes back to it. */
export const useRetryOnReturn = (hasFailed: boolean, retry: () => void) => {
  const isActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const isHere = useIsInFront() && isActive;
  const failedAt = useRef(0);
  useEffect(() => {
    if (hasFailed) {
      failedAt.current = Date.now();
    }
  }, [hasFailed]);
  const onReturn = useEffectEvent(() => {
    if (hasFailed && Date.now() - failedAt.current >= PAUSE_MS) {
      retry();
    }
  });
  useEffect(() => {
    if (isHere) {
      onReturn();
    }
  }, [isHere]);
};
