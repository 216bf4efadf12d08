/*
 * Draws a row with the title on the left and up to three icon buttons on the right, below a top
 * padding that is animated. Props that aren't named here are gathered in actions and go to
 * HeaderButtons as one union, so type and its actions have to arrive together. useReadFrom gets
 * the title's View, not the whole header, and leads the screen reader there.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { H3 } from "@/design/Text";
import { type HeaderActions, HeaderButtons, useReadFrom, useTopSpacing } from "./parts";

export type HeaderFirstLevelProps = HeaderActions & {
  title: string;
  backgroundColor?: "light" | "dark";
  ignoreSafeAreaMargin?: boolean;
  testID?: string;
};

/** The longest title, "Nachrichten", then keeps its distance from three icons on the narrowest phone. */
const MOST_ENLARGED = 1.2;

/** Of the screens behind the tabs. */
export const HeaderFirstLevel = ({
  title,
  backgroundColor = "light",
  ignoreSafeAreaMargin = false,
  testID,
  ...actions
}: HeaderFirstLevelProps) => {
  const theme = useZelvoTheme();
  // Dark takes fixed colours, bluegrey below white; light asks the theme for both.
  const isDark = backgroundColor === "dark";
  const topSpacing = useTopSpacing(ignoreSafeAreaMargin);
  // The value is read inside the style, so the padding follows the timing without another render.
  const padding = useAnimatedStyle(() => ({ paddingTop: topSpacing.value }));
  const titleRef = useRef<View>(null);
  useReadFrom(titleRef, title);
  return (
    <Animated.View
      testID={testID}
      style={[
        padding,
        { backgroundColor: ZelvoColors[isDark ? "bluegrey" : theme["appBackground-primary"]] }
      ]}
    >
      <View style={styles.row}>
        <View ref={titleRef} accessible accessibilityRole="header" style={styles.title}>
          <H3
            numberOfLines={1}
            maxFontSizeMultiplier={MOST_ENLARGED}
            color={isDark ? "white" : theme["textBody-default"]}
          >
            {title}
          </H3>
        </View>
        <View style={styles.actions}>
          <HeaderButtons header={actions} color={isDark ? "contrast" : "primary"} />
        </View>
      </View>
    </Animated.View>
  );
};

/**
 * The title may shrink and the actions may not: a long title is cut off instead of pushing buttons
 * out.
 */
const styles = StyleSheet.create({
  row: {
    height: ZelvoVisualCostants.headerHeight,
    width: "100%",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8
  },
  title: { flexShrink: 1 },
  actions: { flexDirection: "row", flexShrink: 0 }
});
