import { enumeration, tableOf } from "@/core/codecs/records";
import { PatternString } from "@/core/codecs/strings";

/** What a merchant's till shows of a purchase, as a QR code and in letters. */
export const VarekTransactionCode = PatternString("^[A-Za-z0-9]{8}$");

/** Why a purchase can't be confirmed. The names are those of the texts. */
export const PaymentFailureEnum = tableOf(
  "GENERIC",
  "TOO_MANY_REQUESTS",
  "TRANSACTION_EXPIRED",
  "USER_SUSPENDED",
  "USER_NOT_ONBOARDED",
  "USER_UNSUBSCRIBED",
  "ALREADY_AUTHORIZED",
  "BUDGET_EXHAUSTED",
  "ALREADY_ASSIGNED",
  "INVALID_DATE",
  "SESSION_EXPIRED"
);
export type PaymentFailure = keyof typeof PaymentFailureEnum;
export const PaymentFailure = enumeration("PaymentFailureEnum", PaymentFailureEnum);

/** Those without words of their own read as "GENERIC". */
export const toldFailure = (failure: PaymentFailure) =>
  failure === "TOO_MANY_REQUESTS" || failure === "SESSION_EXPIRED" ? "GENERIC" : failure;
