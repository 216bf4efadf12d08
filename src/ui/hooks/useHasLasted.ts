import { useEffect, useState } from "react";
import { isCoveredSelector } from "@/session/store/identification";
import { useZelvoSelector } from "./store";

/** True once the component has been on the screen for so long. Below the prompt for the unlock code nobody sees it. */
export const useHasLasted = (ms: number) => {
  const isCovered = useZelvoSelector(isCoveredSelector);
  const [hasLasted, setHasLasted] = useState(false);
  useEffect(() => {
    if (!isCovered) {
      const timer = setTimeout(() => setHasLasted(true), ms);
      return () => clearTimeout(timer);
    }
  }, [isCovered, ms]);
  return hasLasted;
};

export const UNNOTICED_MS = 300;

/** Most starts are over by then: until then the page before stays, since an empty one would only flash. */
export const HELD_MS = 1000;

/** Of a loader, which stays unseen at first: one that goes at once would only flash. */
export const useLateOpacity = () => ({ opacity: useHasLasted(UNNOTICED_MS) ? 1 : 0 });
