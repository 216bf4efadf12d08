import { buffers, type Channel, channel } from "redux-saga";
import { call, delay, race, type SagaGenerator, take } from "typed-redux-saga";
import { NoNetworkError } from "@/core/http/fetch";
import { isOffline } from "@/core/offline";

const LIMIT_MS = 60_000;
const TRIES = 3;
const LOOKS = 5;
const PAUSE_MS = 2000;

/** Gives nothing, or throws, when no answer comes. */
type Ask<A> = () => SagaGenerator<A | undefined>;

function* askOnce<A>(ask: Ask<A>): SagaGenerator<A | undefined> {
  try {
    return yield* ask();
  } catch {
    return undefined;
  }
}

function* askUntilTold<A>(ask: Ask<A>): SagaGenerator<A | undefined> {
  for (let triesLeft = TRIES; ; ) {
    const answer = yield* askOnce(ask);
    if (answer !== undefined) {
      return answer;
    }
    // a try without a network never reaches the backend, and doesn't count
    triesLeft = (yield* call(isOffline)) ? TRIES : triesLeft - 1;
    if (triesLeft === 0) {
      return undefined;
    }
    yield* delay(PAUSE_MS);
  }
}

function* untilSilent(pieces: Channel<true>) {
  let isOver: true | undefined;
  while (!isOver) {
    ({ isOver } = yield* race({ piece: take(pieces), isOver: delay(LIMIT_MS) }));
  }
}

/**
 * What holds after a change whose answer got lost. The network may be gone too: this waits for its return, for a minute
 * at most, and asks a few times while it is weak. The change itself is never sent again. `lost` is the failure of the
 * change: if the phone had no network to begin with, this asks only once. A long answer may tell of each piece that
 * comes: the minute then begins anew, but not for ever where it breaks off again and again.
 */
export function* askWhatHolds<A>(
  ask: (onProgress: () => void) => SagaGenerator<A | undefined>,
  lost?: unknown
): SagaGenerator<A | undefined> {
  const pieces = channel<true>(buffers.sliding(1));
  let begun = 0;
  const askOn = () => {
    let isEarly: boolean | undefined;
    return ask(() => {
      if (isEarly === undefined) {
        begun += 1;
        isEarly = begun <= TRIES;
      }
      if (isEarly) {
        pieces.put(true);
      }
    });
  };
  if (lost instanceof NoNetworkError) {
    return yield* askOnce(askOn);
  }
  const { answer } = yield* race({
    answer: call(askUntilTold<A>, askOn),
    isOver: call(untilSilent, pieces)
  });
  return answer;
}

/**
 * The same for a backend that may still be at work: while its answer `isOpen`, it is asked a few times more, unless it
 * has answered the change itself (`isAnswered`).
 */
export function* askUntilClear<A>(
  ask: Ask<A>,
  isOpen: (answer: A) => boolean,
  lost: unknown,
  isAnswered: boolean
): SagaGenerator<A | undefined> {
  for (let looks = isAnswered ? 1 : LOOKS; ; looks--) {
    const answer = yield* askWhatHolds(ask, lost);
    if (answer === undefined || !isOpen(answer) || looks === 1) {
      return answer;
    }
    yield* delay(PAUSE_MS);
  }
}
