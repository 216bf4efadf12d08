import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent, useRef } from "react";

/** Runs the action each time that the screen comes into view, but not again before the interval is over. */
export const useActionOnFocus = (action: () => void, minIntervalMs?: number) => {
  const lastRun = useRef(Number.NEGATIVE_INFINITY);
  const onFocus = useEffectEvent(() => {
    const now = Date.now();
    if (minIntervalMs === undefined || now - lastRun.current > minIntervalMs) {
      lastRun.current = now;
      action();
    }
  });
  useFocusEffect(useCallback(() => onFocus(), []));
};
