/** A screen's content, with its actions floating over the end. */
import { useNavigation } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import {
  isValidElement,
  type PropsWithChildren,
  type ReactElement,
  useLayoutEffect,
  useRef,
  useState
} from "react";
import {
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle
} from "react-native";
import Animated, {
  type AnimatedRef,
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import {
  ButtonOutline,
  type ButtonOutlineProps,
  ButtonSolid,
  type ButtonSolidProps
} from "@/design/Button";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoSpacing, ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { type FooterActionsContent, StackedActions } from "@/design/FooterActions";
import { FooterStrip } from "@/design/FooterStrip";
import { fadeTo } from "@/design/fade";
import { useBottomMargins, useLowerEdge } from "@/design/footerMeasurements";
import { HeaderSecondLevel, type HeaderSecondLevelProps } from "@/design/headers/HeaderSecondLevel";
import { VSpacer } from "@/design/Spacers";
import { RefreshControl } from "@/platform/RefreshControl";

export type ZelvoScrollViewActions = FooterActionsContent;

type ZelvoScrollViewProps = PropsWithChildren<{
  /** an element where a screen has other actions than buttons alone */
  actions?: ZelvoScrollViewActions | ReactElement;
  /** becomes the screen's header */
  headerConfig?: HeaderSecondLevelProps;
  /** scrolling comes to rest here or at the top; the header is solid from here on */
  snapOffset?: number;
  excludeSafeAreaMargins?: boolean;
  excludeEndContentMargin?: boolean;
  includeContentMargins?: boolean;
  animatedRef?: AnimatedRef<Animated.ScrollView>;
  debugMode?: boolean;
  centerContent?: boolean;
  refreshControlProps?: RefreshControlProps;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}>;

/** the footer's height beyond its buttons */
const GRADIENT_SAFE_AREA = 96;
const CONTENT_END_MARGIN = 32;
/** the part of the way from which on the fade gives way */
const gradientOpacityScrollTrigger = 0.85;
const SOLID_PART = 0.85;

const useScrollPosition = () => {
  const scrollPositionAbsolute = useSharedValue(0);
  const scrollPositionPercentage = useSharedValue(0);
  const way = useSharedValue(0);
  const heights = useRef({ content: 0, view: 0 });
  const onScroll = useAnimatedScrollHandler(({ contentOffset, contentSize, layoutMeasurement }) => {
    scrollPositionAbsolute.set(contentOffset.y);
    scrollPositionPercentage.set(
      scrolledPart(contentOffset.y, contentSize.height - layoutMeasurement.height)
    );
  });
  /** content that fits, or that grows, changes the part without any scrolling */
  const measure = (height: Partial<typeof heights.current>) => {
    Object.assign(heights.current, height);
    const { content, view } = heights.current;
    if (content > 0 && view > 0) {
      way.set(content - view);
      scrollPositionPercentage.set(scrolledPart(scrollPositionAbsolute.get(), content - view));
    }
  };
  return { scrollPositionAbsolute, scrollPositionPercentage, way, onScroll, measure };
};

/** Of content that fits, all has been seen. */
const scrolledPart = (offset: number, way: number) => {
  "worklet";
  return way > 0 ? offset / way : 1;
};

export const ZelvoScrollView = ({
  actions,
  headerConfig,
  snapOffset = 0,
  excludeSafeAreaMargins = false,
  excludeEndContentMargin = false,
  includeContentMargins = true,
  animatedRef,
  debugMode = false,
  centerContent = false,
  refreshControlProps,
  contentContainerStyle,
  testID,
  children
}: ZelvoScrollViewProps) => {
  const theme = useZelvoTheme();
  const background = ZelvoColors[theme["appBackground-primary"]];
  const { bottomMargin } = useBottomMargins(false, excludeSafeAreaMargins);
  const [actionsHeight, setActionsHeight] = useState(0);
  const footerHeight = bottomMargin + actionsHeight + GRADIENT_SAFE_AREA;
  const solidHeight = SOLID_PART * (bottomMargin + actionsHeight);

  const { scrollPositionAbsolute, scrollPositionPercentage, way, onScroll, measure } =
    useScrollPosition();
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(
      scrollPositionPercentage.value,
      [0, gradientOpacityScrollTrigger, 1],
      [1, 1, 0],
      Extrapolation.CLAMP
    )
  }));

  const navigation = useNavigation();
  const isHeaderTransparent = headerConfig?.transparent;
  // content that ends before `snapOffset` would stay readable through the header
  const headerOffset = useDerivedValue(() => {
    const isShort = isHeaderTransparent && way.value > 0 && way.value < snapOffset;
    return scrollPositionAbsolute.value * (isShort ? snapOffset / way.value : 1);
  });
  const header = headerConfig && (
    <HeaderSecondLevel
      {...headerConfig}
      scrollValues={{ contentOffsetY: headerOffset, triggerOffset: snapOffset }}
    />
  );
  useLayoutEffect(() => {
    if (header) {
      navigation.setOptions({ header: () => header, headerTransparent: isHeaderTransparent });
    }
  }, [navigation, header, isHeaderTransparent]);

  const endMargin = bottomMargin + (actions ? actionsHeight : 0) + CONTENT_END_MARGIN;
  return (
    <>
      <Animated.ScrollView
        ref={animatedRef}
        testID={testID}
        onScroll={onScroll}
        onLayout={({ nativeEvent }) => measure({ view: nativeEvent.layout.height })}
        onContentSizeChange={(_, content) => measure({ content })}
        scrollEventThrottle={8}
        snapToOffsets={[0, snapOffset]}
        snapToEnd={false}
        decelerationRate="normal"
        centerContent={centerContent}
        refreshControl={refreshControlProps && <RefreshControl {...refreshControlProps} />}
        contentContainerStyle={[
          {
            paddingHorizontal: includeContentMargins ? ZelvoVisualCostants.appMarginDefault : 0
          },
          contentContainerStyle,
          centerContent && styles.centred
        ]}
      >
        {children}
        {/* no padding: a browser doesn't report when only that grows, and the fade would stay away */}
        {!excludeEndContentMargin && <View style={{ height: endMargin }} />}
      </Animated.ScrollView>
      {actions && (
        <View
          testID={testID && `${testID}-actions`}
          style={[styles.footer, { height: footerHeight, paddingBottom: bottomMargin }]}
        >
          <View style={[styles.background, debugMode && styles.debug]}>
            <Animated.View
              style={[{ height: footerHeight - solidHeight }, debugMode && styles.debugFade, fade]}
            >
              <LinearGradient style={ZelvoStyles.flex} {...fadeTo(background)} />
            </Animated.View>
            <View style={{ height: solidHeight, backgroundColor: background }} />
          </View>
          <View
            style={styles.actions}
            onLayout={({ nativeEvent }) => setActionsHeight(nativeEvent.layout.height)}
          >
            {isValidElement(actions) ? actions : <StackedActions {...actions} />}
          </View>
        </View>
      )}
    </>
  );
};

/** One or two buttons that close a screen, one below the other. */
export const FooterStackButton = ({
  primaryActionProps,
  secondaryActionProps
}: {
  primaryActionProps: ButtonSolidProps;
  secondaryActionProps?: ButtonOutlineProps;
}) => (
  <FooterTopShadow>
    <ButtonSolid fullWidth {...primaryActionProps} />
    {secondaryActionProps && (
      <>
        <VSpacer size={16} />
        <ButtonOutline fullWidth {...secondaryActionProps} />
      </>
    )}
  </FooterTopShadow>
);

export const FooterTopShadow = ({ children }: PropsWithChildren) => {
  const lowerEdge = useLowerEdge();
  return <FooterStrip paddingBottom={lowerEdge || 16}>{children}</FooterStrip>;
};

/** What a screen without floating actions leaves empty below its content. */
export const useScreenEndMargin = () => {
  const { bottom } = useSafeAreaInsets();
  return {
    screenEndSafeArea: bottom || ZelvoVisualCostants.appMarginDefault,
    screenEndMargin: bottom + ZelvoSpacing.screenEndMargin
  };
};

const styles = StyleSheet.create({
  centred: { flexGrow: 1, alignItems: "stretch", justifyContent: "center" },
  footer: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    justifyContent: "flex-end",
    pointerEvents: "box-none"
  },
  background: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  debug: { backgroundColor: hexToRgba(ZelvoColors["error-500"], 0.15) },
  debugFade: {
    borderTopWidth: 1,
    borderTopColor: ZelvoColors["error-500"],
    backgroundColor: hexToRgba(ZelvoColors["error-500"], 0.4)
  },
  actions: {
    width: "100%",
    flexShrink: 0,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    pointerEvents: "box-none"
  }
});
