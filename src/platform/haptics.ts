import { section } from "@/platform/simulated/phone";
import type { Haptics } from "@/platform/types";

/** what the hand felt last, and how often in a row */
export const felt = section("felt", { pattern: "", times: 0 }, { transient: true });

const feel = (pattern: string) =>
  felt.update(last => ({ pattern, times: last.pattern === pattern ? last.times + 1 : 1 }));

/** A computer has nothing to vibrate with: the panel beside the phone tells. */
export const haptics: Haptics = { trigger: feel, vibrate: ms => feel(`${ms} ms`) };
