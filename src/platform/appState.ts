import { activity } from "@/platform/simulated/phone";
import type { AppStateService } from "@/platform/types";

export const appState: AppStateService = {
  current: () => activity.get().appState,
  onChange: listener => {
    let last = activity.get().appState;
    return activity.subscribe(() => {
      const { appState: next } = activity.get();
      if (next !== last) {
        last = next;
        listener(next);
      }
    });
  }
};
