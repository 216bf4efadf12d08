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
    const write = (level: number | undefined) => {
      if (level !== undefined) {
        last = last.then(() => brightness.set(level)).catch(() => undefined);
      }
    };
    const follow = () => write(isShown && appState.current() === "active" ? own && 1 : own);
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
      write(own);
    };
  }, []);
};
