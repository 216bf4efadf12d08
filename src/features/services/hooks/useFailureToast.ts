import { useEffect, useEffectEvent } from "react";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/** Tells of each failure, unless the citizen has gone on to something else. */
export const useFailureToast = (hasFailed: boolean) => {
  const isInFront = useIsInFront();
  const onFailure = useEffectEvent(() => {
    // whoever just reads of a failure needn't read of what followed from it
    const isToldAlready = shownToasts.get().some(({ variant }) => variant === "error");
    if (isInFront && !isToldAlready) {
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  });
  useEffect(() => {
    if (hasFailed) {
      onFailure();
    }
  }, [hasFailed]);
};
