import * as t from "io-ts";

/** the languages that a citizen's profile can hold */
export const PreferredLanguageEnum = {
  it_IT: "it_IT",
  en_GB: "en_GB",
  es_ES: "es_ES",
  de_DE: "de_DE",
  fr_FR: "fr_FR"
} as const;
export type PreferredLanguageEnum = keyof typeof PreferredLanguageEnum;

export const PreferredLanguage = t.keyof(PreferredLanguageEnum, "PreferredLanguage");
export type PreferredLanguage = t.TypeOf<typeof PreferredLanguage>;
