import {
  type PropsWithChildren,
  type ReactElement,
  useEffect,
  useEffectEvent,
  useRef,
  useState
} from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle
} from "react-native";
import { I18n } from "@/i18n/engine";
import { ZelvoVisualCostants } from "./constants";
import { FooterActions, type FooterActionsContent } from "./FooterActions";
import { useFooterActionsMeasurements, useLowerEdge } from "./footerMeasurements";
import { IconButtonSolid } from "./IconButton";
import { ScaleInOutAnimation } from "./ScaleInOutAnimation";

type ForceScrollDownViewProps = PropsWithChildren<{
  /** begins the content, and is cropped where that brings the end into sight */
  picture?: ReactElement;
  /** end the content */
  actions?: FooterActionsContent;
  /** how near the end counts as reached */
  threshold?: number;
  onThresholdCrossed?: (isCrossed: boolean) => void;
  scrollEnabled?: boolean;
  /** where the button stands, from the lower right corner */
  buttonEdges?: { right: number; bottom: number };
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}>;

/** Content that has to be seen to its end. */
export const ForceScrollDownView = ({
  picture,
  actions,
  threshold = 100,
  onThresholdCrossed,
  scrollEnabled = true,
  buttonEdges = {
    right: ZelvoVisualCostants.scrollDownButtonRight,
    bottom: ZelvoVisualCostants.scrollDownButtonBottom
  },
  style,
  contentContainerStyle,
  children
}: ForceScrollDownViewProps) => {
  const view = useRef<ScrollView>(null);
  const [viewHeight, setViewHeight] = useState<number>();
  const [contentHeight, setContentHeight] = useState<number>();
  const [isCrossed, setIsCrossed] = useState(false);
  const [isButtonWanted, setIsButtonWanted] = useState(true);
  const bottom = Math.max(buttonEdges.bottom, useLowerEdge());

  const report = useEffectEvent((value: boolean) => onThresholdCrossed?.(value));
  useEffect(() => report(isCrossed), [isCrossed]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    const isReached = layoutMeasurement.height + contentOffset.y >= contentSize.height - threshold;
    if (isReached !== isCrossed) {
      setIsCrossed(isReached);
      setIsButtonWanted(!isReached);
    }
  };
  /** How much is out of sight; 0 where it is enough for the scroll button. */
  const missingOf = (height: number) =>
    viewHeight !== undefined && height > viewHeight && height <= viewHeight + threshold
      ? height - viewHeight
      : 0;
  const [pictureHeight, setPictureHeight] = useState(0);
  const [restHeight, setRestHeight] = useState(0);
  const cut = picture ? missingOf(pictureHeight + restHeight) : 0;
  const isPictureUncut = picture !== undefined && (viewHeight === undefined || restHeight === 0);
  const { footerActionsMeasurements, handleFooterActionsMeasurements } =
    useFooterActionsMeasurements();
  const footerHeight = footerActionsMeasurements.safeBottomAreaHeight;
  // the content keeps an empty place of their height, or they would come and go for ever
  const areActionsFixed = footerHeight > 0 && cut === 0 && missingOf(contentHeight ?? 0) > 0;
  const needsScrolling =
    viewHeight !== undefined &&
    contentHeight !== undefined &&
    viewHeight + threshold < contentHeight;

  const footer = actions && (
    <FooterActions
      fixed={areActionsFixed}
      actions={actions}
      onMeasure={handleFooterActionsMeasurements}
    />
  );
  const content = (
    <>
      {children}
      {areActionsFixed ? <View style={{ height: footerHeight }} /> : footer}
    </>
  );
  return (
    <>
      <ScrollView
        ref={view}
        testID="ScrollView"
        scrollEnabled={scrollEnabled}
        scrollIndicatorInsets={{ right: 1 }}
        scrollEventThrottle={400}
        onScroll={onScroll}
        // Android drops scroll events that follow another within 400 ms, also the last one
        onMomentumScrollEnd={onScroll}
        onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setContentHeight(height)}
        style={style}
        // unseen until the heights are known: the picture may still be cropped, and move what is below it
        contentContainerStyle={[contentContainerStyle, isPictureUncut && styles.unseen]}
      >
        {picture ? (
          <>
            <View style={[styles.picture, cut > 0 && { height: pictureHeight - cut }]}>
              {/* less is cut above than below: what the picture shows stands rather high */}
              <View
                style={{ marginTop: -cut / 3 }}
                onLayout={({ nativeEvent }) => setPictureHeight(nativeEvent.layout.height)}
              >
                {picture}
              </View>
            </View>
            <View onLayout={({ nativeEvent }) => setRestHeight(nativeEvent.layout.height)}>
              {content}
            </View>
          </>
        ) : (
          content
        )}
      </ScrollView>
      {areActionsFixed && footer}
      <View style={[styles.button, { right: buttonEdges.right, bottom }]}>
        <ScaleInOutAnimation visible={scrollEnabled && needsScrolling && isButtonWanted}>
          <IconButtonSolid
            icon="arrowBottom"
            accessibilityLabel={I18n.t("global.accessibility.scrollToEnd")}
            testID="ScrollDownButton"
            onPress={() => {
              setIsButtonWanted(false);
              view.current?.scrollToEnd();
            }}
          />
        </ScaleInOutAnimation>
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  picture: { overflow: "hidden" },
  unseen: { opacity: 0 },
  button: {
    position: "absolute",
    zIndex: 10,
    pointerEvents: "box-none"
  }
});
