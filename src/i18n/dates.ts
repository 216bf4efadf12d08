/** Dates in the citizen's language and the phone's time zone. */
import { parseISO } from "date-fns/parseISO";
import { firstDayOfMonth, isValidDate, pad } from "@/core/dates";
import { I18n } from "./engine";
import { getLocalePrimaryWithFallback, localeDateFormat } from "./locale";

const englishOrdinal = (day: number) => {
  const isTeen = day > 10 && day < 14;
  return day + ((!isTeen && { 1: "st", 2: "nd", 3: "rd" }[day % 10]) || "th");
};
const ordinals: Record<string, (day: number) => string> = {
  it: day => `${day}º`,
  en: englishOrdinal,
  de: day => `${day}.`
};

const tokens: Record<string, (date: Date) => string | number> = {
  D: date => date.getDate(),
  DD: date => pad(date.getDate()),
  Do: date => (ordinals[getLocalePrimaryWithFallback()] ?? englishOrdinal)(date.getDate()),
  dddd: date => I18n.strftime(date, "%A"),
  MM: date => pad(date.getMonth() + 1),
  MMM: date => I18n.strftime(date, "%b"),
  MMMM: date => I18n.strftime(date, "%B"),
  YY: date => pad(date.getFullYear() % 100),
  YYYY: date => String(date.getFullYear()).padStart(4, "0"),
  H: date => date.getHours(),
  HH: date => pad(date.getHours()),
  mm: date => pad(date.getMinutes()),
  ss: date => pad(date.getSeconds()),
  SSS: date => String(date.getMilliseconds()).padStart(3, "0")
};

/** `format(date, "DD MMM YYYY, HH:mm")`; text in square brackets is copied. */
export const format = (date: Date, pattern: string): string =>
  isValidDate(date)
    ? pattern.replace(
        /\[([^\]]*)\]|Do|DD?|dddd|MMMM|MMM|MM|YYYY|YY|HH?|mm|ss|SSS/g,
        (token, copied: string | undefined) => copied ?? String(tokens[token]?.(date) ?? token)
      )
    : I18n.t("global.date.invalid");

export const formatDateAsDay = (date: Date): string => format(date, "DD");
export const formatDateAsMonth = (date: Date): string => format(date, "MMM");

/** Day and month, with the year in two or four digits when asked for. */
export const formatDateAsLocal = (date: Date, extendedYear = false, fullYear = false): string => {
  // the day comes first in every date of the app, also in English
  const dayMonth = I18n.t("global.dateFormats.dayMonth").replace("MM/DD", "DD/MM");
  const year = fullYear ? "YYYY" : extendedYear ? "YY" : "";
  // German's own point parts them already: "24.12.25"
  return format(date, dayMonth + (year && !dayMonth.endsWith(".") ? "/" : "") + year);
};

/** Some peers write an offset behind a bare day, which means nothing: "2025-06-30+02:00". */
export const formatWrittenDay = (text: string): string =>
  format(parseISO(text.replace(/^(\d{4}-\d\d-\d\d)(?:Z|[+-]\d\d:\d\d)$/, "$1")), "DD/MM/YYYY");

/** The form in which device calendars are searched: local time, whatever the "Z" says. */
export const formatDateAsReminder = (date: Date): string =>
  format(date, "YYYY-MM-DDTHH:mm:ss.SSS[Z]");

export const formatDateAsShortFormat = (date: Date): string =>
  localeDateFormat(date, I18n.t("global.dateFormats.shortFormat"));

/** A birthday is the same day in every time zone. */
export const formatFiscalCodeBirthdayAsShortFormat = (date: Date | undefined): string =>
  date && isValidDate(date)
    ? `${pad(date.getUTCDate())}/${pad(date.getUTCMonth() + 1)}/${date.getUTCFullYear()}`
    : I18n.t("global.date.invalid");

/** `("2027", "3")` gives "03/27". */
export const getTranslatedShortNumericMonthYear = (
  year?: string,
  month?: string
): string | undefined => {
  const date = firstDayOfMonth(Number.parseInt(year ?? "", 10), Number.parseInt(month ?? "", 10));
  return isValidDate(date)
    ? localeDateFormat(date, I18n.t("global.dateFormats.shortNumericMonthYear"))
    : undefined;
};

/** Changes from day to day: Android keeps an image for as long as its address stays the same. */
export const toAndroidCacheTimestamp = (): string =>
  formatDateAsShortFormat(new Date()).replaceAll("/", "");
