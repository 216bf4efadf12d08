import { section } from "@/platform/simulated/phone";
import type { Display } from "@/platform/types";

/** how many keep it on */
export const displayKeepers = section("displayKeepers", 0, { transient: true });

export const display: Display = {
  keepOnDuring: async work => {
    displayKeepers.update(count => count + 1);
    try {
      return await work();
    } finally {
      displayKeepers.update(count => count - 1);
    }
  }
};
