/** Where toasts stand: as low as they can without covering what is pressed at the lower edge. */
import { NavigationContext } from "@react-navigation/native";
import { type ContextType, type RefObject, useContext, useEffect, useRef } from "react";
import type { View } from "react-native";
import { observable } from "@/core/observable";

/** Distances are those from the window's upper edge. */
interface Sheet {
  readonly start: number;
  readonly titleEnd: number;
}
interface Span {
  readonly start: number;
  readonly end: number;
}

const sheetInFront = observable<Sheet | undefined>(undefined);

/** Until the returned function is called, or another sheet comes in front. */
export const keepSheetFreeOfToasts = (sheet: Sheet) => {
  sheetInFront.set(sheet);
  return () => {
    if (sheetInFront.get() === sheet) {
      sheetInFront.set(undefined);
    }
  };
};

interface Control {
  readonly view: RefObject<View | null>;
  /** none for what stands outside of all */
  readonly screen: ContextType<typeof NavigationContext>;
}
const controls = new Set<Control>();

/** For a button, and for whatever else is pressed at the lower edge. */
export const useFreeOfToasts = (): RefObject<View | null> => {
  const view = useRef<View>(null);
  const screen = useContext(NavigationContext);
  useEffect(() => {
    const control = { view, screen };
    controls.add(control);
    return () => {
      controls.delete(control);
    };
  }, [screen]);
  return view;
};

/**
 * Tells only of those that the citizen has in front of them: the screens below stay drawn, and so do the pages
 * beside this one.
 */
const measureControls = (width: number, tell: (spans: ReadonlyArray<Span>) => void) => {
  const views = [...controls].flatMap(({ view, screen }) =>
    view.current && (!screen || screen.isFocused()) ? [view.current] : []
  );
  const spans: Array<Span> = [];
  let left = views.length;
  for (const view of views) {
    view.measureInWindow((x, y, ownWidth, height) => {
      if (x < width && x + ownWidth > 0) {
        spans.push({ start: y, end: y + height });
      }
      left--;
      if (left === 0) {
        tell(spans);
      }
    });
  }
  if (views.length === 0) {
    tell(spans);
  }
};

const GAP = 8;

interface Room {
  /** of all toasts */
  readonly height: number;
  /** between the phone's own bars, or above its keyboard */
  readonly start: number;
  readonly end: number;
  readonly sheet?: Sheet;
  readonly controls: ReadonlyArray<Span>;
}

/** For the layer that draws them. */
export const toastPlace = {
  sheet: sheetInFront.get,
  measureControls,
  /** where the lowest toast ends */
  endOf: ({ height, start, end, sheet, controls }: Room): number => {
    if (sheet) {
      const hasRoomAbove = start + GAP + height + GAP <= sheet.start;
      return hasRoomAbove ? sheet.start - GAP : sheet.titleEnd + GAP + height;
    }
    const free = controls
      .filter(span => span.end > span.start)
      .sort((one, other) => other.end - one.end)
      .reduce(
        (place, span) =>
          span.start < place + GAP && span.end > place - height - GAP ? span.start - GAP : place,
        end - GAP
      );
    return Math.max(free, start + GAP + height);
  }
};
