/** What a sheet does around the peculiarities of its library and of the phones. */
import {
  type GestureEventHandlerCallbackType,
  useBottomSheetInternal,
  useGestureEventsHandlersDefault
} from "@gorhom/bottom-sheet";
import { memo, type PropsWithChildren, type ReactNode, useCallback, useState } from "react";
import { useSharedValue } from "react-native-reanimated";
import { scheduleOnRN, scheduleOnUI } from "react-native-worklets";
import { isRootModalOpenSelector } from "@/navigation/store/rootModal";
import { useZelvoSelector } from "@/ui/hooks/store";
import { SheetLayer } from "./SheetGround";

/** No finger catches a sheet that falls: the library wouldn't tell that it stays. */
export const useGestures = () => {
  const { animatedAnimationState } = useBottomSheetInternal();
  const { handleOnStart, handleOnChange, handleOnEnd, handleOnFinalize } =
    useGestureEventsHandlersDefault();
  const isHeld = useSharedValue(false);
  const whileHeld =
    (handle: GestureEventHandlerCallbackType): GestureEventHandlerCallbackType =>
    (source, event) => {
      "worklet";
      if (animatedAnimationState.get().nextIndex === -1) {
        isHeld.set(false);
      }
      if (isHeld.get()) {
        handle(source, event);
      }
    };
  const start = whileHeld(handleOnStart);
  return {
    handleOnStart: (...event: Parameters<GestureEventHandlerCallbackType>) => {
      "worklet";
      isHeld.set(true);
      start(...event);
    },
    handleOnChange: whileHeld(handleOnChange),
    handleOnEnd: whileHeld(handleOnEnd),
    handleOnFinalize
  };
};

/** The library takes a sheet that hasn't moved yet for closed already: told to close, it would stay for good. */
export const afterFirstStep = (act: () => void) =>
  scheduleOnUI(() => {
    requestAnimationFrame(() => scheduleOnRN(act));
  });

/**
 * What the library draws of a sheet after it has closed stays mounted for good, and never rises again: a change that
 * comes while the sheet closes waits until it is gone.
 */
export const StillWhileClosing = memo(
  ({ children }: PropsWithChildren<{ isClosing: boolean }>) => children,
  (_, { isClosing }) => isClosing
);

/** A window made while a page covers the whole app would lie above that page: until it goes, there is no change. */
export const WithOwnWindow = ({
  isWanted,
  children
}: {
  isWanted: boolean;
  children: (hasWindow: boolean) => ReactNode;
}) => {
  const isAppCovered = useZelvoSelector(isRootModalOpenSelector);
  const [hasWindow, setHasWindow] = useState(isWanted && !isAppCovered);
  if (!isAppCovered && hasWindow !== isWanted) {
    setHasWindow(isWanted);
  }
  return children(hasWindow);
};

/** Always the same for the library: another one would mount the sheet anew. */
export const useContainer = (sheet: object) =>
  useCallback(
    ({ children }: PropsWithChildren) => <SheetLayer sheet={sheet}>{children}</SheetLayer>,
    [sheet]
  );
