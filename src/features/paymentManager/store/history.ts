/** The last payments that the citizen began here, the newest at the end, and how each went. */
import { type Action, isAnyOf } from "@reduxjs/toolkit";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import type { GlobalState } from "@/app/root/state";
import type { RptId } from "@/core/codecs/paymentNotice";
import { isDeepEqual } from "@/core/equality";
import type { Transaction } from "@/features/paymentManager/api/records";
import { getV2ErrorMainType } from "@/features/payments/store/problemDetails";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { isOutcomeUnknown, paymentOutcomeCode } from "./outcomeCodes";
import {
  type PaymentStartOrigin,
  paymentCompletedSuccess,
  paymentExecuteStart,
  paymentIdPolling,
  paymentRedirectionUrls,
  paymentVerifica,
  paymentWebViewEnd
} from "./paymentsActions";
import { fetchTransactionSuccess } from "./transactionsActions";

export const HISTORY_SIZE = 15;

export interface PaymentHistory {
  readonly data: RptId;
  /** ISO 8601 */
  readonly started_at: string;
  readonly lookupId?: string;
  readonly startOrigin: PaymentStartOrigin;
  readonly verifiedData?: PaymentRequestsGetResponse;
  readonly failure?: Detail_v2Enum;
  readonly paymentId?: string;
  readonly transaction?: Transaction;
  readonly success?: true;
  /** the bank's page was open, in this attempt or in one before of which nobody knows whether it has paid */
  readonly isPageOpened?: true;
  /** "n/a" for a page that ended without one */
  readonly outcomeCode?: string;
  readonly payNavigationUrls?: ReadonlyArray<string>;
  readonly webViewCloseReason?: "EXIT_PATH" | "USER_ABORT";
  /** the newest attempt after one that has paid, or may have, as long as it doesn't change that */
  readonly next?: PaymentHistory;
}
export type PaymentsHistoryState = ReadonlyArray<PaymentHistory>;

const initialState: PaymentsHistoryState = [];

/** What the action tells of the payment that began last. */
const newsIn = (action: Action): Partial<PaymentHistory> | undefined => {
  if (paymentIdPolling.success.match(action)) {
    return { paymentId: action.payload };
  }
  if (fetchTransactionSuccess.match(action)) {
    return { transaction: action.payload };
  }
  if (paymentVerifica.success.match(action)) {
    return { verifiedData: action.payload };
  }
  if (paymentVerifica.failure.match(action)) {
    return { failure: action.payload };
  }
  if (paymentCompletedSuccess.match(action)) {
    return { success: true };
  }
  if (paymentExecuteStart.success.match(action)) {
    return { isPageOpened: true };
  }
  if (paymentOutcomeCode.match(action)) {
    return { outcomeCode: action.payload.outcome ?? "n/a" };
  }
  if (paymentRedirectionUrls.match(action)) {
    return { payNavigationUrls: action.payload };
  }
  return paymentWebViewEnd.match(action)
    ? { webViewCloseReason: action.payload.reason }
    : undefined;
};

/** The bank's page was open, and didn't end with a failure. */
const mayHavePaid = ({ success, isPageOpened, outcomeCode }: PaymentHistory) =>
  success || (isPageOpened && (outcomeCode === undefined || isOutcomeUnknown(outcomeCode)));

/** Nobody has paid the notice, and nobody can any more. Other failures leave open whether it is paid. */
const isNeverPaid = ({ failure }: PaymentHistory) => {
  const type = getV2ErrorMainType(failure);
  return type === "EXPIRED" || type === "REVOKED";
};

const withNews = (last: PaymentHistory, news: Partial<PaymentHistory>): PaymentHistory => {
  const { next: newest, ...former } = last;
  if (!newest) {
    return { ...last, ...news };
  }
  const next = { ...newest, ...news };
  // what is paid stays so, even if the bank refuses to take it again
  if (former.success ? next.success : next.isPageOpened) {
    return next;
  }
  return !former.success && isNeverPaid(next)
    ? { ...next, isPageOpened: true }
    : { ...former, next };
};

/** That a notice is paid already may turn out when another one is open. A refused attempt stays refused. */
const withPaid = (state: PaymentsHistoryState, rptId: RptId): PaymentsHistoryState =>
  state.map(entry =>
    entry.failure === undefined && isDeepEqual(entry.data, rptId)
      ? { ...entry, success: true }
      : entry
  );

const isCitizenGone = isAnyOf(differentProfileLoggedIn, clearCache);

export const paymentsHistoryReducer = (
  state: PaymentsHistoryState = initialState,
  action: Action
): PaymentsHistoryState => {
  if (paymentVerifica.request.match(action)) {
    const { rptId: data, startOrigin, lookUpId: lookupId } = action.payload;
    const former = state.find(entry => isDeepEqual(entry.data, data));
    const others = state.filter(entry => entry !== former);
    const started_at = new Date().toISOString();
    const attempt = { data, started_at, lookupId, startOrigin };
    const newest =
      former && mayHavePaid(former) ? { ...former, failure: undefined, next: attempt } : attempt;
    return [...others, newest].slice(-HISTORY_SIZE);
  }
  if (isCitizenGone(action)) {
    return initialState;
  }
  if (paymentCompletedSuccess.match(action) && action.payload.kind === "DUPLICATED") {
    return withPaid(state, action.payload.rptId);
  }
  const last = state.at(-1);
  const news = last && newsIn(action);
  if (!news) {
    return state;
  }
  return [...state.slice(0, -1), withNews(last, news)];
};

export const paymentsHistorySelector = ({ payments }: GlobalState): PaymentsHistoryState =>
  payments.history;
