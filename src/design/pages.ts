/** Which page the citizen has before them. A sheet leaves it there, what covers the whole app doesn't. */
import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useSyncExternalStore } from "react";
import { observable } from "@/core/observable";

const covers = observable(0);
/** These lead the reader back to where it was by themselves. */
const windows = observable(0);

/** Until the returned function is called. */
export const coverPages = (isWindow: boolean) => {
  const same = isWindow ? windows : covers;
  same.set(same.get() + 1);
  return () => same.set(same.get() - 1);
};

/** Undefined for what stands outside of all pages. */
export const usePagePlace = (): "in front" | "below a window" | "away" | undefined => {
  const page = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [
        covers.subscribe(onChange),
        windows.subscribe(onChange),
        page?.addListener("focus", onChange),
        page?.addListener("blur", onChange)
      ];
      return () => {
        for (const end of ends) {
          end?.();
        }
      };
    },
    [page]
  );
  return useSyncExternalStore(subscribe, () => {
    if (!page) {
      return undefined;
    }
    if (!page.isFocused() || covers.get() > 0) {
      return "away";
    }
    return windows.get() > 0 ? "below a window" : "in front";
  });
};
