/** How often the citizen tried to pay which notice and how that went, and what the payments' events tell. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { WalletPaymentFailure } from "@/features/payments/api/checkout/faults";
import type { WalletInfo as CheckoutWalletInfo } from "@/features/payments/api/checkout/methods";
import type {
  Bundle,
  NewTransactionResponse,
  PaymentRequestsGetResponse,
  TransactionInfo
} from "@/features/payments/api/checkout/records";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import {
  initPaymentStateAction,
  type PaymentStartOptions,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentTransactionInfoAction,
  paymentsGetPaymentUserMethodsAction,
  selectPaymentMethodAction,
  selectPaymentPspAction
} from "./checkoutActions";
import { storeNewPaymentAttemptAction, storePaymentOutcomeToHistory } from "./historyActions";
import { getPaymentsWalletUserMethods, paymentsDeleteMethodAction } from "./methodsActions";
import { getPspFlagType } from "./pspList";
import {
  getPaymentsBizEventsTransactionDetailsAction,
  getPaymentsLatestBizEventsTransactionsAction
} from "./receiptsActions";

export const ARCHIVE_SIZE = 15;

type Transaction = NewTransactionResponse | TransactionInfo;
/** The token pays: it stays out of what is stored or sent to the support. */
type RememberedTransaction = Omit<Transaction, "payments"> & {
  readonly payments: ReadonlyArray<Omit<Transaction["payments"][number], "paymentToken">>;
};

export interface PaymentHistory {
  readonly startOrigin?: PaymentStartOptions["startOrigin"];
  /** ISO 8601 */
  readonly startedAt?: string;
  readonly lookupId?: string;
  /** 29 digits */
  readonly rptId?: string;
  readonly attempt?: number;
  readonly verifiedData?: PaymentRequestsGetResponse;
  readonly transaction?: RememberedTransaction;
  readonly outcome?: string;
  readonly success?: true;
  readonly failure?: WalletPaymentFailure;
}

export interface PaymentAnalyticsData {
  readonly startOrigin?: PaymentStartOptions["startOrigin"];
  readonly serviceName?: string;
  readonly attempt?: number;
  readonly verifiedData?: PaymentRequestsGetResponse;
  readonly formattedAmount?: string;
  readonly savedPaymentMethods?: ReadonlyArray<CheckoutWalletInfo | WalletInfo>;
  /** those that may not pay notices */
  readonly savedPaymentMethodsUnavailable?: PaymentAnalyticsData["savedPaymentMethods"];
  readonly selectedPaymentMethod?: string;
  readonly pspList?: ReadonlyArray<Bundle>;
  readonly selectedPsp?: string;
  readonly selectedPspFlag?: ReturnType<typeof getPspFlagType>;
  readonly transactionsHomeLength?: number;
  readonly paymentsHomeStatus?: ReturnType<typeof getPaymentsHomeStatus>;
  readonly receiptFirstTimeOpening?: boolean;
  readonly receiptUser?: "payer" | "payee";
  readonly receiptOrganizationName?: string;
  readonly receiptPayerFiscalCode?: string;
}

export interface PaymentsHistoryState {
  readonly ongoingPayment?: PaymentHistory;
  /** one entry a notice, the oldest first */
  readonly archive: ReadonlyArray<PaymentHistory>;
  /** by their event ids */
  readonly receiptsOpened: ReadonlyArray<string>;
  readonly analyticsData?: PaymentAnalyticsData;
}

const initialState: PaymentsHistoryState = { archive: [], receiptsOpened: [] };

const appendItemToArchive = (
  archive: ReadonlyArray<PaymentHistory>,
  added: PaymentHistory
): ReadonlyArray<PaymentHistory> => [
  ...archive.filter(({ rptId }) => rptId !== added.rptId).slice(1 - ARCHIVE_SIZE),
  added
];

const getPaymentAttemptByRptId = (archive: ReadonlyArray<PaymentHistory>, rptId: string): number =>
  archive.find(entry => entry.rptId === rptId)?.attempt ?? 0;

const updatePaymentHistory = (
  state: PaymentsHistoryState,
  changes: PaymentHistory,
  isNewAttempt = false
): PaymentsHistoryState => {
  const { ongoingPayment, archive } = state;
  if (!ongoingPayment) {
    // it was another citizen's
    return state;
  }
  const updated = {
    ...ongoingPayment,
    ...changes,
    attempt: (ongoingPayment.attempt ?? 0) + (isNewAttempt ? 1 : 0)
  };
  return {
    ...state,
    ongoingPayment: updated,
    archive:
      isNewAttempt || archive.length === 0
        ? appendItemToArchive(archive, updated)
        : archive.map(entry => (entry.rptId === updated.rptId ? updated : entry))
  };
};

const withTransaction = (
  state: PaymentsHistoryState,
  { payload }: { readonly payload: Transaction }
) =>
  updatePaymentHistory(state, {
    transaction: {
      ...payload,
      payments: payload.payments.map(({ paymentToken: _, ...payment }) => payment)
    }
  });
const withFailure = (state: PaymentsHistoryState, { payload }: { readonly payload: unknown }) =>
  updatePaymentHistory(state, {
    failure: WalletPaymentFailure.is(payload) ? payload : undefined
  });

const withAnalytics = (
  state: PaymentsHistoryState,
  changes: PaymentAnalyticsData
): PaymentsHistoryState => ({ ...state, analyticsData: { ...state.analyticsData, ...changes } });

const getPaymentsHomeStatus = (methods: number, receipts: number) => {
  if (methods === 0) {
    return receipts === 0 ? "empty" : "empty method";
  }
  return receipts === 0 ? "empty receipts" : "complete";
};

const withSavedMethods = (
  state: PaymentsHistoryState,
  {
    payload: { wallets: saved = [] }
  }: {
    readonly payload: { readonly wallets?: ReadonlyArray<CheckoutWalletInfo | WalletInfo> };
  }
) =>
  withAnalytics(state, {
    savedPaymentMethods: saved,
    savedPaymentMethodsUnavailable: saved.filter(({ applications }) =>
      applications.some(({ name, status }) => name === "TALLIX" && status !== "ENABLED")
    ),
    paymentsHomeStatus: getPaymentsHomeStatus(
      saved.length,
      state.analyticsData?.transactionsHomeLength ?? 0
    )
  });

export const historyReducer = createReducer(initialState, builder =>
  builder
    .addCase(
      initPaymentStateAction,
      (state, { payload: { startOrigin, serviceName, lookupId } }) => ({
        ...state,
        analyticsData: {
          // what the payments tab tells at the next return
          savedPaymentMethods: state.analyticsData?.savedPaymentMethods,
          transactionsHomeLength: state.analyticsData?.transactionsHomeLength,
          paymentsHomeStatus: state.analyticsData?.paymentsHomeStatus,
          startOrigin,
          serviceName
        },
        ongoingPayment: { startOrigin, startedAt: new Date().toISOString(), lookupId }
      })
    )

    .addCase(paymentsGetPaymentDetailsAction.request, (state, { payload: rptId }) => {
      const attempt = getPaymentAttemptByRptId(state.archive, rptId);
      return {
        ...withAnalytics(state, { attempt }),
        ongoingPayment: { ...state.ongoingPayment, rptId, attempt }
      };
    })
    .addCase(paymentsGetPaymentDetailsAction.success, (state, { payload: verifiedData }) => ({
      ...withAnalytics(state, {
        verifiedData,
        formattedAmount: formatNumberCentsToAmount(verifiedData.amount, true, "right")
      }),
      ongoingPayment: { ...state.ongoingPayment, verifiedData }
    }))
    .addCase(paymentsGetPaymentDetailsAction.failure, withFailure)

    .addCase(storeNewPaymentAttemptAction, state => updatePaymentHistory(state, {}, true))
    .addCase(paymentsCreateTransactionAction.success, withTransaction)
    .addCase(paymentsCreateTransactionAction.failure, withFailure)
    .addCase(paymentsGetPaymentTransactionInfoAction.success, withTransaction)
    .addCase(paymentsGetPaymentTransactionInfoAction.failure, withFailure)
    .addCase(storePaymentOutcomeToHistory, (state, { payload: outcome }) =>
      updatePaymentHistory(state, outcome === "0" ? { outcome, success: true } : { outcome })
    )

    .addCase(paymentsGetPaymentUserMethodsAction.success, withSavedMethods)
    .addCase(getPaymentsWalletUserMethods.success, withSavedMethods)
    .addCase(paymentsDeleteMethodAction.success, (state, { payload: walletId }) => {
      const saved = state.analyticsData?.savedPaymentMethods;
      const wallets = saved?.filter(method => method.walletId !== walletId);
      return wallets ? withSavedMethods(state, { payload: { wallets } }) : state;
    })
    .addCase(selectPaymentMethodAction, (state, { payload: { userWallet, paymentMethod } }) =>
      withAnalytics(state, {
        selectedPaymentMethod: userWallet?.details?.type ?? paymentMethod?.name
      })
    )
    .addCase(paymentsCalculatePaymentFeesAction.success, (state, { payload: { bundles } }) => {
      const [only] = bundles.length === 1 ? bundles : [];
      return withAnalytics(state, {
        pspList: bundles,
        selectedPsp: only?.pspBusinessName,
        selectedPspFlag: only && "unique"
      });
    })
    .addCase(selectPaymentPspAction, (state, { payload }) =>
      withAnalytics(state, {
        selectedPsp: payload.pspBusinessName,
        selectedPspFlag: getPspFlagType(payload, state.analyticsData?.pspList)
      })
    )

    .addCase(getPaymentsLatestBizEventsTransactionsAction.success, (state, { payload }) =>
      withAnalytics(state, {
        transactionsHomeLength: payload.length,
        paymentsHomeStatus: getPaymentsHomeStatus(
          state.analyticsData?.savedPaymentMethods?.length ?? 0,
          payload.length
        )
      })
    )
    .addCase(
      getPaymentsBizEventsTransactionDetailsAction.request,
      (state, { payload: { transactionId, isPayer } }) => {
        const isFirstTime = !state.receiptsOpened.includes(transactionId);
        return {
          ...withAnalytics(state, {
            receiptFirstTimeOpening: isFirstTime,
            receiptUser: isPayer ? "payer" : "payee"
          }),
          receiptsOpened: isFirstTime
            ? [...state.receiptsOpened, transactionId]
            : state.receiptsOpened
        };
      }
    )
    .addCase(
      getPaymentsBizEventsTransactionDetailsAction.success,
      (state, { payload: { carts, infoNotice } }) =>
        withAnalytics(state, {
          receiptOrganizationName: carts?.[0]?.payee?.name,
          receiptPayerFiscalCode: infoNotice?.payer?.taxCode
        })
    )
);

export const paymentsHistoryPersistConfig: PersistConfig = {
  path: ["features", "payments", "history"],
  key: "paymentHistory",
  storage: keyValueStorage,
  whitelist: ["archive", "receiptsOpened"]
};

const selectHistory = ({ features }: GlobalState) => features.payments.history;
export const selectPaymentsHistoryArchive = (state: GlobalState) => selectHistory(state).archive;
export const selectOngoingPaymentHistory = (state: GlobalState) =>
  selectHistory(state).ongoingPayment;
export const paymentAnalyticsDataSelector = (state: GlobalState) =>
  selectHistory(state).analyticsData;
/** @public */
export const selectPaymentAttemptByRptId = (rptId: string) => (state: GlobalState) =>
  getPaymentAttemptByRptId(selectPaymentsHistoryArchive(state), rptId);
/** @public */
export const selectOngoingPaymentAttempt = (state: GlobalState) =>
  selectOngoingPaymentHistory(state)?.attempt ?? 0;
