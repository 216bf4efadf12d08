import { all, call, getContext } from "typed-redux-saga";
import type { Persistor } from "@/app/root/persistor";
import { storingAwaited } from "@/app/store/storing";
import { takeEvery } from "./watch";

/** The storage may be closed for a moment; these take a few seconds. */
const MOST_REFUSALS = 6;

/** Waits until the phone has stored these entries as they are now; false if it refused one of them too often. */
export function* untilStored(entries: ReadonlyArray<string>, mostRefusals?: number) {
  const saved = yield* getContext<Persistor["saved"]>("saved");
  const stored = yield* all(entries.map(entry => call(saved, entry, mostRefusals)));
  return stored.every(Boolean);
}

function* answer({ payload: { entries, onEnd } }: ReturnType<typeof storingAwaited>) {
  onEnd(yield* untilStored(entries, MOST_REFUSALS));
}

export function* watchStoringSaga() {
  yield* takeEvery(storingAwaited, answer);
}
