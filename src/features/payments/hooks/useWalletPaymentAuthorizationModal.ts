import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { isTimeoutError, type NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import {
  outcomeIn,
  paymentAtBank,
  settleElsewhere,
  WALLET_WEBVIEW_OUTCOME_SCHEMA
} from "@/features/payments/bankPage";
import {
  type AuthorizationRequest,
  paymentsStartPaymentAuthorizationAction,
  WalletPaymentStepEnum
} from "@/features/payments/store/checkoutActions";
import {
  selectWalletPaymentCurrentStep,
  walletPaymentAuthorizationUrlSelector
} from "@/features/payments/store/checkoutSelectors";
import { storePaymentOutcomeToHistory } from "@/features/payments/store/historyActions";
import { loginSession } from "@/platform/loginSession";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useEndUnpaid } from "./useEndUnpaid";
import { useIsStepInFront } from "./useIsStepInFront";

const { NONE, CONFIRM_TRANSACTION } = WalletPaymentStepEnum;
const { WAITING_CONFIRMATION_EMAIL, IN_APP_BROWSER_CLOSED_BY_USER } = WalletPaymentOutcomeEnum;

/**
 * Lets the citizen confirm the payment at their bank, in the system's browser, which leads back to the app with
 * the outcome. That may take minutes, a confirmation in the bank's own app and an unlock.
 */
export const useWalletPaymentAuthorizationModal = (
  onAuthorizationOutcome: (outcome: WalletPaymentOutcome) => void
) => {
  const store = useZelvoStore();
  const { dispatch } = store;
  const address = useZelvoSelector(walletPaymentAuthorizationUrlSelector);
  const [isPendingAuthorization, setIsPendingAuthorization] = useState(false);
  /** Whether these steps still wait for what the open page ends with. */
  const isAwaited = useRef(false);

  const end = (outcome: WalletPaymentOutcome) => {
    isAwaited.current = false;
    onAuthorizationOutcome(outcome);
    dispatch(storePaymentOutcomeToHistory(outcome));
  };

  const open = useEffectEvent(async (url: string) => {
    const payment = paymentAtBank(store.getState());
    isAwaited.current = true;
    setIsPendingAuthorization(true);
    // each address opens one page
    dispatch(paymentsStartPaymentAuthorizationAction.cancel());
    const outcome = await loginSession
      .open(url, WALLET_WEBVIEW_OUTCOME_SCHEMA)
      .then(outcomeIn, () => IN_APP_BROWSER_CLOSED_BY_USER);
    if (isAwaited.current) {
      end(outcome);
    } else {
      settleElsewhere(store, payment, outcome);
    }
  });

  const isInFront = useIsStepInFront(CONFIRM_TRANSACTION);
  const url = pot.isStrictSome(address) ? address.value : undefined;
  useEffect(() => {
    if (isInFront && url !== undefined) {
      void open(url);
    }
  }, [isInFront, url]);

  const endUnpaid = useEndUnpaid();
  const fail = useEffectEvent((error: NetworkError) => {
    if (isTimeoutError(error)) {
      // nobody knows whether the bank was asked
      onAuthorizationOutcome(WAITING_CONFIRMATION_EMAIL);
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
    const step = selectWalletPaymentCurrentStep(store.getState());
    if (!isAwaited.current) {
      dispatch(paymentsStartPaymentAuthorizationAction.cancel());
    } else if (step !== CONFIRM_TRANSACTION && step !== NONE) {
      // Android doesn't tell that its browser was closed, but whoever goes back here has left the page
      end(IN_APP_BROWSER_CLOSED_BY_USER);
    }
  });
  const isCurrent = useZelvoSelector(
    state => selectWalletPaymentCurrentStep(state) === CONFIRM_TRANSACTION
  );
  const isHere = useIsFocused() && isCurrent;
  useEffect(() => (isHere ? () => giveUp() : undefined), [isHere]);
  useEffect(
    () => () => {
      isAwaited.current = false;
    },
    []
  );

  return {
    isLoading: pot.isLoading(address),
    isPendingAuthorization,
    startPaymentAuthorization: (request: AuthorizationRequest) => {
      setIsPendingAuthorization(false);
      dispatch(paymentsStartPaymentAuthorizationAction.request(request));
    }
  };
};
