/** Android's back control, while a component is shown. */
import { useEffect, useEffectEvent, useRef } from "react";
import { backButton } from "@/platform/backButton";

/** The newest handler is asked first; one that gives true has dealt with the press. */
export const useHardwareBackButton = (handler: () => boolean) => {
  const onPress = useEffectEvent(handler);
  useEffect(() => backButton.onPress(() => onPress()), []);
};

/** The screen can't be left that way. */
export const useAvoidHardwareBackButton = () => useHardwareBackButton(() => true);

/** A press closes what is open, and only then leads back. */
export const useHardwareBackButtonToDismiss = (dismiss: () => void) => {
  const isOpen = useRef(false);
  useHardwareBackButton(() => {
    const wasOpen = isOpen.current;
    dismiss();
    isOpen.current = false;
    return wasOpen;
  });
  return {
    onOpen: () => {
      isOpen.current = true;
    },
    onClose: () => {
      isOpen.current = false;
    }
  };
};
