/**
 * The payments that the citizen was led to confirm at their bank, one for each notice. The system may end the app
 * meanwhile, and the notice can't be paid in another way for a while: so each is kept until its end is known.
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
import { paymentsCreateTransactionAction } from "./checkoutActions";

export interface PaymentAtBank {
  readonly transactionId: string;
  /** of the page that asks for this one authorisation, however often it is opened; empty if that got lost */
  readonly url: string;
  /** 29 digits */
  readonly rptId?: string;
  /** in euro cents */
  readonly total: number;
  /** the fiscal code */
  readonly citizen?: string;
}

export interface KeptPayment extends PaymentAtBank {
  readonly takenAt: number;
  /** the citizen was told that they have interrupted it */
  readonly isLeft?: boolean;
  /** a link has led back from the bank: the citizen may have confirmed it, though the platform doesn't know yet */
  readonly isLinked?: boolean;
  /** the link said that it was made */
  readonly isConfirmed?: boolean;
}

export const paymentTakenToBankAction = createAction(
  "PAYMENTS_TAKEN_TO_BANK",
  (payment: PaymentAtBank) => ({ payload: { ...payment, takenAt: Date.now() } })
);

export const paymentLinkedFromBankAction = createAction<{
  readonly payment: PaymentAtBank;
  readonly isConfirmed: boolean;
}>("PAYMENTS_LINKED_FROM_BANK");

/** Asks how the payment stands. The answer is nothing as long as the citizen can confirm it. */
export const askPaymentAtBankAction = createAction<{
  readonly transactionId: string;
  /** by the link that led back to the app, which may be another payment's */
  readonly told?: WalletPaymentOutcome;
  readonly onAnswer: (outcome?: WalletPaymentOutcome) => void;
}>("PAYMENTS_ASK_PAYMENT_AT_BANK");

export const paymentBackFromBankAction = createAction<{
  readonly payment: PaymentAtBank;
  readonly outcome: WalletPaymentOutcome;
  /** by the payment's own steps, which the citizen still had in front of them */
  readonly isTold: boolean;
  /** nothing more will become of it */
  readonly isOver: boolean;
}>("PAYMENTS_BACK_FROM_BANK");

export interface AtBankState {
  readonly payments: ReadonlyArray<KeptPayment>;
}
const nothing: AtBankState = { payments: [] };

export const atBankReducer = createReducer(nothing, builder =>
  builder
    .addCase(paymentTakenToBankAction, ({ payments }, { payload }) => ({
      payments: [...payments.filter(({ rptId }) => rptId !== payload.rptId), payload]
    }))
    .addCase(
      paymentLinkedFromBankAction,
      ({ payments }, { payload: { payment, isConfirmed } }) => ({
        payments: payments.map(kept =>
          kept.transactionId === payment.transactionId
            ? { ...kept, isLinked: true, isConfirmed }
            : kept
        )
      })
    )
    .addCase(
      paymentBackFromBankAction,
      ({ payments }, { payload: { payment, outcome, isOver } }) => {
        const isLeft = outcome === WalletPaymentOutcomeEnum.IN_APP_BROWSER_CLOSED_BY_USER;
        const isIt = ({ transactionId }: KeptPayment) => transactionId === payment.transactionId;
        return {
          payments: isOver
            ? payments.filter(kept => !isIt(kept))
            : payments.map(kept => (isIt(kept) ? { ...kept, isLeft } : kept))
        };
      }
    )
    // the platform begins none before the last one of the notice has failed
    .addCase(paymentsCreateTransactionAction.success, ({ payments }, { payload }) => ({
      payments: payments.filter(kept => payload.payments.every(({ rptId }) => rptId !== kept.rptId))
    }))
    .addCase(differentProfileLoggedIn, () => nothing)
);

export const atBankPersistConfig: PersistConfig = {
  path: ["features", "payments", "atBank"],
  key: "paymentAtBank",
  storage: createSecureStorage(),
  whitelist: ["payments"],
  urgent: true
};

export const selectPaymentsAtBank = ({ features }: GlobalState) =>
  features.payments.atBank.payments;
export const isAtBankSelector = (state: GlobalState, payment: PaymentAtBank) =>
  selectPaymentsAtBank(state).some(({ transactionId }) => transactionId === payment.transactionId);
