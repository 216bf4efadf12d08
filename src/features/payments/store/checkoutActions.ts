import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type {
  PaymentMethodManagementTypeEnum,
  PaymentMethodResponse,
  PaymentMethodsResponse
} from "@/features/payments/api/catalogue";
import type { WalletPaymentFailure } from "@/features/payments/api/checkout/faults";
import type {
  UserLastPaymentMethodResponse,
  WalletInfo,
  Wallets
} from "@/features/payments/api/checkout/methods";
import type {
  Bundle,
  CalculateFeeResponse,
  NewTransactionResponse,
  PaymentRequestsGetResponse,
  RequestAuthorizationResponse,
  TransactionInfo,
  Transfer
} from "@/features/payments/api/checkout/records";

/** A notice is paid, or proved to be paid already. */
export const paymentCompletedSuccess = createAction<{
  /** 29 digits */
  readonly rptId: string;
  readonly kind: "COMPLETED" | "DUPLICATED";
}>("PAYMENTS_PAYMENT_COMPLETED_SUCCESS");

export interface PaymentStartOptions {
  /**
   * what the outcome screen's close does: these two lead to the payments, anything else only leaves the screen
   */
  readonly onSuccess?: "showHome" | "showTransaction";
  readonly startOrigin?: "message" | "qrcode_scan" | "poste_datamatrix_scan" | "manual_insertion";
  readonly serviceName?: string;
}

/** The notice of a payment that has failed before the bank was asked, to be tried again in the same way. */
export interface UnpaidNotice extends PaymentStartOptions {
  /** 29 digits */
  readonly rptId: string;
}

export interface CheckoutBeginning extends PaymentStartOptions {
  /** of what the former payment system has under way */
  readonly lookupId?: string;
}

/** A new checkout begins: what the last one still waits for no longer counts. */
export const initPaymentStateAction = createAction<CheckoutBeginning>(
  "PAYMENTS_INIT_PAYMENT_STATE"
);

/** The steps of the payment are gone, however they were left. */
export const paymentStepsLeftAction = createAction("PAYMENTS_STEPS_LEFT");

export enum WalletPaymentStepEnum {
  NONE = 0,
  PICK_PAYMENT_METHOD = 1,
  PICK_PSP = 2,
  CONFIRM_TRANSACTION = 3
}

export const walletPaymentSetCurrentStep = createAction<number>("WALLET_PAYMENT_SET_CURRENT_STEP");

/** One of the two. */
export const selectPaymentMethodAction = createAction<{
  readonly userWallet?: WalletInfo;
  readonly paymentMethod?: PaymentMethodResponse;
}>("PAYMENTS_SELECT_PAYMENT_METHOD");

export const selectPaymentPspAction = createAction<Bundle>("PAYMENTS_SELECT_PAYMENT_PSP");

/** The platform's own fault record tells most; where none came, it is a network error. */
export type CheckoutFailure = WalletPaymentFailure | NetworkError;

/** The request carries the 29 digits of the notice. */
export const paymentsGetPaymentDetailsAction = asyncAction("PAYMENTS_GET_PAYMENT_DETAILS")<
  string,
  PaymentRequestsGetResponse,
  CheckoutFailure
>();

export const paymentsGetPaymentMethodsAction = asyncAction("PAYMENTS_GET_PAYMENT_METHODS")<
  void,
  PaymentMethodsResponse,
  NetworkError
>();

export const paymentsGetPaymentUserMethodsAction = asyncAction("PAYMENTS_GET_PAYMENT_USER_METHODS")<
  {
    /** gets nothing when no list could be read */
    readonly onResponse?: (wallets?: ReadonlyArray<WalletInfo>) => void;
  },
  Wallets,
  NetworkError
>();

export const paymentsGetRecentPaymentMethodUsedAction = asyncAction(
  "PAYMENTS_GET_RECENT_PAYMENT_METHOD"
)<void, UserLastPaymentMethodResponse, NetworkError>();

export interface FeesRequest {
  readonly paymentMethodId: string;
  readonly walletId?: string;
  /** that of a saved method which belongs to one provider */
  readonly idPsp?: string;
  readonly paymentToken?: string;
  /** in euro cents */
  readonly paymentAmount: number;
  readonly transferList: ReadonlyArray<Transfer>;
  readonly isAllCCP?: boolean;
  readonly primaryCreditorInstitution?: string;
  readonly idPspList?: ReadonlyArray<string>;
}
export const paymentsCalculatePaymentFeesAction = asyncAction("PAYMENTS_CALCULATE_PAYMENT_FEES")<
  FeesRequest,
  CalculateFeeResponse,
  NetworkError
>();

export interface NewTransactionRequest {
  readonly paymentNotices: ReadonlyArray<{ readonly rptId: string; readonly amount: number }>;
}
export const paymentsCreateTransactionAction = asyncAction("PAYMENTS_CREATE_TRANSACTION")<
  { readonly data: NewTransactionRequest; readonly onError?: (why: CheckoutFailure) => void },
  NewTransactionResponse,
  CheckoutFailure
>();

export const paymentsGetPaymentTransactionInfoAction = asyncAction(
  "PAYMENTS_GET_PAYMENT_TRANSACTION_INFO"
)<{ readonly transactionId: string }, TransactionInfo, NetworkError>();

/** The request carries the transaction's id. */
export const paymentsDeleteTransactionAction = asyncAction("PAYMENTS_DELETE_TRANSACTION")<
  string,
  void,
  NetworkError
>();

/** A payment that was given up no longer holds its notice, as far as the app can bring that about. */
export const paymentReleasedAction = createAction("PAYMENTS_PAYMENT_RELEASED");

export interface AuthorizationRequest {
  /** 29 digits */
  readonly rptId: string;
  /** in euro cents */
  readonly paymentAmount: number;
  /** in euro cents */
  readonly paymentFees: number;
  readonly pspId: string;
  readonly isAllCCP: boolean;
  readonly transactionId: string;
  readonly walletId?: string;
  readonly paymentMethodId: string;
  readonly paymentMethodManagement?: PaymentMethodManagementTypeEnum;
}
type OfTransaction = Pick<AuthorizationRequest, "transactionId">;
export type AuthorizationFailure = NetworkError & OfTransaction;
/**
 * A "generic" failure says that nothing will be charged, a "timeout" that nobody knows. `cancel` gives the
 * request up, wherever it stands.
 */
export const paymentsStartPaymentAuthorizationAction = asyncAction("PAYMENTS_START_PAYMENT_AUTH")<
  AuthorizationRequest,
  RequestAuthorizationResponse & OfTransaction,
  AuthorizationFailure
>();
