import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { appState } from "@/platform/appState";
import { brightness } from "@/platform/brightness";

/** Full brightness while the screen shows a code to scan; the citizen's own level everywhere else. */
export const useMaxBrightness = () => {
  const screen = useContext(NavigationContext);
  useEffect(() => {
    let own: number | undefined;
    let isShown = true;
    // one after the other, or an older level could arrive last
    let last: Promise<unknown> = Promise.resolve();
    const follow = () => {
      if (own !== undefined) {
        const former = own;
        // another screen may lie over this one
        const isLit = isShown && screen?.isFocused() !== false && appState.current() === "active";
        last = last
          .then(() => (isLit ? brightness.set(1) : brightness.restore(former)))
          .catch(() => undefined);
      }
    };
    last = brightness.get().then(
      level => {
        own = level;
        follow();
      },
      () => undefined
    );
    const ends = [
      appState.onChange(follow),
      screen?.addListener("focus", follow),
      screen?.addListener("blur", follow)
    ];
    return () => {
      isShown = false;
      for (const end of ends) {
        end?.();
      }
      follow();
    };
  }, [screen]);
};
