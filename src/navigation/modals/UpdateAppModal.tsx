import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import Animated, { Easing, SlideInUp, SlideOutUp } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { ToastNotification } from "@/design/Toast";
import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import { trackForcedUpdateScreen, trackUpdateAppButton } from "@/navigation/service/analytics";
import { screenReader } from "@/platform/screenReader";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { Dismissable } from "./Dismissable";

const ERROR_SHOWN_MS = 5000;
const easing = Easing.inOut(Easing.exp);

/** This version no longer works with the backends. */
export const UpdateAppModal = () => {
  const { top } = useSafeAreaInsets();
  const [hasFailed, setHasFailed] = useState(false);
  const errorText = I18n.t("msgErrorUpdateApp");
  useEffect(trackForcedUpdateScreen, []);
  useEffect(() => {
    if (!hasFailed) {
      return undefined;
    }
    screenReader.announce(errorText);
    const timer = setTimeout(() => setHasFailed(false), ERROR_SHOWN_MS);
    return () => clearTimeout(timer);
  }, [hasFailed, errorText]);
  const label = I18n.t("btnUpdateApp");
  return (
    <>
      <OperationResultScreenContent
        pictogram="updateOS"
        title={I18n.t("titleUpdateApp")}
        subtitle={I18n.t("messageUpdateApp")}
        action={{
          label,
          accessibilityLabel: label,
          onPress: () => {
            trackUpdateAppButton();
            openAppStoreUrl(() => setHasFailed(true));
          }
        }}
      />
      {hasFailed && (
        <Animated.View
          entering={SlideInUp.duration(300).easing(easing)}
          exiting={SlideOutUp.duration(300).easing(easing)}
          style={[styles.toast, { top }]}
        >
          <Dismissable onDismiss={() => setHasFailed(false)}>
            <ToastNotification message={errorText} icon="errorFilled" variant="error" />
          </Dismissable>
        </Animated.View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  toast: {
    position: "absolute",
    left: ZelvoVisualCostants.appMarginDefault,
    right: ZelvoVisualCostants.appMarginDefault,
    zIndex: 1000
  }
});
