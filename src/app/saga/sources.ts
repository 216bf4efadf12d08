/** Keeps what screens show as true as the citizen's last look at it. */
import type { Action } from "@reduxjs/toolkit";
import { delay, fork, put, select } from "typed-redux-saga";
import { onEachReconnection, takeEvery } from "@/app/saga/watch";
import { applicationChangeState } from "@/app/store/applicationActions";
import { type Source, sourceHidden, sourceShown } from "@/app/store/sources";
import { isCoveredSelector } from "@/session/store/identification";
import { identificationSuccess } from "@/session/store/identificationActions";

/** A request that ended without a word, with a session for instance, isn't waited for any longer. */
const LOST_MS = 60_000;
/** After a failure: coming and going doesn't ask more often. */
const PAUSE_MS = 10_000;

interface Known {
  readonly source: Source;
  /** screens in front that show it */
  readers: number;
  askedAt?: number;
  endedAt?: number;
  hasFailed: boolean;
  /** something has changed it since it was last asked for */
  isOld: boolean;
  /** it will be asked for when the pause after its failure is over */
  isPostponed?: boolean;
}

/** A clock that was set back says nothing. */
const isWithin = (since: number | undefined, ms: number) =>
  since !== undefined && since <= Date.now() && Date.now() - since < ms;

/** Whether it is to be asked for: now, or when the pause after a failure is over. */
const whenDue = (known: Known, lastsMs: number): "now" | "later" | undefined => {
  const isFinal = lastsMs === Number.POSITIVE_INFINITY && known.endedAt !== undefined;
  if (isFinal || isWithin(known.askedAt, LOST_MS)) {
    return undefined;
  }
  if (known.hasFailed) {
    return isWithin(known.endedAt, PAUSE_MS) ? "later" : "now";
  }
  return known.isOld || !isWithin(known.endedAt, lastsMs) ? "now" : undefined;
};

const isReturn = (action: Action) =>
  identificationSuccess.match(action) ||
  (applicationChangeState.match(action) && action.payload === "active");

export function* watchSources() {
  const sources = new Map<string, Known>();

  function* askIfDue(known: Known) {
    if (known.readers === 0 || (yield* select(isCoveredSelector))) {
      return;
    }
    const due = whenDue(known, yield* select(known.source.lastsMs));
    if (due === "now") {
      known.askedAt = Date.now();
      known.isOld = false;
      yield* put(known.source.request());
    } else if (due === "later" && !known.isPostponed) {
      known.isPostponed = true;
      yield* fork(askLater, known);
    }
  }

  function* askLater(known: Known): Generator {
    yield* delay((known.endedAt ?? 0) + PAUSE_MS - Date.now());
    known.isPostponed = false;
    yield* askIfDue(known);
  }

  function* show({ payload: source }: ReturnType<typeof sourceShown>) {
    const known = sources.get(source.key) ?? {
      source,
      readers: 0,
      hasFailed: false,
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
    // whether the unlock code is due shows when all have heard of the return
    yield* delay(0);
    for (const known of sources.values()) {
      yield* askIfDue(known);
    }
  }

  function* askForFailed() {
    for (const known of sources.values()) {
      if (known.hasFailed) {
        // without a network that troubled nobody
        known.endedAt = undefined;
        yield* askIfDue(known);
      }
    }
  }

  const isNews = (action: Action) =>
    [...sources.values()].some(({ source }) => source.newsIn(action) !== undefined);

  function* learn(action: Action) {
    for (const known of sources.values()) {
      const news = known.source.newsIn(action);
      if (news === "asked") {
        known.askedAt = Date.now();
        known.isOld = false;
      } else if (news === "changed") {
        known.isOld = true;
        yield* askIfDue(known);
      } else if (news !== undefined) {
        known.askedAt = undefined;
        known.endedAt = news === "left" ? undefined : Date.now();
        known.hasFailed = news === "failed";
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
  yield* fork(onEachReconnection, askForFailed);
}
