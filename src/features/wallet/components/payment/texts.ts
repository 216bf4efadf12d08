import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";

/** A number to be spoken digit by digit. */
export const spacedForSpeech = (digits: string): string => [...digits].join(" ");

export const expiryText = (date: Date): string =>
  I18n.t("wallet.creditCard.validUntil", { expDate: format(date, "MM/YY") });
