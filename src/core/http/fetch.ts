/** Requests that survive a bad network: with a time-out, with retries, or as a poll. */
import * as E from "fp-ts/Either";
import { pipe } from "fp-ts/function";
import * as TE from "fp-ts/TaskEither";
import { fetchMaxRetries, fetchTimeout } from "@/app/config";
import { readWholeBody } from "@/core/http/body";
import type { FetchFunction } from "@/core/http/request";
import { isOffline } from "@/core/offline";
import { timeoutPromise } from "@/core/timers";
import { Tuple2 } from "@/core/tuples";
import { httpFetch } from "@/platform/http";
import { abortedFailure } from "@/platform/requestFailure";

/** an attempt failed in a way that may pass */
export const TransientError = "transient";
export type TransientError = typeof TransientError;
/** the last allowed attempt failed in such a way */
export const MaxRetries = "max-retries";
export type MaxRetries = typeof MaxRetries;
/** the caller had given the abort signal, and no attempt has succeeded */
export const RetryAborted = "retry-aborted";
export type RetryAborted = typeof RetryAborted;

/** Completes with "yes" when the caller wants no further attempt. */
export type AbortSignalPromise = Promise<boolean>;
const neverAborted: AbortSignalPromise = Promise.resolve(false);

/** Gives the answer to come and what cancels the request. */
export type AbortableFetchFunction = (
  url: string,
  init?: RequestInit
) => Tuple2<Promise<Response>, AbortController>;

/**
 * The answer counts once its body is there: until then a cancel fails it, afterwards nothing can take
 * it away.
 */
export const AbortableFetch =
  (fetchApi: FetchFunction = httpFetch): AbortableFetchFunction =>
  (url, init) => {
    const controller = new AbortController();
    const { signal } = controller;
    // not every platform's client ends a stalled body when it is cancelled
    const cancelled = new Promise<never>((_, reject) => {
      signal.addEventListener("abort", () => reject(abortedFailure()));
    });
    const answer = fetchApi(url, { ...init, signal }).then(readWholeBody);
    return Tuple2(Promise.race([answer, cancelled]), controller);
  };

export const toFetch =
  (abortable: AbortableFetchFunction): FetchFunction =>
  (url, init) =>
    abortable(url, init).e1;

export const setFetchTimeout =
  (ms: number, abortable: AbortableFetchFunction): AbortableFetchFunction =>
  (url, init) => {
    const request = abortable(url, init);
    const timer = setTimeout(() => request.e2.abort(), ms);
    const stop = () => clearTimeout(timer);
    request.e1.then(stop, stop);
    return request;
  };

export const toFetchTimeout = (ms = fetchTimeout): FetchFunction =>
  toFetch(setFetchTimeout(ms, AbortableFetch()));

/** Runs a task until it succeeds, fails for good, or has had its attempts. */
export type RetryLogic<E, A> = (
  task: TE.TaskEither<E | TransientError, A>,
  shouldAbort?: AbortSignalPromise
) => TE.TaskEither<E | MaxRetries | RetryAborted, A>;

/** `delay` takes the index of the retry, from 0. A maximum of 0 allows one attempt, like 1. */
export const withRetries =
  <E, A>(maxRetries: number, delay: (retry: number) => number): RetryLogic<E, A> =>
  (task, shouldAbort = neverAborted) =>
  async () => {
    let isAborted = false;
    shouldAbort.then(
      yes => {
        isAborted = yes;
      },
      () => undefined
    );
    for (let attempt = 0; ; attempt++) {
      const result = await task();
      const isLast = attempt >= maxRetries - 1;
      if (E.isRight(result)) {
        return result;
      }
      if (isAborted && !isLast) {
        return E.left(RetryAborted);
      }
      if (result.left !== TransientError) {
        return E.left(result.left as Exclude<typeof result.left, TransientError>);
      }
      if (isLast) {
        return E.left(MaxRetries);
      }
      await timeoutPromise(delay(attempt));
      if (isAborted) {
        return E.left(RetryAborted);
      }
    }
  };

/** A cancelled attempt and a failed connection may pass; anything else won't. */
const classify = (failure: unknown): Error | TransientError => {
  const { name, type } = Object(failure) as { name?: unknown; type?: unknown };
  return String(failure).toLowerCase().includes("aborted") ||
    name === "Aborted" ||
    name === "Network request failed" ||
    type === "aborted"
    ? TransientError
    : new Error("Promise has been rejected", { cause: failure });
};

/** After a passing failure, nobody knows whether the server has heard the request: it isn't sent again. */
const classifyAsLast = (failure: unknown): Error => {
  if (failure instanceof NothingDoneError) {
    return failure;
  }
  const failed = classify(failure);
  return failed === TransientError ? new Error(MaxRetries) : failed;
};

/** No answer came, but it is certain that the request changed nothing. */
export class NothingDoneError extends Error {
  override readonly name = "NothingDoneError";
}

/** The phone had no network to begin with, as far as it knew: most likely the request was never sent. */
export class NoNetworkError extends Error {
  override readonly name = "NoNetworkError";
}

export const retriableFetch =
  (
    retry: RetryLogic<Error | MaxRetries, Response>,
    shouldAbort = neverAborted,
    failureOf: (failure: unknown) => Error | TransientError | MaxRetries = classify
  ) =>
  (fetchApi: FetchFunction): FetchFunction =>
  async (url, init) => {
    const wasOffline = isOffline();
    const attempt = TE.tryCatch(() => fetchApi(url, init), failureOf);
    const result = await retry(attempt, shouldAbort)();
    if (E.isLeft(result)) {
      const failure = result.left;
      const isUnanswered = (typeof failure === "string" ? failure : failure.message) === MaxRetries;
      throw isUnanswered && (await wasOffline) ? new NoNetworkError(MaxRetries) : failure;
    }
    return result.right;
  };

/** half a second, doubled with each retry, up to 16 seconds */
const exponentialBackoff = (retry: number) => Math.min(500 * 2 ** retry, 16_000);

/**
 * An answer with the status `retryStatus` is asked for again, and so is one that never came, unless
 * `failureOf` says otherwise.
 */
export const toRetriableFetch = (
  maxRetries = fetchMaxRetries,
  retryStatus = 429,
  delay: (retry: number) => number = exponentialBackoff,
  shouldAbort = neverAborted,
  failureOf: (failure: unknown) => Error | TransientError | MaxRetries = classify
) => {
  const retry = withRetries<Error | MaxRetries, Response>(maxRetries, delay);
  return retriableFetch(
    (task, abort) =>
      retry(
        pipe(
          task,
          TE.filterOrElseW(
            ({ status }) => status !== retryStatus,
            (): TransientError => TransientError
          )
        ),
        abort
      ),
    shouldAbort,
    failureOf
  );
};

export const defaultRetryingFetch = (
  timeout = fetchTimeout,
  maxRetries = fetchMaxRetries
): FetchFunction => toRetriableFetch(maxRetries)(toFetchTimeout(timeout));

/** For requests that only read, but on which much depends: after a 5xx, the server is asked once more. */
export const insistentFetch =
  (fetchApi = defaultRetryingFetch()): FetchFunction =>
  async (url, init) => {
    const answer = await fetchApi(url, init);
    if (answer.status < 500) {
      return answer;
    }
    await timeoutPromise(exponentialBackoff(0));
    return fetchApi(url, init);
  };

/**
 * For what would do harm if done twice: sent again only after an answer 429, which says that nothing was done.
 * Throws `NothingDoneError` if there was no other answer, and passes on that of an attempt that never went out.
 */
export const cautiousFetch = (
  timeout = fetchTimeout,
  maxRetries = fetchMaxRetries,
  attempt = toFetchTimeout(timeout)
): FetchFunction => {
  const send = toRetriableFetch(
    maxRetries,
    429,
    exponentialBackoff,
    neverAborted,
    classifyAsLast
  )(attempt);
  return (url, init) =>
    send(url, init).catch((failure: unknown) => {
      throw failure === MaxRetries ? new NothingDoneError(MaxRetries) : failure;
    });
};

/** Asks for something that doesn't exist yet, until it does. */
export const constantPollingFetch = (
  shouldAbort: AbortSignalPromise,
  maxRetries: number,
  interval: number,
  timeout = fetchTimeout
): FetchFunction =>
  toRetriableFetch(maxRetries, 404, () => interval, shouldAbort)(toFetchTimeout(timeout));
