import * as O from "fp-ts/Option";
import {
  availableTranslations,
  I18n,
  type LocalizedMessageKey,
  localeFallback,
  localeToLocalizedMessageKey,
  localeToPreferredLanguageMapping
} from "./engine";
import type { PreferredLanguageEnum } from "./preferredLanguage";

export const getCurrentLocale = (): string => I18n.currentLocale();

/** the field of a remote two-language text that the citizen reads */
export const getFullLocale = (): LocalizedMessageKey =>
  localeToLocalizedMessageKey.get(getRemoteLocale()) ?? localeFallback.localizedMessageKey;

/** "en" of "en-US" */
export const getLocalePrimary = (locale: string, separator = "-"): O.Option<string> =>
  O.fromNullable(locale.split(separator)[0]);

export const getLocalePrimaryWithFallback = (): string => {
  const primary = O.toUndefined(getLocalePrimary(getCurrentLocale()));
  const isAvailable = availableTranslations.some(locale => locale === primary?.toLowerCase());
  return primary !== undefined && isAvailable ? primary : localeFallback.locale;
};

export const localeDateFormat = (date: Date, format: string): string =>
  Number.isNaN(date.getTime()) ? I18n.t("global.date.invalid") : I18n.strftime(date, format);

export const fromLocaleToPreferredLanguage = (locale: string): PreferredLanguageEnum =>
  localeToPreferredLanguageMapping.get(locale) ?? localeFallback.localeEnum;

export const fromPreferredLanguageToLocale = (language: PreferredLanguageEnum): string =>
  [...localeToPreferredLanguageMapping].find(([, mapped]) => mapped === language)?.[0] ??
  localeFallback.locale;

/** The language of documents that exist in Italian and English only. */
export const getRemoteLocale = (): "it" | "en" =>
  getLocalePrimaryWithFallback().toLowerCase() === "en" ? "en" : "it";
