import Animated, { FadeIn, FadeOut, LinearTransition } from "react-native-reanimated";
import { Alert } from "@/design/Alert";
import { I18n } from "@/i18n/engine";
import { useSectionStatus } from "@/ui/SectionStatus";

const DURATION = 200;

/** What the backends have to say of the payments. */
export const PaymentsAlertStatus = () => {
  const { isVisible, message, variant, moreInfo } = useSectionStatus("payments");
  return (
    isVisible && (
      <Animated.View
        entering={FadeIn.duration(DURATION)}
        exiting={FadeOut.duration(DURATION)}
        layout={LinearTransition.duration(DURATION)}
      >
        <Alert
          content={message}
          variant={variant}
          action={moreInfo ? I18n.t("features.payments.remoteAlert.cta") : undefined}
          onPress={moreInfo ? moreInfo.onPress : undefined}
        />
      </Animated.View>
    )
  );
};
