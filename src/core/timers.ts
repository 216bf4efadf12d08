import * as E from "fp-ts/Either";
import { backgroundTimer } from "@/platform/timers";

export const timeoutPromise = (ms: number): Promise<void> =>
  new Promise(resolve => {
    setTimeout(resolve, ms);
  });

export const delayAsync = timeoutPromise;

/** Keeps counting while the app is in the background. */
export const startTimer = (ms: number): Promise<void> =>
  new Promise(resolve => {
    backgroundTimer.setTimeout(resolve, ms);
  });

/** What comes first: the value, or "timeout". */
export const withTimeout = <T>(
  value: Promise<T>,
  ms: number,
  timer: (ms: number) => Promise<unknown> = timeoutPromise
): Promise<E.Either<"timeout", T>> =>
  Promise.race([value.then(E.right), timer(ms).then(() => E.left("timeout" as const))]);

const RETRY_PAUSE_MS = 500;
/** About 30 s: if the app gave up sooner, the citizen might lose the session. */
const MOST_TRIES = 60;

/** Tries again for a while: the phone's storages may be closed while it is being unlocked or updated. */
export const patiently = async <T>(
  operation: () => Promise<T>,
  {
    tries = MOST_TRIES,
    isFinal = () => false
  }: { tries?: number; isFinal?: (error: unknown) => boolean } = {}
): Promise<T> => {
  try {
    return await operation();
  } catch (error) {
    if (tries === 1 || isFinal(error)) {
      throw error;
    }
  }
  await delayAsync(RETRY_PAUSE_MS);
  return patiently(operation, { tries: tries - 1, isFinal });
};
