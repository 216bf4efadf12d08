/**
 * The system may hold an app's timers back while it is in the background. What fell due meanwhile runs
 * on return: a one-shot timer once, a repeating one as often as it missed.
 */
import type { BackgroundTimer } from "@/platform/types";

// a clock that jumps ahead must not keep the app busy
const MAX_MISSED = 3600;

const intervals = new Set<number>();

export const backgroundTimer: BackgroundTimer = {
  // React Native's handles are numbers, which the types of Node hide
  setTimeout: (callback, ms) => Number(setTimeout(callback, ms)),
  clearTimeout: id => clearTimeout(id),
  setInterval: (callback, ms) => {
    let last = Date.now();
    const tick = () => {
      const now = Date.now();
      const elapsed = Math.floor((now - last) / Math.max(ms, 1));
      last = now;
      for (let i = Math.min(Math.max(elapsed, 1), MAX_MISSED); i > 0 && intervals.has(id); i--) {
        callback();
      }
    };
    const id = Number(setInterval(tick, ms));
    intervals.add(id);
    return id;
  },
  clearInterval: id => {
    intervals.delete(id);
    clearInterval(id);
  }
};
