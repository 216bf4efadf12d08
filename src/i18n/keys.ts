/**
 * The keys of the catalogue as types: a key that doesn't exist, or a missing placeholder, fails to
 * compile. The Italian catalogue holds every key, so the types are read off it.
 */
import type { localeIT } from "./texts/it";

type Catalogue = typeof localeIT;
type PluralForms = { readonly one: string; readonly other: string };

type Join<Path extends string, Name> = Name extends string | number ? `${Path}${Name}` : never;

type KeysOf<Texts, Path extends string> = {
  [Name in keyof Texts]: Texts[Name] extends string
    ? Join<Path, Name>
    : Texts[Name] extends ReadonlyArray<string>
      ? never
      :
          | KeysOf<Texts[Name], `${Join<Path, Name>}.`>
          | (Texts[Name] extends PluralForms ? Join<Path, Name> : never);
}[keyof Texts];

/** every key that `I18n.t` takes; keys with plural forms also name each form (`….other`) */
export type TextKey = KeysOf<Catalogue, "">;

type TextAt<Texts, Key> = Key extends keyof Texts
  ? Texts[Key]
  : Key extends `${infer Name}.${infer Rest}`
    ? Name extends keyof Texts
      ? TextAt<Texts[Name], Rest>
      : never
    : never;

type NamesIn<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | NamesIn<Rest>
  : never;

/** the names of the values that a key's text needs */
export type PlaceholderOf<Key extends TextKey> =
  TextAt<Catalogue, Key> extends infer Found
    ? Found extends PluralForms
      ? "count" | NamesIn<Found[keyof Found]>
      : NamesIn<Found>
    : never;

/** the keys whose text needs no value: for properties and tables that hold a key */
export type PlainTextKey = {
  [Key in TextKey]: [PlaceholderOf<Key>] extends [never] ? Key : never;
}[TextKey];

/** the same keys with texts of another language; a key too many or too few fails to compile */
export type Translated<Texts> = {
  readonly [Name in keyof Texts]: Texts[Name] extends string
    ? string
    : Texts[Name] extends ReadonlyArray<string>
      ? ReadonlyArray<string>
      : Translated<Texts[Name]>;
};

/** a language that lacks some keys and shows their Italian texts */
export type PartlyTranslated<Texts> = {
  readonly [Name in keyof Texts]?: Texts[Name] extends string
    ? string
    : Texts[Name] extends ReadonlyArray<string>
      ? ReadonlyArray<string>
      : PartlyTranslated<Texts[Name]>;
};
