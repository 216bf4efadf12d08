import { type PropsWithChildren, useSyncExternalStore } from "react";
import { View } from "react-native";
import { observable } from "@/core/observable";
import { ZelvoStyles } from "@/design/constants";
import { outOfReach } from "./accessibility";

const openSheets = observable<ReadonlyArray<object>>([]);

/** `sheet`: whatever stands for it, always the same. */
export const setSheetOpen = (sheet: object, isOpen: boolean) => {
  const others = openSheets.get().filter(open => open !== sheet);
  openSheets.set(isOpen ? [...others, sheet] : others);
};

const isAnyOpen = () => openSheets.get().length > 0;

/** What sheets come up over: out of reach for readers and keyboards while one is open. */
export const SheetGround = ({ children }: PropsWithChildren) => {
  const isCovered = useSyncExternalStore(openSheets.subscribe, isAnyOpen, isAnyOpen);
  return (
    <View style={ZelvoStyles.flex} {...(isCovered && outOfReach)}>
      {children}
    </View>
  );
};
