import { useState } from "react";
import { type LayoutChangeEvent, View } from "react-native";
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue
} from "react-native-reanimated";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { FooterActions } from "@/design/FooterActions";
import { useFooterActionsMeasurements } from "@/design/footerMeasurements";
import { Block, Blocks } from "@/features/designSystem/components/layoutSamples";
import { payOrFollow } from "@/features/designSystem/components/sampleActions";

const useHeight = () => {
  const [height, setHeight] = useState(0);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  return [height, onLayout] as const;
};

/** The footer rests at the bottom until its place in the content has come up to it, which then takes it along. */
export const DSFooterActionsSticky = () => {
  const ground = ZelvoColors[useZelvoTheme()["appBackground-primary"]];
  const { footerActionsMeasurements, handleFooterActionsMeasurements } =
    useFooterActionsMeasurements();
  const footerHeight = footerActionsMeasurements.safeBottomAreaHeight;
  const [visibleHeight, onVisibleLayout] = useHeight();
  const [blocksHeight, onBlocksLayout] = useHeight();
  const actionBlockPlaceholderTopEdge = blocksHeight - visibleHeight + footerHeight;

  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));
  // below 1, not everything is measured yet, or the place is in sight from the start
  const carried = useDerivedValue(() =>
    actionBlockPlaceholderTopEdge < 1
      ? 0
      : Math.max(0, scrollY.value - actionBlockPlaceholderTopEdge + 1)
  );
  const mainBlock = useAnimatedStyle(() => ({ transform: [{ translateY: -carried.value }] }));
  // in the content it needs no background of its own
  const background = useAnimatedStyle(() => ({ opacity: carried.value > 1 ? 0 : 1 }));
  return (
    <View style={ZelvoStyles.flex}>
      <Animated.ScrollView onScroll={onScroll} scrollEventThrottle={8} onLayout={onVisibleLayout}>
        <View onLayout={onBlocksLayout}>
          <Blocks />
        </View>
        <View style={{ height: footerHeight, backgroundColor: ground }} />
        <Block text="Footer" background="success-100" color="black" />
      </Animated.ScrollView>
      <FooterActions
        onMeasure={handleFooterActionsMeasurements}
        actions={payOrFollow}
        animatedStyles={{ mainBlock, background }}
      />
    </View>
  );
};
