/**
 * Sheets that come up from below. All of them share one host. The citizen closes the uppermost one, `dismiss` every one
 * that is open. A sheet also goes with the screen over which it was opened.
 */
import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetModal,
  BottomSheetScrollView,
  type GestureEventHandlerCallbackType,
  useBottomSheet,
  useBottomSheetGestureHandlers,
  useBottomSheetInternal,
  useBottomSheetModal,
  useGestureEventsHandlersDefault
} from "@gorhom/bottom-sheet";
import {
  memo,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore
} from "react";
import { Modal, StyleSheet, useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN, scheduleOnUI } from "react-native-worklets";
import { observable } from "@/core/observable";
import { ZelvoColors } from "@/design/colors";
import { ZelvoBottomSheetHeaderRadius, ZelvoVisualCostants } from "@/design/constants";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { useBottomMargins } from "@/design/footerMeasurements";
import { ModalBSHeader } from "@/design/headers/ModalBSHeader";
import { keepSheetFreeOfToasts } from "@/design/toastPlace";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { isRootModalOpenSelector } from "@/navigation/store/rootModal";
import { os } from "@/platform/os";
import { pressed } from "@/platform/pressed";
import { screenReader } from "@/platform/screenReader";
import { setAccessibilityFocus, useScreenReader } from "./accessibility";
import { useZelvoSelector } from "./hooks/store";
import { useHardwareBackButtonToDismiss } from "./hooks/useHardwareBackButton";
import { isAnySheetOpen, setSheetOpen } from "./openSheets";
import { SheetContext, SheetLayer } from "./SheetGround";
import { type Course, nextCourse, type SheetEvent } from "./sheetCourse";

interface SheetContent {
  component: ReactNode;
  title: string | ReactElement;
  /** says to readers what a sheet without a title is for */
  accessibilityLabel?: string;
  /** stays at the bottom */
  footer?: ReactNode;
  onDismiss?: () => void;
}

export interface BottomSheet {
  readonly present: () => void;
  /** `next` follows once the sheet is gone, such as another page, unless the citizen has gone elsewhere meanwhile */
  readonly dismiss: (next?: () => void) => void;
  /** to be placed once in the screen */
  readonly bottomSheet: ReactElement;
}

const RISING_MS = 1000;

/** on the way from 0, where a sheet rests, to -1 */
const ALMOST_GONE = -0.98;

/** A sheet begins out of sight: one that rose to any other height would jump as soon as its own is known. */
const NOT_YET_MEASURED = 1;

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

/** No finger catches a sheet that falls: the library wouldn't tell that it stays. */
const useGestures = () => {
  const { animatedAnimationState } = useBottomSheetInternal();
  const { handleOnStart, handleOnChange, handleOnEnd, handleOnFinalize } =
    useGestureEventsHandlersDefault();
  const isHeld = useSharedValue(false);
  const whileHeld =
    (handle: GestureEventHandlerCallbackType): GestureEventHandlerCallbackType =>
    (source, event) => {
      "worklet";
      if (animatedAnimationState.get().nextIndex === -1) {
        isHeld.set(false);
      }
      if (isHeld.get()) {
        handle(source, event);
      }
    };
  const start = whileHeld(handleOnStart);
  return {
    handleOnStart: (...event: Parameters<GestureEventHandlerCallbackType>) => {
      "worklet";
      isHeld.set(true);
      start(...event);
    },
    handleOnChange: whileHeld(handleOnChange),
    handleOnEnd: whileHeld(handleOnEnd),
    handleOnFinalize
  };
};

/**
 * The sheet follows a finger here however far its content is scrolled. The library's own handle does the same,
 * but stands after the content, where a reader would find the title last.
 */
const Handle = ({ onUnseen, children }: PropsWithChildren<{ onUnseen: () => void }>) => {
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
const silent = { accessible: false, accessibilityRole: null, accessibilityLabel: null };

const Backdrop = (props: BottomSheetBackdropProps) => {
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

const useBackground = () => ({
  backgroundColor: ZelvoColors[useZelvoTheme()["appBackground-primary"]]
});

const Background = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View style={[style, useBackground(), { pointerEvents }]} />
);

/** In the dark a sheet has the colour of the page below it. */
const useEdge = () => {
  const edge = ZelvoColors[useZelvoTheme()["cardBorder-default"]];
  return useIsDark() && { boxShadow: `0 0 0 1px ${edge}` };
};

/** The heights at which a sheet rests, none of which shows more than there is. */
const useRestingHeights = (wanted: ReadonlyArray<number>, lowerMargin: number) => {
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
const useFreeHeader = (sheetHeight = 0, headerHeight: number) => {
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

/** A sheet goes with the screen over which it was asked for. */
const useClosingWithScreen = (close: () => void) => {
  const stop = useRef<() => void>(undefined);
  const unfollow = () => stop.current?.();
  useEffect(() => () => stop.current?.(), []);
  return {
    follow: () => {
      unfollow();
      stop.current = NavigationService.onceLeft(close);
    },
    unfollow
  };
};

/** The library takes a sheet that hasn't moved yet for closed already: told to close, it would stay for good. */
const afterFirstStep = (act: () => void) =>
  scheduleOnUI(() => {
    requestAnimationFrame(() => scheduleOnRN(act));
  });

/**
 * What the library draws of a sheet after it has closed stays mounted for good, and never rises again: a change that
 * comes while the sheet closes waits until it is gone.
 */
const StillWhileClosing = memo(
  ({ children }: PropsWithChildren<{ isClosing: boolean }>) => children,
  (_, { isClosing }) => isClosing
);

/** A window made while a page covers the whole app would lie above that page: until it goes, there is no change. */
const WithOwnWindow = ({
  isWanted,
  children
}: {
  isWanted: boolean;
  children: (hasWindow: boolean) => ReactNode;
}) => {
  const isAppCovered = useZelvoSelector(isRootModalOpenSelector);
  const [hasWindow, setHasWindow] = useState(isWanted && !isAppCovered);
  if (!isAppCovered && hasWindow !== isWanted) {
    setHasWindow(isWanted);
  }
  return children(hasWindow);
};

type Slot = ReturnType<typeof observable<ReactNode>>;

/** The library would leave the footer at the phone's lower edge until the sheet has passed it. */
const useFooterPosition = (lowerEdge: BottomSheetFooterProps["animatedFooterPosition"]) => {
  const { animatedLayoutState, animatedDetentsState } = useBottomSheetInternal();
  return useDerivedValue(() => {
    const { containerHeight, handleHeight, footerHeight } = animatedLayoutState.get();
    const { highestDetentPosition = containerHeight } = animatedDetentsState.get();
    const atRest = containerHeight - highestDetentPosition - Math.max(0, handleHeight);
    return Math.max(lowerEdge.get(), atRest - footerHeight);
  });
};

const Footer = ({ slot, animatedFooterPosition }: BottomSheetFooterProps & { slot: Slot }) => (
  <BottomSheetFooter animatedFooterPosition={useFooterPosition(animatedFooterPosition)}>
    {useSyncExternalStore(slot.subscribe, slot.get, slot.get)}
  </BottomSheetFooter>
);

/** Always the same for the library: another one would take the place of a button that is being pressed. */
const useFooterComponent = (footer: ReactNode) => {
  const [slot] = useState(() => observable<ReactNode>(undefined));
  useLayoutEffect(() => slot.set(footer));
  return useCallback((props: BottomSheetFooterProps) => <Footer {...props} slot={slot} />, [slot]);
};

/** Always the same, too: another one would mount the sheet anew. */
const useContainer = (sheet: object) =>
  useCallback(
    ({ children }: PropsWithChildren) => <SheetLayer sheet={sheet}>{children}</SheetLayer>,
    [sheet]
  );

/** `snapPoint`: the heights at which the sheet rests, the lowest first. */
export const useZelvoBottomSheetModal = ({
  component,
  title,
  accessibilityLabel,
  snapPoint,
  footer,
  onDismiss
}: SheetContent & { snapPoint: ReadonlyArray<number> }): BottomSheet => {
  const sheet = useRef<BottomSheetModal>(null);
  const { top } = useSafeAreaInsets();
  const { dismissAll: closeAll } = useBottomSheetModal();
  const course = useRef<Course>("closed");
  const [isClosing, setClosing] = useState(false);
  /** Tells the course before. */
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
  // meanwhile back leads away from what comes, not from the page below
  const { onOpen: onAwaited, onClose: onOver } = useHardwareBackButtonToDismiss(forgetNext);
  const goOn = () => {
    const act = next.current;
    forgetNext();
    onOver();
    act?.();
  };
  const dismissAll = (act?: () => void) => {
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
  };
  const close = () => {
    if (pass("close") === "open") {
      sheet.current?.dismiss();
    }
  };
  const onMoved = () => {
    if (pass("moved") === "called off") {
      sheet.current?.dismiss();
    }
  };
  const { bottomMargin } = useBottomMargins(false);
  const lowerMargin = footer ? ZelvoVisualCostants.appMarginDefault : bottomMargin;
  const {
    heights,
    header: headerHeight,
    setHeader,
    setContent,
    setFooter
  } = useRestingHeights(snapPoint, lowerMargin);
  const keepHeaderFree = useFreeHeader(heights[0], headerHeight);
  const { onOpen, onClose } = useHardwareBackButtonToDismiss(close);
  const opener = useRef<unknown>(undefined);
  const { follow, unfollow } = useClosingWithScreen(() => {
    opener.current = undefined;
    forgetNext();
    onOver();
    close();
  });
  useEffect(() => () => setSheetOpen(sheet, false), []);
  // Android's reader only stays inside a window of its own
  const needsWindow = useScreenReader() && os.isAndroid;

  const header = (
    <View onLayout={({ nativeEvent }) => setHeader(nativeEvent.layout.height)}>
      <BottomSheetHeader title={title} accessibilityLabel={accessibilityLabel} onClose={close} />
    </View>
  );
  const background = useBackground();
  const edge = useEdge();
  const raisedFooter = footer && (
    <View
      style={[background, { paddingBottom: bottomMargin }]}
      onLayout={({ nativeEvent }) => setFooter(nativeEvent.layout.height)}
    >
      {footer}
    </View>
  );
  const footerComponent = useFooterComponent(raisedFooter);
  const container = useContainer(sheet);
  const content = (
    <BottomSheetContent lowerMargin={lowerMargin} onHeight={setContent}>
      <SheetContext value={sheet}>{component}</SheetContext>
    </BottomSheetContent>
  );
  const setOpen = (isRising: boolean) => {
    // the library also tells that a sheet rises whose screen has gone meanwhile
    const isOpen = isRising && sheet.current !== null;
    setSheetOpen(sheet, isOpen);
    keepHeaderFree(isOpen);
    (isOpen ? onOpen : onClose)();
  };
  const present = () => {
    if (sheet.current) {
      opener.current = pressed.view;
      pass("ask");
      setOpen(true);
      // one that is closing rises once it is gone
      if (course.current !== "asked again") {
        sheet.current.present();
      }
      follow();
    }
  };
  return {
    present,
    dismiss: dismissAll,
    bottomSheet: (
      <StillWhileClosing isClosing={isClosing}>
        <BottomSheetModal
          ref={sheet}
          stackBehavior="push"
          containerComponent={container}
          style={[styles.sheet, edge]}
          snapPoints={heights}
          enableDynamicSizing={false}
          gestureEventsHandlersHook={useGestures}
          handleComponent={null}
          backdropComponent={Backdrop}
          footerComponent={footer ? footerComponent : undefined}
          backgroundComponent={Background}
          {...silent}
          onAnimate={(_, nextIndex) => {
            const isRising = nextIndex >= 0;
            setOpen(isRising);
            if (isRising) {
              afterFirstStep(onMoved);
            } else {
              pass("fall");
            }
          }}
          // where nothing moves, only the end of the way is told
          onChange={index => index >= 0 && onMoved()}
          onDismiss={() => {
            if (pass("gone") === "asked again") {
              present();
            } else {
              unfollow();
              setOpen(false);
              if (opener.current) {
                screenReader.lead(opener, true);
              }
              onDismiss?.();
              goOn();
            }
          }}
        >
          <WithOwnWindow isWanted={needsWindow}>
            {hasWindow =>
              hasWindow ? (
                <Modal onRequestClose={close}>
                  <View style={[styles.window, { paddingTop: top }]} accessible>
                    {header}
                    {content}
                  </View>
                  {raisedFooter}
                </Modal>
              ) : (
                <>
                  <Handle onUnseen={goOn}>{header}</Handle>
                  {content}
                </>
              )
            }
          </WithOwnWindow>
        </BottomSheetModal>
      </StillWhileClosing>
    )
  };
};

/** the header's height: content keeps clear of the phone's lower edge */
const DEFAULT_BOTTOM_PADDING = 72;

/** As high as its content, up to the phone's upper edge. */
export const useZelvoBottomSheetAutoresizableModal = (
  { component, fullScreen = false, ...sheet }: SheetContent & { fullScreen?: boolean },
  bottomPadding: number = DEFAULT_BOTTOM_PADDING
): BottomSheet => {
  const { top } = useSafeAreaInsets();
  const { bottomMargin } = useBottomMargins(false);
  const { height: windowHeight } = useWindowDimensions();
  const [height, setHeight] = useState(NOT_YET_MEASURED);
  return useZelvoBottomSheetModal({
    ...sheet,
    snapPoint: [height],
    component: (
      <View
        onLayout={({ nativeEvent }) => {
          const needed = bottomMargin + bottomPadding + nativeEvent.layout.height;
          setHeight(fullScreen ? needed : Math.min(needed, windowHeight - top));
        }}
      >
        {component}
      </View>
    )
  });
};

export const useLegacyZelvoBottomSheetModal = (
  component: ReactNode,
  title: string | ReactElement,
  height: number,
  footer?: ReactNode,
  onDismiss?: () => void
): BottomSheet => {
  const { top } = useSafeAreaInsets();
  return useZelvoBottomSheetModal({
    component,
    title,
    snapPoint: [height + top],
    footer,
    onDismiss
  });
};

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: ZelvoBottomSheetHeaderRadius,
    borderTopRightRadius: ZelvoBottomSheetHeaderRadius,
    borderCurve: "continuous",
    overflow: "hidden"
  },
  content: { flex: 1, paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  window: { flex: 1 }
});
