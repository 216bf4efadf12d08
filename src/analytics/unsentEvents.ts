/**
 * Keeps what the analytics service doesn't know yet. Its library would write all of it again with each event, and
 * where nothing can be sent, as behind an ad blocker, it would grow for ever.
 */
import { appState } from "@/platform/appState";
import { keyValueStore } from "@/platform/keyValueStore";

type Queue = Array<unknown>;

/** events, and changes of the user's profile */
export const QUEUES = ["/track/", "/engage/"];

const MOST_KEPT = 200;
/** So many of the oldest may be on their way: once sent, the library removes as many from the front. */
const SENT_AT_ONCE = 50;
const WRITE_MS = 5000;
/** Begins an event. No text inside one can hold this, as its quotes are escaped. */
const NEXT_EVENT = ',{"$mp_metadata":';

const keyOf = (token: string, type: string) => `MIXPANEL_${token}_${type}_QUEUE`;

/** the library's own arrays, which it goes on changing */
const queues = new Map<string, Queue>();
const changed = new Set<string>();
let timer: ReturnType<typeof setTimeout> | undefined;
let written: Promise<unknown> = Promise.resolve();
/** What gives up each sending under way, by its address. */
export const sendings = new Map<string, () => void>();

/** Cuts the text itself: an older installation may hold megabytes, which would take long to parse. */
const newestOf = (text: string) => {
  let start = text.length;
  for (let count = 0; count < MOST_KEPT; count++) {
    start = text.lastIndexOf(NEXT_EVENT, start - 1);
    if (start < 0) {
      return text;
    }
  }
  return `[${text.slice(start + 1)}`;
};

export const loadQueue = async (token: string, type: string): Promise<Queue> => {
  const key = keyOf(token, type);
  let queue: Queue = [];
  try {
    queue = JSON.parse(newestOf((await keyValueStore.getItem(key)) ?? "[]"));
  } catch {
    // what can't be read can't be sent either
  }
  queues.set(key, queue);
  return queue;
};

/** Resolves when all that was recorded so far is stored. */
export const writeUnsentEvents = (): Promise<unknown> => {
  clearTimeout(timer);
  timer = undefined;
  if (changed.size > 0) {
    const writings = [...changed].map(key =>
      keyValueStore.setItem(key, JSON.stringify(queues.get(key)))
    );
    changed.clear();
    // what the storage refuses now is written again with the next event
    written = Promise.allSettled([written, ...writings]);
  }
  return written;
};

// the system may end an app in the background without a word
appState.onChange(state => {
  if (state !== "active") {
    void writeUnsentEvents();
  }
});

export const saveQueue = async (token: string, type: string, queue: Queue): Promise<void> => {
  const key = keyOf(token, type);
  queue.splice(SENT_AT_ONCE, queue.length - MOST_KEPT);
  queues.set(key, queue);
  changed.add(key);
  if (appState.current() === "active") {
    timer ??= setTimeout(writeUnsentEvents, WRITE_MS);
  } else {
    void writeUnsentEvents();
  }
};

export const eraseUnsentEvents = (token: string): Promise<unknown> => {
  // an answer that still came would remove as many new events
  for (const giveUp of sendings.values()) {
    giveUp();
  }
  for (const type of QUEUES) {
    const key = keyOf(token, type);
    queues.get(key)?.splice(0);
    changed.add(key);
  }
  return writeUnsentEvents();
};
