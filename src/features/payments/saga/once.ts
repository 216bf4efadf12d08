/** How workers take a request that must not be made twice. */
import type { Action } from "@reduxjs/toolkit";
import type { Task } from "redux-saga";
import { cancel, put, take } from "typed-redux-saga";
import { forkGuarded } from "@/app/saga/watch";

interface Creator<A extends Action = Action> {
  readonly type: string;
  readonly match: (action: Action) => action is A;
}

/** A callback is no part of it. */
const questionOf = (action: Action & { readonly payload?: unknown }) =>
  JSON.stringify(action.payload);

/**
 * An equal request is another press of the same button: it is dropped while the first one runs, and gets the
 * same answer once that has succeeded. Another request replaces the first, and `givenUpBy` ends it. After `leftBy`
 * none is taken any more, while the first goes on.
 */
export function* takeOnce<A extends Action, C>(
  { request, success }: { readonly request: Creator<A>; readonly success: Creator },
  { givenUpBy, leftBy }: { readonly givenUpBy: ReadonlyArray<Creator>; readonly leftBy?: Creator },
  worker: (client: C, action: A) => unknown,
  client: C
) {
  const types = [request, success, ...givenUpBy, ...(leftBy ? [leftBy] : [])].map(
    ({ type }) => type
  );
  let first: { readonly question: string; readonly work: Task; answer?: Action } | undefined;
  while (true) {
    const action: Action = yield* take(types);
    if (leftBy?.match(action)) {
      return;
    }
    if (success.match(action)) {
      if (first) {
        first.answer = action;
      }
      continue;
    }
    const asked = request.match(action) ? action : undefined;
    if (first && asked && questionOf(asked) === first.question) {
      if (first.answer) {
        yield* put(first.answer);
        continue;
      }
      if (first.work.isRunning()) {
        continue;
      }
    }
    if (first) {
      yield* cancel(first.work);
    }
    first = asked && {
      question: questionOf(asked),
      work: yield* forkGuarded(worker, client, asked)
    };
  }
}
