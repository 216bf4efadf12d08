import type * as t from "io-ts";
import {
  DateFromISOString,
  DateFromString,
  DateFromTimestamp,
  DayFromString,
  TimezoneOnlyIsoDateFromString,
  UTCISODateFromString,
  UtcOnlyIsoDateFromString
} from "@/core/codecs/dates";
import { CommaSeparatedListOf, Json, JsonFromString } from "@/core/codecs/json";
import {
  IntegerFromString,
  integerBetween,
  NonNegativeInteger,
  NonNegativeIntegerFromString,
  NonNegativeNumber,
  NumberFromString,
  roundToThirdDecimal,
  WithinRangeInteger,
  WithinRangeNumber
} from "@/core/codecs/numbers";
import {
  CIDR,
  EmailString,
  FiscalCode,
  IPString,
  NonEmptyString,
  OrganizationFiscalCode,
  PatternString,
  SandboxFiscalCode,
  Semver,
  Ulid,
  WithinRangeString
} from "@/core/codecs/strings";

const date = new Date("2025-03-01T10:00:00Z");
const ULID = "01ARZ3NDEKTSV4RRFFQ69G5FAV";

it.each<[t.Mixed, ReadonlyArray<unknown>, ReadonlyArray<unknown>]>([
  [NonEmptyString, [" ", "a"], ["", 1, null, undefined]],
  [WithinRangeString(1, 10), ["a", "123456789"], ["", "1234567890"]],
  [PatternString("[0-9]{2}"), ["ab12cd"], ["a1"]],
  [
    EmailString,
    ["a.b+c@example.it"],
    ["a@b", "A <a@example.it>", "é@example.it", "a@b@example.it"]
  ],
  [IPString, ["127.0.0.1", "::1", "2001:db8::ff00:42:8329"], ["256.0.0.1", "1:2", "localhost"]],
  [
    CIDR,
    [
      "10.0.0.0/8",
      "::/0",
      "2001:db8::/32",
      "fe80::1%eth0/64",
      "::ffff:1.2.3.4/96",
      "1:2:3:4:5:6:7:8/128"
    ],
    [
      "256.0.0.0/8",
      "01.2.3.4/8",
      "1.2.3.4/33",
      "1:2:3:4:5:6:7:8/129",
      "1.2.3.4",
      "::1",
      "1::2::3/8"
    ]
  ],
  [FiscalCode, ["RSSMRA80A01H501U", "RSSMRAULAL1HRLMU"], ["rssmra80a01h501u", "RSSMRA80F01H501U"]],
  [SandboxFiscalCode, ["AAAAAA00A00Y000X"], ["AAAAAA00A00A000X"]],
  [OrganizationFiscalCode, ["12345678901"], ["123456789012", "1234567890a"]],
  [Semver, ["1.2.3", "1.0.0.10"], ["1.2", "01.2.3", "1.2.3.4.5"]],
  [Ulid, [ULID, ULID.toLowerCase()], [..."ILOUilou"].map(letter => letter + ULID.slice(1))],
  [WithinRangeNumber(0, 1), [0, 0.99], [1, -0.1, Number.NaN, "0"]],
  [NonNegativeNumber, [0, Number.POSITIVE_INFINITY], [-1, Number.NaN]],
  [WithinRangeInteger(100, 599), [100, 598], [599, 100.5]],
  [integerBetween(100, 599), [100, 599], [99, 600, 404.5]],
  [NonNegativeInteger, [0, 7], [-1, 0.5, Number.POSITIVE_INFINITY]],
  [Json, [null, [1, { a: ["b"] }]], [undefined, { a: () => 1 }]]
])("$name", (codec, accepted, refused) => {
  for (const value of accepted) {
    expect(codec.decode(value)).toEqual({ _tag: "Right", right: value });
    expect(codec.is(value)).toBe(true);
  }
  for (const value of refused) {
    expect(codec.decode(value)).toMatchObject({ left: [{ value, context: [{ type: codec }] }] });
    expect(codec.is(value)).toBe(false);
  }
});

const REFUSED = Symbol("refused");

it.each<[t.Mixed, unknown, unknown]>([
  [NumberFromString, "", 0],
  [NumberFromString, " 12 ", 12],
  [NumberFromString, "1e3", 1000],
  [NumberFromString, "0x10", 16],
  [NumberFromString, "12abc", REFUSED],
  [NumberFromString, "1,5", REFUSED],
  [NumberFromString, 12, REFUSED],
  [IntegerFromString, "1.5", REFUSED],
  [IntegerFromString, "Infinity", REFUSED],
  [IntegerFromString, "-3", -3],
  [NonNegativeIntegerFromString, "-3", REFUSED],
  [JsonFromString, "null", null],
  [JsonFromString, "[1]", [1]],
  [JsonFromString, "{a:1}", REFUSED],
  [CommaSeparatedListOf(NonEmptyString), " a, b ,,c ", ["a", "b", "c"]],
  [CommaSeparatedListOf(NonEmptyString), "", []],
  [CommaSeparatedListOf(IntegerFromString), "1, x", REFUSED],
  [CommaSeparatedListOf(NonEmptyString), 1, REFUSED],
  [UtcOnlyIsoDateFromString, "2025-03-01T10:00:00Z", date],
  [UtcOnlyIsoDateFromString, "2025-03-01T10:00:00", new Date(2025, 2, 1, 10)],
  [UtcOnlyIsoDateFromString, "2025-03-01", REFUSED],
  [UtcOnlyIsoDateFromString, "2025-03-01T11:00:00+01:00", REFUSED],
  [TimezoneOnlyIsoDateFromString, "2025-03-01T11:00:00+0100", REFUSED],
  [UTCISODateFromString, "2025-03-01T11:00:00+01:00", date],
  [UTCISODateFromString, "2025-13-01T11:00:00Z", REFUSED],
  [DateFromString, "2025-03-01", new Date(Date.UTC(2025, 2, 1))],
  [DateFromString, "not a date", REFUSED],
  [DateFromString, date, date],
  [DateFromISOString, date, REFUSED],
  [DateFromTimestamp, 0, new Date(0)],
  [DateFromTimestamp, 9e15, REFUSED]
])("$name reads %j", (codec, input, expected) => {
  const result = codec.decode(input);
  expect(result._tag === "Right" ? result.right : REFUSED).toEqual(expected);
});

it("writes the wire form back", () => {
  expect(CommaSeparatedListOf(IntegerFromString).encode([1, 2])).toBe("1,2");
  expect(UTCISODateFromString.encode(date)).toBe("2025-03-01T10:00:00.000Z");
  expect(DateFromTimestamp.encode(date)).toBe(date.getTime());
  // the phone's own day, whatever day it is in Greenwich
  for (const time of [new Date(2027, 4, 24), new Date(2027, 4, 24, 23, 59)]) {
    expect(DayFromString.encode(time)).toBe("2027-05-24");
  }
  expect(JsonFromString.encode({ a: [1, null] })).toBe('{"a":[1,null]}');
});

it.each([
  [1.2349, 1.234],
  [-1.2341, -1.235],
  [1.001, 1.001],
  [Number.NaN, 0]
])("rounds %d down to %d", (n, expected) => {
  expect(roundToThirdDecimal(n)).toBe(expected);
});
