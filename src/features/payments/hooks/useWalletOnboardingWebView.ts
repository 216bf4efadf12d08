import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useRef } from "react";
import * as pot from "@/core/pot";
import {
  WalletOnboardingOutcome,
  WalletOnboardingOutcomeEnum
} from "@/features/payments/api/wallet/outcomes";
import { selectPaymentOnboardingRequestResult } from "@/features/payments/store/methods";
import {
  paymentsOnboardingPageLeftAction,
  paymentsStartOnboardingAction
} from "@/features/payments/store/methodsActions";
import { loginSession } from "@/platform/loginSession";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** The system's browser leads back by it. On Android another app could claim it too. */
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
    outcome: WalletOnboardingOutcome.is(outcome)
      ? outcome
      : WalletOnboardingOutcomeEnum.GENERIC_ERROR,
    walletId: query.get("walletId") ?? undefined
  };
};
const closed: OnboardingResult = { outcome: WalletOnboardingOutcomeEnum.CANCELED_BY_USER };

/** Adds a method on its provider's pages, in the system's browser, which leads back to the app. */
export const useWalletOnboardingWebView = (
  onOnboardingOutcome: (result: OnboardingResult) => void
) => {
  const dispatch = useZelvoDispatch();
  const result = useZelvoSelector(selectPaymentOnboardingRequestResult);
  const isHere = useRef(true);

  const open = async (url: string) => {
    // each address opens one page; Android doesn't tell that it was closed, so the list serves again
    dispatch(paymentsStartOnboardingAction.cancel());
    const end = await loginSession
      .open(url, ONBOARDING_CALLBACK_URL_SCHEMA)
      .then(resultIn, () => closed);
    dispatch(paymentsOnboardingPageLeftAction());
    if (isHere.current) {
      onOnboardingOutcome(end);
    }
  };
  const url = pot.isStrictSome(result) ? result.value.redirectUrl : undefined;
  useWhenInFront(url, address => void open(address));

  // who goes elsewhere meanwhile isn't led on from there
  useFocusEffect(
    useCallback(
      () => () => {
        dispatch(paymentsStartOnboardingAction.cancel());
      },
      [dispatch]
    )
  );
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  return {
    isLoading: pot.isLoading(result),
    startOnboarding: (paymentMethodId: string) => {
      dispatch(paymentsStartOnboardingAction.request({ paymentMethodId }));
    }
  };
};
