import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { type Source, sourceHidden, sourceShown } from "@/app/store/sources";
import { useZelvoDispatch } from "./store";

/**
 * Says that the screen shows this source: it is asked for when nothing is known yet, and again whenever the
 * citizen comes back and it may have changed. One that depends on a parameter needs `useMemo`.
 */
export const useSource = (source: Source) => {
  const dispatch = useZelvoDispatch();
  // a sheet has none, and is shown as long as it is there
  const screen = useContext(NavigationContext);
  useEffect(() => {
    let isShown = false;
    const setShown = (isShownNow: boolean) => {
      if (isShownNow !== isShown) {
        isShown = isShownNow;
        dispatch((isShown ? sourceShown : sourceHidden)(source));
      }
    };
    const ends = [
      screen?.addListener("focus", () => setShown(true)),
      screen?.addListener("blur", () => setShown(false))
    ];
    setShown(screen?.isFocused() ?? true);
    return () => {
      for (const end of ends) {
        end?.();
      }
      setShown(false);
    };
  }, [dispatch, screen, source]);
};
