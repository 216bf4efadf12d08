/** Numbers within ranges, and numbers that travel as text. */
import { Codec, FAILED, type Refined, tested } from "@/core/codecs/codec";

const refinedNumber = <Tag extends string>(name: string, isValid: (n: number) => boolean) =>
  tested(
    name,
    (input): input is Refined<number, Tag> => typeof input === "number" && isValid(input)
  ) as Codec<Refined<number, Tag>, number>;

export type WithinRangeNumber<Min extends number, Max extends number> = Refined<
  number,
  `number ${Min}..${Max}`
>;
/** `max` is excluded. */
export const WithinRangeNumber = <Min extends number, Max extends number>(min: Min, max: Max) =>
  refinedNumber<`number ${Min}..${Max}`>(`number >= ${min} and < ${max}`, n => n >= min && n < max);

export type NonNegativeNumber = Refined<number, "NonNegativeNumber">;
export const NonNegativeNumber = refinedNumber<"NonNegativeNumber">("number >= 0", n => n >= 0);

export type WithinRangeInteger<Min extends number, Max extends number> = Refined<
  number,
  `integer ${Min}..${Max}`
>;
/** `max` is excluded; see `integerBetween`. */
export const WithinRangeInteger = <Min extends number, Max extends number>(min: Min, max: Max) =>
  refinedNumber<`integer ${Min}..${Max}`>(
    `integer >= ${min} and < ${max}`,
    n => Number.isInteger(n) && n >= min && n < max
  );

export type NonNegativeInteger = Refined<number, "NonNegativeInteger">;
export const NonNegativeInteger = refinedNumber<"NonNegativeInteger">(
  "integer >= 0",
  n => Number.isInteger(n) && n >= 0
);

const isInteger = (input: unknown): input is number => Number.isInteger(input);

export const Integer = tested("integer", isInteger);

/** Both ends included; the value stays a plain number. */
export const integerBetween = (min: number, max: number): Codec<number> =>
  tested(
    `integer >= ${min} and <= ${max}`,
    (input): input is number => isInteger(input) && input >= min && input <= max
  );

const numberFromString = (name: string, isValid: (n: number) => boolean) =>
  new Codec<number, string>(
    name,
    (input): input is number => typeof input === "number" && isValid(input),
    input => {
      if (typeof input !== "string") {
        return FAILED;
      }
      const n = Number(input);
      return !Number.isNaN(n) && isValid(n) ? n : FAILED;
    },
    String
  );

/** A blank text is 0; "0x10" is 16. */
export const NumberFromString = numberFromString("NumberFromString", () => true);
export const IntegerFromString = numberFromString("IntegerFromString", Number.isInteger);
export const NonNegativeIntegerFromString = numberFromString(
  "NonNegativeIntegerFromString",
  n => Number.isInteger(n) && n >= 0
);

/** `n` × 10^`places` as its decimal digits say: 0.29 by 2 places is 29, which multiplying misses. */
export const shiftDecimalPoint = (n: number, places: number): number => {
  const [digits, exponent = "0"] = String(n).split("e");
  return Number(`${digits}e${Number(exponent) + places}`);
};

export const roundToThirdDecimal = (n: number): number =>
  Number.isNaN(n) ? 0 : shiftDecimalPoint(Math.floor(shiftDecimalPoint(n, 3)), -3);
