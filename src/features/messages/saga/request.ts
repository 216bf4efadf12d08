/** How the workers of the messages ask the backend, and what they make of its answers. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { put } from "typed-redux-saga";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { isRecord } from "@/core/collections";
import { convertUnknownToError, getNetworkError, getNetworkErrorMessage } from "@/core/errors";
import type { DecodedResponse } from "@/core/http/request";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";

const errorToReason = (error: Error): string => error.message;

/** "timeout" once every attempt of a request has failed */
export const unknownToReason = (thrown: unknown): string =>
  getNetworkErrorMessage(getNetworkError(thrown));

type Success<R extends DecodedResponse> = Extract<R, { readonly status: 200 }>["value"];

const titleOf = (problem: unknown) =>
  isRecord(problem) && typeof problem.title === "string" ? problem.title : undefined;

/** Nothing for an answer 401: the request is repeated once the session is renewed. */
const handleResponse = <R extends DecodedResponse, A, B>(
  outcome: t.Validation<R> | undefined,
  onSuccess: (body: Success<R>) => A,
  onFailure: (error: Error) => B
): A | B | undefined => {
  if (!outcome) {
    return onFailure(new Error("Response is undefined"));
  }
  if (E.isLeft(outcome)) {
    return onFailure(new Error(readablePrivacyReport(outcome.left)));
  }
  const { status, value } = outcome.right;
  switch (status) {
    case 200:
      // the status names the variant, which the compiler can't see through the type parameter
      return onSuccess(value as Success<R>);
    case 401:
      return undefined;
    default:
      return onFailure(new Error((status === 500 && titleOf(value)) || "UNKNOWN"));
  }
};

interface Answers<R extends DecodedResponse> {
  readonly ask: () => Promise<t.Validation<R>>;
  readonly success: (body: Success<R>) => Action;
  readonly failure: (error: Error) => Action;
  /** records why the request failed */
  readonly track: (reason: string) => void;
}

/** Ends in one success or failure, or in nothing when `action` will be dispatched again. */
export function* request<R extends DecodedResponse>(
  action: Action,
  { ask, success, failure, track }: Answers<R>
) {
  try {
    const outcome = yield* withRefreshApiCall(ask(), action);
    const answer = handleResponse(outcome, success, error => {
      track(errorToReason(error));
      return failure(error);
    });
    if (answer) {
      yield* put(answer);
    }
  } catch (thrown) {
    track(unknownToReason(thrown));
    yield* put(failure(convertUnknownToError(thrown)));
  }
}
