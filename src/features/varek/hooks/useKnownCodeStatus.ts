import { useState } from "react";
import * as pot from "@/core/pot";
import { ZelvoToast } from "@/design/toasts";
import { isVarekCodeSeenSelector, varekCodeStatusSelector } from "@/features/varek/store/code";
import { varekGetCodeStatus } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/**
 * `act` runs once it is known whether the citizen has a code, and has seen it. Until they have one, the backend is
 * asked each time: it may have been made on another phone.
 */
export const useKnownCodeStatus = (act: (hasCode: boolean) => void) => {
  const dispatch = useZelvoDispatch();
  const status = useZelvoSelector(varekCodeStatusSelector);
  // an answer needn't say that there is none
  const hasCode = pot.getOrElse(status, false);
  const isSeen = useZelvoSelector(isVarekCodeSeenSelector);
  const [isAwaited, setAwaited] = useState(false);

  useWhenInFront(isAwaited && !pot.isLoading(status), () => {
    setAwaited(false);
    if (pot.isError(status) && !hasCode) {
      ZelvoToast.error(
        I18n.t("varek.initiative.discountDetails.VarekCode.failureScreen.header.GENERIC")
      );
    } else {
      act(hasCode && isSeen);
    }
  });
  return {
    isAwaited,
    start: () => {
      // what was told of the last attempt
      ZelvoToast.hideAll();
      if (!hasCode && !pot.isLoading(status)) {
        dispatch(varekGetCodeStatus.request());
      }
      setAwaited(true);
    }
  };
};
