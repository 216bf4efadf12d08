import { useEffect, useEffectEvent, useRef } from "react";
import * as pot from "@/core/pot";

/** Runs the callback each time that the value fails. What had failed before it was shown is no news. */
export const useOnFailure = (value: pot.Pot<unknown, unknown>, callback: () => void) => {
  const hasFailed = pot.isError(value);
  const isKnown = useRef(hasFailed);
  const onFailure = useEffectEvent(callback);
  useEffect(() => {
    if (hasFailed && !isKnown.current) {
      onFailure();
    }
    isKnown.current = hasFailed;
  }, [hasFailed]);
};
