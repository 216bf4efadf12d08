import { useEffect, useEffectEvent } from "react";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/** Tells of each failure, unless the citizen has gone on to something else. */
export const useFailureToast = (hasFailed: boolean) => {
  const isInFront = useIsInFront();
  const onFailure = useEffectEvent(() => {
    if (isInFront) {
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  });
  useEffect(() => {
    if (hasFailed) {
      onFailure();
    }
  }, [hasFailed]);
};
