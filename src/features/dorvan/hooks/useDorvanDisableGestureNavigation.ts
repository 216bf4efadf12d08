import { useBackGesture } from "@/ui/hooks/useBackGesture";

/** A swipe leads neither out of the screen nor out of the wallet. */
export const useDorvanDisableGestureNavigation = () => useBackGesture(false);
