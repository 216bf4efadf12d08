/** What happened to the citizen in an initiative: the pages of the list, and one operation's details. */
import * as t from "io-ts";
import { DayFromString, UTCISODateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, list, record, tableOf, union } from "@/core/codecs/records";

/** what every operation has; the types tell the records apart */
const operation = <Type extends string>(types: Readonly<Record<string, Type>>) => ({
  operationId: t.string,
  operationType: enumeration("operationType", types),
  operationDate: UTCISODateFromString
});

// purchases

export const TransactionOperationTypeEnum = tableOf("TRANSACTION", "REVERSAL");
export const TransactionStatusEnum = tableOf("AUTHORIZED", "REWARDED", "CANCELLED");
/** a card; the app, by a merchant's QR code; the identity card with the payment code; a bar code */
export const TransactionChannelEnum = tableOf("RTD", "QRCODE", "VAREKCODE", "BARCODE");

const transaction = {
  ...operation(TransactionOperationTypeEnum),
  /** what the initiative pays or will refund */
  accruedCents: Integer,
  status: enumeration("status", TransactionStatusEnum)
};
const transactionExtras = {
  eventId: t.string,
  brandLogo: t.string,
  brand: t.string,
  maskedPan: t.string,
  /** the whole purchase */
  amountCents: Integer,
  circuitType: t.string,
  channel: enumeration("channel", TransactionChannelEnum),
  businessName: t.string
};

export const TransactionOperationDTO = record(
  "TransactionOperationDTO",
  transaction,
  transactionExtras
);
export type TransactionOperationDTO = t.TypeOf<typeof TransactionOperationDTO>;

export const TransactionDetailDTO = record("TransactionDetailDTO", transaction, {
  ...transactionExtras,
  idTrxIssuer: t.string,
  idTrxAcquirer: t.string
});
export type TransactionDetailDTO = t.TypeOf<typeof TransactionDetailDTO>;

// payment methods

export const InstrumentOperationTypeEnum = tableOf("ADD_INSTRUMENT", "DELETE_INSTRUMENT");
export const RejectedInstrumentOperationTypeEnum = tableOf(
  "REJECTED_ADD_INSTRUMENT",
  "REJECTED_DELETE_INSTRUMENT"
);
/** VAREKCODE is the electronic identity card, with the payment code. */
export const OperationInstrumentTypeEnum = tableOf("CARD", "VAREKCODE");

const instrumentType = enumeration("instrumentType", OperationInstrumentTypeEnum);
const instrumentExtras = { brandLogo: t.string, brand: t.string, maskedPan: t.string };

export const InstrumentOperationDTO = record(
  "InstrumentOperationDTO",
  { ...operation(InstrumentOperationTypeEnum), channel: t.string, instrumentType },
  instrumentExtras
);
export type InstrumentOperationDTO = t.TypeOf<typeof InstrumentOperationDTO>;

export const RejectedInstrumentOperationDTO = record(
  "RejectedInstrumentOperationDTO",
  { ...operation(RejectedInstrumentOperationTypeEnum), channel: t.string },
  { ...instrumentExtras, instrumentId: t.string, instrumentType }
);
export type RejectedInstrumentOperationDTO = t.TypeOf<typeof RejectedInstrumentOperationDTO>;

export const IbanOperationDTO = record("IbanOperationDTO", {
  ...operation(tableOf("ADD_IBAN")),
  iban: t.string,
  channel: t.string
});

// refunds

export const RefundOperationTypeEnum = tableOf("PAID_REFUND", "REJECTED_REFUND");
const refund = {
  ...operation(RefundOperationTypeEnum),
  eventId: t.string,
  amountCents: Integer
};

export const RefundOperationDTO = record("RefundOperationDTO", refund);
export type RefundOperationDTO = t.TypeOf<typeof RefundOperationDTO>;

export const RefundDetailDTO = record("RefundDetailDTO", refund, {
  iban: t.string,
  status: t.string,
  refundType: t.string,
  /** the period that the refund covers */
  startDate: DayFromString,
  endDate: DayFromString,
  transferDate: DayFromString,
  userNotificationDate: DayFromString,
  /** the bank transfer's reference */
  cro: t.string
});
export type RefundDetailDTO = t.TypeOf<typeof RefundDetailDTO>;

// the citizen's standing

export const OnboardingOperationDTO = record(
  "OnboardingOperationDTO",
  operation(tableOf("ONBOARDING"))
);
export const SuspendOperationDTO = record("SuspendOperationDTO", operation(tableOf("SUSPENDED")));
export const ReadmittedOperationDTO = record(
  "ReadmittedOperationDTO",
  operation(tableOf("READMITTED"))
);
export const UnsubscribeOperationDTO = record(
  "UnsubscribeOperationDTO",
  operation(tableOf("UNSUBSCRIBED"))
);

// all of them

export const OperationListDTO = union(
  "OperationListDTO",
  TransactionOperationDTO,
  InstrumentOperationDTO,
  RejectedInstrumentOperationDTO,
  IbanOperationDTO,
  OnboardingOperationDTO,
  RefundOperationDTO,
  SuspendOperationDTO,
  ReadmittedOperationDTO,
  UnsubscribeOperationDTO
);
export type OperationListDTO = t.TypeOf<typeof OperationListDTO>;

/** There are no details of a refused payment method. */
export const OperationDTO = union(
  "OperationDTO",
  TransactionDetailDTO,
  InstrumentOperationDTO,
  IbanOperationDTO,
  OnboardingOperationDTO,
  RefundDetailDTO,
  SuspendOperationDTO,
  ReadmittedOperationDTO,
  UnsubscribeOperationDTO
);
export type OperationDTO = t.TypeOf<typeof OperationDTO>;

export const TimelineDTO = record("TimelineDTO", {
  lastUpdate: UTCISODateFromString,
  operationList: list(OperationListDTO),
  /** from 0 */
  pageNo: Integer,
  pageSize: Integer,
  totalElements: Integer,
  totalPages: Integer
});
export type TimelineDTO = t.TypeOf<typeof TimelineDTO>;
