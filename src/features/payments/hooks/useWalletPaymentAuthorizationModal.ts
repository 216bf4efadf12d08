import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { isTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import { paymentTakenToBankAction } from "@/features/payments/store/atBank";
import {
  type AuthorizationRequest,
  paymentsStartPaymentAuthorizationAction,
  WalletPaymentStepEnum
} from "@/features/payments/store/checkoutActions";
import { paymentAtBankSelector } from "@/features/payments/store/checkoutRequests";
import {
  selectWalletPaymentCurrentStep,
  walletPaymentAuthorizationUrlSelector
} from "@/features/payments/store/checkoutSelectors";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useBankPage } from "./useBankPage";
import { useEndUnpaid } from "./useEndUnpaid";

const { NONE, CONFIRM_TRANSACTION } = WalletPaymentStepEnum;

/** Has the payment authorised: asks the platform for the bank's page, and leads there. */
export const useWalletPaymentAuthorizationModal = (
  onAuthorizationOutcome: (outcome: WalletPaymentOutcome) => void
) => {
  const { dispatch, getState } = useZelvoStore();
  const address = useZelvoSelector(walletPaymentAuthorizationUrlSelector);
  const bankPage = useBankPage(outcome => onAuthorizationOutcome(outcome));

  // all steps live from the start
  const isCurrent = useZelvoSelector(
    state => selectWalletPaymentCurrentStep(state) === CONFIRM_TRANSACTION
  );
  useWhenInFront(isCurrent && pot.isStrictSome(address) && address.value, url => {
    const payment = paymentAtBankSelector(getState(), url);
    if (payment) {
      // each address belongs to one payment
      dispatch(paymentsStartPaymentAuthorizationAction.cancel());
      bankPage.open(payment);
    }
  });

  const endUnpaid = useEndUnpaid();
  useWhenInFront(isCurrent && pot.isError(address) && address.error, error => {
    if (isTimeoutError(error)) {
      // nobody knows whether the bank was asked
      const payment = paymentAtBankSelector(getState(), "");
      if (payment) {
        dispatch(paymentTakenToBankAction(payment));
      }
      onAuthorizationOutcome(WalletPaymentOutcomeEnum.WAITING_CONFIRMATION_EMAIL);
    } else {
      endUnpaid();
    }
  });

  const giveUp = useEffectEvent(() => {
    const step = selectWalletPaymentCurrentStep(getState());
    if (!bankPage.isAwaited()) {
      dispatch(paymentsStartPaymentAuthorizationAction.cancel());
    } else if (step !== CONFIRM_TRANSACTION && step !== NONE) {
      // another method would need another authorisation, while this one may still be given
      bankPage.leave();
    }
  });
  const isHere = useIsFocused() && isCurrent;
  useEffect(() => (isHere ? () => giveUp() : undefined), [isHere]);

  return {
    isLoading: pot.isLoading(address) || bankPage.isBusy,
    startPaymentAuthorization: (request: AuthorizationRequest) => {
      if (bankPage.isAwaited()) {
        void bankPage.reopen();
      } else {
        dispatch(paymentsStartPaymentAuthorizationAction.request(request));
      }
    }
  };
};
