import { createContext, type PropsWithChildren, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { outOfReach } from "@/ui/accessibility";
import { isAnySheetOpen, isSheetOpen, isTopSheet, onSheetsChange } from "./openSheets";

/** The sheet on which a component stands. */
export const SheetContext = createContext<object | undefined>(undefined);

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
