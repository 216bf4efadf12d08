/** The actions that close a screen, one below the other. */
import { StyleSheet, View, type ViewStyle } from "react-native";
import Animated, { type AnimatedStyle } from "react-native-reanimated";
import { Text } from "@/platform/Text";
import {
  ButtonLink,
  type ButtonLinkProps,
  ButtonOutline,
  type ButtonOutlineProps,
  ButtonSolid,
  type ButtonSolidProps
} from "./Button";
import { hexToRgba, ZelvoColors } from "./colors";
import {
  buttonSolidHeight,
  buttonSolidLegacyHeight,
  ZelvoSpacing,
  ZelvoVisualCostants
} from "./constants";
import { useZelvoExperimentalDesign, useZelvoTheme } from "./contexts";
import {
  type FooterActionsMeasurements,
  useBottomMargins,
  useFooterReport
} from "./footerMeasurements";
import { VSpacer } from "./Spacers";

export type FooterActionsContent =
  | { readonly type: "SingleButton"; readonly primary?: ButtonSolidProps }
  | {
      readonly type: "TwoButtons";
      readonly primary?: ButtonSolidProps;
      readonly secondary?: ButtonLinkProps;
    }
  | {
      readonly type: "ThreeButtons";
      readonly primary?: ButtonSolidProps;
      readonly secondary?: ButtonOutlineProps;
      readonly tertiary?: ButtonLinkProps;
    };

interface FooterActionsProps {
  actions?: FooterActionsContent;
  /** over the end of the content; otherwise after it */
  fixed?: boolean;
  transparent?: boolean;
  excludeSafeAreaMargins?: boolean;
  animatedStyles?: {
    mainBlock?: AnimatedStyle<ViewStyle>;
    background?: AnimatedStyle<ViewStyle>;
  };
  onMeasure?: (measurements: FooterActionsMeasurements) => void;
  testID?: string;
  /** tints the block and prints its height */
  debugMode?: boolean;
}

export const FooterActions = ({
  actions,
  fixed = true,
  transparent = false,
  excludeSafeAreaMargins = false,
  animatedStyles,
  onMeasure,
  testID,
  debugMode = false
}: FooterActionsProps) => {
  const theme = useZelvoTheme();
  const { isExperimental } = useZelvoExperimentalDesign();
  const { bottomMargin } = useBottomMargins(false, excludeSafeAreaMargins);
  const { height, onLayout } = useFooterReport(bottomMargin, onMeasure);
  const buttonHeight = isExperimental ? buttonSolidHeight : buttonSolidLegacyHeight;
  const ground = ZelvoColors[theme["appBackground-primary"]];
  return (
    <Animated.View
      testID={testID}
      style={[
        styles.block,
        { paddingBottom: bottomMargin },
        fixed ? styles.fixed : styles.inFlow,
        debugMode && styles.debug,
        animatedStyles?.mainBlock
      ]}
    >
      <Animated.View
        style={[
          styles.background,
          fixed && {
            ...styles.fixedBackground,
            // begins behind the middle of the first button
            height: bottomMargin + height - buttonHeight / 2,
            ...(!transparent && {
              backgroundColor: ground,
              // text fades out above the button, where it would be cut, from one side to the other
              boxShadow: `0px 0px 12px ${buttonHeight / 2 + 12}px ${ground}`
            })
          },
          animatedStyles?.background
        ]}
      />
      <View style={styles.actions} onLayout={onLayout}>
        {debugMode && <Text style={styles.debugText}>{`Height: ${height}`}</Text>}
        {actions && <StackedActions {...actions} />}
      </View>
    </Animated.View>
  );
};

export const StackedActions = (actions: FooterActionsContent) => {
  const hasSecondary = "secondary" in actions && actions.secondary !== undefined;
  const { extraBottomMargin } = useBottomMargins(hasSecondary);
  return (
    <>
      {actions.primary && <ButtonSolid fullWidth {...actions.primary} />}
      {actions.type === "TwoButtons" && actions.secondary && (
        <CentredLink {...actions.secondary} bottom={extraBottomMargin} />
      )}
      {actions.type === "ThreeButtons" && actions.secondary && (
        <>
          <VSpacer size={16} />
          <ButtonOutline fullWidth color="primary" {...actions.secondary} />
        </>
      )}
      {actions.type === "ThreeButtons" && actions.tertiary && (
        <CentredLink {...actions.tertiary} bottom={extraBottomMargin} />
      )}
    </>
  );
};

const CentredLink = ({ bottom, ...link }: ButtonLinkProps & { bottom: number }) => (
  <View style={{ alignSelf: "center", marginBottom: bottom }}>
    <VSpacer size={16} />
    <ButtonLink color="primary" {...link} />
  </View>
);

const styles = StyleSheet.create({
  block: { width: "100%", pointerEvents: "box-none" },
  fixed: { position: "absolute", bottom: 0 },
  inFlow: { marginTop: ZelvoSpacing.screenEndMargin },
  background: { pointerEvents: "none" },
  fixedBackground: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    shadowColor: ZelvoColors.black,
    shadowOffset: { width: 0, height: -4 },
    shadowOpacity: 0.1,
    shadowRadius: 32
  },
  actions: {
    width: "100%",
    flexShrink: 0,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    pointerEvents: "box-none"
  },
  debug: { backgroundColor: hexToRgba(ZelvoColors["error-500"], 0.15) },
  debugText: {
    position: "absolute",
    right: 8,
    top: -16,
    fontSize: 9,
    color: ZelvoColors.black,
    opacity: 0.75
  }
});
