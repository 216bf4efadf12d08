/** The initiatives that the citizen has joined, and what is left in each. */
import * as t from "io-ts";
import { DayFromString, UTCISODateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, list, record, tableOf } from "@/core/codecs/records";

export const InitiativeStatusEnum = tableOf(
  // a payment method is missing
  "NOT_REFUNDABLE_ONLY_IBAN",
  // the IBAN is missing
  "NOT_REFUNDABLE_ONLY_INSTRUMENT",
  "REFUNDABLE",
  // both are missing
  "NOT_REFUNDABLE",
  "UNSUBSCRIBED",
  "SUSPENDED"
);
export type InitiativeStatusEnum = keyof typeof InitiativeStatusEnum;

/** A refund when absent. */
export const InitiativeRewardTypeEnum = tableOf("DISCOUNT", "REFUND");
export type InitiativeRewardTypeEnum = keyof typeof InitiativeRewardTypeEnum;

const status = enumeration("status", InitiativeStatusEnum);

export const InitiativeDTO = record(
  "InitiativeDTO",
  {
    initiativeId: t.string,
    status,
    /** the last day on which it can be used */
    endDate: DayFromString,
    /** how many payment methods are linked */
    nInstr: Integer
  },
  {
    familyId: t.string,
    initiativeName: t.string,
    /** still available */
    amountCents: Integer,
    /** spent, or waiting to be refunded */
    accruedCents: Integer,
    refundedCents: Integer,
    lastCounterUpdate: UTCISODateFromString,
    /** gets the refunds */
    iban: t.string,
    initiativeRewardType: enumeration("initiativeRewardType", InitiativeRewardTypeEnum),
    logoURL: t.string,
    organizationName: t.string,
    nTrx: Integer
  }
);
export type InitiativeDTO = t.TypeOf<typeof InitiativeDTO>;

export const WalletDTO = record("WalletDTO", { initiativeList: list(InitiativeDTO) });
export type WalletDTO = t.TypeOf<typeof WalletDTO>;

export const WalletStatusDTO = record("WalletStatusDTO", { status });
export type WalletStatusDTO = t.TypeOf<typeof WalletStatusDTO>;
