import { useEffect, useRef } from "react";

/** Runs once, after the first render for which the condition holds. */
export const useOnFirstRender = (callback: () => void, condition: () => boolean = () => true) => {
  const hasRun = useRef(false);
  useEffect(() => {
    if (!hasRun.current && condition()) {
      hasRun.current = true;
      callback();
    }
  });
};

export const useFirstRender = (): boolean => {
  const isFirst = useRef(true);
  useEffect(() => {
    isFirst.current = false;
  }, []);
  return isFirst.current;
};
