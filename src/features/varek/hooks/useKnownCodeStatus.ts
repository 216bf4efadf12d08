import { useState } from "react";
import * as pot from "@/core/pot";
import { ZelvoToast } from "@/design/toasts";
import { varekCodeStatusSelector } from "@/features/varek/store/code";
import { varekGetCodeStatus } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** `act` runs once it is known whether the citizen has a code. A status that couldn't be read is read again. */
export const useKnownCodeStatus = (act: (hasCode: boolean) => void) => {
  const dispatch = useZelvoDispatch();
  const status = useZelvoSelector(varekCodeStatusSelector);
  const [isAwaited, setAwaited] = useState(false);

  useWhenInFront(isAwaited && !pot.isLoading(status), () => {
    setAwaited(false);
    if (pot.isNone(status) && pot.isError(status)) {
      ZelvoToast.error(
        I18n.t("varek.initiative.discountDetails.VarekCode.failureScreen.header.GENERIC")
      );
    } else {
      // an answer needn't say that there is none
      act(pot.getOrElse(status, false));
    }
  });
  return {
    isAwaited,
    start: () => {
      // what was told of the last attempt
      ZelvoToast.hideAll();
      if (pot.isNone(status) && !pot.isLoading(status)) {
        dispatch(varekGetCodeStatus.request());
      }
      setAwaited(true);
    }
  };
};
