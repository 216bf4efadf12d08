import { ZelvoToast } from "@/design/toasts";
import type { NoCode } from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useOnceInFront } from "@/ui/hooks/useWhenInFront";

const failures = {
  notFound: "bonus.dod.merchantDetail.discount.failure.notFound",
  refused: "bonus.dod.merchantDetail.discount.failure.refused"
} as const satisfies Record<NoCode, string>;

/** What has become of the request for a code shows when the citizen is in front of the screen that asked. */
export const useCodeRequest = () => {
  const { navigate } = useZelvoNavigation();
  const onceInFront = useOnceInFront();
  return {
    onSuccess: () => onceInFront(() => navigate(DOD_ROUTES.DETAILS.MERCHANTS.DISCOUNT_CODE)),
    onError: (reason?: NoCode) =>
      onceInFront(() => ZelvoToast.error(I18n.t(reason ? failures[reason] : "global.genericError")))
  };
};
