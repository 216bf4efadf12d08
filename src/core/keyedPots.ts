/** Records of remote values: each function gives a new record with one entry changed. */
import * as pot from "./pot";

export type KeyedPots<T, E> = Readonly<Record<string, pot.Pot<T, E>>>;

export const readPot = <T, E>(key: string, record: KeyedPots<T, E>): pot.Pot<T, E> =>
  record[key] ?? pot.none;

export const toLoading = <T, E>(key: string, record: KeyedPots<T, E>): KeyedPots<T, E> => ({
  ...record,
  [key]: pot.toLoading(readPot(key, record))
});

export const toSome = <T, E>(key: string, record: KeyedPots<T, E>, value: T): KeyedPots<T, E> => ({
  ...record,
  [key]: pot.some(value)
});

export const toError = <T, E>(key: string, record: KeyedPots<T, E>, error: E): KeyedPots<T, E> => ({
  ...record,
  [key]: pot.toError(readPot(key, record), error)
});

/** @public */
export const toUpdating = <T, E>(
  key: string,
  record: KeyedPots<T, E>,
  newValue: T
): KeyedPots<T, E> => ({ ...record, [key]: pot.toUpdating(readPot(key, record), newValue) });

export const toNone = <T, E>(key: string, record: KeyedPots<T, E>): KeyedPots<T, E> => ({
  ...record,
  [key]: pot.none
});
