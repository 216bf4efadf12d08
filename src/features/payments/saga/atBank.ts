/** Finds out what became of a payment that the citizen was to confirm at their bank, and tells them wherever they are. */
import { delay, put, select } from "typed-redux-saga";
import { fetchTimeout } from "@/app/config";
import { forkGuarded, takeEvery } from "@/app/saga/watch";
import { ZelvoToast } from "@/design/toasts";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import {
  getWalletPaymentOutcomeEnumByValue,
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import type { TransactionStatusEnum } from "@/features/payments/api/checkout/records";
import {
  askPaymentAtBankAction,
  paymentBackFromBankAction,
  selectAtBank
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

const PAUSE_MS = 1000;

/** What the bank has confirmed has its end a moment later: that is waited for, but not for long. */
function* readOutcome(client: PaymentClient, transactionId: string) {
  const until = Date.now() + fetchTimeout;
  while (true) {
    const status = yield* readStatus(client, transactionId, until);
    const outcome = status && outcomes[status];
    if (outcome !== WAITING_CONFIRMATION_EMAIL || Date.now() + PAUSE_MS > until) {
      return outcome;
    }
    yield* delay(PAUSE_MS);
  }
}

function* answer(
  client: PaymentClient,
  { payload: { transactionId, onAnswer } }: ReturnType<typeof askPaymentAtBankAction>
) {
  onAnswer(yield* readOutcome(client, transactionId));
}

/** The app has ended while the citizen was at the bank. */
function* findOutAfterRestart(client: PaymentClient) {
  const { payment, isLeft = false } = yield* select(selectAtBank);
  const outcome = payment && (yield* readOutcome(client, payment.transactionId));
  if (outcome) {
    const isTold = isLeft && outcome === IN_APP_BROWSER_CLOSED_BY_USER;
    yield* put(paymentBackFromBankAction({ payment, outcome, isTold }));
  }
}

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
  yield* forkGuarded(findOutAfterRestart, client);
}
