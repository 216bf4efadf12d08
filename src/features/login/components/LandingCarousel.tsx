import { type Ref, useRef } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View
} from "react-native";
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue
} from "react-native-reanimated";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { trackCarouselPage } from "@/features/login/analytics";
import { Pressable } from "@/platform/Pressable";

export interface LandingCard {
  readonly id: number;
  readonly pictogramName: ZelvoPictogram;
  readonly title: string;
  readonly content: string;
  readonly accessibilityLabel: string;
  readonly accessibilityHint?: string;
}

/** below it, the larger picture would push the text out of sight */
const LOW_SCREEN = 640;

export const LandingCardComponent = ({
  pictogramName,
  title,
  content,
  accessibilityLabel,
  accessibilityHint,
  ref
}: LandingCard & { ref?: Ref<View> }) => {
  const { width, height } = useWindowDimensions();
  return (
    <ScrollView style={{ width }} contentContainerStyle={styles.card}>
      <View
        ref={ref}
        accessible
        role="heading"
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        style={[ZelvoStyles.horizontalContentPadding, styles.content]}
      >
        <Pictogram name={pictogramName} size={height < LOW_SCREEN ? 80 : 180} />
        <VSpacer size={16} />
        <H3 style={styles.text}>{title}</H3>
        <VSpacer size={16} />
        <Body style={styles.text}>{content}</Body>
        <VSpacer size={16} />
      </View>
    </ScrollView>
  );
};

export const trackCarousel = (page: number, cards: ReadonlyArray<LandingCard>) => {
  if (page > 0 && page < cards.length) {
    trackCarouselPage(page + 1);
  }
};

const TOUCHES_TO_SETTINGS = 3;

const Dot = ({ index, offset }: { index: number; offset: SharedValue<number> }) => {
  const { width } = useWindowDimensions();
  const theme = useZelvoTheme();
  const color = ZelvoColors[theme["interactiveElem-default"]];
  const grey = ZelvoColors[theme["divider-default"]];
  const style = useAnimatedStyle(() => {
    const pages = [(index - 1) * width, index * width, (index + 1) * width];
    return {
      width: interpolate(offset.value, pages, [8, 16, 8], Extrapolation.CLAMP),
      backgroundColor: interpolateColor(offset.value, pages, [grey, color, grey])
    };
  });
  return <Animated.View style={[styles.dot, style]} />;
};

export const CarouselDots = ({
  carouselCards,
  offset,
  dotEasterEggCallback
}: {
  carouselCards: ReadonlyArray<LandingCard>;
  offset: SharedValue<number>;
  dotEasterEggCallback?: () => void;
}) => {
  const touches = useRef(0);
  const onTouch = () => {
    touches.current = (touches.current + 1) % TOUCHES_TO_SETTINGS;
    if (touches.current === 0) {
      dotEasterEggCallback?.();
    }
  };
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onTouch} style={styles.dots}>
      {carouselCards.map(({ id }) => (
        <Dot key={id} index={id} offset={offset} />
      ))}
    </Pressable>
  );
};

export const Carousel = ({
  carouselCards,
  dotEasterEggCallback,
  ref
}: {
  carouselCards: ReadonlyArray<LandingCard>;
  dotEasterEggCallback?: () => void;
  /** of the first card */
  ref?: Ref<View>;
}) => {
  const { width } = useWindowDimensions();
  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.x));
  const onScrollEndDrag = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    trackCarousel(Math.round(nativeEvent.contentOffset.x / width), carouselCards);
  return (
    <>
      <Animated.ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={1}
        onScroll={onScroll}
        onScrollEndDrag={onScrollEndDrag}
        style={styles.pages}
      >
        {carouselCards.map(card => (
          <LandingCardComponent key={card.id} {...card} ref={card.id === 0 ? ref : undefined} />
        ))}
      </Animated.ScrollView>
      <CarouselDots
        carouselCards={carouselCards}
        offset={offset}
        dotEasterEggCallback={dotEasterEggCallback}
      />
      <VSpacer size={24} />
    </>
  );
};

const styles = StyleSheet.create({
  pages: { flex: 1 },
  card: { flexGrow: 1, justifyContent: "center" },
  content: { alignItems: "center" },
  text: { textAlign: "center" },
  dots: { flexDirection: "row", justifyContent: "center", alignSelf: "center", padding: 8 },
  dot: { height: 8, borderRadius: 4, marginHorizontal: 4 }
});
