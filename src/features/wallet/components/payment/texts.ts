import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";

/** A number to be spoken digit by digit. */
export const spacedForSpeech = (digits: string): string => [...digits].join(" ");

/** A card's circuit and last digits, as they are spoken. */
export const spokenCardNumber = (hpan: string, brand?: string): string =>
  I18n.t("wallet.methodDetails.a11y.credit.hpan", {
    circuit: brand || I18n.t("wallet.methodDetails.cardGeneric"),
    spacedHpan: spacedForSpeech(hpan)
  });

export const expiryText = (date: Date): string =>
  I18n.t("wallet.creditCard.validUntil", { expDate: format(date, "MM/YY") });
