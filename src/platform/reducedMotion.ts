/** Whether the phone's owner wants nothing to move. React Native asks phones and browsers alike. */
import { AccessibilityInfo } from "react-native";
import type { Unsubscribe } from "@/platform/types";

export const reducedMotion = {
  onChange: (listener: (isOn: boolean) => void): Unsubscribe => {
    const subscription = AccessibilityInfo.addEventListener("reduceMotionChanged", listener);
    return () => subscription.remove();
  }
};
