/**
 * A notice, the transaction that pays it, its fees and its authorisation. What nobody here reads of an answer may
 * have any form.
 */
import * as t from "io-ts";
import { Integer, integerBetween } from "@/core/codecs/numbers";
import { enumeration, intersection, list, record, union } from "@/core/codecs/records";
import { PatternString, WithinRangeString } from "@/core/codecs/strings";

export const AmountEuroCents = integerBetween(0, 99_999_999);

/** The checkout's own word for a notice: not the record of `core/codecs/paymentNotice.ts`. */
export const RptId = PatternString("([a-zA-Z0-9]{1,35})|(RFd{2}[a-zA-Z0-9]{1,21})");
export type RptId = t.TypeOf<typeof RptId>;

export const PaymentRequestsGetResponse = record(
  "PaymentRequestsGetResponse",
  { amount: AmountEuroCents },
  {
    rptId: RptId,
    paFiscalCode: WithinRangeString(11, 12),
    paName: WithinRangeString(1, 141),
    description: WithinRangeString(1, 141),
    dueDate: PatternString("([0-9]{4})-(1[0-2]|0[1-9])-(0[1-9]|1[0-9]|2[0-9]|3[0-1])")
  }
);
export type PaymentRequestsGetResponse = t.TypeOf<typeof PaymentRequestsGetResponse>;

export const WalletTransactionCreateResponse = record(
  "WalletTransactionCreateResponse",
  { walletId: t.string },
  { redirectUrl: t.string }
);

export const TransactionStatusEnum = {
  ACTIVATED: "ACTIVATED",
  ACTIVATION_REQUESTED: "ACTIVATION_REQUESTED",
  AUTHORIZATION_REQUESTED: "AUTHORIZATION_REQUESTED",
  AUTHORIZATION_COMPLETED: "AUTHORIZATION_COMPLETED",
  CLOSURE_REQUESTED: "CLOSURE_REQUESTED",
  CLOSED: "CLOSED",
  CLOSURE_ERROR: "CLOSURE_ERROR",
  NOTIFIED_OK: "NOTIFIED_OK",
  NOTIFIED_KO: "NOTIFIED_KO",
  NOTIFICATION_ERROR: "NOTIFICATION_ERROR",
  NOTIFICATION_REQUESTED: "NOTIFICATION_REQUESTED",
  EXPIRED: "EXPIRED",
  REFUNDED: "REFUNDED",
  CANCELED: "CANCELED",
  EXPIRED_NOT_AUTHORIZED: "EXPIRED_NOT_AUTHORIZED",
  UNAUTHORIZED: "UNAUTHORIZED",
  REFUND_ERROR: "REFUND_ERROR",
  REFUND_REQUESTED: "REFUND_REQUESTED",
  CANCELLATION_REQUESTED: "CANCELLATION_REQUESTED",
  CANCELLATION_EXPIRED: "CANCELLATION_EXPIRED"
} as const;
export type TransactionStatusEnum = keyof typeof TransactionStatusEnum;
export const TransactionStatus = enumeration("TransactionStatus", TransactionStatusEnum);

/** goes back to the platform as it came */
export const Transfer = record(
  "Transfer",
  {
    paFiscalCode: PatternString("^[a-zA-Z0-9]{11}"),
    digitalStamp: t.unknown,
    transferAmount: t.unknown
  },
  { transferCategory: t.unknown }
);
export type Transfer = t.TypeOf<typeof Transfer>;

export const PaymentInfo = record(
  "PaymentInfo",
  { rptId: RptId, amount: t.unknown },
  {
    paymentToken: t.string,
    reason: t.unknown,
    isAllCCP: t.boolean,
    transferList: list(Transfer)
  }
);

export const NewTransactionResponse = record(
  "NewTransactionResponse",
  { transactionId: t.string, payments: list(PaymentInfo), status: TransactionStatus },
  {
    feeTotal: t.unknown,
    clientId: t.unknown,
    sendPaymentResultOutcome: t.unknown,
    authorizationCode: t.unknown,
    errorCode: t.unknown,
    gateway: t.unknown
  }
);
export type NewTransactionResponse = t.TypeOf<typeof NewTransactionResponse>;

export const TransactionInfo = intersection(
  "TransactionInfo",
  NewTransactionResponse,
  record(
    "TransactionInfo2",
    { status: TransactionStatus },
    { gatewayAuthorizationStatus: t.unknown }
  )
);
export type TransactionInfo = t.TypeOf<typeof TransactionInfo>;

export const RequestAuthorizationResponse = record("RequestAuthorizationResponse", {
  authorizationUrl: t.string,
  authorizationRequestId: t.unknown
});
export type RequestAuthorizationResponse = t.TypeOf<typeof RequestAuthorizationResponse>;

/** One provider's offer. */
export const Bundle = record(
  "Bundle",
  {},
  {
    abi: t.unknown,
    bundleDescription: t.unknown,
    bundleName: t.unknown,
    idBrokerPsp: t.unknown,
    idBundle: t.string,
    idChannel: t.unknown,
    idCiBundle: t.unknown,
    idPsp: t.string,
    onUs: t.boolean,
    paymentMethod: t.unknown,
    primaryCiIncurredFee: t.unknown,
    /** in euro cents */
    taxPayerFee: Integer,
    touchpoint: t.unknown,
    pspBusinessName: t.string
  }
);
export type Bundle = t.TypeOf<typeof Bundle>;

export const CalculateFeeResponse = record(
  "CalculateFeeResponse",
  {
    paymentMethodName: t.unknown,
    paymentMethodDescription: t.unknown,
    paymentMethodStatus: t.unknown,
    bundles: list(Bundle),
    asset: t.unknown
  },
  { belowThreshold: t.unknown, brandAssets: t.unknown }
);
export type CalculateFeeResponse = t.TypeOf<typeof CalculateFeeResponse>;

export const LanguageEnum = { IT: "IT", EN: "EN", FR: "FR", DE: "DE", SL: "SL" } as const;
export const WalletDetailTypeEnum = { wallet: "wallet" } as const;
export const ApmDetailTypeEnum = { apm: "apm" } as const;
export const RedirectDetailTypeEnum = { redirect: "redirect" } as const;

export const AuthorizationDetails = union(
  "AuthorizationDetails",
  record("AuthorizationDetails1", {
    detailType: enumeration("WalletDetailType", WalletDetailTypeEnum),
    walletId: t.string
  }),
  record("AuthorizationDetails2", {
    detailType: enumeration("ApmDetailType", ApmDetailTypeEnum),
    paymentMethodId: t.string
  }),
  record("AuthorizationDetails3", {
    detailType: enumeration("RedirectDetailType", RedirectDetailTypeEnum),
    paymentMethodId: t.string
  })
);

export const RequestAuthorizationRequest = record("RequestAuthorizationRequest", {
  amount: AmountEuroCents,
  fee: AmountEuroCents,
  pspId: t.string,
  language: enumeration("language", LanguageEnum),
  isAllCCP: t.boolean,
  details: AuthorizationDetails
});
export type RequestAuthorizationRequest = t.TypeOf<typeof RequestAuthorizationRequest>;
