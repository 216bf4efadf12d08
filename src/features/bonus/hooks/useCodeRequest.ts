import { ZelvoToast } from "@/design/toasts";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useOnceInFront } from "@/ui/hooks/useWhenInFront";

/** What has become of the request for a code shows when the citizen is in front of the screen that asked. */
export const useCodeRequest = () => {
  const { navigate } = useZelvoNavigation();
  const onceInFront = useOnceInFront();
  return {
    onSuccess: () => onceInFront(() => navigate(DOD_ROUTES.DETAILS.MERCHANTS.DISCOUNT_CODE)),
    onError: () => onceInFront(() => ZelvoToast.error(I18n.t("global.genericError")))
  };
};
