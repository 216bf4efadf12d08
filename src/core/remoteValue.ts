/** A remote value that keeps nothing while it loads. Kinds and field names are stored on phones. */

type RemoteUndefined = { readonly kind: "undefined" };
type RemoteLoading = { readonly kind: "loading" };
type RemoteReady<T> = { readonly kind: "ready"; readonly value: T };
type RemoteError<E> = { readonly kind: "error"; readonly error: E };

export type RemoteValue<T, E> = RemoteUndefined | RemoteLoading | RemoteReady<T> | RemoteError<E>;

export const remoteUndefined: RemoteUndefined = { kind: "undefined" };
export const remoteLoading: RemoteLoading = { kind: "loading" };
export const remoteReady = <T>(value: T): RemoteReady<T> => ({ kind: "ready", value });
export const remoteError = <E>(error: E): RemoteError<E> => ({ kind: "error", error });

export const isUndefined = <T, E>(remote: RemoteValue<T, E>): remote is RemoteUndefined =>
  remote.kind === "undefined";
export const isLoading = <T, E>(remote: RemoteValue<T, E>): remote is RemoteLoading =>
  remote.kind === "loading";
export const isReady = <T, E>(remote: RemoteValue<T, E>): remote is RemoteReady<T> =>
  remote.kind === "ready";
export const isError = <T, E>(remote: RemoteValue<T, E>): remote is RemoteError<E> =>
  remote.kind === "error";

export const getValue = <T, E>(remote: RemoteValue<T, E>): T | undefined =>
  isReady(remote) ? remote.value : undefined;
export const getValueOrElse = <T, E>(remote: RemoteValue<T, E>, otherwise: T): T =>
  getValue(remote) ?? otherwise;

/** The callbacks may give results of different types. */
export const foldW = <T, E, A, B, C, D>(
  remote: RemoteValue<T, E>,
  onUndefined: () => A,
  onLoading: () => B,
  onReady: (value: T) => C,
  onError: (error: E) => D
): A | B | C | D => {
  switch (remote.kind) {
    case "undefined":
      return onUndefined();
    case "loading":
      return onLoading();
    case "ready":
      return onReady(remote.value);
    case "error":
      return onError(remote.error);
  }
};

export const fold: <T, E, R>(
  remote: RemoteValue<T, E>,
  onUndefined: () => R,
  onLoading: () => R,
  onReady: (value: T) => R,
  onError: (error: E) => R
) => R = foldW;

export const foldKW =
  <T, E, A, B, C, D>(
    onUndefined: () => A,
    onLoading: () => B,
    onReady: (value: T) => C,
    onError: (error: E) => D
  ) =>
  (remote: RemoteValue<T, E>): A | B | C | D =>
    foldW(remote, onUndefined, onLoading, onReady, onError);

/** @public */
export const foldK: <T, E, R>(
  onUndefined: () => R,
  onLoading: () => R,
  onReady: (value: T) => R,
  onError: (error: E) => R
) => (remote: RemoteValue<T, E>) => R = foldKW;
