import { unsupportedDeviceLearnMoreUrl } from "@/app/config";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The phone can't keep the key that a session needs. */
export const UnsupportedDeviceScreen = () => {
  useAvoidHardwareBackButton();
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t("unsupportedDevice.title")}
      subtitle={I18n.t("unsupportedDevice.subtitle")}
      secondaryAction={{
        label: I18n.t("unsupportedDevice.cta.faq"),
        onPress: () => openWebUrl(unsupportedDeviceLearnMoreUrl)
      }}
    />
  );
};
