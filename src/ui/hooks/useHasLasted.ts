import { useEffect, useState } from "react";

/** True once the component has been on the screen for so long. */
export const useHasLasted = (ms: number) => {
  const [hasLasted, setHasLasted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasLasted(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return hasLasted;
};

const UNNOTICED_MS = 300;

/** Of a loader, which stays unseen at first: one that goes at once would only flash. */
export const useLateOpacity = () => ({ opacity: useHasLasted(UNNOTICED_MS) ? 1 : 0 });
