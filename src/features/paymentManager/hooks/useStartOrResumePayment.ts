/** Drives a payment from the summary of its notice to the choice of how to pay it. */
import { useEffect, useEffectEvent, useState } from "react";
import type { GlobalState } from "@/app/root/state";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { isLoading } from "@/core/remoteValue";
import { useZelvoToast } from "@/design/toasts";
import { alertNoPayablePaymentMethods } from "@/features/paymentManager/alerts";
import { getLookUpId } from "@/features/paymentManager/store/lookUp";
import {
  paymentAttivaSelector,
  paymentCheckSelector,
  paymentFailureSelector,
  paymentIdSelector,
  paymentVerificaSelector,
  pspV2ListSelector
} from "@/features/paymentManager/store/payment";
import { isEnabledToPay } from "@/features/paymentManager/store/paymentMethods";
import {
  paymentAttiva,
  paymentCheck,
  paymentIdPolling,
  paymentVerifica
} from "@/features/paymentManager/store/paymentsActions";
import {
  bancomatPayConfigSelector,
  isPaypalEnabledSelector
} from "@/features/paymentManager/store/wallet";
import {
  getFavoriteWallet,
  getWalletsById,
  withPaymentFeatureSelector
} from "@/features/paymentManager/store/wallets";
import { fetchWalletsRequestWithExpBackoff } from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import {
  navigateToPaymentPickPaymentMethodScreen,
  navigateToPaymentTransactionErrorScreen,
  navigateToWalletAddPaymentMethod
} from "@/navigation/service/actions";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useHandOver } from "./useHandOver";

/** The favourite method, if it can pay: neither it nor its kind is switched off. */
const usableFavouriteSelector = (state: GlobalState) => {
  const favourite = pot.toUndefined(getFavoriteWallet(state));
  const method = favourite?.paymentMethod;
  const isKindOff =
    (method?.kind === "PayPal" && !isPaypalEnabledSelector(state)) ||
    (method?.kind === "BPay" && !bancomatPayConfigSelector(state).payment);
  return method && isEnabledToPay(method) && !isKindOff ? favourite : undefined;
};

/** What a press on the button leads to next, as far as the earlier steps have come. */
const nextStepSelector = (state: GlobalState) => {
  const wallets = getWalletsById(state);
  if (pot.isNone(paymentVerificaSelector(state)) || pot.isLoading(wallets)) {
    return "wait";
  }
  if (pot.isNone(wallets)) {
    return pot.isError(wallets) ? "tellThatMethodsAreMissing" : "wait";
  }
  if (pot.isStrictNone(paymentAttivaSelector(state))) {
    return withPaymentFeatureSelector(state).length > 0 ? "activate" : "offerNewMethod";
  }
  return pot.isSome(paymentCheckSelector(state)) ? "handOver" : "wait";
};

export const useStartOrResumePayment = () => {
  const params = useScreenParams(ROUTES.PAYMENT_TRANSACTION_SUMMARY);
  const { rptId, initialAmount, paymentStartOrigin } = params;
  const { dispatch, getState } = useZelvoStore();
  const toast = useZelvoToast();
  const { pickPspOrConfirm, callOff } = useHandOver();
  /** the citizen has pressed the button, and wasn't led on yet */
  const [isWanted, setWanted] = useState(false);

  const begin = useEffectEvent(() => {
    callOff();
    setWanted(false);
    const state = getState();
    if (pot.isNone(paymentVerificaSelector(state))) {
      const lookUpId = getLookUpId(state);
      dispatch(paymentVerifica.request({ rptId, startOrigin: paymentStartOrigin, lookUpId }));
    }
    // they may have changed on another phone
    dispatch(fetchWalletsRequestWithExpBackoff());
  });
  // another notice may open in the same screen
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening brings parameters of its own
  useEffect(() => begin(), [params]);

  const verification = useZelvoSelector(paymentVerificaSelector);
  const verifica = pot.toUndefined(verification);
  const isActive = pot.isSome(useZelvoSelector(paymentAttivaSelector));
  const paymentId = useZelvoSelector(paymentIdSelector);
  const idPayment = pot.toUndefined(paymentId);
  const check = useZelvoSelector(paymentCheckSelector);

  // what has failed isn't asked again: its error screen ends the payment
  const isIdDue = isActive && pot.isStrictNone(paymentId);
  useEffect(() => {
    if (isIdDue && verifica) {
      dispatch(paymentIdPolling.request(verifica));
    }
  }, [dispatch, isIdDue, verifica]);
  const isCheckDue = isActive && pot.isStrictNone(check);
  useEffect(() => {
    if (isCheckDue && idPayment !== undefined) {
      dispatch(paymentCheck.request(idPayment));
    }
  }, [dispatch, isCheckDue, idPayment]);

  const failure = useZelvoSelector(paymentFailureSelector);
  // what is wrong with a message's notice stands in the summary itself
  const isToldHere = paymentStartOrigin === "message" && pot.isError(verification);
  const tellFailure = (code: typeof failure) => {
    setWanted(false);
    navigateToPaymentTransactionErrorScreen({
      rptId,
      error: code === "NO_CODE" ? undefined : code
    });
  };
  useWhenInFront(!isToldHere && failure, tellFailure);

  const handOver = () => {
    if (!verifica || idPayment === undefined) {
      return;
    }
    const payment = { rptId, initialAmount, verifica, idPayment };
    const state = getState();
    pickPspOrConfirm({
      payment,
      wallet: usableFavouriteSelector(state),
      hasPayableMethods: withPaymentFeatureSelector(state).length > 0,
      onFailure: reason => {
        if (reason === "NO_PSPS_AVAILABLE") {
          navigateToPaymentPickPaymentMethodScreen(payment);
        } else {
          tellFailure("NO_CODE");
        }
      }
    });
  };
  const nextStep = useZelvoSelector(nextStepSelector);
  useWhenInFront(isWanted && nextStep, () => {
    if (nextStep === "wait") {
      return;
    }
    if (nextStep === "activate") {
      if (verifica) {
        dispatch(paymentAttiva.request({ rptId, verifica }));
      }
      return;
    }
    setWanted(false);
    if (nextStep === "handOver") {
      handOver();
    } else if (nextStep === "offerNewMethod") {
      alertNoPayablePaymentMethods(() => navigateToWalletAddPaymentMethod({ isForNotice: true }));
    } else {
      toast.error(I18n.t("wallet.errors.loadingData"));
    }
  });

  const areMethodsLoading = pot.isLoading(useZelvoSelector(getWalletsById));
  const arePspsLoading = isLoading(useZelvoSelector(pspV2ListSelector));
  return {
    isBusy: isWanted || pot.isLoading(verification) || areMethodsLoading || arePspsLoading,
    startOrResume: () => {
      if (pot.isNone(getWalletsById(getState()))) {
        dispatch(fetchWalletsRequestWithExpBackoff());
      }
      setWanted(true);
    }
  };
};
