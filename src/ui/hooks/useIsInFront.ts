/**
 * What the citizen has in front of them: one screen, or a sheet over it. Whatever acts without a press, such as
 * an answer that was waited for, asks this first, or it would act over something else.
 */
import { NavigationContext } from "@react-navigation/native";
import { type ContextType, useCallback, useContext, useSyncExternalStore } from "react";
import { isCoveredSelector } from "@/session/store/identification";
import { useZelvoSelector } from "@/ui/hooks/store";
import { isAnySheetOpen, isTopSheet, onSheetsChange } from "@/ui/sheets/openSheets";
import { SheetContext } from "@/ui/sheets/SheetGround";

/** `screen`: none for what stands outside of all screens. */
export const isInFront = (screen: ContextType<typeof NavigationContext>): boolean =>
  !screen || (screen.isFocused() && !isAnySheetOpen());

/**
 * Whether the component's screen is in front, with no sheet over it, or its sheet, until
 * that begins to close or another one comes up over it.
 * While the unlock code is asked for, nothing is.
 */
export const useIsInFront = (): boolean => {
  const screen = useContext(NavigationContext);
  const sheet = useContext(SheetContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [
        onSheetsChange(onChange),
        screen?.addListener("focus", onChange),
        screen?.addListener("blur", onChange)
      ];
      return () => {
        for (const end of ends) {
          end?.();
        }
      };
    },
    [screen]
  );
  const isOnTop = useSyncExternalStore(subscribe, () =>
    sheet ? isTopSheet(sheet) : isInFront(screen)
  );
  return !useZelvoSelector(isCoveredSelector) && isOnTop;
};
