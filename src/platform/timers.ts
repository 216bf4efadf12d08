/** Counts on whatever the app's state. What falls due while the phone sleeps runs when it wakes. */
import { activity, onReset } from "@/platform/simulated/phone";
import type { BackgroundTimer } from "@/platform/types";

type Handle = ReturnType<typeof setTimeout>;

let lastId = 0;
const running = new Map<number, { handle: Handle; stop: (handle: Handle) => void }>();
const overdue = new Map<number, () => void>();

const start = (
  callback: () => void,
  ms: number,
  set: (run: () => void, ms: number) => Handle,
  stop: (handle: Handle) => void
) => {
  const id = ++lastId;
  const run = () => (activity.get().isAsleep ? overdue.set(id, callback) : callback());
  running.set(id, { handle: set(run, ms), stop });
  return id;
};

const clear = (id: number) => {
  const { handle, stop } = running.get(id) ?? {};
  // the browser's own function must not be called as a member
  if (handle !== undefined) {
    stop?.(handle);
  }
  running.delete(id);
  overdue.delete(id);
};

activity.subscribe(() => {
  if (!activity.get().isAsleep) {
    const callbacks = [...overdue.values()];
    overdue.clear();
    for (const callback of callbacks) {
      callback();
    }
  }
});

onReset(() => [...running.keys()].forEach(clear));

export const backgroundTimer: BackgroundTimer = {
  setTimeout: (callback, ms) => {
    const id = start(
      () => {
        running.delete(id);
        callback();
      },
      ms,
      setTimeout,
      clearTimeout
    );
    return id;
  },
  clearTimeout: clear,
  setInterval: (callback, ms) => start(callback, ms, setInterval, clearInterval),
  clearInterval: clear
};
