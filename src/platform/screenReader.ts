import { section } from "@/platform/simulated/phone";
import type { ScreenReader } from "@/platform/types";

export const screenReaderState = section("screenReader", { isEnabled: false });

/** The newest text read aloud, for a live region; `id` tells a repeated text from the one before. */
export const announcement = section("announcement", { id: 0, text: "" }, { transient: true });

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
      // the reader marks the place itself
      view.style.outline = "none";
    }
    view.focus({ preventScroll: true });
  },
  announce: (text, { queue = false } = {}) =>
    announcement.update(before => ({
      id: before.id + 1,
      text: queue && before.text ? `${before.text}\n${text}` : text
    }))
};
