import { useState } from "react";
import { isError, isReady } from "@/core/remoteValue";
import { ZelvoToast } from "@/design/toasts";
import { dodUnsubscribeSelector } from "@/features/bonus/store/dod";
import { dodUnsubscribe } from "@/features/bonus/store/dodActions";
import { confirmDodWithdrawal } from "@/features/bonus/withdrawal";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

type Outcome = "done" | "failed" | "told";

/** Withdraws the card once the citizen has confirmed it, tells how that ended, and leaves the page of a card that is gone. */
export const useDodUnsubscribe = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const withdrawal = useZelvoSelector(dodUnsubscribeSelector);
  // what was there before this page is about another card
  const [known, setKnown] = useState(withdrawal);
  const [outcome, setOutcome] = useState<Outcome>();
  if (withdrawal !== known) {
    setKnown(withdrawal);
    if (isReady(withdrawal) || isError(withdrawal)) {
      setOutcome(isReady(withdrawal) ? "done" : "failed");
    }
  }
  useWhenInFront(outcome, () => {
    if (outcome === "done") {
      setOutcome("told");
      navigation.goBack();
      ZelvoToast.success(I18n.t("bonus.dod.activation.deactivate.toast"));
    } else if (outcome === "failed") {
      setOutcome(undefined);
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  });

  return {
    requestUnsubscription: () => confirmDodWithdrawal(() => dispatch(dodUnsubscribe.request())),
    isGone: outcome === "done" || outcome === "told"
  };
};
