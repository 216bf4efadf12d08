/**
 * What nobody sees stands still: on a phone, whatever moves by itself has all that is drawn mounted anew for each
 * frame.
 */
import { NavigationContext } from "@react-navigation/native";
import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useSyncExternalStore
} from "react";

const Sight = createContext(true);

/** Around what may be hidden, though its screen is in front. */
export const SightGround = ({ isHidden, children }: PropsWithChildren<{ isHidden: boolean }>) => (
  <Sight value={useContext(Sight) && !isHidden}>{children}</Sight>
);

/** For whatever moves without end. */
export const useIsInSight = (): boolean => {
  const isUncovered = useContext(Sight);
  const screen = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [screen?.addListener("focus", onChange), screen?.addListener("blur", onChange)];
      return () => {
        for (const end of ends) {
          end?.();
        }
      };
    },
    [screen]
  );
  return useSyncExternalStore(subscribe, () => isUncovered && (screen?.isFocused() ?? true));
};
