import { useEffect, useState } from "react";
import { ZelvoToast } from "@/design/toasts";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/** What has become of the request for a code shows when the citizen is in front of the screen that asked. */
export const useCodeRequest = () => {
  const { navigate } = useZelvoNavigation();
  const isInFront = useIsInFront();
  const [outcome, setOutcome] = useState<"code" | "failure">();
  useEffect(() => {
    if (!outcome || !isInFront) {
      return;
    }
    setOutcome(undefined);
    if (outcome === "code") {
      navigate(DOD_ROUTES.DETAILS.MERCHANTS.DISCOUNT_CODE);
    } else {
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  }, [outcome, isInFront, navigate]);
  return { onSuccess: () => setOutcome("code"), onError: () => setOutcome("failure") };
};
