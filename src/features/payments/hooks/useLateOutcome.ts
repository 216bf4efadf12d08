import { useNavigation } from "@react-navigation/native";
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

const { WAITING_CONFIRMATION_EMAIL } = WalletPaymentOutcomeEnum;

/** A page that can only say "wait" gives way as soon as the platform tells how the payment stands. */
export const useLateOutcome = (isUnknown: boolean) => {
  const navigation = useNavigation();
  const { dispatch, getState } = useZelvoStore();
  const { endWithFailure, endWithOutcome } = useEndCheckout();
  const rptId = useZelvoSelector(walletPaymentRptIdSelector);
  /** this page's own record of it: another may wait for the same payment */
  const [payment] = useState(() => {
    const kept = selectPaymentsAtBank(getState()).find(at => at.rptId === rptId);
    return isUnknown && kept ? { ...kept } : undefined;
  });
  const isAtBank = useZelvoSelector(state => !!payment && isAtBankSelector(state, payment));
  const [isAsking, setIsAsking] = useState(false);
  /** without an outcome: it can still be confirmed */
  const [late, setLate] = useState<{ readonly outcome?: WalletPaymentOutcome }>();

  const tellElsewhere = (outcome?: WalletPaymentOutcome) => {
    if (payment && outcome && isAtBankSelector(getState(), payment)) {
      dispatch(paymentBackFromBankAction({ payment, outcome, isTold: false, isOver: true }));
    }
  };
  const goUntold = useEffectEvent(() => tellElsewhere(late?.outcome));

  // whoever looks at something else meanwhile reads it here, unless another payment begins over this page
  const isToTell = payment !== undefined && isAtBank && payment.rptId === rptId;
  useEffect(() => {
    if (isToTell) {
      awaitedPayments.add(payment);
      return () => {
        awaitedPayments.delete(payment);
        goUntold();
      };
    }
  }, [payment, isToTell]);
  // told elsewhere, it leaves nothing to wait for
  useWhenInFront(payment && !isAtBank, navigation.goBack);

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
  useRetryOnReturn(isToTell && !isAsking && !late, ask);

  useWhenInFront(isToTell && late, ({ outcome }) => {
    if (payment && outcome) {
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
