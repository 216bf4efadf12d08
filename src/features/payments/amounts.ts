import * as O from "fp-ts/Option";
import { AmountInEuroCentsFromNumber, CENTS_IN_ONE_EURO } from "@/core/codecs/paymentNotice";

/** The text of 1 to 10 digits with which payments carry an amount; `amount` is in euro cents. */
export const getAmountFromPaymentAmount = (amount: number) =>
  O.fromEither(AmountInEuroCentsFromNumber.decode(amount / CENTS_IN_ONE_EURO));
