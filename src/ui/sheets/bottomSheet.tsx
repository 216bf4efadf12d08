/**
 * Sheets that come up from below. All of them share one host. The citizen closes the uppermost one, `dismiss` every one
 * that is open. A sheet also goes with the screen over which it was opened.
 */
import { BottomSheetModal } from "@gorhom/bottom-sheet";
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from "react";
import { Modal, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoBottomSheetHeaderRadius, ZelvoVisualCostants } from "@/design/constants";
import { useBottomMargins } from "@/design/footerMeasurements";
import { NavigationService } from "@/navigation/service/NavigationService";
import { os } from "@/platform/os";
import { pressed } from "@/platform/pressed";
import { screenReader } from "@/platform/screenReader";
import { useScreenReader } from "@/ui/accessibility";
import { useHardwareBackButtonToDismiss } from "@/ui/hooks/useHardwareBackButton";
import { NOT_YET_MEASURED, useFreeHeader, useRestingHeights } from "./heights";
import {
  afterFirstStep,
  StillWhileClosing,
  useContainer,
  useGestures,
  WithOwnWindow
} from "./library";
import { setSheetOpen } from "./openSheets";
import {
  Backdrop,
  Background,
  BottomSheetContent,
  BottomSheetHeader,
  Handle,
  silent,
  useBackground,
  useEdge,
  useFooterComponent
} from "./parts";
import { SheetContext } from "./SheetGround";
import { useCourse } from "./useCourse";

export interface SheetContent {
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
  const { isClosing, callOff, ask, close, dismissAll, onMoved, onFall, onGone, goOn } =
    useCourse(sheet);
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
    callOff();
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
      setOpen(true);
      ask();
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
              onFall();
            }
          }}
          // where nothing moves, only the end of the way is told
          onChange={index => index >= 0 && onMoved()}
          onDismiss={() => {
            if (onGone() === "asked again") {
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
  window: { flex: 1 }
});
