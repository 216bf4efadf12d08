/**
 * The one way in which workers ask the app's backend, and what they make of its answers. A request ends in
 * one action, or in none when it is repeated once the session is renewed.
 */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { put } from "typed-redux-saga";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import type { DecodedResponse } from "@/core/http/request";
import type { Session } from "@/session/session";
import { type Ask, askThroughRenewal, isUnauthorized, withRefreshApiCall } from "./refreshApiCall";

type ValueOf<R extends DecodedResponse, Key> = Key extends `${infer Status extends number}`
  ? Extract<R, { readonly status: Status }>["value"]
  : never;

// the keys as texts: only so does the compiler find the type of each value
type Answers<R extends DecodedResponse> = {
  readonly [Key in `${R["status"]}`]?: (value: ValueOf<R, Key>) => Action;
};

export interface Meanings<R extends DecodedResponse> {
  /** by status: what the answer means */
  readonly answers: Answers<R>;
  /** every other answer, and none; `mayBeDone`: what was asked for may have been done all the same */
  readonly failure: (error: Error, mayBeDone: boolean) => Action;
  /** what the text of a failure says of a status without a meaning */
  readonly reason?: (response: R) => string;
}

export interface Outcomes<R extends DecodedResponse> extends Meanings<R> {
  /** The action that asked: dispatched again when the session had expired. Without it, that is a failure. */
  readonly repeat?: Action;
}

const statusReason = ({ status }: DecodedResponse) => `response status ${status}`;

export const meaningOf = <R extends DecodedResponse>(
  result: t.Validation<R>,
  { answers, failure, reason = statusReason }: Meanings<R>
): Action => {
  if (E.isLeft(result)) {
    return failure(new Error(readablePrivacyReport(result.left)), true);
  }
  const { status, value } = result.right;
  // the status names the variant, which the compiler can't see through the type parameter
  const answer = answers[`${status}` as keyof Answers<R>] as
    | ((body: unknown) => Action)
    | undefined;
  return answer ? answer(value) : failure(new Error(reason(result.right)), true);
};

/** What it means that no answer came. */
export const meaningOfNone = (
  thrown: unknown,
  { failure }: Pick<Meanings<DecodedResponse>, "failure">
): Action => {
  const error = convertUnknownToError(thrown);
  return failure(error, !(error instanceof NothingDoneError));
};

/** What the answer means, for a worker that has more to ask before it tells. */
export function* outcome<R extends DecodedResponse>(
  session: Session,
  ask: Ask<R>,
  { repeat, ...meanings }: Outcomes<R>
) {
  try {
    const result = yield* withRefreshApiCall(session, ask, repeat ?? { skipThrowingError: true });
    const isRepeated = repeat && isUnauthorized(result) && !("401" in meanings.answers);
    return isRepeated ? undefined : meaningOf(result, meanings);
  } catch (thrown) {
    return meaningOfNone(thrown, meanings);
  }
}

/** The same for a worker that can't be begun anew: it waits for the session's renewal, and asks again. */
export function* outcomeInPlace<R extends DecodedResponse>(
  session: Session,
  ask: Ask<R>,
  meanings: Meanings<R>
) {
  try {
    return meaningOf(yield* askThroughRenewal(session, ask), meanings);
  } catch (thrown) {
    return meaningOfNone(thrown, meanings);
  }
}

/** Gives the action that it has dispatched. */
export function* request<R extends DecodedResponse>(
  session: Session,
  ask: Ask<R>,
  outcomes: Outcomes<R>
) {
  const action = yield* outcome(session, ask, outcomes);
  if (action) {
    yield* put(action);
  }
  return action;
}
