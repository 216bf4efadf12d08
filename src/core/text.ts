import * as O from "fp-ts/Option";

const capitalizeWord = (word: string) =>
  word
    .toLowerCase()
    .replace(/^(\s*)(\S)/u, (_, blanks: string, first: string) => blanks + first.toUpperCase());

/** `capitalize("green VALLEY")` is "Green Valley". */
export const capitalize = (text: string, separator = " "): string =>
  text.split(separator).map(capitalizeWord).join(separator);

/** Also starts anew after an apostrophe: "D'Angelo Maria". */
export const capitalizeTextName = (text: string, separator = " "): string => {
  const name = text.trim();
  const start = text.indexOf(name);
  return (
    text.slice(0, start) +
    name
      .split(separator)
      .map(word => word.split("'").map(capitalizeWord).join("'"))
      .join(separator) +
    text.slice(start + name.length)
  );
};

/** the zeros of the Arabic, Persian, Hindi, Bengali and Burmese digits */
const ZEROS = [0x660, 0x6f0, 0x966, 0x9e6, 0x1040];

/** Phones write digits as their language does, from "٠" to "٩" for example. */
export const withLatinDigits = (text: string): string =>
  text.replace(/[^\0-\u065f]/g, character => {
    const code = character.charCodeAt(0);
    const zero = ZEROS.find(first => code >= first && code < first + 10);
    return zero === undefined ? character : `${code - zero}`;
  });

/**
 * What a search compares: phones' keyboards put a blank behind a word, iPhones type other apostrophes, and in haste
 * nobody types accents.
 */
export const searchable = (text: string): string => {
  // thousands of messages are compared at once: the slow steps are left to texts that need them
  const plain = text
    .trim()
    .toLowerCase()
    .replace(/\s\s+|[^\S ]/g, " ");
  return /[^\0-\x7f]/.test(plain)
    ? plain
        .replace(/[‘’]/g, "'")
        .normalize("NFD")
        .replace(/[\u0300-\u036f]/g, "")
    : plain;
};

/** A narrow line ends before the "@" of an address instead of anywhere. */
export const withEmailBreak = (email: string): string => email.replace("@", "\u200B@");

/** also true of nothing but blanks */
export const isStringNullyOrEmpty = (text: string | null | undefined): boolean =>
  !text || text.trim() === "";

export const maybeNotNullyString = (text: string | null | undefined): O.Option<string> =>
  typeof text === "string" && !isStringNullyOrEmpty(text) ? O.some(text) : O.none;

export const areStringsEqual = (
  a: O.Option<string>,
  b: O.Option<string>,
  caseInsensitive = false
): boolean => {
  if (O.isNone(a) || O.isNone(b)) {
    return false;
  }
  return caseInsensitive ? a.value.toLowerCase() === b.value.toLowerCase() : a.value === b.value;
};

export const withTrailingPoliceCarLightEmojii = (text: string, isShown = true): string =>
  isShown ? `${text} \u{1f6a8}` : text;

/** The regular expression of a pattern in which `*` stands for any text. */
export const wildcards = (pattern: string): string =>
  pattern
    .split("*")
    .map(part => part.replace(/[.+?^${}()|[\]\\]/g, "\\$&"))
    .join(".*");

const UNITS = ["B", "KB", "MB", "GB", "TB"];

/** `formatBytesWithUnit(1550)` is "1.6 KB". */
export const formatBytesWithUnit = (bytes: number | undefined): string => {
  if (!bytes || bytes <= 0) {
    return "0 B";
  }
  let unit = 0;
  let value = bytes;
  while (value >= 1000 && unit < UNITS.length - 1) {
    value /= 1000;
    unit++;
  }
  return `${Math.round(value * 10) / 10} ${UNITS[unit]}`;
};

/** `addEvery("IT60 X054", " ", 4)` is "IT60 X054 ". */
export const addEvery = (text: string, separator: string, length: number): string =>
  text.replace(/\W/g, "").replace(new RegExp(`.{${length}}`, "g"), group => group + separator);

/** who receives a payment */
export interface PaymentRecipient {
  readonly denominazioneBeneficiario?: string;
  readonly denomUnitOperBeneficiario?: string;
  readonly indirizzoBeneficiario?: string;
  readonly civicoBeneficiario?: string;
  readonly capBeneficiario?: string;
  readonly localitaBeneficiario?: string;
  readonly provinciaBeneficiario?: string;
}

const ifGiven = (text: string | undefined, write: (text: string) => string) =>
  text ? write(text) : "";

export const getRecepientName = (recipient: PaymentRecipient): string =>
  (
    (recipient.denominazioneBeneficiario ?? "") +
    ifGiven(recipient.denomUnitOperBeneficiario, unit => ` - ${unit}`)
  ).trim();

/** name, street and town, with empty lines between them */
export const formatTextRecipient = (recipient: PaymentRecipient): string => {
  const street =
    (recipient.indirizzoBeneficiario ?? "") +
    ifGiven(recipient.civicoBeneficiario, number => ` n. ${number}`);
  const town =
    ifGiven(recipient.capBeneficiario, code => `${code} `) +
    ifGiven(recipient.localitaBeneficiario, name => `${name} `) +
    ifGiven(recipient.provinciaBeneficiario, province => `(${province})`);
  return [getRecepientName(recipient), street, town].join("\n\n").trim();
};
