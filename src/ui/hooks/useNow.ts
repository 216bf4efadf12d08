/**
 * The time, for what draws: an app that stays open for days must not go on telling what was so when it was drawn.
 * One timer serves all who ask, and they are drawn again only when their minute or their day is over.
 */
import { startOfDay } from "date-fns/startOfDay";
import { startOfMinute } from "date-fns/startOfMinute";
import { useSyncExternalStore } from "react";
import { appState } from "@/platform/appState";

const MINUTE = 60_000;

const readers = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;
let stopWatchingApp: (() => void) | undefined;

const tick = () => {
  clearTimeout(timer);
  // never longer: timers rest while the phone sleeps, and its clock can be set at any time
  timer = setTimeout(tick, MINUTE - (Date.now() % MINUTE));
  for (const read of readers) {
    read();
  }
};

const subscribe = (read: () => void) => {
  if (readers.size === 0) {
    stopWatchingApp = appState.onChange(tick);
    tick();
  }
  readers.add(read);
  return () => {
    readers.delete(read);
    if (readers.size === 0) {
      stopWatchingApp?.();
      clearTimeout(timer);
    }
  };
};

/** The same date until another begins. */
const current = (startOf: (date: Date) => Date) => {
  let held = new Date(Number.NaN);
  return () => {
    const begun = startOf(new Date());
    if (begun.getTime() !== held.getTime()) {
      held = begun;
    }
    return held;
  };
};

const thisMinute = current(startOfMinute);
const thisDay = current(startOfDay);

/** The beginning of this minute. */
export const useNow = (): Date => useSyncExternalStore(subscribe, thisMinute);

/** The beginning of this day. */
export const useToday = (): Date => useSyncExternalStore(subscribe, thisDay);
