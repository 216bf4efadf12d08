import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { ROUTES } from "@/app/store/routes";
import { paymentsByRptIdSelector } from "@/features/messages/store/paymentByRptId";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import { startPaymentFlow } from "@/features/payments/startPayment";
import {
  goToBankAction,
  outcomeAwaitedAction,
  outcomeToldAction,
  type PaymentAtBank,
  paymentAtBankSelector,
  paymentOfNoticeSelector
} from "@/features/payments/store/atBank";
import { initPaymentStateAction } from "@/features/payments/store/checkoutActions";
import { walletPaymentRptIdSelector } from "@/features/payments/store/checkoutSelectors";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { useReplaceNavigator, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useEndCheckout } from "./useEndCheckout";
import { useOwnCheckout } from "./useOwnCheckout";

const { WAITING_CONFIRMATION_EMAIL, IN_APP_BROWSER_CLOSED_BY_USER } = WalletPaymentOutcomeEnum;

/**
 * The payment at the bank of the notice for which the screen was opened, while the screen shows it. Its outcome is
 * told here as long as the citizen has the screen in front of them, and elsewhere by `saga/atBank.ts`.
 */
export const useBankPage = (isShown: boolean) => {
  const store = useZelvoStore();
  const { dispatch, getState } = store;
  const navigation = useZelvoNavigation();
  const replaceNavigator = useReplaceNavigator();
  const { endWithOutcome, endAtBank } = useEndCheckout();
  // another notice may be opened over this one
  const [rptId] = useState(() => walletPaymentRptIdSelector(getState()));
  const beginning = useOwnCheckout(isShown, rptId);
  const payment = useZelvoSelector(state =>
    isShown && walletPaymentRptIdSelector(state) === rptId
      ? paymentOfNoticeSelector(state, rptId)
      : undefined
  );

  const isFocused = useIsFocused();
  const awaited = isFocused ? payment?.transactionId : undefined;
  useEffect(() => {
    if (awaited !== undefined) {
      const transactionId = awaited;
      dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
      return () => void dispatch(outcomeAwaitedAction({ transactionId, isAwaited: false }));
    }
  }, [dispatch, awaited]);

  const covered = useRef<PaymentAtBank>(undefined);
  const onCovered = useEffectEvent(() => {
    covered.current = payment;
  });
  const onReturn = useEffectEvent(() => {
    const left = covered.current;
    if (!left || paymentAtBankSelector(getState(), left.transactionId)) {
      return;
    }
    const { rptId: notice } = left;
    const isNoticeBelow = navigation.getState().index > 0;
    const isPaid = paymentsByRptIdSelector(getState())[notice] !== undefined;
    if (!isNoticeBelow && !isPaid && beginning.startOrigin !== "message") {
      startPaymentFlow(notice, store, replaceNavigator, beginning);
      return;
    }
    // the next try needs a transaction of its own
    dispatch(initPaymentStateAction(beginning));
    if (isNoticeBelow) {
      // between the steps and their notice may lie the offer to add a card
      navigation.navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL, { rptId: notice });
    } else if (beginning.onSuccess) {
      // going back would open the scanner, from which a typed notice begins
      navigation.navigate(ROUTES.MAIN, { screen: ROUTES.PAYMENTS_HOME });
    } else {
      navigation.goBack();
    }
  });
  useEffect(() => {
    if (isFocused) {
      onReturn();
      return () => onCovered();
    }
  }, [isFocused]);

  const tell = (told: PaymentAtBank, outcome: WalletPaymentOutcome) => {
    dispatch(outcomeToldAction({ payment: told, outcome }));
    endWithOutcome(outcome, told.total);
  };
  const isDue = payment?.outcome !== payment?.told;
  useWhenInFront(isDue && payment?.outcome, outcome => payment && tell(payment, outcome));

  return {
    payment,
    isBusy: payment !== undefined && ["requested", "open", "asked"].includes(payment.phase),
    open: () => {
      if (payment) {
        dispatch(goToBankAction(payment.transactionId));
      }
    },
    /**
     * The citizen goes elsewhere. What becomes of the payment still counts: they may have confirmed it in the bank's own
     * app, of which nobody has heard yet.
     */
    leave: () => {
      const left = paymentOfNoticeSelector(getState(), rptId);
      const isPageClosed =
        left?.phase === "asked" &&
        left.pageEnd === IN_APP_BROWSER_CLOSED_BY_USER &&
        left.linkEnd === undefined;
      if (left && left.outcome === undefined && (left.phase === "waiting" || isPageClosed)) {
        dispatch(outcomeToldAction({ payment: left, outcome: WAITING_CONFIRMATION_EMAIL }));
        endAtBank();
      } else if (left) {
        tell(left, left.outcome ?? WAITING_CONFIRMATION_EMAIL);
      }
    }
  };
};
