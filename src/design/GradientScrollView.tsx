/** Long content under a fade, with the actions at its foot. */
import { LinearGradient } from "expo-linear-gradient";
import { type PropsWithChildren, useState } from "react";
import { StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import Animated, {
  type AnimatedStyle,
  Easing,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming
} from "react-native-reanimated";
import { ButtonLink, type ButtonLinkProps, ButtonSolid, type ButtonSolidProps } from "./Button";
import { hexToRgba, ZelvoColors } from "./colors";
import { buttonSolidHeight, ZelvoVisualCostants } from "./constants";
import { useZelvoTheme, useZelvoThemeContext } from "./contexts";
import { fadeTo } from "./fade";
import { useBottomMargins } from "./footerMeasurements";
import { VSpacer } from "./Spacers";
import { ZelvoThemeDark, ZelvoThemeLight } from "./themes";

interface GradientDimensions {
  readonly bottomMargin: number;
  /** under the link */
  readonly extraBottomMargin: number;
  readonly gradientAreaHeight: number;
  readonly spaceBetweenActions: number;
  /** of the band at the very bottom, which never fades */
  readonly safeBackgroundHeight: number;
}

interface Actions {
  primaryActionProps?: ButtonSolidProps;
  secondaryActionProps?: ButtonLinkProps;
}

interface GradientBottomActionsProps extends Actions {
  dimensions: GradientDimensions;
  transitionAnimStyle?: AnimatedStyle<ViewStyle>;
  debugMode?: boolean;
  onActionsLayout?: ViewProps["onLayout"];
  testID?: string;
}

const fades = {
  light: fadeTo(ZelvoColors[ZelvoThemeLight["appBackground-primary"]]),
  dark: fadeTo(ZelvoColors[ZelvoThemeDark["appBackground-primary"]])
};

export const GradientBottomActions = ({
  primaryActionProps,
  secondaryActionProps,
  dimensions,
  transitionAnimStyle,
  debugMode = false,
  onActionsLayout,
  testID
}: GradientBottomActionsProps) => {
  const fade = fades[useZelvoThemeContext().themeType];
  const backgroundColor = ZelvoColors[useZelvoTheme()["appBackground-primary"]];
  return (
    <View
      testID={testID}
      style={[
        styles.block,
        { height: dimensions.gradientAreaHeight, paddingBottom: dimensions.bottomMargin }
      ]}
    >
      <Animated.View style={[styles.gradient, debugMode && styles.debug, transitionAnimStyle]}>
        <LinearGradient {...fade} style={{ height: 0.55 * dimensions.gradientAreaHeight }} />
        <View
          style={{
            height: 0.45 * dimensions.gradientAreaHeight,
            backgroundColor
          }}
        />
      </Animated.View>
      <View style={[styles.band, { height: dimensions.safeBackgroundHeight, backgroundColor }]} />
      <View style={styles.actions} onLayout={onActionsLayout}>
        {primaryActionProps && <ButtonSolid fullWidth {...primaryActionProps} />}
        {secondaryActionProps && (
          <View style={[styles.link, { marginBottom: dimensions.extraBottomMargin }]}>
            <VSpacer size={dimensions.spaceBetweenActions} />
            <ButtonLink {...secondaryActionProps} />
          </View>
        )}
      </View>
    </View>
  );
};

type GradientScrollViewProps = PropsWithChildren<
  Actions & { excludeSafeAreaMargins?: boolean; debugMode?: boolean; testID?: string }
>;

/** the height that the fade adds above the buttons */
export const gradientSafeArea = 96;
const SPACE_BETWEEN_ACTIONS = 24;
const LINK_HEIGHT = 20;
const CONTENT_END_MARGIN = 32;

export const GradientScrollView = ({
  primaryActionProps,
  secondaryActionProps,
  excludeSafeAreaMargins = false,
  debugMode = false,
  testID,
  children
}: GradientScrollViewProps) => {
  const { bottomMargin, extraBottomMargin } = useBottomMargins(
    secondaryActionProps !== undefined,
    excludeSafeAreaMargins
  );
  const [measuredHeight, setMeasuredHeight] = useState(0);
  const usualHeight =
    primaryActionProps && secondaryActionProps
      ? buttonSolidHeight + SPACE_BETWEEN_ACTIONS + LINK_HEIGHT + extraBottomMargin
      : buttonSolidHeight;
  // large texts take more than one line
  const actionHeight = Math.max(usualHeight, measuredHeight);
  const opacity = useSharedValue(1);
  const onScroll = useAnimatedScrollHandler(({ layoutMeasurement, contentOffset, contentSize }) => {
    const isEnd =
      Math.floor(layoutMeasurement.height + contentOffset.y) >= Math.floor(contentSize.height);
    opacity.set(isEnd ? 0 : 1);
  });
  const transitionAnimStyle = useAnimatedStyle(() => ({
    opacity: withTiming(opacity.value, { duration: 200, easing: Easing.ease })
  }));
  return (
    <>
      <Animated.ScrollView
        testID={testID}
        onScroll={onScroll}
        scrollEventThrottle={16}
        scrollIndicatorInsets={{ right: 1 }}
        contentContainerStyle={{
          paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
          paddingBottom: bottomMargin + actionHeight + CONTENT_END_MARGIN
        }}
      >
        {children}
      </Animated.ScrollView>
      <GradientBottomActions
        primaryActionProps={primaryActionProps}
        secondaryActionProps={secondaryActionProps}
        debugMode={debugMode}
        transitionAnimStyle={transitionAnimStyle}
        onActionsLayout={({ nativeEvent }) => setMeasuredHeight(nativeEvent.layout.height)}
        dimensions={{
          bottomMargin,
          extraBottomMargin,
          gradientAreaHeight: bottomMargin + actionHeight + gradientSafeArea,
          spaceBetweenActions: SPACE_BETWEEN_ACTIONS,
          safeBackgroundHeight:
            bottomMargin + (secondaryActionProps ? actionHeight - buttonSolidHeight : 0)
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  block: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    justifyContent: "flex-end",
    pointerEvents: "box-none"
  },
  gradient: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  debug: {
    borderTopWidth: 1,
    borderTopColor: ZelvoColors["error-500"],
    backgroundColor: hexToRgba(ZelvoColors["error-500"], 0.5)
  },
  band: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    pointerEvents: "none"
  },
  actions: {
    width: "100%",
    flexShrink: 0,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    pointerEvents: "box-none"
  },
  link: { alignSelf: "center" }
});
