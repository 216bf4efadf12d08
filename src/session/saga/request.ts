/**
 * The one way in which workers ask the app's backend, and what they make of its answers. A request ends in
 * one action. If the session has expired, it waits for the renewal where it stands.
 */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { put, type SagaGenerator } from "typed-redux-saga";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import type { DecodedResponse } from "@/core/http/request";
import type { Session } from "@/session/session";
import { type AfterRenewal, type Ask, withRefreshApiCall } from "./refreshApiCall";

type ValueOf<R extends DecodedResponse, Key> = Key extends `${infer Status extends number}`
  ? Extract<R, { readonly status: Status }>["value"]
  : never;

// the keys as texts: only so does the compiler find the type of each value
type Answers<R extends DecodedResponse> = {
  readonly [Key in `${R["status"]}`]?: (value: ValueOf<R, Key>) => Action;
};

export interface Meanings<R extends DecodedResponse> {
  /** by status: what the answer means; one that throws tells of a failure */
  readonly answers: Answers<R>;
  /** every other answer, and none; `mayBeDone`: what was asked for may have been done all the same */
  readonly failure: (error: Error, mayBeDone: boolean) => Action;
  /** what the text of a failure says of a status without a meaning */
  readonly reason?: (response: R) => string;
  /** the same of an answer that can't be read, in place of what is wrong with it */
  readonly unreadable?: string;
  /**
   * For a change that may have been done though no answer says so: finds out, and gives the action that tells of it.
   * Nothing leaves it at the failure.
   */
  readonly ifLost?: (lost: Error) => SagaGenerator<Action | undefined>;
}

export interface Outcomes<R extends DecodedResponse>
  extends Meanings<R>,
    Pick<AfterRenewal, "repeat" | "endsWithSession"> {}

const statusReason = ({ status }: DecodedResponse) => `response status ${status}`;

export const meaningOf = <R extends DecodedResponse>(
  result: t.Validation<R>,
  { answers, failure, reason = statusReason, unreadable }: Meanings<R>
): Action => {
  if (E.isLeft(result)) {
    return failure(new Error(unreadable ?? readablePrivacyReport(result.left)), true);
  }
  const { status, value } = result.right;
  // the status names the variant, which the compiler can't see through the type parameter
  const answer = answers[`${status}` as keyof Answers<R>] as
    | ((body: unknown) => Action)
    | undefined;
  return answer ? answer(value) : failure(new Error(reason(result.right)), status !== 401);
};

/** Every request of every backend ends here, in one action: what its answer means, or what holds if that got lost. */
export function* settled<R extends DecodedResponse>(
  ask: () => SagaGenerator<t.Validation<R>>,
  meanings: Meanings<R>
): SagaGenerator<Action> {
  let lost: Error | undefined;
  const failure = (error: Error, mayBeDone: boolean) => {
    lost = mayBeDone ? error : undefined;
    return meanings.failure(error, mayBeDone);
  };
  let action: Action;
  try {
    action = meaningOf(yield* ask(), { ...meanings, failure });
  } catch (thrown) {
    const error = convertUnknownToError(thrown);
    action = failure(error, !(error instanceof NothingDoneError));
  }
  return (lost && meanings.ifLost && (yield* meanings.ifLost(lost))) || action;
}

/** What the answer means, for a worker that has more to ask before it tells. */
export function* outcome<R extends DecodedResponse>(
  session: Session,
  ask: Ask<R>,
  { repeat, endsWithSession, ...meanings }: Outcomes<R>
) {
  const after = { repeat, endsWithSession };
  return yield* settled<R>(() => withRefreshApiCall(session, ask, after), meanings);
}

/** Gives the action that it has dispatched. */
export function* request<R extends DecodedResponse>(
  session: Session,
  ask: Ask<R>,
  outcomes: Outcomes<R>
) {
  const action = yield* outcome(session, ask, outcomes);
  yield* put(action);
  return action;
}
