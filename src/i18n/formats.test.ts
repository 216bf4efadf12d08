import { formatNumberCentsToAmount, formatNumberWithNoDigits } from "@/i18n/amounts";
import {
  format,
  formatDateAsLocal,
  formatDateAsReminder,
  formatDateAsShortFormat,
  formatFiscalCodeBirthdayAsShortFormat,
  formatWrittenDay,
  getTranslatedShortNumericMonthYear,
  toAndroidCacheTimestamp
} from "@/i18n/dates";
import { type Locale, setLocale } from "@/i18n/engine";

const date = new Date(2025, 11, 24, 9, 5, 7, 45);
const invalid = new Date("x");

it.each<[Locale, ReadonlyArray<string>]>([
  [
    "it",
    [
      "24/12",
      "24/12/2025",
      "24/12/25",
      "24/12/2025",
      "mercoledì 24º dicembre, 9:05",
      "data non valida"
    ]
  ],
  [
    "en",
    [
      "24/12",
      "24/12/2025",
      "24/12/25",
      "24/12/2025",
      "Wednesday 24th December, 9:05",
      "invalid date"
    ]
  ],
  [
    "de",
    [
      "24.12.",
      "24.12.2025",
      "24.12.25",
      "24.12.2025",
      "Mittwoch 24. Dezember, 9:05",
      "Ungültiges Datum"
    ]
  ]
])("writes dates in %s", async (locale, expected) => {
  await setLocale(locale);
  expect([
    formatDateAsLocal(date),
    formatDateAsLocal(date, true, true),
    formatDateAsLocal(date, true),
    formatDateAsShortFormat(date),
    format(date, "dddd Do MMMM, H:mm"),
    formatDateAsShortFormat(invalid)
  ]).toEqual(expected);
});

it.each<[Locale, ReadonlyArray<string>]>([
  ["it", ["2.500,75", "€ 2.500,75", "2.500,75 €", "0,05", "2.501"]],
  ["en", ["2,500.75", "€ 2,500.75", "2,500.75 €", "0.05", "2,501"]]
])("writes amounts in %s", async (locale, expected) => {
  await setLocale(locale);
  expect([
    formatNumberCentsToAmount(250_075),
    formatNumberCentsToAmount(250_075, true),
    formatNumberCentsToAmount(250_075, true, "right"),
    formatNumberCentsToAmount(5),
    formatNumberWithNoDigits(2500.75)
  ]).toEqual(expected);
});

it("writes dates for machines, cards and birthdays", async () => {
  await setLocale("it");
  expect(formatDateAsReminder(date)).toBe("2025-12-24T09:05:07.045Z");
  expect(formatFiscalCodeBirthdayAsShortFormat(new Date("1980-11-05T00:00:00Z"))).toBe(
    "05/11/1980"
  );
  expect(formatFiscalCodeBirthdayAsShortFormat(undefined)).toBe("data non valida");
  for (const text of ["2025-06-30", "2025-06-30+02:00", "2025-06-30Z"]) {
    expect(formatWrittenDay(text)).toBe("30/06/2025");
  }
  expect(getTranslatedShortNumericMonthYear("2027", "3")).toBe("03/27");
  expect(getTranslatedShortNumericMonthYear("2027", "")).toBeUndefined();
  expect(toAndroidCacheTimestamp()).toMatch(/^\d{8}$/);
});
