/** Android's back control, while a component is shown. */
import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useEffectEvent, useRef } from "react";
import { backButton } from "@/platform/backButton";
import { isInFront } from "./useIsInFront";

/**
 * The newest handler is asked first; one that gives true has dealt with the press. A screen that another one
 * or a sheet covers isn't asked.
 */
export const useHardwareBackButton = (handler: () => boolean) => {
  const screen = useContext(NavigationContext);
  const onPress = useEffectEvent(() => isInFront(screen) && handler());
  useEffect(() => backButton.onPress(() => onPress()), []);
};

/** The screen can't be left that way. */
export const useAvoidHardwareBackButton = () => useHardwareBackButton(() => true);

/** A press closes what is open, and only then leads back. */
export const useHardwareBackButtonToDismiss = (dismiss: () => void) => {
  const stop = useRef<(() => void) | undefined>(undefined);
  const onClose = () => {
    stop.current?.();
    stop.current = undefined;
  };
  useEffect(() => () => stop.current?.(), []);
  return {
    /** what opens last is asked first, also before the screen that it lies on */
    onOpen: () => {
      onClose();
      stop.current = backButton.onPress(() => {
        onClose();
        dismiss();
        return true;
      });
    },
    onClose
  };
};
