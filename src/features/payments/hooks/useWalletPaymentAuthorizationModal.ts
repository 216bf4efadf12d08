import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { isTimeoutError, type NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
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
import { useBankPage } from "./useBankPage";
import { useEndUnpaid } from "./useEndUnpaid";
import { useIsStepInFront } from "./useIsStepInFront";

const { NONE, CONFIRM_TRANSACTION } = WalletPaymentStepEnum;

/** Has the payment authorised: asks the platform for the bank's page, and leads there. */
export const useWalletPaymentAuthorizationModal = (
  onAuthorizationOutcome: (outcome: WalletPaymentOutcome) => void
) => {
  const { dispatch, getState } = useZelvoStore();
  const address = useZelvoSelector(walletPaymentAuthorizationUrlSelector);
  const bankPage = useBankPage(outcome => onAuthorizationOutcome(outcome));

  const open = useEffectEvent((url: string) => {
    const payment = paymentAtBankSelector(getState(), url);
    if (payment) {
      // each address belongs to one payment
      dispatch(paymentsStartPaymentAuthorizationAction.cancel());
      bankPage.open(payment);
    }
  });
  const isInFront = useIsStepInFront(CONFIRM_TRANSACTION);
  const url = pot.isStrictSome(address) ? address.value : undefined;
  useEffect(() => {
    if (isInFront && url !== undefined) {
      open(url);
    }
  }, [isInFront, url]);

  const endUnpaid = useEndUnpaid();
  const fail = useEffectEvent((error: NetworkError) => {
    if (isTimeoutError(error)) {
      // nobody knows whether the bank was asked
      onAuthorizationOutcome(WalletPaymentOutcomeEnum.WAITING_CONFIRMATION_EMAIL);
    } else {
      endUnpaid();
    }
  });
  const failure = pot.isError(address) ? address.error : undefined;
  useEffect(() => {
    if (isInFront && failure) {
      fail(failure);
    }
  }, [isInFront, failure]);

  const giveUp = useEffectEvent(() => {
    const step = selectWalletPaymentCurrentStep(getState());
    if (!bankPage.isAwaited()) {
      dispatch(paymentsStartPaymentAuthorizationAction.cancel());
    } else if (step !== CONFIRM_TRANSACTION && step !== NONE) {
      // another method would need another authorisation, while this one may still be given
      bankPage.leave();
    }
  });
  const isCurrent = useZelvoSelector(
    state => selectWalletPaymentCurrentStep(state) === CONFIRM_TRANSACTION
  );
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
