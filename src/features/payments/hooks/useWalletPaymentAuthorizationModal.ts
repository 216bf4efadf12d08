import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import { isTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import { paymentOfNoticeSelector } from "@/features/payments/store/atBank";
import {
  type AuthorizationRequest,
  paymentsStartPaymentAuthorizationAction,
  WalletPaymentStepEnum
} from "@/features/payments/store/checkoutActions";
import {
  selectWalletPaymentCurrentStep,
  walletPaymentAuthorizationUrlSelector,
  walletPaymentRptIdSelector
} from "@/features/payments/store/checkoutSelectors";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useBankPage } from "./useBankPage";
import { useEndUnpaid } from "./useEndUnpaid";

const { NONE, CONFIRM_TRANSACTION } = WalletPaymentStepEnum;

/** Has the payment authorised: asks the platform for the bank's page, and leads there. */
export const useWalletPaymentAuthorizationModal = () => {
  const { dispatch, getState } = useZelvoStore();
  // all steps are mounted from the start
  const isCurrent = useZelvoSelector(
    state => selectWalletPaymentCurrentStep(state) === CONFIRM_TRANSACTION
  );
  const bankPage = useBankPage(isCurrent);
  const { payment, isBusy } = bankPage;
  const isActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const isPageDue = payment?.phase === "requested" && payment.url !== "";
  // it would open over whichever app is in front
  useWhenInFront(isActive && isPageDue, () => bankPage.open());

  const address = useZelvoSelector(walletPaymentAuthorizationUrlSelector);
  const endUnpaid = useEndUnpaid();
  // after a time-out the bank may have been asked: `useBankPage` deals with that
  const hasFailed = pot.isError(address) && !isTimeoutError(address.error);
  useWhenInFront(isCurrent && hasFailed, () => endUnpaid());

  const giveUpForAnother = useEffectEvent(() => {
    const state = getState();
    const step = selectWalletPaymentCurrentStep(state);
    const isAsked = paymentOfNoticeSelector(state, walletPaymentRptIdSelector(state)) !== undefined;
    if (step !== CONFIRM_TRANSACTION && step !== NONE && isAsked) {
      dispatch(paymentsStartPaymentAuthorizationAction.cancel());
      // who has seen the bank's page may still confirm it there, and can't choose another method meanwhile
      bankPage.leave();
    }
  });
  const isHere = useIsFocused() && isCurrent;
  useEffect(() => (isHere ? () => giveUpForAnother() : undefined), [isHere]);

  return {
    isLoading: isBusy,
    startPaymentAuthorization: (request: AuthorizationRequest) => {
      if (payment?.url) {
        bankPage.open();
      } else if (payment) {
        // its page is lost, and the platform holds the notice for it
        bankPage.leave();
      } else {
        dispatch(paymentsStartPaymentAuthorizationAction.request(request));
      }
    }
  };
};
