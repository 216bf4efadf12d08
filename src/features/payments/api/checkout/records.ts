/** A notice, the transaction that pays it, its fees and its authorisation. */
import * as t from "io-ts";
import { Integer, integerBetween } from "@/core/codecs/numbers";
import { dictionary, enumeration, intersection, list, record, union } from "@/core/codecs/records";
import { PatternString, WithinRangeString } from "@/core/codecs/strings";
import { PaymentMethodStatus } from "@/features/payments/api/catalogue";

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

export const Transfer = record(
  "Transfer",
  {
    paFiscalCode: PatternString("^[a-zA-Z0-9]{11}"),
    digitalStamp: t.boolean,
    transferAmount: AmountEuroCents
  },
  { transferCategory: t.string }
);
export type Transfer = t.TypeOf<typeof Transfer>;

export const PaymentInfo = record(
  "PaymentInfo",
  { rptId: RptId, amount: AmountEuroCents },
  {
    paymentToken: t.string,
    reason: t.string,
    isAllCCP: t.boolean,
    transferList: list(Transfer)
  }
);

export const ClientIdEnum = { ZELVO: "ZELVO" } as const;
export const SendPaymentResultOutcomeEnum = {
  OK: "OK",
  KO: "KO",
  NOT_RECEIVED: "NOT_RECEIVED"
} as const;

export const NewTransactionResponse = record(
  "NewTransactionResponse",
  { transactionId: t.string, payments: list(PaymentInfo), status: TransactionStatus },
  {
    feeTotal: AmountEuroCents,
    clientId: enumeration("clientId", ClientIdEnum),
    sendPaymentResultOutcome: enumeration("sendPaymentResultOutcome", SendPaymentResultOutcomeEnum),
    authorizationCode: t.string,
    errorCode: t.string,
    gateway: PatternString("XPAY|VPOS|NPG")
  }
);
export type NewTransactionResponse = t.TypeOf<typeof NewTransactionResponse>;

export const TransactionInfo = intersection(
  "TransactionInfo",
  NewTransactionResponse,
  record(
    "TransactionInfo2",
    { status: TransactionStatus },
    { gatewayAuthorizationStatus: t.string }
  )
);
export type TransactionInfo = t.TypeOf<typeof TransactionInfo>;

export const RequestAuthorizationResponse = record("RequestAuthorizationResponse", {
  authorizationUrl: t.string,
  authorizationRequestId: t.string
});
export type RequestAuthorizationResponse = t.TypeOf<typeof RequestAuthorizationResponse>;

/** One provider's offer. */
export const Bundle = record(
  "Bundle",
  {},
  {
    abi: t.string,
    bundleDescription: t.string,
    bundleName: t.string,
    idBrokerPsp: t.string,
    idBundle: t.string,
    idChannel: t.string,
    idCiBundle: t.string,
    idPsp: t.string,
    onUs: t.boolean,
    paymentMethod: t.string,
    primaryCiIncurredFee: Integer,
    /** in euro cents */
    taxPayerFee: Integer,
    touchpoint: t.string,
    pspBusinessName: t.string
  }
);
export type Bundle = t.TypeOf<typeof Bundle>;

export const CalculateFeeResponse = record(
  "CalculateFeeResponse",
  {
    paymentMethodName: t.string,
    paymentMethodDescription: t.string,
    paymentMethodStatus: PaymentMethodStatus,
    bundles: list(Bundle),
    asset: t.string
  },
  {
    belowThreshold: t.boolean,
    brandAssets: dictionary(t.string, "CalculateFeeResponseBrandAssets")
  }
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
