import type { Haptics } from "@/platform/types";

/** A computer has nothing to vibrate with. */
export const haptics: Haptics = { trigger: () => undefined, vibrate: () => undefined };
