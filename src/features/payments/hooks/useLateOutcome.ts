import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import { awaitedPayments } from "@/features/payments/bankPage";
import {
  askPaymentAtBankAction,
  isAtBankSelector,
  paymentBackFromBankAction,
  selectPaymentsAtBank
} from "@/features/payments/store/atBank";
import { walletPaymentRptIdSelector } from "@/features/payments/store/checkoutSelectors";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useEndCheckout } from "./useEndCheckout";

const { SUCCESS, WAITING_CONFIRMATION_EMAIL } = WalletPaymentOutcomeEnum;

/** A page that can only say "wait" gives way as soon as the platform tells how the payment stands. */
export const useLateOutcome = (isUnknown: boolean) => {
  const { dispatch, getState } = useZelvoStore();
  const { endWithFailure, endWithOutcome } = useEndCheckout();
  const rptId = useZelvoSelector(walletPaymentRptIdSelector);
  const [payment] = useState(() =>
    isUnknown ? selectPaymentsAtBank(getState()).find(kept => kept.rptId === rptId) : undefined
  );
  const [isAsking, setIsAsking] = useState(false);
  /** without an outcome: it can still be confirmed */
  const [late, setLate] = useState<{ readonly outcome?: WalletPaymentOutcome }>();

  // another payment may begin over this page
  const isShown = useIsFocused() && payment !== undefined && payment.rptId === rptId;
  useEffect(() => {
    if (isShown) {
      awaitedPayments.add(payment);
      return () => void awaitedPayments.delete(payment);
    }
  }, [payment, isShown]);

  const tellElsewhere = (outcome?: WalletPaymentOutcome) => {
    if (payment && outcome && isAtBankSelector(getState(), payment)) {
      dispatch(paymentBackFromBankAction({ payment, outcome, isTold: false, isOver: true }));
    }
  };
  // a notification may lead away before the page could tell it
  const goUntold = useEffectEvent(() => tellElsewhere(late?.outcome));
  useEffect(() => () => goUntold(), []);

  const ask = () => {
    if (!payment) {
      return;
    }
    setIsAsking(true);
    const { transactionId } = payment;
    const onAnswer = (outcome?: WalletPaymentOutcome) => {
      setIsAsking(false);
      const kept = selectPaymentsAtBank(getState()).find(at => at.transactionId === transactionId);
      if (outcome === WAITING_CONFIRMATION_EMAIL || (!outcome && kept?.isLinked)) {
        return;
      }
      if (awaitedPayments.has(payment)) {
        setLate({ outcome });
      } else {
        tellElsewhere(outcome);
      }
    };
    dispatch(askPaymentAtBankAction({ transactionId, told: WAITING_CONFIRMATION_EMAIL, onAnswer }));
  };
  // after a link from the bank the platform needs a moment, but none leads back from a lost page
  useOnFirstRender(ask, () => payment?.url === "");
  useRetryOnReturn(isShown && !isAsking && !late, ask);

  useWhenInFront(isShown && late, ({ outcome }) => {
    // another payment of the notice may have begun meanwhile, but none after one that was made
    if (!payment || (outcome !== SUCCESS && !isAtBankSelector(getState(), payment))) {
      return;
    }
    if (outcome) {
      endWithOutcome(outcome, payment.total);
      dispatch(paymentBackFromBankAction({ payment, outcome, isTold: true, isOver: true }));
    } else {
      endWithFailure({
        faultCodeCategory: "PAYMENT_ONGOING",
        faultCodeDetail: "PPT_PAGAMENTO_IN_CORSO"
      });
    }
  });
};
