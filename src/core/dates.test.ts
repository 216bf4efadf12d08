import * as E from "fp-ts/Either";
import {
  decodeCreditCardMonth,
  decodeCreditCardYear,
  getDateFromExpiryDate,
  getExpireStatus,
  isExpired,
  removeTimezoneFromDate
} from "@/core/dates";

it("lets a card live until its month ends", () => {
  const cards = [
    ["12", "25"],
    [11, 2025],
    ["3", "2026"]
  ] as const;
  const now = new Date(2025, 11, 31, 23, 59);
  const expired = (at: Date) => cards.map(([month, year]) => isExpired(month, year, at));
  expect(expired(now)).toEqual([E.right(false), E.right(true), E.right(false)]);
  expect(expired(new Date(2026, 0, 1))).toEqual([E.right(true), E.right(true), E.right(false)]);
  for (const [month, year] of [
    ["13", "25"],
    ["12", "2x"],
    [undefined, "25"],
    ["12", "abc"]
  ]) {
    expect(isExpired(month, year, now)).toEqual(E.left(new Error("invalid input")));
  }
});

it("reads what is printed on a card", () => {
  expect(decodeCreditCardMonth(" 3 ")).toEqual(E.right(3));
  expect(decodeCreditCardYear("27")).toEqual(E.right(2027));
  expect(decodeCreditCardYear("")).toEqual(E.right(0));
  expect(getDateFromExpiryDate("202713")).toEqual(new Date(2028, 0, 1));
  expect(getDateFromExpiryDate("abcdef")).toBeUndefined();
});

it("warns during the last week", () => {
  const week = 7 * 24 * 3600 * 1000;
  const after = (ms: number) => getExpireStatus(new Date(ms), new Date(0));
  expect([week + 1, week, 1, 0].map(after)).toEqual(["VALID", "EXPIRING", "EXPIRING", "EXPIRED"]);
});

it("keeps the day of a date without a time", () => {
  const local = removeTimezoneFromDate(new Date("2025-06-01T00:00:00Z"));
  expect(local).toEqual(new Date(2025, 5, 1));
  expect(() => removeTimezoneFromDate(new Date("x"))).toThrow("Invalid date");
});
