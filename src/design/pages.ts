/** Which page the citizen has before them. A sheet leaves it there, what covers the whole app doesn't. */
import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useSyncExternalStore } from "react";
import { observable } from "@/core/observable";

const covers = observable(0);

/** Until the answer is called. */
export const coverPages = () => {
  covers.set(covers.get() + 1);
  return () => covers.set(covers.get() - 1);
};

/** Undefined for what stands outside of all pages. */
export const useIsPageInFront = (): boolean | undefined => {
  const page = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [
        covers.subscribe(onChange),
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
  return useSyncExternalStore(subscribe, () => page?.isFocused() && covers.get() === 0);
};
