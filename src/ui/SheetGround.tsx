import { createContext, type PropsWithChildren, useSyncExternalStore } from "react";
import { View } from "react-native";
import { observable } from "@/core/observable";
import { ZelvoStyles } from "@/design/constants";
import { restPressedSpot } from "@/platform/hastyPresses";
import { outOfReach } from "./accessibility";

const openSheets = observable<ReadonlyArray<object>>([]);

/** `sheet`: whatever stands for it, always the same. */
export const setSheetOpen = (sheet: object, isOpen: boolean) => {
  if (isSheetOpen(sheet) !== isOpen) {
    restPressedSpot();
  }
  const others = openSheets.get().filter(open => open !== sheet);
  openSheets.set(isOpen ? [...others, sheet] : others);
};

/** The sheet on which a component stands. */
export const SheetContext = createContext<object | undefined>(undefined);

export const isSheetOpen = (sheet: object) => openSheets.get().includes(sheet);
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
