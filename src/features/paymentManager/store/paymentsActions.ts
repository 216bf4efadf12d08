/** The payment of a notice through the payment manager, from its verification to its end. */
import { createAction } from "@reduxjs/toolkit";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type {
  PaymentActivationsPostResponse,
  PaymentRequestsGetResponse
} from "@/api/backend/paymentRequests";
import { asyncAction } from "@/core/actions";
import type { RptId } from "@/core/codecs/paymentNotice";
import type { NetworkError } from "@/core/errors";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import type { RawPaymentMethod } from "@/features/paymentManager/api/methodKinds";
import type { PspData, Transaction } from "@/features/paymentManager/api/records";
import { random } from "@/platform/random";
import type { OutcomeCodesKey } from "./outcomeCodes";

export type PaymentStartOrigin =
  "message" | "manual_insertion" | "qrcode_scan" | "poste_datamatrix_scan";

export type PaymentMethodType = Exclude<RawPaymentMethod["kind"], "Bancomat"> | "Unknown";

/** The screen from which a payment began, and to which it leads back. */
export interface EntrypointRoute {
  readonly name: string;
  readonly key: string;
}

/** Forgets the payment before a new one starts. */
export const paymentInitializeState = createAction("PAYMENT_INITIALIZE_STATE", () => ({
  payload: undefined,
  meta: { lookUpId: random.uuid() }
}));
export const paymentInitializeEntrypointRoute = createAction<EntrypointRoute>(
  "PAYMENT_ENTRYPOINT_ROUTE"
);
/** Forgets the payment too, which can be given up before or after. */
export const backToEntrypointPayment = createAction("BACK_TO_PAYMENT_ENTRYPOINT_ROUTE");

// the steps, in their order

export const paymentVerifica = asyncAction("PAYMENT_VERIFICA")<
  {
    readonly rptId: RptId;
    readonly startOrigin: PaymentStartOrigin;
    /** what `getLookUpId` gives, for the history */
    readonly lookUpId: string | undefined;
  },
  PaymentRequestsGetResponse,
  Detail_v2Enum
>();
export const paymentAttiva = asyncAction("PAYMENT_ATTIVA")<
  { readonly rptId: RptId; readonly verifica: PaymentRequestsGetResponse },
  PaymentActivationsPostResponse,
  Detail_v2Enum
>();
/** Asks until the payment manager has its identifier for the payment. */
export const paymentIdPolling = asyncAction("PAYMENT_ID_POLLING")<
  PaymentRequestsGetResponse,
  string,
  "PAYMENT_ID_TIMEOUT"
>();
export const paymentCheck = asyncAction("PAYMENT_CHECK")<string, true, Error>();

interface ForMethod {
  readonly idWallet: number;
  readonly idPayment: string;
}
/** The providers that would take the payment by this method. */
export const pspForPaymentV2 = asyncAction("PAYMENT_PSP_V2")<
  ForMethod,
  ReadonlyArray<PspData>,
  NetworkError
>();
/** Neither is called once the payment is left, or another method's providers are asked for. */
export const pspForPaymentV2WithCallbacks = createAction<
  ForMethod & {
    readonly onSuccess: (psps: ReadonlyArray<PspData>) => void;
    readonly onFailure: () => void;
  }
>("PAYMENT_PSP_V2_WITH_CALLBACKS");
export const pspSelectedForPaymentV2 = createAction<PspData>("PAYMENT_PSP_V2_SELECTED");

export interface PaymentStartPayload extends ForMethod {
  readonly language: string;
  /** through whom a card pays, as the citizen has seen it */
  readonly provider?: { readonly psp: PspData; readonly wallet: LegacyWallet };
}
/** Gets the token with which the bank's page opens. Cancelled, none opens. */
export const paymentExecuteStart = asyncAction("PAYMENT_EXECUTE_START")<
  PaymentStartPayload,
  string,
  Error
>();

// the bank's page, and how it ended

export const paymentWebViewEnd = createAction<{
  /** the page reached its end, or the citizen left it */
  readonly reason: "EXIT_PATH" | "USER_ABORT";
  readonly paymentMethodType: PaymentMethodType;
}>("PAYMENT_WEB_VIEW_END");
/** The origins that the page led through. */
export const paymentRedirectionUrls =
  createAction<ReadonlyArray<string>>("PAYMENT_NAVIGATION_URLS");

/** A notice is paid, or proved to be paid already. */
export const paymentCompletedSuccess = createAction<{
  readonly kind: "COMPLETED" | "DUPLICATED";
  readonly rptId: RptId;
  readonly transaction?: Transaction;
}>("PAYMENT_COMPLETED_SUCCESS");
export const paymentCompletedFailure = createAction<{
  readonly outcomeCode?: OutcomeCodesKey;
  readonly paymentId: string;
}>("PAYMENT_COMPLETED_FAILURE");

// giving up

interface GivingUp {
  /** tells the citizen whether the payment is cancelled, once that is known */
  readonly isOutcomeTold?: boolean;
}
/** Gives up the payment under way; followed by its deletion when the payment manager knows it. */
export const runDeleteActivePaymentSaga = createAction<GivingUp | undefined>(
  "PAYMENT_RUN_DELETE_ACTIVE_PAYMENT_SAGA"
);
/** The same, and leads back to where the payment began. */
export const abortRunningPayment = createAction<GivingUp | undefined>(
  "PAYMENT_ABORT_RUNNING_PAYMENT"
);
export const paymentDeletePayment = asyncAction("PAYMENT_DELETE_PAYMENT")<
  GivingUp & {
    readonly paymentId: string;
    /** nobody has given it up: it was left half done */
    readonly isLeft?: boolean;
    /** of an earlier start: who has confirmed it in their bank's app takes it for paid, and hears that it is deleted */
    readonly isEarlier?: boolean;
  },
  void,
  Error
>();

export interface KnownPayment {
  readonly rptId: RptId;
  readonly idPayment: string;
}
/** The payment manager has got to know a payment that was left meanwhile. */
export const paymentFoundOpen = createAction<KnownPayment>("PAYMENT_FOUND_OPEN");
/** It has no such payment to delete any more. */
export const paymentFoundClosed = createAction<string>("PAYMENT_FOUND_CLOSED");

export interface DeletedPayment extends KnownPayment {
  /** milliseconds since the epoch */
  readonly at: number;
}
/** A payment that was left half done, maybe in an earlier run of the app. */
export const paymentsLastDeletedSet = createAction<DeletedPayment>("PAYMENTS_LAST_DELETED_SET");
