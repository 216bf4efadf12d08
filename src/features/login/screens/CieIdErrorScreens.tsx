import { cieIdStoreUrl, cieIdTestStoreUrl } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import { useNavigateToLoginMethod } from "@/features/login/hooks/useNavigateToLoginMethod";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const CieIdErrorScreen = () => {
  useAvoidHardwareBackButton();
  const { popToTop } = useZelvoNavigation();
  const { isCieSupported, navigateToCiePinInsertion, navigateToIdpSelection } =
    useNavigateToLoginMethod();
  const texts = isCieSupported
    ? ("authentication.cie_id.error_screen.cie_pin_supported" as const)
    : ("authentication.cie_id.error_screen.cie_pin_not_supported" as const);
  return (
    <OperationResultScreenContent
      pictogram="help"
      title={I18n.t("authentication.cie_id.error_screen.title")}
      subtitle={I18n.t(`${texts}.description`)}
      action={{
        label: I18n.t(`${texts}.primary_action_label`),
        onPress: isCieSupported ? navigateToCiePinInsertion : navigateToIdpSelection
      }}
      secondaryAction={{
        label: I18n.t("authentication.cie_id.error_screen.secondary_action_label"),
        onPress: popToTop
      }}
    />
  );
};

export const CieIdNotInstalledScreen = () => {
  const { popToTop } = useZelvoNavigation();
  const { isUat } = useScreenParams(ROUTES.CIE_NOT_INSTALLED);
  const storePage = isUat && os.isAndroid ? cieIdTestStoreUrl : cieIdStoreUrl;
  return (
    <OperationResultScreenContent
      pictogram="attention"
      title={I18n.t("authentication.cie_id.cie_not_installed.title")}
      subtitle={I18n.t("authentication.cie_id.cie_not_installed.description")}
      action={{
        label: I18n.t("authentication.cie_id.cie_not_installed.primary_action_label"),
        onPress: () => void links.open(storePage).catch(() => undefined)
      }}
      secondaryAction={{
        label: I18n.t("global.buttons.close"),
        onPress: popToTop
      }}
    />
  );
};
