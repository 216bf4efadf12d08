import { pipe } from "fp-ts/function";
import * as O from "fp-ts/Option";

/** The items by key; a later one replaces an earlier one. */
export const toIndexed = <T>(
  items: ReadonlyArray<T>,
  keyOf: (item: T) => string
): Readonly<Record<string, T>> => Object.fromEntries(items.map(item => [keyOf(item), item]));

/** The values of a record, without absent ones. */
export const toArray = <T>(indexed: Readonly<Record<string, T | undefined>>): ReadonlyArray<T> =>
  Object.values(indexed).filter((item): item is T => item !== undefined);

/** An absent set counts as an empty one. */
export const areSetEqual = <T>(
  a: O.Option<ReadonlySet<T>>,
  b: O.Option<ReadonlySet<T>>
): boolean => {
  const [first, second] = [a, b].map(O.getOrElse((): ReadonlySet<T> => new Set())) as [
    ReadonlySet<T>,
    ReadonlySet<T>
  ];
  return first.size === second.size && [...first].every(item => second.has(item));
};

/** `f` of a property that is there. */
export const maybeInnerProperty = <T, K extends keyof T, R>(
  record: T | null | undefined,
  property: K,
  f: (value: NonNullable<T[K]>) => R
): O.Option<R> =>
  pipe(
    O.fromNullable(record),
    O.chainNullableK(value => value[property]),
    O.map(f)
  );

/** A record of one entry. */
export const computedProp = <K extends string, V>(key: K, value: V): { [P in K]: V } =>
  ({ [key]: value }) as { [P in K]: V };

/** An object with members, neither a list nor a date. */
export const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === "object" && value !== null && !Array.isArray(value) && !(value instanceof Date);

/** The first entry whose key is the text, whatever their letter case. */
export const findFirstCaseInsensitive =
  <T>(record: Readonly<Record<string, T>>) =>
  (text: string): readonly [key: string, value: T] | undefined =>
    Object.entries(record).find(([key]) => key.toLowerCase() === text.toLowerCase());
