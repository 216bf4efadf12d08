/** How high a sheet stands, and what makes room for it. */
import { useEffect, useState } from "react";
import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keepSheetFreeOfToasts } from "@/design/toastPlace";

/** A sheet begins out of sight: one that rose to any other height would jump as soon as its own is known. */
export const NOT_YET_MEASURED = 1;

/** The heights at which a sheet rests, none of which shows more than there is. */
export const useRestingHeights = (wanted: ReadonlyArray<number>, lowerMargin: number) => {
  const [header, setHeader] = useState(0);
  const [content, setContent] = useState<number>();
  const [footer, setFooter] = useState(0);
  const needed =
    header > 0 && content !== undefined
      ? header + content + lowerMargin + footer
      : NOT_YET_MEASURED;
  return {
    heights: [...new Set(wanted.map(height => Math.min(height, needed)))],
    header,
    setHeader,
    setContent,
    setFooter
  };
};

/** Toasts leave an open sheet's title and close button free. */
export const useFreeHeader = (sheetHeight = 0, headerHeight: number) => {
  const { top } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const [isOpen, setIsOpen] = useState(false);
  const start = windowHeight - sheetHeight;
  const titleEnd = Math.max(start, top) + headerHeight;
  useEffect(
    () => (isOpen ? keepSheetFreeOfToasts({ start, titleEnd }) : undefined),
    [isOpen, start, titleEnd]
  );
  return setIsOpen;
};
