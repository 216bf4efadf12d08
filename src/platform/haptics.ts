import { section } from "@/platform/simulated/phone";
import type { Haptics } from "@/platform/types";

/** The newest vibration, which a computer can't play. */
export const lastHaptic = section<string | undefined>("haptics", undefined, { transient: true });

export const haptics: Haptics = {
  trigger: kind => lastHaptic.set(kind),
  vibrate: ms => lastHaptic.set(`${ms} ms`)
};
