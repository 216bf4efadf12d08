/*
 * Draws a header whose ground, lower border and title fade in together as the content scrolls.
 * useTransition turns the scroll position into one progress from 0 to 1, and the animated styles
 * read that value, so they can't drift apart. The back button or a spacer stands on the left, the
 * actions or a spacer on the right. What the screen reader finds is decided apart from what is
 * drawn, by hasTitle.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  type AnimatedRef,
  clamp,
  type DerivedValue,
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  useScrollOffset,
  withSpring
} from "react-native-reanimated";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { iconBtnSizeSmall, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { ZelvoSpringValues } from "@/design/motion";
import { HSpacer } from "@/design/Spacers";
import { ControlText } from "@/design/Text";
import { BackButton } from "./BackButton";
import { type HeaderActions, HeaderButtons, useReadFrom, useTopSpacing } from "./parts";

/**
 * A plain component can't take the animated opacity of shownTitle.
 */
const AnimatedControlText = Animated.createAnimatedComponent(ControlText);

interface ScrollValues {
  readonly contentOffsetY: DerivedValue<number>;
  /** where the header is solid; 0 as long as the screen doesn't know */
  readonly triggerOffset: number;
}

export type HeaderSecondLevelProps = HeaderActions & {
  /** may be blank */
  title: string;
  /** the content begins with the same title: one of them is enough for a reader */
  isTitleInContent?: boolean;
  /**
   * Without it a spacer of 32 holds the button's place.
   */
  goBack?: () => void;
  backAccessibilityLabel?: string;
  backTestID?: string;
  variant?: "neutral" | "contrast";
  /** "#" and six hexadecimal digits */
  backgroundColor?: string;
  /**
   * Shows while the progress is below 1, so it needs one of the two transitions.
   */
  transparent?: boolean;
  ignoreSafeAreaMargin?: boolean;
  /** the header fills with the way that the content has gone … */
  scrollValues?: ScrollValues;
  /** … or as soon as it has moved at all */
  enableDiscreteTransition?: boolean;
  /**
   * The scroll view watched for the discrete transition; scrollValues bring their own offset.
   */
  animatedRef?: AnimatedRef<Animated.ScrollView>;
  testID?: string;
};

/** From 0 (transparent) to 1 (solid); nothing when the header never changes. */
const useTransition = ({
  scrollValues,
  enableDiscreteTransition,
  animatedRef
}: Pick<HeaderSecondLevelProps, "scrollValues" | "enableDiscreteTransition" | "animatedRef">) => {
  // Hooks have to run in each render, so without a ref this one gets null.
  const offset = useScrollOffset(animatedRef ?? null);
  return useDerivedValue(() => {
    // Comes first, so it wins over scrollValues when both are given.
    if (enableDiscreteTransition) {
      return withSpring(offset.value > 0 ? 1 : 0, ZelvoSpringValues.header);
    }
    if (!scrollValues) {
      return 1;
    }
    // With a triggerOffset of 120, an offset of 30 gives 0.25, 200 gives 1 and a pull to -20 gives
    // 0. A triggerOffset of 0 would divide by zero, so there the header turns solid at once.
    const { contentOffsetY, triggerOffset } = scrollValues;
    return triggerOffset > 0
      ? clamp(contentOffsetY.value / triggerOffset, 0, 1)
      : Number(contentOffsetY.value > 0);
  });
};

/** Of the screens that one goes back from. */
export const HeaderSecondLevel = ({
  title,
  isTitleInContent = false,
  goBack,
  backAccessibilityLabel = "",
  backTestID,
  variant = "neutral",
  backgroundColor,
  transparent = false,
  ignoreSafeAreaMargin = false,
  scrollValues,
  enableDiscreteTransition = false,
  animatedRef,
  testID,
  ...actions
}: HeaderSecondLevelProps) => {
  const theme = useZelvoTheme();
  // Governs the reader alone: the text is drawn even when this is false.
  const hasTitle = title.trim() !== "" && !isTitleInContent;
  const titleColor = variant === "neutral" ? theme["textHeading-default"] : "white";

  const isChanging = enableDiscreteTransition || scrollValues !== undefined;
  const progress = useTransition({ scrollValues, enableDiscreteTransition, animatedRef });
  const border = ZelvoColors[theme["cardBorder-default"]];
  const solid = backgroundColor ?? ZelvoColors[theme["appBackground-primary"]];
  // The same colour without opacity, so the fade changes nothing but opacity. Otherwise both ends
  // are equal and just the border and title change.
  const clear = backgroundColor || transparent ? hexToRgba(solid, 0) : solid;
  // With its own backgroundColor the header gets a border that blends in. One that never changes
  // has a transparent border, which still takes up its 1 of height.
  const solidBorder = isChanging ? (backgroundColor ?? border) : "transparent";
  const clearBorder = hexToRgba(backgroundColor ?? border, 0);
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.value, [0, 1], [clear, solid]),
    borderBottomColor: interpolateColor(progress.value, [0, 1], [clearBorder, solidBorder])
  }));
  const shownTitle = useAnimatedStyle(() => ({ opacity: progress.value }));
  const topSpacing = useTopSpacing(ignoreSafeAreaMargin);
  // The space is a margin of the inner row, so the ground of the outer view also fills the strip
  // above it.
  const margin = useAnimatedStyle(() => ({ marginTop: topSpacing.value }));

  const titleRef = useRef<View>(null);
  // False when there is no title to read, and then useReadFrom leaves the reader where it is.
  useReadFrom(titleRef, hasTitle && title);
  return (
    <Animated.View style={[styles.header, background]}>
      <Animated.View testID={testID} style={[styles.row, margin]}>
        {goBack ? (
          <BackButton
            color={variant}
            onPress={goBack}
            accessibilityLabel={backAccessibilityLabel}
            testID={backTestID}
          />
        ) : (
          <HSpacer size={32} />
        )}
        <View
          ref={titleRef}
          accessible={hasTitle}
          aria-hidden={hasTitle ? undefined : true}
          accessibilityLabel={hasTitle ? title : undefined}
          accessibilityRole={hasTitle ? "header" : undefined}
          style={styles.titleBlock}
        >
          <AnimatedControlText
            numberOfLines={1}
            style={[styles.title, { color: ZelvoColors[titleColor] }, shownTitle]}
          >
            {title}
          </AnimatedControlText>
        </View>
        <View style={styles.actions}>
          {actions.type === "base" ? (
            <HSpacer size={iconBtnSizeSmall} />
          ) : (
            <HeaderButtons header={actions} color={variant} />
          )}
        </View>
      </Animated.View>
    </Animated.View>
  );
};

/**
 * The title is centred in what both sides leave over, so more actions on the right move it to the
 * left.
 */
const styles = StyleSheet.create({
  header: { borderBottomWidth: 1 },
  row: {
    height: ZelvoVisualCostants.headerHeight,
    flexGrow: 1,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between"
  },
  titleBlock: { flexGrow: 1, flexShrink: 1, marginHorizontal: 16 },
  title: { fontSize: 14, textAlign: "center" },
  actions: { flexDirection: "row", flexShrink: 0 }
});
