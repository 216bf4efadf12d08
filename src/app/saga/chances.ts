/** For what has to reach a backend in the end, whatever fails meanwhile. */
import type { Action } from "@reduxjs/toolkit";
import { buffers, channel } from "redux-saga";
import { call, fork, put, take } from "typed-redux-saga";
import { isReturn } from "./sources";
import { guarded, onEachReconnection, takeEvery } from "./watch";

/**
 * Calls the worker at once, and again at each return of the citizen or the network, or when `isWanted` says so: one
 * run after the other. It finds out itself whether anything is left to be done.
 */
export function* atEachChance<A extends ReadonlyArray<unknown>>(
  isWanted: (action: Action) => boolean,
  worker: (...args: A) => Generator,
  ...args: A
) {
  // a chance that comes during a run leads to one more run
  const chances = channel<true>(buffers.sliding(1));
  function* tell() {
    yield* put(chances, true);
  }
  yield* takeEvery((action: Action) => isReturn(action) || isWanted(action), tell);
  yield* fork(onEachReconnection, tell);
  while (true) {
    yield* call(guarded, worker, ...args);
    yield* take(chances);
  }
}
