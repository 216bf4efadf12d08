import * as O from "fp-ts/Option";
import { changeSettings } from "@/platform/simulated/phone";
import { availableTranslations, I18n, setLocale } from "./engine";
import {
  fromLocaleToPreferredLanguage,
  fromPreferredLanguageToLocale,
  getFullLocale,
  getLocalePrimary,
  getLocalePrimaryWithFallback,
  localeDateFormat
} from "./locale";

let mockIsOffline = false;
jest.mock("./texts/en", () => {
  if (mockIsOffline) {
    throw new Error("No network");
  }
  return jest.requireActual("./texts/en");
});

const invalid = () => I18n.t("global.date.invalid");

it("speaks Italian until another language is there", async () => {
  expect([I18n.currentLocale(), invalid()]).toEqual(["it", "data non valida"]);
  const loaded = setLocale("de-AT");
  expect([I18n.currentLocale(), invalid()]).toEqual(["it", "data non valida"]);
  await loaded;
  expect([I18n.currentLocale(), invalid()]).toEqual(["de-AT", "Ungültiges Datum"]);
});

it("keeps its language while another can't be loaded, and takes that as soon as it can", async () => {
  jest.useFakeTimers();
  await setLocale("de");
  mockIsOffline = true;
  await setLocale("en");
  expect([I18n.currentLocale(), invalid()]).toEqual(["de", "Ungültiges Datum"]);
  mockIsOffline = false;
  await jest.advanceTimersByTimeAsync(5000);
  expect([I18n.currentLocale(), invalid()]).toEqual(["en", "invalid date"]);
  jest.useRealTimers();
});

it("speaks the language that was asked for last, whichever is there first", async () => {
  await Promise.all([setLocale("en"), setLocale("it")]);
  expect(invalid()).toBe("data non valida");
});

it.each([
  { locale: "it", full: "it-IT", primary: "it", profile: "it_IT" },
  { locale: "en", full: "en-EN", primary: "en", profile: "en_GB" },
  { locale: "de", full: "it-IT", primary: "de", profile: "de_DE" },
  { locale: "en-US", full: "en-EN", primary: "en", profile: "it_IT" },
  { locale: "EN-US", full: "en-EN", primary: "EN", profile: "it_IT" },
  { locale: "fr-FR", full: "it-IT", primary: "it", profile: "it_IT" },
  { locale: "constructor", full: "it-IT", primary: "it", profile: "it_IT" }
])("$locale among the codes of the backends", async ({ locale, full, primary, profile }) => {
  await setLocale(locale);
  expect(getFullLocale()).toBe(full);
  expect(getLocalePrimaryWithFallback()).toBe(primary);
  expect(fromLocaleToPreferredLanguage(locale)).toBe(profile);
  expect(I18n.t("global.buttons.cancel")).toMatch(/^(?:Annulla|Cancel|Abbrechen)$/);
});

it("tells the phone's languages", async () => {
  changeSettings({ languages: ["en-US", "it-IT"] });
  expect(await I18n.getLanguages()).toEqual(["en-US", "it-IT"]);
});

it("maps the profile's languages to the available ones", () => {
  expect(availableTranslations).toEqual(["it", "en", "de"]);
  expect(
    (["it_IT", "en_GB", "es_ES", "de_DE", "fr_FR"] as const).map(fromPreferredLanguageToLocale)
  ).toEqual(["it", "en", "it", "de", "it"]);
});

it.each([
  ["", "-", ""],
  ["de-DE", "-", "de"],
  ["de_DE", "-", "de_DE"],
  ["de_DE", "_", "de"]
])("the primary part of %p at %p is %p", (locale, separator, expected) => {
  expect(getLocalePrimary(locale, separator)).toEqual(O.some(expected));
});

it.each([
  ["it", "%d/%m/%Y %H:%M:%S", "05/03/2007 09:04:01"],
  ["it", "%-d %B %Y, %A", "5 marzo 2007, lunedì"],
  ["en", "%b %-d, %m/%-y %y %p %I %%d", "Mar 5, 03/7 07 am 09 %d"],
  ["de", "%d. %B", "05. März"],
  ["fr-FR", "%B %Q", "marzo %Q"]
])("writes a date in %s as %s", async (locale, format, expected) => {
  await setLocale(locale);
  expect(localeDateFormat(new Date(2007, 2, 5, 9, 4, 1), format)).toBe(expected);
});

it.each([
  ["it", "data non valida"],
  ["en", "invalid date"],
  ["de", "Ungültiges Datum"]
])("an invalid date reads, in %s, %s", async (locale, expected) => {
  await setLocale(locale);
  expect(localeDateFormat(new Date(Number.NaN), "%Y")).toBe(expected);
});

it.each([
  ["de", 1234.5, 2, "1.234,50"],
  ["it", 1234567, 0, "1.234.567"],
  ["en", 1234.5, 2, "1,234.50"],
  ["en", -123456.789, 2, "-123,456.79"],
  ["en", 999, 0, "999"]
])(
  "writes in %s the number %d with %d decimals as %s",
  async (locale, value, precision, expected) => {
    await setLocale(locale);
    expect(I18n.toNumber(value, { precision })).toBe(expected);
    expect(I18n.toCurrency(value, { precision, format: "%n €" })).toBe(`${expected} €`);
  }
);

it("keys and their values are checked when the app is built", async () => {
  await setLocale("it");
  // @ts-expect-error no such key
  expect(I18n.t("global.buttons.nothing")).toBe("[global.buttons.nothing]");
  // @ts-expect-error the text needs `header`
  expect(I18n.t("global.accessibility.inputLabel")).toBe(", Intestazione");
  // @ts-expect-error a known key's values are needed beside a default text too
  expect(I18n.t("global.accessibility.inputLabel", { defaultValue: "" })).toBe(", Intestazione");
  expect(I18n.t(`locales.${"xx" as string}`, { defaultValue: "xx" })).toBe("xx");
});
