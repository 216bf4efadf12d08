import { section } from "@/platform/simulated/phone";
import type { AppProcess } from "@/platform/types";

/** A browser's script follows the phone into another zone by itself: only tests play one that doesn't. */
export const phoneTimeZone = section<string | null>("phoneTimeZone", null, { transient: true });
export const hasEndedUnseen = section("endedUnseen", false, { transient: true });

export const appProcess: AppProcess = {
  timeZone: () => phoneTimeZone.get() ?? undefined,
  endUnseen: () => hasEndedUnseen.set(true)
};
