import { useEffect, useEffectEvent } from "react";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/** Tells of each failure, unless the citizen has gone on to something else. */
export const useFailureToast = (hasFailed: boolean) => {
  const isInFront = useIsInFront();
  const onFailure = useEffectEvent(() => {
    const words = I18n.t("global.genericError");
    // whoever just reads of another failure needn't read of what followed from it
    const isToldAlready = shownToasts
      .get()
      .some(({ variant, message }) => variant === "error" && message !== words);
    if (isInFront && !isToldAlready) {
      ZelvoToast.error(words);
    }
  });
  useEffect(() => {
    if (hasFailed) {
      onFailure();
    }
  }, [hasFailed]);
};
