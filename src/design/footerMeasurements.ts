/** How much of a screen its footer covers. Content ends with as much empty height. */
import { useEffect, useEffectEvent, useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { os } from "@/platform/os";
import { ZelvoSpacing, ZelvoVisualCostants } from "./constants";

export interface FooterActionsMeasurements {
  readonly actionBlockHeight: number;
  readonly safeBottomAreaHeight: number;
}
export type FooterActionsInlineMeasurements = Pick<
  FooterActionsMeasurements,
  "safeBottomAreaHeight"
>;

/** Android's own keys lie in the lower edge: a finger that means the app mustn't hit them. */
const ABOVE_KEYS = 16;

/** What a sheet leaves empty at the phone's lower edge. */
export const useLowerEdge = (): number => {
  const { bottom } = useSafeAreaInsets();
  return bottom === 0 ? 0 : bottom + (os.isAndroid ? ABOVE_KEYS : 0);
};

/** What keeps actions clear of the phone's lower edge. */
export const useBottomMargins = (hasSecondaryAction: boolean, excludeSafeAreaMargins = false) => {
  const lowerEdge = useLowerEdge();
  return {
    bottomMargin:
      lowerEdge === 0 || excludeSafeAreaMargins ? ZelvoVisualCostants.appMarginDefault : lowerEdge,
    /** below an action that is a link */
    extraBottomMargin: hasSecondaryAction && lowerEdge !== 0 ? 8 : 0
  };
};

/**
 * Reports what a footer covers whenever its actions or the phone's edge change. A new callback alone
 * reports nothing, or a screen that keeps the report would be drawn for ever.
 */
export const useFooterReport = (
  bottomMargin: number,
  onMeasure: ((measurements: FooterActionsMeasurements) => void) | undefined
) => {
  const [height, setHeight] = useState<number>();
  const report = useEffectEvent((actionBlockHeight: number, safeBottomAreaHeight: number) =>
    onMeasure?.({ actionBlockHeight, safeBottomAreaHeight })
  );
  useEffect(() => {
    if (height !== undefined) {
      report(height, bottomMargin + height + ZelvoSpacing.screenEndMargin);
    }
  }, [height, bottomMargin]);
  return {
    height: height ?? 0,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)
  };
};

export const useFooterActionsMeasurements = () => {
  const [footerActionsMeasurements, handleFooterActionsMeasurements] =
    useState<FooterActionsMeasurements>({ actionBlockHeight: 0, safeBottomAreaHeight: 0 });
  return { footerActionsMeasurements, handleFooterActionsMeasurements };
};

export const useFooterActionsInlineMeasurements = () => {
  const [footerActionsInlineMeasurements, handleFooterActionsInlineMeasurements] =
    useState<FooterActionsInlineMeasurements>({ safeBottomAreaHeight: 0 });
  return { footerActionsInlineMeasurements, handleFooterActionsInlineMeasurements };
};
