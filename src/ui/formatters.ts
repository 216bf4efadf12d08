/** Amounts and dates of payment screens; what is missing shows as a dash. */
import { centsToAmount, formatNumberAmount } from "@/i18n/amounts";
import { format } from "@/i18n/dates";

type Missing = null | undefined;
const MISSING = "-";

export const formatNumberCurrency = (amount: number): string => `${formatNumberAmount(amount)} €`;
export const formatNumberCurrencyCents = (cents: number): string =>
  formatNumberCurrency(centsToAmount(cents));

const orDefault =
  <T>(write: (value: T) => string) =>
  (value: T | Missing, missing: string = MISSING): string =>
    value === undefined || value === null ? missing : write(value);

export const formatNumberCurrencyOrDefault = orDefault(formatNumberCurrency);
export const formatNumberCurrencyCentsOrDefault = orDefault(formatNumberCurrencyCents);
export const formatAbsNumberAmountCentsOrDefault = orDefault((cents: number) =>
  formatNumberAmount(centsToAmount(Math.abs(cents)))
);
export const formatDateOrDefault = (
  date: Date | Missing,
  missing: string = MISSING,
  pattern = "D MMMM YYYY, HH:mm"
): string => (date ? format(date, pattern) : missing);
