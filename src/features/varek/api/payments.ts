/** How a discount is spent at a merchant's: by the payment code, a QR code or a bar code. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, record, tableOf } from "@/core/codecs/records";

// the payment code, which goes with the electronic identity card

export const CheckEnrollmentDTO = record(
  "CheckEnrollmentDTO",
  {},
  { isVarekCodeEnabled: t.boolean }
);
export type CheckEnrollmentDTO = t.TypeOf<typeof CheckEnrollmentDTO>;

export const GenerateCodeRespDTO = record("GenerateCodeRespDTO", {}, { varekCode: t.string });
export type GenerateCodeRespDTO = t.TypeOf<typeof GenerateCodeRespDTO>;

// a merchant's QR code

export const AuthPaymentStatusEnum = tableOf(
  "CREATED",
  "IDENTIFIED",
  "AUTHORIZATION_REQUESTED",
  "AUTHORIZED"
);

export const AuthPaymentResponseDTO = record(
  "AuthPaymentResponseDTO",
  {
    id: t.string,
    trxCode: t.string,
    initiativeId: t.string,
    status: enumeration("status", AuthPaymentStatusEnum),
    /** the whole purchase */
    amountCents: Integer
  },
  {
    trxDate: UTCISODateFromString,
    initiativeName: t.string,
    businessName: t.string,
    /** what the initiative pays */
    rewardCents: Integer,
    residualBudgetCents: Integer
  }
);
export type AuthPaymentResponseDTO = t.TypeOf<typeof AuthPaymentResponseDTO>;

// a bar code to show

export const TransactionBarCodeResponse = record("TransactionBarCodeResponse", {
  id: t.string,
  trxCode: t.string,
  initiativeId: t.string,
  initiativeName: t.string,
  trxDate: UTCISODateFromString,
  /** may have a fraction */
  trxExpirationSeconds: t.number,
  residualBudgetCents: Integer,
  status: enumeration("status", tableOf("CREATED"))
});
export type TransactionBarCodeResponse = t.TypeOf<typeof TransactionBarCodeResponse>;
