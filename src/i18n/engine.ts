/** Every text of the app, in the citizen's language: `I18n.t("global.buttons.cancel")`. */
import { device } from "@/platform/device";
import type { Unsubscribe } from "@/platform/types";
import type { PlaceholderOf, PlainTextKey, TextKey } from "./keys";
import { type NumberFormat, writeNumber } from "./numbers";
import { PreferredLanguageEnum } from "./preferredLanguage";
import { strftime } from "./strftime";
import { localeIT } from "./texts/it";
import { createTranslator, type TextOptions, type TextValue } from "./translator";

type Options<Key extends TextKey> = { readonly [Name in PlaceholderOf<Key>]: TextValue } & {
  readonly defaultValue?: string;
} & ("count" extends PlaceholderOf<Key> ? { readonly count: number } : unknown);

interface Translate {
  /** a key chosen at run time, which the catalogue may lack */
  <Key extends string>(
    key: [Key] extends [TextKey] ? never : Key,
    options: TextOptions & { readonly defaultValue: string }
  ): string;
  <Key extends TextKey>(
    key: [TextKey] extends [Key] ? PlainTextKey : Key,
    ...options: [TextKey] extends [Key]
      ? [{ defaultValue?: string }?]
      : [PlaceholderOf<Key>] extends [never]
        ? [{ defaultValue?: string }?]
        : [Options<Key>]
  ): string;
}

/** the separators are the language's own unless given */
type NumberOptions = Pick<NumberFormat, "precision"> & Partial<NumberFormat>;

// imported when used: in a browser, all but the fallback are scripts of their own; phones only run those they use
const catalogues = {
  it: async () => localeIT,
  en: async () => (await import("./texts/en")).localeEN,
  de: async () => (await import("./texts/de")).localeDE
};
export type Locale = keyof typeof catalogues;
export const availableTranslations = Object.keys(catalogues) as ReadonlyArray<Locale>;

export const localeFallback = {
  localizedMessageKey: "it-IT",
  locale: "it",
  localeEnum: PreferredLanguageEnum.it_IT
} as const;

/** the app's language for whoever hasn't chosen one */
export const phoneLocale = () => device.languages[0] ?? localeFallback.locale;

/** Remote documents hold their texts in these two languages. */
export type LocalizedMessageKey = "it-IT" | "en-EN";
export const localeToLocalizedMessageKey: ReadonlyMap<string, LocalizedMessageKey> = new Map([
  ["it", "it-IT"],
  ["en", "en-EN"]
]);

export const localeToPreferredLanguageMapping: ReadonlyMap<string, PreferredLanguageEnum> = new Map(
  [
    ["it", PreferredLanguageEnum.it_IT],
    ["en", PreferredLanguageEnum.en_GB],
    ["de", PreferredLanguageEnum.de_DE]
  ]
);

/** the catalogue that serves a locale or a phone's language tag */
const languageOf = (locale: string): Locale =>
  availableTranslations.find(language => language === locale.split(/[-_]/, 1)[0]?.toLowerCase()) ??
  localeFallback.locale;

type Catalogue = Awaited<ReturnType<(typeof catalogues)[Locale]>>;

interface Current {
  readonly locale: string;
  readonly texts: Catalogue;
  readonly translate: ReturnType<typeof createTranslator>;
}
let current: Current | undefined;

const use = (locale: string, texts: Catalogue): Current => {
  current = { locale, texts, translate: createTranslator([texts, localeIT]) };
  return current;
};

/** the fallback until one is set */
const getCurrent = () => current ?? use(localeFallback.locale, localeIT);

const listeners = new Set<() => void>();

export const onLocaleChange = (listener: () => void): Unsubscribe => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

const RETRY_MS = 5000;
let wanted: string | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;

/**
 * Resolves when its texts are there and used. Those that can't be loaded leave the language as it is, and
 * are asked for again until they come or another one is wanted.
 */
export const setLocale = async (locale: string): Promise<void> => {
  wanted = locale;
  clearTimeout(retry);
  const texts = await catalogues[languageOf(locale)]().catch(() => undefined);
  if (wanted !== locale) {
    return;
  }
  if (!texts) {
    retry = setTimeout(setLocale, RETRY_MS, locale);
    return;
  }
  use(locale, texts);
  for (const listener of [...listeners]) {
    listener();
  }
};

const translate: Translate = (key: string, options?: TextOptions) =>
  getCurrent().translate(key, options);

const toNumber = (value: number, { precision, delimiter, separator }: NumberOptions): string =>
  writeNumber(value, {
    precision,
    delimiter: delimiter ?? translate("global.localization.delimiterSeparator"),
    separator: separator ?? translate("global.localization.decimalSeparator")
  });

export const I18n = {
  t: translate,
  currentLocale: (): string => getCurrent().locale,
  /** `date` must be valid; `localeDateFormat` takes any */
  strftime: (date: Date, format: string): string => strftime(date, format, getCurrent().texts.date),
  toNumber,
  /** `format`: a text in which "%n" stands for the number */
  toCurrency: (value: number, { format, ...options }: NumberOptions & { format: string }): string =>
    format.replace("%n", () => toNumber(value, options)),
  getLanguages: async (): Promise<ReadonlyArray<string>> => device.languages
};
