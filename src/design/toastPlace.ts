/** Where toasts stand: they leave free the title and the way back of what is in front. */
import type { View } from "react-native";
import { observable } from "@/core/observable";
import { ZelvoVisualCostants } from "./constants";

/** Distances are those from the window's upper edge. */
interface Front {
  /** pushes every screen down */
  readonly alert?: { readonly end: number };
  /** a screen's, if it stands below the header */
  readonly title?: View;
  readonly sheet?: { readonly start: number; readonly titleEnd: number };
}

const front = observable<Front>({});

/** Until the answer is called, or something else of this kind comes in front. */
export const keepFreeOfToasts = <K extends keyof Front>(kind: K, place: Front[K]) => {
  front.set({ ...front.get(), [kind]: place });
  return () => {
    if (front.get()[kind] === place) {
      front.set({ ...front.get(), [kind]: undefined });
    }
  };
};

const GAP = 8;

interface Measured {
  /** of all toasts */
  readonly height: number;
  /** scrolled away, it ends above the header */
  readonly titleEnd: number;
  /** where the phone's own bar ends */
  readonly top: number;
}

/** For the layer that draws them. */
export const toastPlace = {
  get: front.get,
  subscribe: front.subscribe,
  topOf: ({ alert, sheet }: Front, { height, titleEnd, top }: Measured): number => {
    if (sheet) {
      const hasRoomAbove = top + GAP + height + GAP <= sheet.start;
      return (hasRoomAbove ? top : sheet.titleEnd) + GAP;
    }
    const headerEnd = (alert?.end ?? top) + ZelvoVisualCostants.headerHeight;
    return Math.max(headerEnd, titleEnd) + GAP;
  }
};
