/** What a sheet is drawn of. */
import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetScrollView,
  useBottomSheet,
  useBottomSheetGestureHandlers,
  useBottomSheetInternal
} from "@gorhom/bottom-sheet";
import {
  type PropsWithChildren,
  type ReactNode,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore
} from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";
import { observable } from "@/core/observable";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { ModalBSHeader } from "@/design/headers/ModalBSHeader";
import { I18n } from "@/i18n/engine";
import { setAccessibilityFocus } from "@/ui/accessibility";
import type { SheetContent } from "./bottomSheet";
import { isAnySheetOpen } from "./openSheets";

const RISING_MS = 1000;

/** on the way from 0, where a sheet rests, to -1 */
const ALMOST_GONE = -0.98;

export const BottomSheetHeader = ({
  title,
  accessibilityLabel,
  onClose
}: Pick<SheetContent, "title" | "accessibilityLabel"> & { onClose: () => void }) => {
  const header = useRef<View>(null);
  useEffect(() => {
    // a phone's reader doesn't follow to a place that is still moving, nor is it led back into a sheet that has closed
    const timer = setTimeout(() => isAnySheetOpen() && setAccessibilityFocus(header), RISING_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View ref={header}>
      <ModalBSHeader
        title={title}
        accessibilityLabel={accessibilityLabel}
        onClose={onClose}
        closeAccessibilityLabel={I18n.t("global.buttons.close")}
      />
    </View>
  );
};

/**
 * The sheet follows a finger here however far its content is scrolled. The library's own handle does the same,
 * but stands after the content, where a reader would find the title last.
 */
export const Handle = ({ onUnseen, children }: PropsWithChildren<{ onUnseen: () => void }>) => {
  const { top } = useSafeAreaInsets();
  const { animatedIndex, animatedPosition } = useBottomSheet();
  // the library itself tells late: the last pixels of a fall take half of its time
  useAnimatedReaction(
    () => animatedIndex.get() < ALMOST_GONE,
    (isUnseen, wasUnseen) => {
      if (isUnseen && wasUnseen === false) {
        scheduleOnRN(onUnseen);
      }
    }
  );
  // a sheet may rise behind the status bar, its title and button stay below
  const belowUpperEdge = useAnimatedStyle(() => ({
    paddingTop: Math.max(0, top - animatedPosition.value)
  }));
  const { handlePanGestureHandler: sheet } = useBottomSheetGestureHandlers();
  const pan = Gesture.Pan()
    .shouldCancelWhenOutside(false)
    .onStart(sheet.handleOnStart)
    .onChange(sheet.handleOnChange)
    .onEnd(sheet.handleOnEnd)
    .onFinalize(sheet.handleOnFinalize);
  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={belowUpperEdge}>{children}</Animated.View>
    </GestureDetector>
  );
};

export const BottomSheetContent = ({
  children,
  lowerMargin,
  onHeight,
  testID
}: {
  children: ReactNode;
  /** also above a footer, for whose own height the library leaves room */
  lowerMargin: number;
  /** without that room and the margin */
  onHeight?: (height: number) => void;
  testID?: string;
}) => (
  <BottomSheetScrollView
    enableFooterMarginAdjustment
    style={styles.content}
    contentContainerStyle={{ paddingBottom: lowerMargin }}
    testID={testID}
  >
    <View
      testID="SheetContent"
      onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
    >
      {children}
    </View>
  </BottomSheetScrollView>
);

// left alone, both would speak English to screen readers
export const silent = { accessible: false, accessibilityRole: null, accessibilityLabel: null };

export const Backdrop = (props: BottomSheetBackdropProps) => {
  const { close } = useBottomSheet();
  return (
    <BottomSheetBackdrop
      {...props}
      {...silent}
      opacity={0.2}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      pressBehavior="none"
    >
      {/* the library's own press is a gesture, which no press ground can hold off */}
      <View
        style={StyleSheet.absoluteFill}
        onStartShouldSetResponder={() => true}
        onResponderRelease={() => close()}
      />
    </BottomSheetBackdrop>
  );
};

export const useBackground = () => ({
  backgroundColor: ZelvoColors[useZelvoTheme()["appBackground-primary"]]
});

export const Background = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View style={[style, useBackground(), { pointerEvents }]} />
);

/** In the dark a sheet has the colour of the page below it. */
export const useEdge = () => {
  const edge = ZelvoColors[useZelvoTheme()["cardBorder-default"]];
  return useIsDark() && { boxShadow: `0 0 0 1px ${edge}` };
};

type Slot = ReturnType<typeof observable<ReactNode>>;

/**
 * The library would leave the footer at the phone's lower edge until the sheet has passed it. Once it is there, it
 * stays, also while the sheet grows with a text that comes late: no button drops away from under the finger.
 */
const useFooterPosition = (lowerEdge: BottomSheetFooterProps["animatedFooterPosition"]) => {
  const { animatedLayoutState, animatedDetentsState } = useBottomSheetInternal();
  const reached = useSharedValue(0);
  return useDerivedValue(() => {
    const { containerHeight, handleHeight, footerHeight } = animatedLayoutState.get();
    const { highestDetentPosition = containerHeight } = animatedDetentsState.get();
    const atRest = containerHeight - highestDetentPosition - Math.max(0, handleHeight);
    const isThere = lowerEdge.get() + footerHeight >= atRest;
    // the height that it first comes up to is known once the footer fits in
    const height =
      isThere || reached.get() <= footerHeight ? atRest : Math.min(reached.get(), atRest);
    reached.set(height);
    return Math.max(lowerEdge.get(), height - footerHeight);
  });
};

const Footer = ({ slot, animatedFooterPosition }: BottomSheetFooterProps & { slot: Slot }) => (
  <BottomSheetFooter animatedFooterPosition={useFooterPosition(animatedFooterPosition)}>
    {useSyncExternalStore(slot.subscribe, slot.get, slot.get)}
  </BottomSheetFooter>
);

/** Always the same for the library: another one would take the place of a button that is being pressed. */
export const useFooterComponent = (footer: ReactNode) => {
  const [slot] = useState(() => observable<ReactNode>(undefined));
  useLayoutEffect(() => slot.set(footer));
  return useCallback((props: BottomSheetFooterProps) => <Footer {...props} slot={slot} />, [slot]);
};

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
