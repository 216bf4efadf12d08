/** Which sheets are open over the screen, the uppermost last. */
import { observable } from "@/core/observable";
import { restPressedSpot } from "@/platform/hastyPresses";

const openSheets = observable<ReadonlyArray<object>>([]);

/** `sheet`: whatever stands for it, always the same. */
export const setSheetOpen = (sheet: object, isOpen: boolean) => {
  if (isSheetOpen(sheet) === isOpen) {
    return;
  }
  restPressedSpot();
  const others = openSheets.get().filter(open => open !== sheet);
  openSheets.set(isOpen ? [...others, sheet] : others);
};

export const isSheetOpen = (sheet: object) => openSheets.get().includes(sheet);
/** Open, and no other one has come up over it. */
export const isTopSheet = (sheet: object) => openSheets.get().at(-1) === sheet;
export const isAnySheetOpen = () => openSheets.get().length > 0;
export const onSheetsChange = openSheets.subscribe;
