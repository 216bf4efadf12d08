/** What became of a payment at the bank, by what the platform tells and what the bank's page has ended with. */
import { delay } from "typed-redux-saga";
import { fetchTimeout } from "@/app/config";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import type { TransactionStatusEnum } from "@/features/payments/api/checkout/records";
import { isConfirmedAtBank, isLinked, type PaymentAtBank } from "@/features/payments/store/atBank";
import { os } from "@/platform/os";
import { readStatus } from "./transaction";

const {
  SUCCESS,
  AUTH_ERROR,
  INVALID_DATA,
  TIMEOUT,
  CIRCUIT_ERROR,
  MISSING_FIELDS,
  INVALID_CARD,
  CANCELED_BY_USER,
  EXCESSIVE_AMOUNT,
  INVALID_METHOD,
  METHOD_NOT_ENABLED,
  WAITING_CONFIRMATION_EMAIL,
  PAYMENT_REVERSED,
  PAYPAL_REMOVED_ERROR,
  IN_APP_BROWSER_CLOSED_BY_USER
} = WalletPaymentOutcomeEnum;

/** Nothing where the bank's page still waits for the citizen. "Nothing was charged" is said only if it is sure. */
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

type Outcomes = ReadonlyArray<WalletPaymentOutcome | undefined>;

/** The platform says that the payment wasn't made: a page that told a reason knows more. */
const unpaid: Outcomes = [AUTH_ERROR, TIMEOUT, CANCELED_BY_USER, IN_APP_BROWSER_CLOSED_BY_USER];
/** ends of a page that tell no reason */
const unexplained: Outcomes = [
  undefined,
  SUCCESS,
  WAITING_CONFIRMATION_EMAIL,
  IN_APP_BROWSER_CLOSED_BY_USER
];
/** The bank says that it charges nothing, and why. */
const refusals: Outcomes = [
  AUTH_ERROR,
  INVALID_DATA,
  TIMEOUT,
  CIRCUIT_ERROR,
  MISSING_FIELDS,
  INVALID_CARD,
  CANCELED_BY_USER,
  EXCESSIVE_AMOUNT,
  INVALID_METHOD,
  METHOD_NOT_ENABLED,
  PAYPAL_REMOVED_ERROR
];

const PAUSE_MS = 1000;
/** The bank's word may reach the app before the platform. */
const MOST_READS = 5;

/** The platform gave no answer that can be read. */
const unknown = "unknown" as const;

/**
 * Nothing while the citizen can still confirm the payment. Once the bank has decided, the platform knows the outcome a
 * moment later: this waits for it, but not for long.
 */
export function* readOutcome(
  client: PaymentClient,
  { transactionId, phase, pageEnd, linkEnd, told }: PaymentAtBank
): Generator<unknown, WalletPaymentOutcome | typeof unknown | undefined> {
  const until = Date.now() + fetchTimeout;
  const isDecided =
    linkEnd !== undefined ||
    pageEnd === SUCCESS ||
    !unexplained.includes(pageEnd) ||
    // who has confirmed it in the bank's own app closes the page
    (pageEnd === IN_APP_BROWSER_CLOSED_BY_USER && phase === "asked" && told === undefined);
  const isEndDue = pageEnd !== WAITING_CONFIRMATION_EMAIL && told === undefined;
  for (let reads = 1; ; reads++) {
    const status = yield* readStatus(client, transactionId, until);
    const outcome = status ? outcomes[status] : unknown;
    const isOnItsWay = outcome
      ? (outcome === WAITING_CONFIRMATION_EMAIL || outcome === unknown) && isEndDue
      : isDecided && reads < MOST_READS;
    if (!isOnItsWay || Date.now() + PAUSE_MS > until) {
      return outcome;
    }
    yield* delay(PAUSE_MS);
  }
}

const DAY_MS = 24 * 60 * 60_000;

interface Answer {
  /** by the platform, as `readOutcome` gives it */
  readonly platformOutcome: WalletPaymentOutcome | typeof unknown | undefined;
  /** The platform isn't asked again by itself. */
  readonly isLast: boolean;
  readonly isAwaited: boolean;
}

export const nextOf = (
  payment: PaymentAtBank,
  { platformOutcome, isLast, isAwaited }: Answer
): Pick<PaymentAtBank, "phase" | "outcome"> => {
  const { url, pageEnd, linkEnd, takenAt, told } = payment;
  if (
    platformOutcome &&
    platformOutcome !== WAITING_CONFIRMATION_EMAIL &&
    platformOutcome !== unknown
  ) {
    const reason = pageEnd ?? linkEnd;
    const isExplained = unpaid.includes(platformOutcome) && !unexplained.includes(reason);
    return { phase: "ended", outcome: isExplained ? reason : platformOutcome };
  }
  if (Date.now() - takenAt > DAY_MS) {
    // the platform will never know
    return { phase: "ended" };
  }
  // in the end the platform is believed, unless the bank itself has said otherwise
  const mayBeConfirmed = isLast ? isConfirmedAtBank(payment) : isLinked(payment);
  const phase = platformOutcome || mayBeConfirmed ? "unclear" : "waiting";
  const isPageLeft = phase === "waiting" && !isLinked(payment) && url !== "";
  if (!isAwaited || told !== undefined || (isPageLeft && !isLast)) {
    // "no outcome yet" is told once, to who waits for it; after a closed page, only when the platform has had its time
    return { phase, outcome: undefined };
  }
  // on Android a link may come from anywhere
  const isPageEnd =
    isPageLeft ||
    (os.isIos && platformOutcome !== WAITING_CONFIRMATION_EMAIL && refusals.includes(pageEnd));
  return { phase, outcome: isPageEnd ? pageEnd : WAITING_CONFIRMATION_EMAIL };
};
