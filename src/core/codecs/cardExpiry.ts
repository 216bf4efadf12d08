import { PatternString } from "@/core/codecs/strings";

const MONTH = "^(0[1-9]|1[0-2])$";
export type CreditCardExpirationMonth = PatternString<typeof MONTH>;
export const CreditCardExpirationMonth = PatternString(MONTH);

const YEAR = "^[0-9]{2}$";
export type CreditCardExpirationYear = PatternString<typeof YEAR>;
/** without the century */
export const CreditCardExpirationYear = PatternString(YEAR);
