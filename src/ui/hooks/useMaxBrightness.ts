import { useEffect } from "react";
import { appState } from "@/platform/appState";
import { brightness } from "@/platform/brightness";

/** Full brightness while the screen shows a code to scan; the citizen's own level everywhere else. */
export const useMaxBrightness = () => {
  useEffect(() => {
    let own: number | undefined;
    let isShown = true;
    // one after the other, or an older level could arrive last
    let last: Promise<unknown> = Promise.resolve();
    const follow = () => {
      if (own !== undefined) {
        const level = isShown && appState.current() === "active" ? 1 : own;
        last = last.then(() => brightness.set(level)).catch(() => undefined);
      }
    };
    last = brightness.get().then(
      level => {
        own = level;
        follow();
      },
      () => undefined
    );
    const stop = appState.onChange(follow);
    return () => {
      isShown = false;
      stop();
      follow();
    };
  }, []);
};
