import { useEffect, useRef } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

const PAUSE_MS = 10_000;

/** Tries again what has failed when the citizen comes back to it. */
export const useRetryOnReturn = (hasFailed: boolean, retry: () => void) => {
  const isActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const failedAt = useRef(0);
  useEffect(() => {
    if (hasFailed) {
      failedAt.current = Date.now();
    }
  }, [hasFailed]);
  useWhenInFront(isActive, () => {
    if (hasFailed && Date.now() - failedAt.current >= PAUSE_MS) {
      retry();
    }
  });
};
