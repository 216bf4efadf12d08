import { AccessibilityInfo, type HostInstance, TextInput } from "react-native";
import type { ScreenReader } from "@/platform/types";

/** Longer than any page moves: until then no reader follows, and at first the phone doesn't even have its views. */
const ARRIVAL_MS = 600;

/** of the newest page */
let arrival: (() => void) | undefined;

export const screenReader: ScreenReader = {
  isEnabled: () => AccessibilityInfo.isScreenReaderEnabled(),
  onChange: listener => {
    const subscription = AccessibilityInfo.addEventListener("screenReaderChanged", listener);
    return () => subscription.remove();
  },
  focus: view => {
    // whoever is led elsewhere meanwhile stays there
    arrival = undefined;
    if (view) {
      // callers pass the reference of a mounted view
      AccessibilityInfo.sendAccessibilityEvent(view as HostInstance, "focus");
    }
  },
  lead: (place, _, onArrival) => {
    const arrive = () => {
      if (arrival === arrive && !TextInput.State.currentlyFocusedInput()) {
        screenReader.focus(place.current);
        onArrival?.();
      }
    };
    arrival = arrive;
    // a page begins to move two frames late, and these take long on a busy phone
    requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(arrive, ARRIVAL_MS)));
    return () => {
      if (arrival === arrive) {
        arrival = undefined;
      }
    };
  },
  // with a lower priority, an iPhone's reader would break off when it is led to a page meanwhile
  announce: (text, { queue = false } = {}) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue, priority: "high" })
};
