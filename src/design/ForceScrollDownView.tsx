import { type PropsWithChildren, useEffect, useEffectEvent, useRef, useState } from "react";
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
import { IconButtonSolid } from "./IconButton";
import { ScaleInOutAnimation } from "./ScaleInOutAnimation";

type ForceScrollDownViewProps = PropsWithChildren<{
  /** how near the end counts as reached */
  threshold?: number;
  onThresholdCrossed?: (isCrossed: boolean) => void;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}>;

/** Content that has to be seen to its end. */
export const ForceScrollDownView = ({
  threshold = 100,
  onThresholdCrossed,
  scrollEnabled = true,
  style,
  contentContainerStyle,
  children
}: ForceScrollDownViewProps) => {
  const view = useRef<ScrollView>(null);
  const [viewHeight, setViewHeight] = useState<number>();
  const [contentHeight, setContentHeight] = useState<number>();
  const [isCrossed, setIsCrossed] = useState(false);
  const [isButtonWanted, setIsButtonWanted] = useState(true);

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
  const needsScrolling =
    viewHeight !== undefined &&
    contentHeight !== undefined &&
    viewHeight + threshold < contentHeight;
  return (
    <>
      <ScrollView
        ref={view}
        testID="ScrollView"
        scrollEnabled={scrollEnabled}
        scrollIndicatorInsets={{ right: 1 }}
        scrollEventThrottle={400}
        onScroll={onScroll}
        onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setContentHeight(height)}
        style={style}
        contentContainerStyle={contentContainerStyle}
      >
        {children}
      </ScrollView>
      <View style={styles.button}>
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
  button: {
    position: "absolute",
    right: ZelvoVisualCostants.scrollDownButtonRight,
    bottom: ZelvoVisualCostants.scrollDownButtonBottom,
    zIndex: 10,
    pointerEvents: "box-none"
  }
});
