/**
 * From a payment that the payment manager has checked to its confirmation, by way of the providers that take it.
 * They answer late: each function here gives what calls it off, for a screen that the citizen leaves meanwhile.
 */
import type { Action, Dispatch } from "@reduxjs/toolkit";
import type { PaymentInProgress } from "@/app/store/routes";
import {
  navigateToPaymentConfirmPaymentMethodScreen,
  navigateToPaymentPickPaymentMethodScreen,
  navigateToPaymentPickPspScreen,
  navigateToWalletAddPaymentMethod
} from "@/navigation/service/actions";
import type { LegacyWallet } from "./api/convertWallet";
import { isRawPayPal } from "./api/methodKinds";
import type { PspData } from "./api/records";
import { walletHasFavoriteAvailablePspData } from "./psps";
import { pspForPaymentV2WithCallbacks, pspSelectedForPaymentV2 } from "./store/paymentsActions";
import { paymentUpdateWalletPsp } from "./store/walletsActions";

type Only = <Args extends ReadonlyArray<unknown>>(
  act: (...args: Args) => void
) => (...args: Args) => void;

/** Runs it when the citizen has the screen that asked in front of them. */
type InFront = (act: () => void) => void;

/** What is wrapped by `only` does nothing once `callOff` was called. */
const revocable = (inFront: InFront) => {
  let isWanted = true;
  const only: Only =
    act =>
    (...args) => {
      if (isWanted) {
        inFront(() => isWanted && act(...args));
      }
    };
  const callOff = () => {
    isWanted = false;
  };
  return { only, callOff };
};

export interface ChosenPsp {
  readonly psp: PspData;
  /** all that were on offer */
  readonly psps: ReadonlyArray<PspData>;
  readonly wallet: LegacyWallet;
  readonly payment: PaymentInProgress;
  readonly onFailure: () => void;
}

const updatePspAndConfirm = (
  dispatch: Dispatch<Action>,
  only: Only,
  { psp, psps, wallet, payment, onFailure }: ChosenPsp
) => {
  dispatch(
    paymentUpdateWalletPsp.request({
      psp,
      wallet,
      idPayment: payment.idPayment,
      onSuccess: only(({ payload: { updatedWallet } }) => {
        dispatch(pspSelectedForPaymentV2(psp));
        navigateToPaymentConfirmPaymentMethodScreen({
          ...payment,
          psps,
          wallet: { ...wallet, psp: updatedWallet.psp }
        });
      }),
      onFailure: only(onFailure)
    })
  );
};

const atOnce: InFront = act => act();

/** Pays through this provider. */
export const dispatchUpdatePspForWalletAndConfirm =
  (dispatch: Dispatch<Action>, inFront = atOnce) =>
  (choice: ChosenPsp): (() => void) => {
    const { only, callOff } = revocable(inFront);
    updatePspAndConfirm(dispatch, only, choice);
    return callOff;
  };

export interface ChosenMethod {
  readonly payment: PaymentInProgress;
  /** none: the citizen chooses one next */
  readonly wallet?: LegacyWallet;
  readonly hasPayableMethods?: boolean;
  readonly onFailure: (reason: "FETCH_PSPS_FAILURE" | "NO_PSPS_AVAILABLE") => void;
}

/** Leads to whatever is still to be chosen: a method, a provider, or nothing but to confirm. */
export const dispatchPickPspOrConfirm =
  (dispatch: Dispatch<Action>, inFront = atOnce) =>
  ({ payment, wallet, hasPayableMethods = true, onFailure }: ChosenMethod): (() => void) => {
    const { only, callOff } = revocable(inFront);
    if (!wallet) {
      if (hasPayableMethods) {
        navigateToPaymentPickPaymentMethodScreen(payment);
      } else {
        navigateToWalletAddPaymentMethod({ inPayment: payment });
      }
      return callOff;
    }
    const choose = (offered: ReadonlyArray<PspData>) => {
      // an account pays through its own provider, a card through any
      const isAccount = isRawPayPal(wallet.paymentMethod);
      const psps = isAccount ? offered.filter(({ defaultPsp }) => defaultPsp) : offered;
      if (psps.length === 0) {
        onFailure("NO_PSPS_AVAILABLE");
        return;
      }
      if (isAccount || walletHasFavoriteAvailablePspData(wallet, psps)) {
        navigateToPaymentConfirmPaymentMethodScreen({ ...payment, wallet, psps });
        return;
      }
      const pickPsp = () => navigateToPaymentPickPspScreen({ ...payment, wallet, psps });
      const psp = psps.find(({ defaultPsp }) => defaultPsp);
      if (psp) {
        updatePspAndConfirm(dispatch, only, { psp, psps, wallet, payment, onFailure: pickPsp });
      } else {
        pickPsp();
      }
    };
    dispatch(
      pspForPaymentV2WithCallbacks({
        idPayment: payment.idPayment,
        idWallet: wallet.idWallet,
        onSuccess: only(choose),
        onFailure: only(() => onFailure("FETCH_PSPS_FAILURE"))
      })
    );
    return callOff;
  };
