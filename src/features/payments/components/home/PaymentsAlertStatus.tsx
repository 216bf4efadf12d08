import { FadeIn, FadeOut } from "react-native-reanimated";
import { Alert } from "@/design/Alert";
import { I18n } from "@/i18n/engine";
import { Moving } from "@/platform/Moving";
import { useSectionStatus } from "@/ui/SectionStatus";

const DURATION = 200;

/** What the backends have to say of the payments. */
export const PaymentsAlertStatus = () => {
  const { isVisible, message, variant, moreInfo } = useSectionStatus("payments");
  return (
    isVisible && (
      <Moving entering={FadeIn.duration(DURATION)} exiting={FadeOut.duration(DURATION)}>
        <Alert
          content={message}
          variant={variant}
          action={moreInfo ? I18n.t("features.payments.remoteAlert.cta") : undefined}
          onPress={moreInfo ? moreInfo.onPress : undefined}
        />
      </Moving>
    )
  );
};
