import * as pot from "@/core/pot";
import { WalletPaymentOutcomeEnum } from "@/features/payments/api/checkout/outcomes";
import {
  paymentsDeleteTransactionAction,
  type UnpaidNotice
} from "@/features/payments/store/checkoutActions";
import {
  checkoutBeginningSelector,
  walletPaymentRptIdSelector,
  walletPaymentTransactionSelector
} from "@/features/payments/store/checkoutSelectors";
import { useZelvoStore } from "@/ui/hooks/store";
import { useEndCheckout } from "./useEndCheckout";

/**
 * Ends a payment that has failed before the bank was asked. The platform would go on holding the notice for its
 * transaction, and the citizen couldn't try again for a while: so that one is given up. Closing the end leads back to the
 * notice, whose codes may have been typed, or to its message.
 */
export const useEndUnpaid = () => {
  const { dispatch, getState } = useZelvoStore();
  const { endWithFailure, endWithOutcome } = useEndCheckout();
  return () => {
    const state = getState();
    const transaction = walletPaymentTransactionSelector(state);
    const rptId = walletPaymentRptIdSelector(state);
    const beginning = checkoutBeginningSelector(state);
    const unpaid: UnpaidNotice | undefined =
      rptId === undefined || beginning.startOrigin === "message"
        ? undefined
        : { ...beginning, rptId };
    if (pot.isError(transaction)) {
      endWithFailure(transaction.error, unpaid);
    } else {
      endWithOutcome(WalletPaymentOutcomeEnum.GENERIC_ERROR, undefined, unpaid);
    }
    if (pot.isSome(transaction)) {
      dispatch(paymentsDeleteTransactionAction.request(transaction.value.transactionId));
    }
  };
};
