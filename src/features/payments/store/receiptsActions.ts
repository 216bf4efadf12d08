import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type {
  NoticeDetailResponse,
  NoticeListItem
} from "@/features/payments/api/receipts/records";

interface ReceiptsPage {
  /** the list begins anew */
  readonly firstLoad?: boolean;
  readonly continuationToken?: string;
  readonly size?: number;
}
export const getPaymentsBizEventsTransactionsAction = asyncAction("PAYMENTS_TRANSACTIONS_LIST")<
  ReceiptsPage,
  {
    readonly data?: ReadonlyArray<NoticeListItem>;
    /** whatever it sounds like: these are the newest, and take the place of those held */
    readonly appendElements?: boolean;
    /** asks for the next page, if there is one */
    readonly continuationToken?: string;
  },
  NetworkError
>();

export const getPaymentsLatestBizEventsTransactionsAction = asyncAction(
  "PAYMENTS_LATEST_TRANSACTIONS_LIST"
)<void, ReadonlyArray<NoticeListItem>, NetworkError>();

/** The receipt of a payment may have come since the last look. */
export const paymentsReceiptExpectedAction = createAction("PAYMENTS_RECEIPT_EXPECTED");

export const getPaymentsBizEventsTransactionDetailsAction = asyncAction(
  "PAYMENTS_BIZ_EVENTS_TRANSACTION_DETAILS"
)<
  { readonly transactionId: string; readonly isPayer?: boolean },
  NoticeDetailResponse,
  NetworkError
>();

export interface ReceiptDocument {
  readonly base64File: string;
  readonly filename?: string;
}
export const getPaymentsBizEventsReceiptAction = asyncAction("PAYMENTS_BIZ_EVENTS_DOWNLOAD_PDF")<
  {
    readonly transactionId: string;
    readonly onSuccess?: () => void;
    readonly onError?: () => void;
  },
  ReceiptDocument,
  NetworkError
>();
