import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import * as pot from "@/core/pot";
import { WalletPaymentOutcome } from "@/features/payments/api/checkout/outcomes";
import {
  WalletOnboardingOutcome,
  WalletOnboardingOutcomeEnum
} from "@/features/payments/api/wallet/outcomes";
import { selectPaymentsAtBank } from "@/features/payments/store/atBank";
import {
  paymentsWalletUserMethodsSelector,
  savedMethodIdsSelector,
  savedMethods,
  selectPaymentOnboardingRequestResult
} from "@/features/payments/store/methods";
import {
  paymentsFindAddedMethodAction,
  paymentsOnboardingPageLeftAction,
  paymentsStartOnboardingAction
} from "@/features/payments/store/methodsActions";
import { loginSession } from "@/platform/loginSession";
import { os } from "@/platform/os";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";
import { useOnceInFront, useWhenInFront } from "@/ui/hooks/useWhenInFront";

const { SUCCESS, GENERIC_ERROR, CANCELED_BY_USER } = WalletOnboardingOutcomeEnum;

/** The system's browser leads back by it. On Android another app could claim it too, or lead to it. */
const ONBOARDING_CALLBACK_URL_SCHEMA = "zelvowallet";

interface OnboardingResult {
  readonly outcome: WalletOnboardingOutcome;
  /** the new method's */
  readonly walletId?: string;
}

const resultIn = (address: string): OnboardingResult => {
  const query = URL.canParse(address) ? new URL(address).searchParams : new URLSearchParams();
  const outcome = query.get("outcome");
  return {
    outcome: WalletOnboardingOutcome.is(outcome) ? outcome : GENERIC_ERROR,
    walletId: query.get("walletId") ?? undefined
  };
};
const closed: OnboardingResult = { outcome: CANCELED_BY_USER };

/** Adds a method on its provider's pages, in the system's browser, which leads back to the app. */
export const useWalletOnboardingWebView = (
  onOnboardingOutcome: (result: OnboardingResult) => void
) => {
  const { dispatch, getState } = useZelvoStore();
  const result = useZelvoSelector(selectPaymentOnboardingRequestResult);
  const isActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const [isChecking, setIsChecking] = useState(false);
  // a new one is known by those that were there before
  useSource(savedMethods);
  const methods = useZelvoSelector(paymentsWalletUserMethodsSelector);
  const areMethodsAwaited = pot.isNone(methods) && pot.isLoading(methods);

  const onceInFront = useOnceInFront();
  const tell = (end: OnboardingResult) => onceInFront(() => onOnboardingOutcome(end));
  const open = async (url: string) => {
    // each address opens one page
    dispatch(paymentsStartOnboardingAction.cancel());
    const areKnown = pot.isSome(paymentsWalletUserMethodsSelector(getState()));
    const knownIds = savedMethodIdsSelector(getState());
    const end = await loginSession
      .open(url, ONBOARDING_CALLBACK_URL_SCHEMA)
      .then(resultIn, () => closed);
    dispatch(paymentsOnboardingPageLeftAction());
    const isSuccess = end.outcome === SUCCESS;
    // a bank's page leads back by the same scheme, however late, but names no method
    const mayBePayments =
      os.isAndroid &&
      end !== closed &&
      end.walletId === undefined &&
      WalletPaymentOutcome.is(end.outcome) &&
      selectPaymentsAtBank(getState()).some(({ url }) => url);
    // any app may have followed the link, and who has closed the page may have confirmed there before
    const isDoubtful = end === closed || (os.isAndroid && isSuccess) || mayBePayments;
    if (!isDoubtful) {
      tell(end);
      return;
    }
    const onEnd = (found: { readonly walletId?: string } | undefined) => {
      setIsChecking(false);
      if (found?.walletId !== undefined) {
        tell({ outcome: SUCCESS, walletId: found.walletId });
      } else if (end !== closed) {
        // where the platform doesn't tell, most links are true
        tell(found || mayBePayments ? { outcome: GENERIC_ERROR } : end);
      } else if (found) {
        tell(end);
      }
      // else nobody knows, and the list serves again
    };
    if (areKnown) {
      setIsChecking(true);
      dispatch(paymentsFindAddedMethodAction({ knownIds, isExpected: isSuccess, onEnd }));
    } else {
      onEnd(undefined);
    }
  };
  const url = pot.isStrictSome(result) ? result.value.redirectUrl : undefined;
  // over another app it would come unasked
  useWhenInFront(isActive && !areMethodsAwaited && url, address => void open(address));

  // who goes elsewhere meanwhile isn't led on from there
  useFocusEffect(
    useCallback(
      () => () => {
        dispatch(paymentsStartOnboardingAction.cancel());
      },
      [dispatch]
    )
  );

  return {
    isLoading: pot.isLoading(result),
    /** the platform is asked whether the method was added */
    isChecking,
    startOnboarding: (paymentMethodId: string) => {
      dispatch(paymentsStartOnboardingAction.request({ paymentMethodId }));
    }
  };
};
