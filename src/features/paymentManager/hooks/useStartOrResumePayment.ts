/** Drives a payment from the summary of its notice to the choice of how to pay it. */
import { useEffect, useEffectEvent, useState } from "react";
import type { GlobalState } from "@/app/root/state";
import { type PaymentInProgress, ROUTES } from "@/app/store/routes";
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
  type PaymentStartOrigin,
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
import { onceEmailIsConfirmed } from "@/features/payments/emailConfirmation";
import { isEmailConfirmationAwaitedSelector } from "@/features/payments/store/emailConfirmation";
import { isProfileEmailValidatedSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import {
  navigateToPaymentPickPaymentMethodScreen,
  navigateToPaymentTransactionErrorScreen,
  navigateToWalletAddPaymentMethod
} from "@/navigation/service/actions";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";
import { useToday } from "@/ui/hooks/useNow";
import { useHandOver } from "./useHandOver";

/** The favourite method, if it can pay: neither it nor its kind is switched off. */
const usableFavouriteSelector = (state: GlobalState, now: Date) => {
  const favourite = pot.toUndefined(getFavoriteWallet(state));
  const method = favourite?.paymentMethod;
  const isKindOff =
    (method?.kind === "PayPal" && !isPaypalEnabledSelector(state)) ||
    (method?.kind === "BPay" && !bancomatPayConfigSelector(state).payment);
  return method && isEnabledToPay(method, now) && !isKindOff ? favourite : undefined;
};

interface Course {
  /** the citizen has pressed the button, and wasn't led on yet */
  isWanted: boolean;
  isInFront: boolean;
  startOrigin: PaymentStartOrigin;
  today: Date;
}

/** What is due now. Requests are made at once; what the citizen sees waits until the summary is in front. */
const nextStep = (state: GlobalState, { isWanted, isInFront, startOrigin, today }: Course) => {
  const verifica = paymentVerificaSelector(state);
  const attiva = paymentAttivaSelector(state);
  const paymentId = paymentIdSelector(state);
  const check = paymentCheckSelector(state);
  const wallets = getWalletsById(state);

  // what has failed isn't asked again: its error screen ends the payment
  if (pot.isSome(verifica) && pot.isSome(attiva)) {
    if (pot.isStrictNone(paymentId)) {
      return "askForId";
    }
    if (pot.isSome(paymentId) && pot.isStrictNone(check)) {
      return "check";
    }
  }
  if (!isInFront) {
    return "wait";
  }
  // what is wrong with a message's notice stands in the summary itself
  const isToldHere = startOrigin === "message" && pot.isError(verifica);
  if (paymentFailureSelector(state) && !isToldHere) {
    return "tellFailure";
  }
  if (!isWanted || pot.isNone(verifica)) {
    return "wait";
  }
  if (!isProfileEmailValidatedSelector(state)) {
    // without it the payment manager takes no further step, and the notice would stay reserved
    return "confirmEmail";
  }
  if (pot.isLoading(wallets)) {
    return "wait";
  }
  if (pot.isNone(wallets)) {
    return pot.isError(wallets) ? "tellThatMethodsAreMissing" : "wait";
  }
  if (pot.isStrictNone(attiva)) {
    return withPaymentFeatureSelector(state, today).length > 0 ? "activate" : "offerNewMethod";
  }
  return pot.isSome(check) ? "handOver" : "wait";
};

export const useStartOrResumePayment = () => {
  const params = useScreenParams(ROUTES.PAYMENT_TRANSACTION_SUMMARY);
  const { rptId, initialAmount, paymentStartOrigin: startOrigin } = params;
  const store = useZelvoStore();
  const { dispatch, getState } = store;
  const toast = useZelvoToast();
  const { pickPspOrConfirm, callOff } = useHandOver();
  const isInFront = useIsInFront();
  const today = useToday();
  /** what the payment has begun with: another notice may open in the same screen */
  const [begun, setBegun] = useState<typeof params>();
  const [wanted, setWanted] = useState<typeof params>();
  const isWanted = wanted === params;
  const step = useZelvoSelector(state =>
    begun === params ? nextStep(state, { isWanted, isInFront, startOrigin, today }) : "begin"
  );

  const begin = () => {
    callOff();
    setBegun(params);
    setWanted(undefined);
    const state = getState();
    if (pot.isNone(paymentVerificaSelector(state))) {
      dispatch(paymentVerifica.request({ rptId, startOrigin, lookUpId: getLookUpId(state) }));
    }
    // they may have changed on another phone
    dispatch(fetchWalletsRequestWithExpBackoff());
  };
  const startOrResume = () => {
    if (pot.isNone(getWalletsById(getState()))) {
      dispatch(fetchWalletsRequestWithExpBackoff());
    }
    setWanted(params);
  };
  const tellFailure = (code: ReturnType<typeof paymentFailureSelector>) =>
    navigateToPaymentTransactionErrorScreen({
      rptId,
      error: code === "NO_CODE" ? undefined : code
    });
  const handOver = (payment: PaymentInProgress) => {
    const state = getState();
    pickPspOrConfirm({
      payment,
      wallet: usableFavouriteSelector(state, today),
      hasPayableMethods: withPaymentFeatureSelector(state, today).length > 0,
      onFailure: reason => {
        if (reason === "NO_PSPS_AVAILABLE") {
          navigateToPaymentPickPaymentMethodScreen(payment);
        } else {
          tellFailure("NO_CODE");
        }
      }
    });
  };

  const takeStep = useEffectEvent(() => {
    const state = getState();
    const verifica = pot.toUndefined(paymentVerificaSelector(state));
    const idPayment = pot.toUndefined(paymentIdSelector(state));
    switch (step) {
      case "wait":
        return;
      case "begin":
        begin();
        return;
      case "activate":
        if (verifica) {
          dispatch(paymentAttiva.request({ rptId, verifica }));
        }
        return;
      case "askForId":
        if (verifica) {
          dispatch(paymentIdPolling.request(verifica));
        }
        return;
      case "check":
        if (idPayment !== undefined) {
          dispatch(paymentCheck.request(idPayment));
        }
        return;
    }
    // the others end what the press began
    setWanted(undefined);
    if (step === "tellFailure") {
      tellFailure(paymentFailureSelector(state));
    } else if (step === "confirmEmail") {
      onceEmailIsConfirmed(store, startOrResume);
    } else if (step === "tellThatMethodsAreMissing") {
      toast.error(I18n.t("wallet.errors.loadingData"));
    } else if (step === "offerNewMethod") {
      alertNoPayablePaymentMethods(() => navigateToWalletAddPaymentMethod({ isForNotice: true }));
    } else if (verifica && idPayment !== undefined) {
      handOver({ rptId, initialAmount, verifica, idPayment });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening brings parameters of its own
  useEffect(() => takeStep(), [step, params]);

  const isVerifying = pot.isLoading(useZelvoSelector(paymentVerificaSelector));
  const areMethodsLoading = pot.isLoading(useZelvoSelector(getWalletsById));
  const arePspsLoading = isLoading(useZelvoSelector(pspV2ListSelector));
  const isEmailAwaited = useZelvoSelector(isEmailConfirmationAwaitedSelector);
  return {
    isBusy: isWanted || isVerifying || areMethodsLoading || arePspsLoading || isEmailAwaited,
    startOrResume
  };
};
