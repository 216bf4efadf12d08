/**
 * The payments that the citizen confirms at their bank, one for each notice. The system may end the app meanwhile,
 * and the notice can't be paid in another way for a while: so each is kept from the moment that its authorisation is
 * asked for until its end has been told. `saga/atBank.ts` moves it from phase to phase, as `bankPhase.ts` allows. A
 * payment without a page can't be confirmed: `saga/freeing.ts` cancels it. Any other is reached from its notice.
 */
import { createAction, createReducer, type Draft } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { PersistConfig } from "@/app/store/persistence";
import { isTimeoutError } from "@/core/errors";
import { createSecureStorage } from "@/core/secureStorage";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { os } from "@/platform/os";
import { type BankEvent, type BankPhase, nextPhase } from "./bankPhase";
import {
  paymentsCreateTransactionAction,
  paymentsStartPaymentAuthorizationAction
} from "./checkoutActions";

const { SUCCESS, WAITING_CONFIRMATION_EMAIL, CANCELED_BY_USER, IN_APP_BROWSER_CLOSED_BY_USER } =
  WalletPaymentOutcomeEnum;

export interface PaymentAtBank {
  readonly transactionId: string;
  /** of the page that asks for this one authorisation, however often it is opened; empty unless they can get there */
  readonly url: string;
  /** 29 digits */
  readonly rptId: string;
  /** in euro cents */
  readonly total: number;
  readonly takenAt: number;
  readonly phase: BankPhase;
  /** They have gone elsewhere before there was a page, which then opens only for a press, and hasn't yet. */
  readonly isPageMissed?: true;
  /** what the page has ended with, if the phone has told */
  readonly pageEnd?: WalletPaymentOutcome;
  /**
   * what a link has led back with that may be another payment's: the platform may know this one's end a moment later,
   * and if that is a refusal, this may be its reason
   */
  readonly linkEnd?: WalletPaymentOutcome;
  /** what the citizen is to hear by now */
  readonly outcome?: WalletPaymentOutcome;
  /** what they have heard since they went to the page */
  readonly told?: WalletPaymentOutcome;
}

/** The citizen goes to the bank's page, maybe not for the first time. */
export const goToBankAction = createAction<string>("PAYMENTS_GO_TO_BANK");
export const bankPageOpenedAction = createAction<string>("PAYMENTS_BANK_PAGE_OPENED");
export const bankPageEndedAction = createAction<
  Pick<PaymentAtBank, "transactionId" | "pageEnd" | "linkEnd">
>("PAYMENTS_BANK_PAGE_ENDED");

/** The page can't be opened, and nobody has seen it. */
export const bankPageMissingAction = createAction<string>("PAYMENTS_BANK_PAGE_MISSING");

/** The platform is to say how the payment stands. */
export const checkPaymentAtBankAction = createAction<string>("PAYMENTS_CHECK_PAYMENT_AT_BANK");
/** `url`: where it has become known only now */
export const paymentStandsAction = createAction<
  Pick<PaymentAtBank, "transactionId" | "phase" | "outcome"> & Partial<Pick<PaymentAtBank, "url">>
>("PAYMENTS_PAYMENT_STANDS");

/** A screen that would tell the outcome is in front of the citizen, or no longer. */
export const outcomeAwaitedAction = createAction<{
  readonly transactionId: string;
  readonly isAwaited: boolean;
}>("PAYMENTS_OUTCOME_AWAITED");
export const outcomeToldAction = createAction<{
  readonly payment: PaymentAtBank;
  readonly outcome: WalletPaymentOutcome;
}>("PAYMENTS_OUTCOME_TOLD");

interface BegunTransaction {
  readonly transactionId: string;
  /** of its notice */
  readonly rptId: string | undefined;
  readonly begunAt: number;
}
/** The platform has begun it for a payment that was left meanwhile. */
export const transactionBegunLateAction = createAction<Omit<BegunTransaction, "begunAt">>(
  "PAYMENTS_TRANSACTION_BEGUN_LATE"
);

export interface AtBankState {
  readonly payments: ReadonlyArray<PaymentAtBank>;
  /** the last ones, however they ended: `saga/freeing.ts` finds those that an ended app or session has left open */
  readonly begun: ReadonlyArray<BegunTransaction>;
  /** by each screen that would tell the outcome: one may be there before the last has gone */
  readonly awaited: ReadonlyArray<string>;
}
const nothing: AtBankState = { payments: [], begun: [], awaited: [] };

const MOST_BEGUN = 15;

type State = Draft<AtBankState>;
const find = ({ payments }: State, id: string) =>
  payments.find(({ transactionId }) => transactionId === id);
const noteBegun = (state: State, begun: Omit<BegunTransaction, "begunAt">) => {
  state.begun = [...state.begun, { ...begun, begunAt: Date.now() }].slice(-MOST_BEGUN);
};
const forget = ({ payments }: State, payment: Draft<PaymentAtBank> | undefined) => {
  if (payment) {
    payments.splice(payments.indexOf(payment), 1);
  }
};
/** `changes`: what comes with the next phase */
const move = (
  payment: Draft<PaymentAtBank> | undefined,
  event: BankEvent,
  changes?: Partial<PaymentAtBank>
) => {
  const phase = payment && nextPhase(payment, event);
  if (phase) {
    Object.assign(payment, changes, { phase });
  }
};
/** Who has given it up needn't hear that it is cancelled. */
const withoutPage = { url: "", told: CANCELED_BY_USER };

export const atBankReducer = createReducer(nothing, builder =>
  builder
    .addCase(paymentsStartPaymentAuthorizationAction.request, (state, { payload }) => {
      const { transactionId, rptId, paymentAmount, paymentFees } = payload;
      const total = paymentAmount + paymentFees;
      state.payments = [
        ...state.payments.filter(kept => kept.rptId !== rptId),
        { transactionId, url: "", rptId, total, takenAt: Date.now(), phase: "requested" }
      ];
    })
    .addCase(paymentsStartPaymentAuthorizationAction.success, (state, { payload }) =>
      move(find(state, payload.transactionId), "page", { url: payload.authorizationUrl })
    )
    .addCase(paymentsStartPaymentAuthorizationAction.failure, (state, { payload }) => {
      const payment = find(state, payload.transactionId);
      if (isTimeoutError(payload)) {
        move(payment, "silence", { outcome: WAITING_CONFIRMATION_EMAIL });
      } else {
        move(payment, "refusal", withoutPage);
      }
    })
    .addCase(paymentsStartPaymentAuthorizationAction.cancel, state =>
      // the checkout under way has asked last
      move(state.payments.at(-1), "cancel", withoutPage)
    )
    .addCase(bankPageOpenedAction, (state, { payload }) =>
      move(find(state, payload), "open", {
        isPageMissed: undefined,
        pageEnd: undefined,
        linkEnd: undefined,
        outcome: undefined,
        told: undefined
      })
    )
    .addCase(bankPageEndedAction, (state, { payload }) => {
      Object.assign(find(state, payload.transactionId) ?? {}, payload);
    })
    .addCase(bankPageMissingAction, (state, { payload }) =>
      move(find(state, payload), "givenUp", withoutPage)
    )
    .addCase(checkPaymentAtBankAction, (state, { payload }) => move(find(state, payload), "asked"))
    .addCase(paymentStandsAction, (state, { payload: { transactionId, ...changes } }) => {
      const payment = find(state, transactionId);
      const { phase, outcome } = changes;
      if (phase === "ended" && (outcome === undefined || outcome === payment?.told)) {
        forget(state, payment);
      } else {
        move(payment, phase, { ...changes, linkEnd: undefined });
      }
    })
    .addCase(outcomeAwaitedAction, (state, { payload: { transactionId, isAwaited } }) => {
      if (isAwaited) {
        state.awaited.push(transactionId);
        return;
      }
      state.awaited.splice(state.awaited.indexOf(transactionId), 1);
      move(find(state, transactionId), "elsewhere", { isPageMissed: true });
    })
    .addCase(outcomeToldAction, (state, { payload }) => {
      const payment = find(state, payload.payment.transactionId);
      if (payment?.phase === "ended") {
        forget(state, payment);
      } else if (payment) {
        payment.told = payload.outcome;
      }
    })
    .addCase(paymentsCreateTransactionAction.success, (state, { payload }) => {
      const { transactionId } = payload;
      noteBegun(state, { transactionId, rptId: payload.payments[0]?.rptId });
      // the platform begins a transaction only once the notice's last one has failed
      state.payments = state.payments.filter(kept =>
        payload.payments.every(({ rptId }) => rptId !== kept.rptId)
      );
    })
    .addCase(transactionBegunLateAction, (state, { payload }) => noteBegun(state, payload))
    .addCase(differentProfileLoggedIn, () => nothing)
);

/** Who comes back finds what they left at their bank, and their notices free. */
export const atBankAfterLogout = ({ payments, begun }: AtBankState): AtBankState => ({
  ...nothing,
  payments,
  begun
});

export const atBankPersistConfig: PersistConfig = {
  path: ["features", "payments", "atBank"],
  key: "paymentAtBank",
  storage: createSecureStorage(),
  whitelist: ["payments", "begun"],
  urgent: true
};

const selectAtBank = ({ features }: GlobalState) => features.payments.atBank;
export const selectPaymentsAtBank = (state: GlobalState) => selectAtBank(state).payments;
export const selectTransactionsBegun = (state: GlobalState) => selectAtBank(state).begun;
export const paymentAtBankSelector = (state: GlobalState, id: string) =>
  selectPaymentsAtBank(state).find(({ transactionId }) => transactionId === id);
export const paymentOfNoticeSelector = (state: GlobalState, notice: string | undefined) =>
  selectPaymentsAtBank(state).find(({ rptId, phase }) => rptId === notice && phase !== "givenUp");
export const isOutcomeAwaitedSelector = (state: GlobalState, id: string) =>
  selectAtBank(state).awaited.includes(id);
/** The page has led back to the app, so that the citizen may have confirmed it. */
export const isLinked = ({ pageEnd }: PaymentAtBank) =>
  pageEnd !== undefined && pageEnd !== IN_APP_BROWSER_CLOSED_BY_USER;
/** by the bank's own word; on Android any app may send it */
export const isConfirmedAtBank = ({ pageEnd }: PaymentAtBank) => os.isIos && pageEnd === SUCCESS;
