import { AccessibilityInfo, type HostInstance } from "react-native";
import type { ScreenReader } from "@/platform/types";

export const screenReader: ScreenReader = {
  isEnabled: () => AccessibilityInfo.isScreenReaderEnabled(),
  onChange: listener => {
    const subscription = AccessibilityInfo.addEventListener("screenReaderChanged", listener);
    return () => subscription.remove();
  },
  focus: view => {
    if (view) {
      // callers pass the reference of a mounted view
      AccessibilityInfo.sendAccessibilityEvent(view as HostInstance, "focus");
    }
  },
  announce: (text, { queue = false } = {}) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue })
};
