/** Lists and shows the receipts, waits for those to come, and fetches their documents. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { call, cancelled, delay, put, race, select, take } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { toBase64 } from "@/core/base64";
import { failed, getNetworkError, isTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import { getReceiptEventProperties, trackPaymentsOpenReceipt } from "@/features/payments/analytics";
import { WalletPaymentOutcomeEnum } from "@/features/payments/api/checkout/outcomes";
import type { TransactionClient } from "@/features/payments/api/receipts/client";
import type { NoticeListItem } from "@/features/payments/api/receipts/records";
import { receiptDocumentPath } from "@/features/payments/receiptDocument";
import { amountOf } from "@/features/payments/receipts";
import {
  paymentCompletedSuccess,
  paymentsStartPaymentAuthorizationAction
} from "@/features/payments/store/checkoutActions";
import { walletPaymentRptIdSelector } from "@/features/payments/store/checkoutSelectors";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { storePaymentOutcomeToHistory } from "@/features/payments/store/historyActions";
import {
  LATEST_SIZE,
  walletLatestTransactionsBizEventsListPotSelector
} from "@/features/payments/store/receipts";
import {
  getPaymentsBizEventsReceiptAction,
  getPaymentsBizEventsTransactionDetailsAction,
  getPaymentsBizEventsTransactionsAction,
  getPaymentsLatestBizEventsTransactionsAction,
  paymentsReceiptExpectedAction,
  type ReceiptDocument
} from "@/features/payments/store/receiptsActions";
import { files } from "@/platform/files";
import { paymentsOutcome, paymentsRequest } from "./platformSession";

const PAGE_SIZE = 10;

const reason = ({ status }: { readonly status: number }) => `response status code ${status}`;

export function* handleGetBizEventsTransactions(
  client: TransactionClient,
  { payload }: ReturnType<typeof getPaymentsBizEventsTransactionsAction.request>
) {
  const { success, failure } = getPaymentsBizEventsTransactionsAction;
  const { size, continuationToken, firstLoad } = payload;
  let next: string | undefined;
  yield* paymentsRequest(
    async Authorization => {
      const page = await client.getPaidNotices({
        Authorization,
        size: size || PAGE_SIZE,
        "x-continuation-token": continuationToken
      });
      next = E.isRight(page)
        ? (page.right.headers.get("x-continuation-token") ?? undefined)
        : undefined;
      return page;
    },
    {
      answers: {
        200: ({ notices }) =>
          success({ data: notices, appendElements: firstLoad, continuationToken: next }),
        // nothing follows: while there is a token, the list doesn't lead on to the older payments
        404: () => success({ data: [], appendElements: firstLoad })
      },
      failure: failed(failure),
      reason
    }
  );
}

export function* handleGetLatestBizEventsTransactions(client: TransactionClient) {
  const { success, failure } = getPaymentsLatestBizEventsTransactionsAction;
  yield* paymentsRequest(
    Authorization => client.getPaidNotices({ Authorization, size: LATEST_SIZE }),
    {
      answers: { 200: ({ notices }) => success(notices), 404: () => success([]) },
      failure: failed(failure),
      reason
    }
  );
}

/** From the first of these on the bank may take the money, though the app never hears of it. */
const signsOfPayment = [
  paymentsStartPaymentAuthorizationAction.request,
  paymentsStartPaymentAuthorizationAction.failure,
  storePaymentOutcomeToHistory,
  paymentCompletedSuccess
];
const maybePaid: ReadonlyArray<string> = [
  WalletPaymentOutcomeEnum.SUCCESS,
  WalletPaymentOutcomeEnum.WAITING_CONFIRMATION_EMAIL,
  WalletPaymentOutcomeEnum.IN_APP_BROWSER_CLOSED_BY_USER
];

const isUnpaid = (sign: Action) =>
  storePaymentOutcomeToHistory.match(sign)
    ? !maybePaid.includes(sign.payload)
    : paymentsStartPaymentAuthorizationAction.failure.match(sign) && !isTimeoutError(sign.payload);

const FIRST_PAUSE_MS = 2000;
const LAST_PAUSE_MS = 512_000;
const HOUR_MS = 3_600_000;

/** What tells the receipt of a payment from others. */
interface AwaitedReceipt {
  /** it begins with the payee's fiscal code */
  readonly rptId?: string;
  /** in euro cents: without the fee, and with it */
  readonly amounts: ReadonlyArray<number>;
  readonly authorisedAt: number;
}

/** The clocks of phone and platform may differ, and a bank may take its time. */
const isNear = ({ authorisedAt }: AwaitedReceipt, time: number) =>
  Math.abs(time - authorisedAt) < HOUR_MS;

const isReceiptOf = (
  payment: AwaitedReceipt,
  { payeeTaxCode, amount, noticeDate }: NoticeListItem
) =>
  payment.rptId?.startsWith(payeeTaxCode) &&
  payment.amounts.includes(Math.round(amountOf(amount) * 100)) &&
  isNear(payment, new Date(noticeDate).getTime());

/** The platform writes a receipt some time after the payment: whoever looks for it sees it come. */
function* watchForReceipts() {
  let awaited: ReadonlyArray<AwaitedReceipt> = [];
  let last: AwaitedReceipt | undefined;
  /** receipts that already belong to a payment, and can't be the next one's, however alike */
  const found = new Set<string>();

  function* findReceipts() {
    const latest = pot.getOrElse(
      yield* select(walletLatestTransactionsBizEventsListPotSelector),
      []
    );
    for (const receipt of latest) {
      const paid =
        !found.has(receipt.eventId) && awaited.find(payment => isReceiptOf(payment, receipt));
      if (paid) {
        found.add(receipt.eventId);
        // whatever became of earlier tries
        awaited = awaited.filter(({ rptId }) => rptId !== paid.rptId);
      }
    }
  }

  function* expectReceipts(sign: Action) {
    if (paymentsStartPaymentAuthorizationAction.request.match(sign)) {
      const { paymentAmount, paymentFees } = sign.payload;
      last = {
        rptId: yield* select(walletPaymentRptIdSelector),
        amounts: [paymentAmount, paymentAmount + paymentFees],
        authorisedAt: Date.now()
      };
      awaited = [...awaited.filter(payment => isNear(payment, Date.now())), last];
    } else if (isUnpaid(sign)) {
      // others may still be written
      awaited = awaited.filter(payment => payment !== last);
      if (awaited.length === 0) {
        return;
      }
    }
    for (let pause = FIRST_PAUSE_MS; pause <= LAST_PAUSE_MS; pause *= 2) {
      yield* put(paymentsReceiptExpectedAction());
      yield* delay(pause);
      yield* findReceipts();
      if (awaited.length === 0) {
        return;
      }
    }
  }

  yield* takeLatest(signsOfPayment, expectReceipts);
}

export function* handleGetBizEventsTransactionDetails(
  client: TransactionClient,
  {
    payload: { transactionId }
  }: ReturnType<typeof getPaymentsBizEventsTransactionDetailsAction.request>
) {
  const { success, failure } = getPaymentsBizEventsTransactionDetailsAction;
  const outcome = yield* paymentsOutcome(
    Authorization => client.getPaidNoticeDetail({ Authorization, "event-id": transactionId }),
    { answers: { 200: success }, failure: failed(failure), reason }
  );
  yield* put(outcome);
  if (success.match(outcome)) {
    const opened = yield* select(paymentAnalyticsDataSelector);
    trackPaymentsOpenReceipt(getReceiptEventProperties(opened));
  }
}

/** `attachment; filename="ricevuta.pdf"` */
const fileNameOf = (disposition: string | null): string | undefined => {
  const [, quoted, plain] = /filename=(?:"([^"]*)"|([^;]*))/.exec(disposition ?? "") ?? [];
  return (quoted ?? plain?.trim()) || undefined;
};

/** Leaves nothing behind once nobody waits for it. */
const writeDocument = async (document: ReceiptDocument, signal: AbortSignal) => {
  const path = receiptDocumentPath(document);
  await files.writeBase64(path, document.base64File);
  if (signal.aborted) {
    await files.remove(path);
  }
};

/** The screen that opens then finds the file. */
function* withFile(answer: ReturnType<typeof getPaymentsBizEventsReceiptAction.success>) {
  const controller = new AbortController();
  try {
    yield* call(writeDocument, answer.payload, controller.signal);
    return answer;
  } catch (thrown) {
    return getPaymentsBizEventsReceiptAction.failure(getNetworkError(thrown));
  } finally {
    if (yield* cancelled()) {
      controller.abort();
    }
  }
}

export function* handleGetBizEventsTransactionReceipt(
  client: TransactionClient,
  { payload }: ReturnType<typeof getPaymentsBizEventsReceiptAction.request>
) {
  const { transactionId, onSuccess, onError } = payload;
  const { success, failure } = getPaymentsBizEventsReceiptAction;
  let filename: string | undefined;
  const answer = yield* paymentsOutcome(
    async Authorization => {
      const document = await client.generatePDF({ Authorization, "event-id": transactionId });
      if (E.isRight(document)) {
        filename = fileNameOf(document.right.headers.get("content-disposition"));
      }
      return document;
    },
    {
      answers: { 200: bytes => success({ base64File: toBase64(bytes), filename }) },
      failure: failed(failure),
      reason
    }
  );
  // with `yield* withFile(…)`, a cancellation while that tidies up would let this worker go on
  const outcome = success.match(answer) ? yield* call(withFile, answer) : answer;
  yield* put(outcome);
  (success.match(outcome) ? onSuccess : onError)?.();
}

/** As long as the citizen stays with the receipt. */
function* fetchDocument(
  client: TransactionClient,
  request: ReturnType<typeof getPaymentsBizEventsReceiptAction.request>
) {
  yield* race({
    done: call(handleGetBizEventsTransactionReceipt, client, request),
    left: take(getPaymentsBizEventsReceiptAction.cancel)
  });
}

const isRequestOf =
  (page: "first" | "next") =>
  (action: Action): action is ReturnType<typeof getPaymentsBizEventsTransactionsAction.request> =>
    getPaymentsBizEventsTransactionsAction.request.match(action) &&
    (action.payload.firstLoad ? "first" : "next") === page;

export function* watchPaymentsReceiptsSaga(client: TransactionClient) {
  // the first page is renewed while the citizen reads on
  yield* takeLatest(isRequestOf("first"), handleGetBizEventsTransactions, client);
  yield* takeLatest(isRequestOf("next"), handleGetBizEventsTransactions, client);
  yield* takeLatest(
    getPaymentsLatestBizEventsTransactionsAction.request,
    handleGetLatestBizEventsTransactions,
    client
  );
  yield* takeLatest(
    getPaymentsBizEventsTransactionDetailsAction.request,
    handleGetBizEventsTransactionDetails,
    client
  );
  yield* takeLatest(getPaymentsBizEventsReceiptAction.request, fetchDocument, client);
  yield* watchForReceipts();
}
