/**
 * A remote value that survives reloads: what is known, whether a load or an update is running, and the
 * last failure. Use as `import * as pot from "@/core/pot"`. Kinds and field names are stored on phones.
 */
import * as O from "fp-ts/Option";

export type PotNone = { readonly kind: "PotNone" };
export type PotNoneLoading = { readonly kind: "PotNoneLoading" };
export type PotNoneUpdating<T> = { readonly kind: "PotNoneUpdating"; readonly newValue: T };
export type PotNoneError<E> = { readonly kind: "PotNoneError"; readonly error: E };
export type PotSome<T> = { readonly kind: "PotSome"; readonly value: T };
export type PotSomeLoading<T> = { readonly kind: "PotSomeLoading"; readonly value: T };
export type PotSomeUpdating<T> = {
  readonly kind: "PotSomeUpdating";
  readonly value: T;
  readonly newValue: T;
};
export type PotSomeError<T, E> = {
  readonly kind: "PotSomeError";
  readonly value: T;
  readonly error: E;
};

export type None<T, E> = PotNone | PotNoneLoading | PotNoneUpdating<T> | PotNoneError<E>;
export type Some<T, E> = PotSome<T> | PotSomeLoading<T> | PotSomeUpdating<T> | PotSomeError<T, E>;
export type Pot<T, E> = None<T, E> | Some<T, E>;

// constructors
export const none: PotNone = { kind: "PotNone" };
export const noneLoading: PotNoneLoading = { kind: "PotNoneLoading" };
export const noneUpdating = <T>(newValue: T): PotNoneUpdating<T> => ({
  kind: "PotNoneUpdating",
  newValue
});
export const noneError = <E>(error: E): PotNoneError<E> => ({ kind: "PotNoneError", error });
export const some = <T>(value: T): PotSome<T> => ({ kind: "PotSome", value });
export const someLoading = <T>(value: T): PotSomeLoading<T> => ({ kind: "PotSomeLoading", value });
export const someUpdating = <T>(value: T, newValue: T): PotSomeUpdating<T> => ({
  kind: "PotSomeUpdating",
  value,
  newValue
});
export const someError = <T, E>(value: T, error: E): PotSomeError<T, E> => ({
  kind: "PotSomeError",
  value,
  error
});

// tests
export const isSome = <T, E>(p: Pot<T, E>): p is Some<T, E> =>
  p.kind === "PotSome" ||
  p.kind === "PotSomeLoading" ||
  p.kind === "PotSomeUpdating" ||
  p.kind === "PotSomeError";
export const isNone = <T, E>(p: Pot<T, E>): p is None<T, E> => !isSome(p);
export const isLoading = <T, E>(p: Pot<T, E>): p is PotNoneLoading | PotSomeLoading<T> =>
  p.kind === "PotNoneLoading" || p.kind === "PotSomeLoading";
export const isUpdating = <T, E>(p: Pot<T, E>): p is PotNoneUpdating<T> | PotSomeUpdating<T> =>
  p.kind === "PotNoneUpdating" || p.kind === "PotSomeUpdating";
export const isError = <T, E>(p: Pot<T, E>): p is PotNoneError<E> | PotSomeError<T, E> =>
  p.kind === "PotNoneError" || p.kind === "PotSomeError";
/** What is there, unless its last load failed. */
export const isHeld = <T, E>(p: Pot<T, E>): p is Exclude<Some<T, E>, PotSomeError<T, E>> =>
  isSome(p) && !isError(p);
export const isStrictNone = <T, E>(p: Pot<T, E>): p is PotNone => p.kind === "PotNone";
export const isStrictSome = <T, E>(p: Pot<T, E>): p is PotSome<T> => p.kind === "PotSome";
export const isStrictSomeError = <T, E>(p: Pot<T, E>): p is PotSomeError<T, E> =>
  p.kind === "PotSomeError";
export const isLoadingOrUpdating = <T, E>(
  p: Pot<T, E>
): p is PotNoneLoading | PotSomeLoading<T> | PotNoneUpdating<T> | PotSomeUpdating<T> =>
  isLoading(p) || isUpdating(p);
export const isSomeLoadingOrSomeUpdating = <T, E>(
  p: Pot<T, E>
): p is PotSomeLoading<T> | PotSomeUpdating<T> =>
  p.kind === "PotSomeLoading" || p.kind === "PotSomeUpdating";
export const isSomeOrSomeError = <T, E>(p: Pot<T, E>): p is PotSome<T> | PotSomeError<T, E> =>
  p.kind === "PotSome" || p.kind === "PotSomeError";

const KINDS: ReadonlySet<unknown> = new Set<Pot<unknown, unknown>["kind"]>([
  "PotNone",
  "PotNoneLoading",
  "PotNoneUpdating",
  "PotNoneError",
  "PotSome",
  "PotSomeLoading",
  "PotSomeUpdating",
  "PotSomeError"
]);
export const isPot = (value: unknown): value is Pot<unknown, unknown> =>
  typeof value === "object" && value !== null && "kind" in value && KINDS.has(value.kind);

// transitions
/** @public */
export const toSomeLoading = <T, E>(p: Some<T, E>): PotSomeLoading<T> => someLoading(p.value);
export const toLoading = <T, E>(p: Pot<T, E>): PotNoneLoading | PotSomeLoading<T> =>
  isSome(p) ? someLoading(p.value) : noneLoading;
export const toUpdating = <T, E>(
  p: Pot<T, E>,
  newValue: T
): PotNoneUpdating<T> | PotSomeUpdating<T> =>
  isSome(p) ? someUpdating(p.value, newValue) : noneUpdating(newValue);
export const toError = <T, E>(p: Pot<T, E>, error: E): PotNoneError<E> | PotSomeError<T, E> =>
  isSome(p) ? someError(p.value, error) : noneError(error);

// case analysis
type Callbacks<T, E, R> = [
  onNone: () => R,
  onNoneLoading: () => R,
  onNoneUpdating: (newValue: T) => R,
  onNoneError: (error: E) => R,
  onSome: (value: T) => R,
  onSomeLoading: (value: T) => R,
  onSomeUpdating: (value: T, newValue: T) => R,
  onSomeError: (value: T, error: E) => R
];

export const fold = <T, E, R>(p: Pot<T, E>, ...on: Callbacks<T, E, R>): R => {
  switch (p.kind) {
    case "PotNone":
      return on[0]();
    case "PotNoneLoading":
      return on[1]();
    case "PotNoneUpdating":
      return on[2](p.newValue);
    case "PotNoneError":
      return on[3](p.error);
    case "PotSome":
      return on[4](p.value);
    case "PotSomeLoading":
      return on[5](p.value);
    case "PotSomeUpdating":
      return on[6](p.value, p.newValue);
    case "PotSomeError":
      return on[7](p.value, p.error);
  }
};

export const foldK =
  <T, E, R>(...on: Callbacks<T, E, R>) =>
  (p: Pot<T, E>): R =>
    fold(p, ...on);

export interface PotHandlers<T, E, R> {
  readonly none?: () => R;
  readonly noneLoading?: () => R;
  readonly noneUpdating?: (newValue: T) => R;
  readonly noneError?: (error: E) => R;
  readonly some?: (value: T) => R;
  readonly someLoading?: (value: T) => R;
  readonly someUpdating?: (value: T, newValue: T) => R;
  readonly someError?: (value: T, error: E) => R;
  /** called with what the missing handler would get */
  readonly default: (...carried: ReadonlyArray<T | E>) => R;
}

export const potFoldWithDefault = <T, E, R>(p: Pot<T, E>, on: PotHandlers<T, E, R>): R =>
  fold(
    p,
    on.none ?? on.default,
    on.noneLoading ?? on.default,
    on.noneUpdating ?? on.default,
    on.noneError ?? on.default,
    on.some ?? on.default,
    on.someLoading ?? on.default,
    on.someUpdating ?? on.default,
    on.someError ?? on.default
  );

// transformations
export const map = <A, B, E>(p: Pot<A, E>, f: (value: A) => B): Pot<B, E> =>
  fold<A, E, Pot<B, E>>(
    p,
    () => none,
    () => noneLoading,
    newValue => noneUpdating(f(newValue)),
    noneError,
    value => some(f(value)),
    value => someLoading(f(value)),
    (value, newValue) => someUpdating(f(value), f(newValue)),
    (value, error) => someError(f(value), error)
  );

/** Drops a value that fails the test, and keeps the rest of the pot; a `newValue` isn't tested. */
export function filter<T, E, S extends T>(
  p: Pot<T, E>,
  predicate: (value: T) => value is S
): Pot<S, E>;
export function filter<T, E>(p: Pot<T, E>, predicate: (value: T) => boolean): Pot<T, E>;
export function filter<T, E>(p: Pot<T, E>, predicate: (value: T) => boolean): Pot<T, E> {
  if (!isSome(p) || predicate(p.value)) {
    return p;
  }
  switch (p.kind) {
    case "PotSome":
      return none;
    case "PotSomeLoading":
      return noneLoading;
    case "PotSomeUpdating":
      return noneUpdating(p.newValue);
    case "PotSomeError":
      return noneError(p.error);
  }
}

export const mapNullable = <A, B, E>(
  p: Pot<A, E>,
  f: (value: A) => B | null | undefined
): Pot<B, E> =>
  filter(map(p, f), (value): value is B & {} => value !== null && value !== undefined);

// accessors
export const getOrElse = <T, E, D = T>(p: Pot<T, E>, otherwise: D): T | D =>
  isSome(p) ? p.value : otherwise;
export const getOrElseWithUpdating = <T, E, D = T>(p: Pot<T, E>, otherwise: D): T | D =>
  isUpdating(p) ? p.newValue : getOrElse(p, otherwise);
export const orElse = <T, E>(p: Pot<T, E>, other: Pot<T, E>): Pot<T, E> => (isSome(p) ? p : other);
export const toUndefined = <T, E>(p: Pot<T, E>): T | undefined => (isSome(p) ? p.value : undefined);
export const toOption = <T, E>(p: Pot<T, E>): O.Option<NonNullable<T>> =>
  O.fromNullable(toUndefined(p));
