/** Rules about dates that need no language: when cards and credentials expire, and what a day is. */
import * as E from "fp-ts/Either";
import { pipe } from "fp-ts/function";
import * as O from "fp-ts/Option";
import type * as t from "io-ts";
import { CreditCardExpirationMonth, CreditCardExpirationYear } from "@/core/codecs/cardExpiry";
import { NumberFromString } from "@/core/codecs/numbers";

const WEEK = 604_800_000;

export const isValidDate = (date: Date): boolean => !Number.isNaN(date.getTime());

/** How long ago something was. If the clock was set back since, nobody knows: long enough. */
export const msSince = (time: number, now = Date.now()): number =>
  time <= now ? now - time : Number.POSITIVE_INFINITY;

const SPREADING_MS = 60_000;

/** For a minute after a change, not all of a backend knows of it: an answer may still bring what held before. */
export const isSpreading = (changedAt: number, now = Date.now()): boolean =>
  msSince(changedAt, now) < SPREADING_MS;

export const pad = (n: number): string => String(n).padStart(2, "0");

/** Local midnight of a month's first day; `month` counts from 1 and may carry into other years. */
export const firstDayOfMonth = (year: number, month: number): Date => new Date(year, month - 1);

type CardNumber = string | number | undefined | null;
const textOf = (value: CardNumber) => String(value ?? "").trim();

export const decodeCreditCardMonth = (value: CardNumber): E.Either<t.Errors | Error, number> => {
  const text = textOf(value).padStart(2, "0");
  return CreditCardExpirationMonth.is(text)
    ? NumberFromString.decode(text)
    : E.left(new Error("month doesn't follow CreditCardExpirationMonth pattern"));
};

/** Two digits mean a year of this century. */
export const decodeCreditCardYear = (value: CardNumber): E.Either<t.Errors | Error, number> => {
  const text = textOf(value);
  if (text.length !== 2) {
    return NumberFromString.decode(text);
  }
  const century = String(new Date().getFullYear()).slice(0, 2);
  return CreditCardExpirationYear.is(text)
    ? NumberFromString.decode(century + text)
    : E.left(new Error("year doesn't follow CreditCardExpirationYear pattern"));
};

export const dateFromMonthAndYear = (month: CardNumber, year: CardNumber): O.Option<Date> =>
  pipe(
    O.Do,
    O.apS("month", O.fromEither(decodeCreditCardMonth(month))),
    O.apS("year", O.fromEither(decodeCreditCardYear(year))),
    O.map(expiry => firstDayOfMonth(expiry.year, expiry.month))
  );

export const isExpiredDate = (date: Date, now: Date): boolean =>
  date < firstDayOfMonth(now.getFullYear(), now.getMonth() + 1);

/** A card is good until its month ends. */
export const isExpired = (
  month: CardNumber,
  year: CardNumber,
  now: Date
): E.Either<Error, boolean> =>
  pipe(
    dateFromMonthAndYear(month, year),
    E.fromOption(() => new Error("invalid input")),
    E.map(date => isExpiredDate(date, now))
  );

export type ExpireStatus = "VALID" | "EXPIRING" | "EXPIRED";

/** "EXPIRING" is the last week. */
export const getExpireStatus = (date: Date, now: Date): ExpireStatus => {
  const remaining = date.getTime() - now.getTime();
  if (remaining > WEEK) {
    return "VALID";
  }
  return remaining > 0 ? "EXPIRING" : "EXPIRED";
};

/** "202703" is March 2027. */
export const getDateFromExpiryDate = (text: string): Date | undefined => {
  if (typeof text !== "string") {
    return undefined;
  }
  const date = firstDayOfMonth(Number(text.slice(0, 4)), Number(text.slice(4, 6)));
  return isValidDate(date) ? date : undefined;
};

/** Local midnight of a day that was read as midnight in UTC, and likewise for any other time. */
export const removeTimezoneFromDate = (date: Date): Date => {
  if (!isValidDate(date)) {
    throw new Error("Invalid date");
  }
  const local = new Date(0);
  local.setFullYear(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());
  local.setHours(
    date.getUTCHours(),
    date.getUTCMinutes(),
    date.getUTCSeconds(),
    date.getUTCMilliseconds()
  );
  return local;
};
