/** Amounts and numbers with the separators of the citizen's language. */
import { I18n } from "./engine";

type CurrencyPosition = "left" | "right";

const withCurrency = (position: CurrencyPosition) => (position === "left" ? "€ %n" : "%n €");

export const centsToAmount = (cents: number): number => cents / 100;

/** an amount in euro, with cents */
export const formatNumberAmount = (
  amount: number,
  displayCurrency = false,
  currencyPosition: CurrencyPosition = "left"
): string =>
  I18n.toCurrency(amount, {
    precision: 2,
    format: displayCurrency ? withCurrency(currencyPosition) : "%n"
  });

export const formatNumberCentsToAmount = (
  cents: number,
  displayCurrency = false,
  currencyPosition: CurrencyPosition = "left"
): string => formatNumberAmount(centsToAmount(cents), displayCurrency, currencyPosition);

/** an amount in whole euro */
export const formatNumberWithNoDigits = (amount: number, displayCurrency = false): string =>
  I18n.toCurrency(amount, { precision: 0, format: displayCurrency ? withCurrency("left") : "%n" });

/** @public */
export const formatIntegerNumber = (n: number): string => I18n.toNumber(n, { precision: 0 });

/** Readers skip a minus sign. */
export function getAccessibleAmountText(amount: string): string;
export function getAccessibleAmountText(amount: string | undefined): string | undefined;
export function getAccessibleAmountText(amount: string | undefined): string | undefined {
  return amount?.replace("-", () => I18n.t("global.accessibility.minusSymbol"));
}
