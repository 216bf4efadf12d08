/**
 * The payment that the citizen was led to confirm at their bank. The system may end the app meanwhile, and the
 * notice can't be paid in another way for a while: so it is kept until its end is known.
 */
import { createAction, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { PersistConfig } from "@/app/store/persistence";
import { createSecureStorage } from "@/core/secureStorage";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";

export interface PaymentAtBank {
  readonly transactionId: string;
  /** of the page that asks for this one authorisation, however often it is opened */
  readonly url: string;
  /** 29 digits */
  readonly rptId?: string;
  /** in euro cents */
  readonly total: number;
  /** the fiscal code */
  readonly citizen?: string;
}

export const paymentTakenToBankAction = createAction<PaymentAtBank>("PAYMENTS_TAKEN_TO_BANK");

/** Asks how the payment stands. The answer is nothing as long as the citizen can confirm it, or nobody can tell. */
export const askPaymentAtBankAction = createAction<{
  readonly transactionId: string;
  readonly onAnswer: (outcome?: WalletPaymentOutcome) => void;
}>("PAYMENTS_ASK_PAYMENT_AT_BANK");

export const paymentBackFromBankAction = createAction<{
  readonly payment: PaymentAtBank;
  readonly outcome: WalletPaymentOutcome;
  /** by the payment's own steps, which the citizen still had in front of them */
  readonly isTold: boolean;
}>("PAYMENTS_BACK_FROM_BANK");

export interface AtBankState {
  readonly payment?: PaymentAtBank;
  /** the citizen was told that they have left it open */
  readonly isLeft?: boolean;
}
const nothing: AtBankState = {};

export const atBankReducer = createReducer(nothing, builder =>
  builder
    .addCase(paymentTakenToBankAction, (_, { payload }) => ({ payment: payload }))
    .addCase(paymentBackFromBankAction, (state, { payload: { payment, outcome } }) => {
      if (state.payment?.transactionId !== payment.transactionId) {
        return state;
      }
      const isLeft = outcome === WalletPaymentOutcomeEnum.IN_APP_BROWSER_CLOSED_BY_USER;
      return isLeft && !state.isLeft ? { ...state, isLeft } : nothing;
    })
    .addCase(differentProfileLoggedIn, () => nothing)
);

export const atBankPersistConfig: PersistConfig = {
  path: ["features", "payments", "atBank"],
  key: "paymentAtBank",
  storage: createSecureStorage(),
  whitelist: ["payment", "isLeft"],
  urgent: true
};

export const selectAtBank = ({ features }: GlobalState) => features.payments.atBank;
export const selectPaymentAtBank = (state: GlobalState) => selectAtBank(state).payment;
