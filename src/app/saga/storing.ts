import { all, call, getContext } from "typed-redux-saga";
import { storingAwaited } from "@/app/store/storing";
import { takeEvery } from "./watch";

/** The storage may be closed for a moment; these take a few seconds. */
const MOST_REFUSALS = 6;

type Saved = (key: string, mostRefusals?: number) => Promise<boolean>;

function* answer({ payload: { entries, onEnd } }: ReturnType<typeof storingAwaited>) {
  const saved = yield* getContext<Saved>("saved");
  const stored = yield* all(entries.map(entry => call(saved, entry, MOST_REFUSALS)));
  onEnd(stored.every(Boolean));
}

export function* watchStoringSaga() {
  yield* takeEvery(storingAwaited, answer);
}
