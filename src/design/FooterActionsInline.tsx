import { StyleSheet, View } from "react-native";
import {
  ButtonOutline,
  type ButtonOutlineProps,
  ButtonSolid,
  type ButtonSolidProps
} from "./Button";
import { ZelvoColors } from "./colors";
import { ZelvoSpacing, ZelvoStyles, ZelvoVisualCostants } from "./constants";
import { useIsDark, useZelvoTheme } from "./contexts";
import {
  type FooterActionsInlineMeasurements,
  useBottomMargins,
  useFooterReport
} from "./footerMeasurements";
import { HSpacer } from "./Spacers";
import { useFreeOfToasts } from "./toastPlace";

interface FooterActionsInlineProps {
  startAction: ButtonOutlineProps;
  endAction: ButtonSolidProps;
  fixed?: boolean;
  excludeSafeAreaMargins?: boolean;
  onMeasure?: (measurements: FooterActionsInlineMeasurements) => void;
  testID?: string;
}

/** Two actions side by side. */
export const FooterActionsInline = ({
  startAction,
  endAction,
  fixed = true,
  excludeSafeAreaMargins = false,
  onMeasure,
  testID
}: FooterActionsInlineProps) => {
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  const { bottomMargin } = useBottomMargins(false, excludeSafeAreaMargins);
  const { onLayout } = useFooterReport(bottomMargin, ({ safeBottomAreaHeight }) =>
    onMeasure?.({ safeBottomAreaHeight })
  );
  return (
    <View
      ref={useFreeOfToasts()}
      testID={testID}
      style={[
        styles.block,
        { paddingBottom: bottomMargin },
        fixed
          ? { ...styles.fixed, backgroundColor: ZelvoColors[theme["appBackground-primary"]] }
          : styles.inFlow,
        (fixed || !isDark) && styles.shadow,
        isDark && { borderTopWidth: 1, borderTopColor: ZelvoColors[theme["divider-bottomBar"]] }
      ]}
    >
      <View style={[styles.actions, fixed && styles.fixedActions]} onLayout={onLayout}>
        <View style={ZelvoStyles.row}>
          <View style={[ZelvoStyles.flex, ZelvoStyles.row]}>
            <ButtonOutline fullWidth fillsRow {...startAction} />
          </View>
          <HSpacer size={16} />
          <View style={[ZelvoStyles.flex, ZelvoStyles.row]}>
            <ButtonSolid fullWidth fillsRow {...endAction} />
          </View>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { width: "100%" },
  fixed: { position: "absolute", bottom: 0 },
  inFlow: { marginTop: ZelvoSpacing.screenEndMargin },
  shadow: {
    shadowColor: ZelvoColors.black,
    shadowOffset: { width: 0, height: -4 },
    shadowOpacity: 0.1,
    shadowRadius: 32,
    elevation: 10
  },
  actions: {
    width: "100%",
    flexShrink: 0,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    pointerEvents: "box-none"
  },
  fixedActions: { paddingTop: 16 }
});
