import type { Keypad } from "@/platform/types";

/** of the app's own windows, the last one lies on top */
const isOnTop = (keys: HTMLElement) => {
  const window = [...document.querySelectorAll("[aria-modal=true]")].at(-1);
  return !keys.closest("[inert], [aria-hidden=true]") && (!window || window.contains(keys));
};

export const keypad: Keypad = {
  onKey: (keys, handler) => {
    if (typeof HTMLElement === "undefined" || !(keys instanceof HTMLElement)) {
      return () => undefined;
    }
    const stop = new AbortController();
    const onKeyDown = (event: KeyboardEvent) => {
      const { key, target } = event;
      const isOther = event.altKey || event.ctrlKey || event.metaKey;
      const isTyped = target instanceof Element && target.matches("input, textarea");
      if (/^(\d|Backspace)$/.test(key) && !isOther && !isTyped && isOnTop(keys)) {
        event.preventDefault();
        handler(key === "Backspace" ? key : Number(key));
      }
    };
    window.addEventListener("keydown", onKeyDown, { signal: stop.signal });
    return () => stop.abort();
  }
};
