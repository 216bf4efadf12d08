/**
 * How workers listen to actions. A handler that throws would end all that was started beside it, up to the
 * logout: here its failure is reported, and the next action finds a listener.
 */
import type { PayloadAction } from "@reduxjs/toolkit";
import { eventChannel } from "redux-saga";
import * as effects from "typed-redux-saga";
import { captureException } from "@/analytics/crashReports";
import { network } from "@/platform/network";

type Worker = (...args: never) => unknown;

/** A failure ends this worker alone. */
export function* guarded(worker: Worker, ...args: ReadonlyArray<unknown>) {
  try {
    yield* effects.call(worker as (...args: ReadonlyArray<unknown>) => unknown, ...args);
  } catch (error) {
    captureException(error);
  }
}

/** Starts a worker whose failure ends it alone. */
export const forkGuarded = <A extends ReadonlyArray<unknown>>(
  worker: (...args: A) => unknown,
  ...args: A
) => effects.fork(guarded, worker, ...args);

type Listen = (pattern: never, worker: typeof guarded, ...args: ReadonlyArray<unknown>) => unknown;

const guarding = <L>(listen: L): L =>
  ((pattern: never, worker: Worker, ...args: ReadonlyArray<unknown>) =>
    // the same types go in as go out
    (listen as Listen)(pattern, guarded, worker, ...args)) as L;

export const takeEvery = guarding(effects.takeEvery);
export const takeLatest = guarding(effects.takeLatest);
export const takeLeading = guarding(effects.takeLeading);

/** The worker ends without an answer once what was asked no longer holds. */
export const unlessChanged = <A extends ReadonlyArray<unknown>>(
  changes: ReadonlyArray<{ readonly type: string }>,
  worker: (...args: A) => Generator
) =>
  function* (...args: A) {
    const change = effects.take(changes.map(({ type }) => type));
    yield* effects.race({ work: effects.call(worker, ...args), change });
  };

/** Calls the worker each time that a lost network is back. */
export function* onEachReconnection<A extends ReadonlyArray<unknown>>(
  worker: (...args: A) => Generator,
  ...args: A
) {
  const reconnections = eventChannel<true>(tell => network.onReconnect(() => tell(true)));
  try {
    while (true) {
      yield* effects.take(reconnections);
      yield* effects.call(guarded, worker, ...args);
    }
  } finally {
    reconnections.close();
  }
}

/** While a request is under way, an equal one isn't sent: the same answer serves both. */
export const sharingAnswers = <C, A extends PayloadAction<unknown>>(
  worker: (client: C, action: A) => Generator
) => {
  const underWay = new Set<string>();
  return function* (client: C, action: A) {
    const question = JSON.stringify(action.payload);
    if (underWay.has(question)) {
      return;
    }
    underWay.add(question);
    try {
      yield* effects.call(worker, client, action);
    } finally {
      underWay.delete(question);
    }
  };
};
