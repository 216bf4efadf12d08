import * as pot from "@/core/pot";
import { WalletPaymentOutcomeEnum } from "@/features/payments/api/checkout/outcomes";
import { paymentsDeleteTransactionAction } from "@/features/payments/store/checkoutActions";
import { walletPaymentTransactionSelector } from "@/features/payments/store/checkoutSelectors";
import { useZelvoStore } from "@/ui/hooks/store";
import { useEndCheckout } from "./useEndCheckout";

/**
 * Ends a payment that has failed before the bank was asked. The platform would go on holding the notice for its
 * transaction, and the citizen couldn't try again for a while: so that one is given up.
 */
export const useEndUnpaid = () => {
  const { dispatch, getState } = useZelvoStore();
  const { endWithFailure, endWithOutcome } = useEndCheckout();
  return () => {
    const transaction = walletPaymentTransactionSelector(getState());
    if (pot.isError(transaction)) {
      endWithFailure(transaction.error);
    } else {
      endWithOutcome(WalletPaymentOutcomeEnum.GENERIC_ERROR);
    }
    if (pot.isSome(transaction)) {
      dispatch(paymentsDeleteTransactionAction.request(transaction.value.transactionId));
    }
  };
};
