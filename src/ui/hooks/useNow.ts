import { useEffect, useState } from "react";
import { useIsInFront } from "./useIsInFront";

/** When the citizen last came to look: what has an end is judged by it, also in an app that stays open. */
export const useNow = () => {
  const isInFront = useIsInFront();
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    if (isInFront) {
      setNow(new Date());
    }
  }, [isInFront]);
  return now;
};
