import { createContext, type PropsWithChildren, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { observable } from "@/core/observable";
import { ZelvoStyles } from "@/design/constants";
import { restPressedSpot } from "@/platform/hastyPresses";
import { outOfReach } from "./accessibility";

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

/** The sheet on which a component stands. */
export const SheetContext = createContext<object | undefined>(undefined);

const isSheetOpen = (sheet: object) => openSheets.get().includes(sheet);
/** Open, and no other one has come up over it. */
export const isTopSheet = (sheet: object) => openSheets.get().at(-1) === sheet;
export const isAnySheetOpen = () => openSheets.get().length > 0;
export const onSheetsChange = openSheets.subscribe;

/** What something else may cover: then neither readers nor keyboards get into it. */
export const Ground = ({ isCovered, children }: PropsWithChildren<{ isCovered: boolean }>) => (
  <View style={ZelvoStyles.flex} {...(isCovered && outOfReach)}>
    {children}
  </View>
);

/** What sheets come up over. */
export const SheetGround = ({ children }: PropsWithChildren) => (
  <Ground isCovered={useSyncExternalStore(onSheetsChange, isAnySheetOpen, isAnySheetOpen)}>
    {children}
  </Ground>
);

/** Around an open sheet, over which another one may come up. */
export const SheetLayer = ({ sheet, children }: PropsWithChildren<{ sheet: object }>) => {
  const isCovered = useSyncExternalStore(
    onSheetsChange,
    () => isSheetOpen(sheet) && !isTopSheet(sheet)
  );
  return (
    <View style={styles.layer} {...(isCovered && outOfReach)}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" }
});
