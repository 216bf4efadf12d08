/** Keeps up to date what the screens in front show. */
import type { Action } from "@reduxjs/toolkit";
import { channel } from "redux-saga";
import { call, delay, fork, put, select } from "typed-redux-saga";
import { onEachReconnection, takeEvery } from "@/app/saga/watch";
import { applicationChangeState } from "@/app/store/applicationActions";
import { type Source, sourceHidden, sourceShown } from "@/app/store/sources";
import { msSince } from "@/core/dates";
import { createRetries, type Retries } from "@/core/retries";
import { appState } from "@/platform/appState";
import { isCoveredSelector } from "@/session/store/identification";
import { identificationSuccess } from "@/session/store/identificationActions";

/** A request that ended without a word, with a session for instance, isn't waited for any longer. */
const LOST_MS = 60_000;

interface Known {
  readonly source: Source;
  readonly retries: Retries;
  /** screens in front that show it */
  readers: number;
  askedAt?: number;
  endedAt?: number;
  /** something has changed it since it was last asked for */
  isOld: boolean;
}

const isWithin = (since: number | undefined, ms: number) =>
  since !== undefined && msSince(since) < ms;

/** Whether what is known of it is too old. */
const isDue = ({ endedAt, isOld }: Known, lastsMs: number) => {
  const isFinal = lastsMs === Number.POSITIVE_INFINITY && endedAt !== undefined;
  return !isFinal && (isOld || !isWithin(endedAt, lastsMs));
};

export const isReturn = (action: Action) =>
  identificationSuccess.match(action) ||
  (applicationChangeState.match(action) && action.payload === "active");

export function* watchSources() {
  const sources = new Map<string, Known>();
  const retried = channel<Known>();

  /** Does nothing if nobody would see the answer, or one is on its way. */
  function* ask(known: Known) {
    const isInFront = known.readers > 0 && appState.current() === "active";
    if (isInFront && !isWithin(known.askedAt, LOST_MS) && !(yield* select(isCoveredSelector))) {
      known.askedAt = Date.now();
      known.isOld = false;
      yield* put(known.source.request());
    }
  }

  const retryIfFailed = (known: Known) => known.retries.begin(() => retried.put(known));

  function* askIfDue(known: Known) {
    if (!retryIfFailed(known) && isDue(known, yield* select(known.source.lastsMs))) {
      yield* ask(known);
    }
  }

  function* show({ payload: source }: ReturnType<typeof sourceShown>) {
    const known = sources.get(source.key) ?? {
      source,
      retries: createRetries(),
      readers: 0,
      isOld: false
    };
    known.readers++;
    sources.set(source.key, known);
    yield* askIfDue(known);
  }

  function hide({ payload: { key } }: ReturnType<typeof sourceHidden>) {
    const known = sources.get(key);
    if (known) {
      known.readers--;
    }
  }

  function* askForAll() {
    // only once all workers have heard of the return does the state say whether the unlock code is due
    yield* delay(0);
    for (const known of sources.values()) {
      yield* askIfDue(known);
    }
  }

  function* askForFailed() {
    for (const known of sources.values()) {
      yield* call(retryIfFailed, known);
    }
  }

  const isNews = (action: Action) =>
    [...sources.values()].some(({ source }) => source.newsIn(action) !== undefined);

  function* learn(action: Action) {
    for (const known of sources.values()) {
      const news = known.source.newsIn(action);
      if (news === "changed") {
        known.isOld = true;
        yield* askIfDue(known);
      } else if (news !== undefined) {
        known.retries.tell(news === "failed");
        if (news === "asked") {
          known.askedAt = Date.now();
          known.isOld = false;
          continue;
        }
        known.askedAt = undefined;
        known.endedAt = news === "loaded" ? Date.now() : undefined;
        if (known.isOld) {
          yield* askIfDue(known);
        }
      }
    }
  }

  yield* takeEvery(sourceShown, show);
  yield* takeEvery(sourceHidden, hide);
  yield* takeEvery(isNews, learn);
  yield* takeEvery(isReturn, askForAll);
  yield* takeEvery(retried, ask);
  yield* fork(onEachReconnection, askForFailed);
}
