/**
 * The simulated phone's memory. Every service keeps its own section here; the panel beside the browser
 * phone and tests change the same sections. A browser keeps it over a reload, anything else forgets it.
 * What is large or binary belongs in `simulated/records`.
 */
import { isRecord } from "@/core/collections";
import type { AppStateStatus, OS, Unsubscribe } from "@/platform/types";

export interface Section<T> {
  /** the same object until it changes */
  get(): T;
  set(value: T): void;
  update(change: (value: T) => T): void;
  subscribe(listener: () => void): Unsubscribe;
}

/** The browser's `localStorage` is one. */
export type PhoneStorage = Pick<Storage, "getItem" | "setItem" | "removeItem">;

const STORAGE_PREFIX = "phone/";

const memory = new Map<string, unknown>();
const listeners = new Map<string, Set<() => void>>();
const keptSections = new Set<string>();
const resetHandlers = new Set<() => void | Promise<void>>();

let storage: PhoneStorage | undefined =
  typeof document === "undefined" ? undefined : globalThis.localStorage;

const listenersOf = (name: string) => {
  const known = listeners.get(name) ?? new Set();
  listeners.set(name, known);
  return known;
};

const notify = (name: string) => {
  for (const listener of [...listenersOf(name)]) {
    listener();
  }
};

const readStored = <T>(name: string, initial: T): T => {
  try {
    const text = storage?.getItem(STORAGE_PREFIX + name);
    if (!text) {
      return initial;
    }
    const value = JSON.parse(text);
    // members that the section gained since then have their initial value
    return isRecord(value) && isRecord(initial) ? { ...initial, ...value } : value;
  } catch {
    return initial;
  }
};

/**
 * A service's part of the memory: plain JSON values that are replaced, never changed in place.
 * A `transient` one may hold anything and is forgotten by a reload, as an open dialog is.
 */
export const section = <T>(
  name: string,
  initial: T,
  { transient = false }: { transient?: boolean } = {}
): Section<T> => {
  if (!transient) {
    keptSections.add(name);
  }
  const get = (): T => {
    if (!memory.has(name)) {
      memory.set(name, transient ? initial : readStored(name, initial));
    }
    return memory.get(name) as T; // only this section writes under its name
  };
  const set = (value: T) => {
    if (value === get()) {
      return;
    }
    if (!transient) {
      storage?.setItem(STORAGE_PREFIX + name, JSON.stringify(value));
    }
    memory.set(name, value);
    notify(name);
  };
  return {
    get,
    set,
    update: change => set(change(get())),
    subscribe: listener => {
      listenersOf(name).add(listener);
      return () => listenersOf(name).delete(listener);
    }
  };
};

/** Runs when the phone is reset: for what a service holds outside its section. */
export const onReset = (handler: () => void | Promise<void>) => {
  resetHandlers.add(handler);
};

/** A factory-new phone. What is held in memory is gone at once, what the browser stores when it resolves. */
export const resetPhone = async (): Promise<void> => {
  const names = [...memory.keys()];
  memory.clear();
  for (const name of keptSections) {
    storage?.removeItem(STORAGE_PREFIX + name);
  }
  const cleared = [...resetHandlers].map(handler => handler());
  names.forEach(notify);
  await Promise.all(cleared);
};

/** Keeps the memory elsewhere, or nowhere. Sections are read again from there. */
export const keepPhoneIn = (next: PhoneStorage | undefined) => {
  storage = next;
  const names = [...memory.keys()].filter(name => keptSections.has(name));
  for (const name of names) {
    memory.delete(name);
  }
  names.forEach(notify);
};

/** What the panel sets of the phone itself. */
export interface PhoneSettings {
  /** modules read it when they load: reload the page after a change */
  readonly os: OS;
  readonly isTablet: boolean;
  /** ordered, such as "it-IT" */
  readonly languages: ReadonlyArray<string>;
  readonly fontScale: number;
  readonly insets: Readonly<Record<"top" | "right" | "bottom" | "left", number>>;
  readonly isOnline: boolean;
  /** milliseconds that the phone's clock is ahead of the computer's; negative: it was set back */
  readonly clockOffset: number;
}

export const settings = section<PhoneSettings>("settings", {
  os: "android",
  isTablet: false,
  languages: ["it-IT"],
  fontScale: 1,
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
  isOnline: true,
  clockOffset: 0
});

export const changeSettings = (changes: Partial<PhoneSettings>) =>
  settings.update(before => ({ ...before, ...changes }));

export interface Activity {
  readonly appState: AppStateStatus;
  /** the screen is off and background work stands still */
  readonly isAsleep: boolean;
  /** Android's browser is an app of its own, and has its page in front of this one */
  readonly isBehindPage?: boolean;
}

export const activity = section<Activity>(
  "activity",
  { appState: "active", isAsleep: false },
  { transient: true }
);

export const moveAppTo = (appState: AppStateStatus) => activity.set({ appState, isAsleep: false });
export const sleep = () => activity.set({ appState: "background", isAsleep: true });
export const wake = () => moveAppTo("active");
