import { Tuple3 } from "@/core/tuples";

/** A promise with the functions that complete it and fail it; only the first call counts. */
export const DeferredPromise = <T>(): Tuple3<
  Promise<T>,
  (value: T) => void,
  (reason: unknown) => void
> => {
  let complete: (value: T) => void = () => undefined;
  let fail: (reason: unknown) => void = () => undefined;
  const promise = new Promise<T>((resolve, reject) => {
    complete = resolve;
    fail = reject;
  });
  return Tuple3(promise, complete, fail);
};
