/** Finds out what became of a payment that the citizen was to confirm at their bank, and tells them wherever they are. */
import type { Action } from "@reduxjs/toolkit";
import { delay, fork, put, select, throttle } from "typed-redux-saga";
import { fetchTimeout } from "@/app/config";
import { untilActive } from "@/app/saga/activity";
import { forkGuarded, guarded, onEachReconnection, takeEvery } from "@/app/saga/watch";
import { applicationChangeState } from "@/app/store/applicationActions";
import { appCurrentStateSelector } from "@/app/store/appState";
import { ZelvoToast } from "@/design/toasts";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import {
  getWalletPaymentOutcomeEnumByValue,
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import type { TransactionStatusEnum } from "@/features/payments/api/checkout/records";
import { isAwaited } from "@/features/payments/bankPage";
import {
  askPaymentAtBankAction,
  isAtBankSelector,
  type KeptPayment,
  paymentBackFromBankAction,
  selectPaymentsAtBank
} from "@/features/payments/store/atBank";
import { paymentCompletedSuccess } from "@/features/payments/store/checkoutActions";
import { selectOngoingPaymentHistory } from "@/features/payments/store/history";
import { storePaymentOutcomeToHistory } from "@/features/payments/store/historyActions";
import { profileFiscalCodeSelector } from "@/features/profile/store/profile";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { readStatus } from "./checkout";

const {
  SUCCESS,
  AUTH_ERROR,
  TIMEOUT,
  CANCELED_BY_USER,
  DUPLICATE_ORDER,
  WAITING_CONFIRMATION_EMAIL,
  PAYMENT_REVERSED,
  IN_APP_BROWSER_CLOSED_BY_USER
} = WalletPaymentOutcomeEnum;

/** Nothing where the bank's page still waits for the citizen. That nothing was charged is said only of what is sure. */
const outcomes: Readonly<Record<TransactionStatusEnum, WalletPaymentOutcome | undefined>> = {
  ACTIVATION_REQUESTED: undefined,
  ACTIVATED: undefined,
  AUTHORIZATION_REQUESTED: undefined,
  AUTHORIZATION_COMPLETED: WAITING_CONFIRMATION_EMAIL,
  CLOSURE_REQUESTED: WAITING_CONFIRMATION_EMAIL,
  CLOSED: WAITING_CONFIRMATION_EMAIL,
  CLOSURE_ERROR: WAITING_CONFIRMATION_EMAIL,
  NOTIFICATION_REQUESTED: WAITING_CONFIRMATION_EMAIL,
  NOTIFICATION_ERROR: WAITING_CONFIRMATION_EMAIL,
  NOTIFIED_KO: WAITING_CONFIRMATION_EMAIL,
  REFUND_REQUESTED: WAITING_CONFIRMATION_EMAIL,
  REFUND_ERROR: WAITING_CONFIRMATION_EMAIL,
  NOTIFIED_OK: SUCCESS,
  REFUNDED: PAYMENT_REVERSED,
  UNAUTHORIZED: AUTH_ERROR,
  EXPIRED_NOT_AUTHORIZED: TIMEOUT,
  EXPIRED: IN_APP_BROWSER_CLOSED_BY_USER,
  CANCELED: CANCELED_BY_USER,
  CANCELLATION_REQUESTED: CANCELED_BY_USER,
  CANCELLATION_EXPIRED: CANCELED_BY_USER
};

/** The platform says that the payment wasn't made: a link that tells a reason knows more. */
const unpaid: ReadonlyArray<WalletPaymentOutcome | undefined> = [
  AUTH_ERROR,
  TIMEOUT,
  CANCELED_BY_USER,
  IN_APP_BROWSER_CLOSED_BY_USER
];

const PAUSE_MS = 1000;
/** The bank's word may reach the app before the platform. */
const MOST_READS = 5;

/** What the bank has confirmed has its end a moment later: that is waited for, but not for long. */
function* readOutcome(
  client: PaymentClient,
  transactionId: string,
  told?: WalletPaymentOutcome
): Generator<unknown, WalletPaymentOutcome | undefined> {
  const until = Date.now() + fetchTimeout;
  const isDecided = told !== undefined && told !== WAITING_CONFIRMATION_EMAIL;
  for (let reads = 1; ; reads++) {
    const status = yield* readStatus(client, transactionId, until);
    if (status === undefined) {
      if ((yield* select(appCurrentStateSelector)) === "active") {
        return WAITING_CONFIRMATION_EMAIL;
      }
      yield* untilActive();
      return yield* readOutcome(client, transactionId, told);
    }
    const outcome = outcomes[status];
    if (isDecided && told !== SUCCESS && unpaid.includes(outcome)) {
      return told;
    }
    const isOnItsWay = outcome
      ? outcome === WAITING_CONFIRMATION_EMAIL && outcome !== told
      : isDecided && reads < MOST_READS;
    if (!isOnItsWay || Date.now() + PAUSE_MS > until) {
      return outcome;
    }
    yield* delay(PAUSE_MS);
  }
}

function* answer(
  client: PaymentClient,
  { payload: { transactionId, told, onAnswer } }: ReturnType<typeof askPaymentAtBankAction>
) {
  let outcome: WalletPaymentOutcome | undefined = WAITING_CONFIRMATION_EMAIL;
  try {
    outcome = yield* readOutcome(client, transactionId, told);
  } finally {
    // also when the session ends meanwhile
    onAnswer(outcome);
  }
}

const DAY_MS = 24 * 60 * 60_000;

function* findOut(client: PaymentClient, payment: KeptPayment) {
  const outcome = yield* readOutcome(client, payment.transactionId);
  if (isAwaited(payment) || !(yield* select(isAtBankSelector, payment))) {
    return;
  }
  if (outcome && outcome !== WAITING_CONFIRMATION_EMAIL) {
    const isTold = payment.isLeft === true && outcome === IN_APP_BROWSER_CLOSED_BY_USER;
    yield* put(paymentBackFromBankAction({ payment, outcome, isTold, isOver: true }));
  } else if (Date.now() - payment.takenAt > DAY_MS) {
    // the platform will never know
    const left = { payment, outcome: WAITING_CONFIRMATION_EMAIL, isTold: true, isOver: true };
    yield* put(paymentBackFromBankAction(left));
  }
}

/** Of what a screen still waits for, that screen hears. */
function* findOutAll(client: PaymentClient) {
  for (const payment of yield* select(selectPaymentsAtBank)) {
    if (!isAwaited(payment)) {
      yield* forkGuarded(findOut, client, payment);
    }
  }
}

const MINUTE_MS = 60_000;

const isReturn = (action: Action) =>
  applicationChangeState.match(action) && action.payload === "active";

const paidKinds: Partial<Record<WalletPaymentOutcome, "COMPLETED" | "DUPLICATED">> = {
  [SUCCESS]: "COMPLETED",
  [DUPLICATE_ORDER]: "DUPLICATED"
};

const titleOf = (outcome: WalletPaymentOutcome, amount: string): string => {
  const name = getWalletPaymentOutcomeEnumByValue(outcome);
  switch (name) {
    case "DUPLICATE_ORDER":
      return I18n.t("wallet.errors.DUPLICATED");
    case undefined:
    case "INVALID_SESSION":
    case "KO_RETRIABLE":
    case "ORDER_NOT_PRESENT":
      return I18n.t("wallet.payment.outcome.GENERIC_ERROR.title");
    default:
      return I18n.t(`wallet.payment.outcome.${name}.title`, { amount });
  }
};

/** Another notice may be in front by then, which must not take this outcome for its own, or another citizen. */
function* settle({
  payload: { payment, outcome, isTold }
}: ReturnType<typeof paymentBackFromBankAction>) {
  const { rptId, citizen, total } = payment;
  if (rptId === undefined || (yield* select(profileFiscalCodeSelector)) !== citizen) {
    return;
  }
  if ((yield* select(selectOngoingPaymentHistory))?.rptId === rptId) {
    yield* put(storePaymentOutcomeToHistory(outcome));
  }
  if (isTold) {
    return;
  }
  const kind = paidKinds[outcome];
  if (kind) {
    yield* put(paymentCompletedSuccess({ rptId, kind }));
  }
  const title = titleOf(outcome, formatNumberCentsToAmount(total, true, "right"));
  (outcome === SUCCESS ? ZelvoToast.success : ZelvoToast.error)(title);
}

export function* watchPaymentAtBankSaga(client: PaymentClient) {
  yield* takeEvery(askPaymentAtBankAction, answer, client);
  yield* takeEvery(paymentBackFromBankAction, settle);
  yield* forkGuarded(findOutAll, client);
  yield* fork(onEachReconnection, findOutAll, client);
  yield* throttle(MINUTE_MS, isReturn, guarded, findOutAll, client);
}
