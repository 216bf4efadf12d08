import { useEffect, useEffectEvent, useRef } from "react";
import { getGenericError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { NewTransactionResponse } from "@/features/payments/api/checkout/records";
import { paymentsGetPaymentTransactionInfoAction } from "@/features/payments/store/checkoutActions";
import { walletPaymentTransactionSelector } from "@/features/payments/store/checkoutSelectors";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

const FIRST_PAUSE_MS = 250;
const MOST_READS = 4;

/**
 * Waits until the platform has activated the transaction, and then acts, once. Each pause is twice as long as the
 * last; a transaction that still isn't activated has failed.
 */
export const useOnTransactionActivationEffect = (
  onActivated: (transaction: NewTransactionResponse) => void
) => {
  const dispatch = useZelvoDispatch();
  const transaction = useZelvoSelector(walletPaymentTransactionSelector);
  const activated = useEffectEvent(onActivated);
  const wait = useRef({ isOver: false, reads: 0 });

  // only an answer begins the next pause: whatever else redraws the screen lets it run
  useEffect(() => {
    if (wait.current.isOver || !pot.isStrictSome(transaction)) {
      return;
    }
    const { status, transactionId } = transaction.value;
    if (status === "ACTIVATED") {
      wait.current.isOver = true;
      activated(transaction.value);
      return;
    }
    if (wait.current.reads === MOST_READS) {
      dispatch(
        paymentsGetPaymentTransactionInfoAction.failure(
          getGenericError(new Error("Max try reached"))
        )
      );
      return;
    }
    const pause = setTimeout(
      () => {
        wait.current.reads += 1;
        dispatch(paymentsGetPaymentTransactionInfoAction.request({ transactionId }));
      },
      FIRST_PAUSE_MS * 2 ** wait.current.reads
    );
    return () => clearTimeout(pause);
  }, [transaction, dispatch]);
};
