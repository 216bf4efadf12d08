/** Dates carried as ISO 8601 texts or milliseconds. A date-time without an offset is local time. */
import { formatISO } from "date-fns/formatISO";
import { Codec, FAILED, type Failed } from "@/core/codecs/codec";
import { union } from "@/core/codecs/records";
import { PatternString } from "@/core/codecs/strings";

const isDate = (input: unknown): input is Date => input instanceof Date;

const valid = (date: Date): Date | Failed => (Number.isNaN(date.getTime()) ? FAILED : date);

const toText = (date: Date) => date.toISOString();

export const DateFromString = new Codec<Date, string>(
  "DateFromString",
  isDate,
  input => (isDate(input) ? input : typeof input === "string" ? valid(new Date(input)) : FAILED),
  toText
);

const DAY = /^\d{4}-\d\d-\d\d$/;

/** A day without a time begins at the phone's own midnight, and is the same day wherever it is read. */
export const DayFromString = new Codec<Date, string>(
  "DayFromString",
  isDate,
  input =>
    DateFromString.read(typeof input === "string" && DAY.test(input) ? `${input}T00:00` : input),
  date => formatISO(date, { representation: "date" })
);

export const patternDateFromString = (pattern: string, name: string): Codec<Date, string> => {
  const text = PatternString(pattern);
  return new Codec(
    name,
    isDate,
    input => (isDate(input) ? input : text.is(input) ? valid(new Date(input)) : FAILED),
    toText
  );
};

export const UtcOnlyIsoDateFromString = patternDateFromString(
  "^\\d{4}-\\d\\d-\\d\\dT\\d\\d:\\d\\d:\\d\\d(\\.\\d+)?(Z)?$",
  "UtcOnlyIsoDateFromString"
);

export const TimezoneOnlyIsoDateFromString = patternDateFromString(
  "^\\d{4}-\\d\\d-\\d\\dT\\d\\d:\\d\\d:\\d\\d(\\.\\d+)?[+-](\\d{2})\\:(\\d{2})$",
  "TimezoneOnlyIsoDateFromString"
);

export const IsoDateFromString = union(
  "IsoDateFromString",
  UtcOnlyIsoDateFromString,
  TimezoneOnlyIsoDateFromString
);

/** the name that wire records use */
export const UTCISODateFromString = IsoDateFromString;

export const DateFromTimestamp = new Codec<Date, number>(
  "DateFromTimestamp",
  isDate,
  input => (isDate(input) ? input : typeof input === "number" ? valid(new Date(input)) : FAILED),
  date => date.getTime()
);

/** Takes a text only. */
export const DateFromISOString = new Codec<Date, string>(
  "DateFromISOString",
  isDate,
  input => (typeof input === "string" ? valid(new Date(input)) : FAILED),
  toText
);
