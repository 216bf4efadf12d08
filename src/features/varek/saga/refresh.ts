/** Lists that change by themselves: a screen has them asked for again and again while it shows them. */
import type { Action, PayloadActionCreator } from "@reduxjs/toolkit";
import type { Task } from "redux-saga";
import {
  call,
  cancel,
  delay,
  fork,
  put,
  race,
  type SagaGenerator,
  select,
  take
} from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { untilActive } from "@/app/saga/activity";
import { forkGuarded } from "@/app/saga/watch";
import type { AsyncAction } from "@/core/actions";
import * as pot from "@/core/pot";

/** The period begins with the last answer: what takes longer still arrives. */
export function* refreshList<Request, Success, Failure>(
  { request, success, failure }: AsyncAction<Request, Success, Failure>,
  asked: Request,
  listSelector: (state: GlobalState) => pot.Pot<unknown, unknown>,
  periodMs: number
) {
  const ask = request as (payload: Request) => Action;
  while (true) {
    yield* delay(periodMs);
    yield* untilActive();
    // the screen's own request may still run
    if (!pot.isLoadingOrUpdating(yield* select(listSelector))) {
      yield* put(ask(asked));
      yield* take([success.type, failure.type]);
    }
  }
}

/**
 * Runs `worker` from a start to its stop. Of two screens the new one may start before the one behind it
 * stops: the newest goes on.
 */
export function* takeWhileShown<Shown>(
  start: PayloadActionCreator<Shown>,
  stop: PayloadActionCreator,
  worker: (shown: Shown) => Generator
) {
  yield* fork(function* watch() {
    let screens = 0;
    let loop: Task | undefined;
    while (true) {
      const action: Action = yield* take([start.type, stop.type]);
      const isStart = start.match(action);
      if (!isStart && screens === 0) {
        continue;
      }
      screens += isStart ? 1 : -1;
      if (loop && (isStart || screens === 0)) {
        yield* cancel(loop);
      }
      if (isStart) {
        loop = yield* forkGuarded(worker, action.payload);
      }
    }
  });
}

interface Change {
  readonly success: { readonly type: string };
  readonly failure: { readonly type: string };
}
/** A list that was read while one of these changes ended may tell of before: it is read again. */
export function* readSettled<A>(read: () => SagaGenerator<A>, changes: ReadonlyArray<Change>) {
  const ends = changes.flatMap(({ success, failure }) => [success.type, failure.type]);
  while (true) {
    const { answer } = yield* race({ answer: call(read), changed: take(ends) });
    if (answer) {
      return answer;
    }
  }
}
