/** Keeps what screens show as true as the citizen's last look at it. */
import type { Action } from "@reduxjs/toolkit";
import { delay, put, select } from "typed-redux-saga";
import { takeEvery } from "@/app/saga/watch";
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
}

/** A clock that was set back says nothing. */
const isWithin = (since: number | undefined, ms: number) =>
  since !== undefined && since <= Date.now() && Date.now() - since < ms;

const isDue = (known: Known, lastsMs: number) => {
  const isFinal = lastsMs === Number.POSITIVE_INFINITY && known.endedAt !== undefined;
  if (isFinal || isWithin(known.askedAt, LOST_MS)) {
    return false;
  }
  return known.hasFailed
    ? !isWithin(known.endedAt, PAUSE_MS)
    : known.isOld || !isWithin(known.endedAt, lastsMs);
};

export function* watchSources() {
  const sources = new Map<string, Known>();

  function* askIfDue(known: Known) {
    if (
      known.readers > 0 &&
      !(yield* select(isCoveredSelector)) &&
      isDue(known, yield* select(known.source.lastsMs))
    ) {
      known.askedAt = Date.now();
      known.isOld = false;
      yield* put(known.source.request());
    }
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
  yield* takeEvery([identificationSuccess, applicationChangeState], askForAll);
}
