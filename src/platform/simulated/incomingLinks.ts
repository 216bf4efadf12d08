/** Links of other apps and pages that lead into this one. */
import { onReset } from "@/platform/simulated/phone";
import type { Unsubscribe } from "@/platform/types";

const listeners = new Set<(url: string) => void>();
onReset(() => listeners.clear());

export const hearLinks = (listener: (url: string) => void): Unsubscribe => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

export const deliverLink = (url: string) => {
  for (const listener of [...listeners]) {
    listener(url);
  }
};
