import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";
import { random } from "@/platform/random";
import type { Display } from "@/platform/types";

export const display: Display = {
  keepOnDuring: async work => {
    // others may keep it on for longer
    const tag = random.uuid();
    const begun = activateKeepAwakeAsync(tag).catch(() => undefined);
    try {
      return await work();
    } finally {
      void begun.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
    }
  }
};
