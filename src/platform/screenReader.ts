import { section } from "@/platform/simulated/phone";
import type { ScreenReader } from "@/platform/types";

export const screenReaderState = section("screenReader", { isEnabled: false });

interface Announcement {
  /** tells a repeated text from the one before */
  readonly id: number;
  readonly text: string;
}

/** The newest texts read aloud: the phone's system draws them where the browser's reader hears them. */
export const announcements = section<ReadonlyArray<Announcement>>("announcements", [], {
  transient: true
});
const MOST_ANNOUNCEMENTS = 3;

const isTyping = () =>
  document.activeElement?.matches("input, textarea, select, [contenteditable='true']") ?? false;

export const screenReader: ScreenReader = {
  isEnabled: async () => screenReaderState.get().isEnabled,
  onChange: listener => {
    let last = screenReaderState.get().isEnabled;
    return screenReaderState.subscribe(() => {
      const { isEnabled } = screenReaderState.get();
      if (isEnabled !== last) {
        last = isEnabled;
        listener(isEnabled);
      }
    });
  },
  /** A browser has one focus for reader and keyboard: it never leaves a field that is being filled in. */
  focus: view => {
    if (typeof HTMLElement === "undefined" || !(view instanceof HTMLElement) || isTyping()) {
      return;
    }
    if (view.tabIndex < 0 && !view.hasAttribute("tabindex")) {
      view.setAttribute("tabindex", "-1");
    }
    view.focus({ preventScroll: true });
  },
  // with the page, the focus comes back by itself to where it was
  lead: (place, isBack, onArrival) => {
    if (!isBack) {
      screenReader.focus(place.current);
    }
    onArrival?.();
    return () => undefined;
  },
  announce: text =>
    announcements.update(before => [
      ...before.slice(1 - MOST_ANNOUNCEMENTS),
      { id: (before.at(-1)?.id ?? 0) + 1, text }
    ])
};
