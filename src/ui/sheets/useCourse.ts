/** Where a sheet is on its way, and what follows once it is gone. */
import { type BottomSheetModal, useBottomSheetModal } from "@gorhom/bottom-sheet";
import { type RefObject, useRef, useState } from "react";
import { useHardwareBackButtonToDismiss } from "@/ui/hooks/useHardwareBackButton";
import { type Course, nextCourse, type SheetEvent } from "./sheetCourse";

export const useCourse = (sheet: RefObject<BottomSheetModal | null>) => {
  const { dismissAll: closeAll } = useBottomSheetModal();
  const course = useRef<Course>("closed");
  const [isClosing, setClosing] = useState(false);
  /** Gives the course as it was before the event. */
  const pass = (event: SheetEvent) => {
    const before = course.current;
    course.current = nextCourse(before, event);
    // who closes it needn't wait until it is out of sight
    setClosing(course.current === "closing" || course.current === "asked again");
    return before;
  };
  const next = useRef<() => void>(undefined);
  const forgetNext = () => {
    next.current = undefined;
  };
  // until the sheet is gone, back calls off what was to follow, and leaves the page below alone
  const { onOpen: onAwaited, onClose: onOver } = useHardwareBackButtonToDismiss(forgetNext);
  const callOff = () => {
    forgetNext();
    onOver();
  };
  return {
    isClosing,
    /** Drops what was to follow. */
    callOff,
    goOn: () => {
      const act = next.current;
      callOff();
      act?.();
    },
    ask: () => {
      callOff();
      pass("ask");
      // one that is closing rises once it is gone
      if (course.current !== "asked again") {
        sheet.current?.present();
      }
    },
    close: () => {
      const before = pass("close");
      if (before === "open") {
        sheet.current?.dismiss();
      } else if (before === "closing") {
        forgetNext();
      }
    },
    dismissAll: (act?: () => void) => {
      const before = pass("close");
      if (before === "closed") {
        act?.();
      } else if (before !== "closing") {
        // a second press changes nothing
        next.current = act;
        if (act) {
          onAwaited();
        }
      }
      // a closed one closes the others; told twice, the library would close a sheet again as it next rises
      if (before === "open" || before === "closed") {
        closeAll();
      }
    },
    onMoved: () => {
      if (pass("moved") === "called off") {
        sheet.current?.dismiss();
      }
    },
    onFall: () => pass("fall"),
    onGone: () => pass("gone")
  };
};
