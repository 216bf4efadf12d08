/** How the former payment system's payments and methods are told to the citizen. */
import type { DetailEnum } from "@/api/backend/paymentProblem";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { formatDateAsLocal, getTranslatedShortNumericMonthYear } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";

/** The time in the phone's own way. */
export const getDateAndTime = (date: Date, fullYear = false): string =>
  `${formatDateAsLocal(date, true, fullYear)} - ${date.toLocaleTimeString()}`;

/** Nothing when none was charged. */
export const getTransactionFee = (
  { fee }: { readonly fee?: { readonly amount?: number } },
  format = (cents: number) => formatNumberCentsToAmount(cents, true)
): string | undefined => (fee?.amount === undefined ? undefined : format(fee.amount));

interface PaymentMethod {
  readonly info: {
    readonly expireYear?: string;
    readonly expireMonth?: string;
    readonly holder?: string;
  };
}
export const getPickPaymentMethodDescription = (
  { info: { expireYear, expireMonth, holder } }: PaymentMethod,
  fallback = ""
): string => {
  const expiry = getTranslatedShortNumericMonthYear(expireYear, expireMonth);
  const owner = holder ?? fallback;
  return expiry === undefined
    ? owner
    : I18n.t("wallet.payWith.pickPaymentMethod.description", {
        firstElement: expiry,
        secondElement: owner
      });
};

export const getErrorDescription = (error: DetailEnum | undefined): string | undefined => {
  switch (error) {
    case "PAYMENT_DUPLICATED":
      return I18n.t("wallet.errors.DUPLICATED");
    case "PAYMENT_ONGOING":
      return I18n.t("wallet.errors.ONGOING");
    case "INVALID_AMOUNT":
    case "PAYMENT_EXPIRED":
    case "PAYMENT_UNAVAILABLE":
    case "PAYMENT_UNKNOWN":
    case "DOMAIN_UNKNOWN":
      return I18n.t(`wallet.errors.${error}`);
    default:
      return undefined;
  }
};

/** One attempt, for the log that goes with a request for support. */
export const getPaymentHistoryDetails = (payment: object): string => JSON.stringify({ payment });
