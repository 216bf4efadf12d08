import { browserSession } from "@/platform/loginSession";
import { activity } from "@/platform/simulated/phone";
import type { AppStateService } from "@/platform/types";

const current = () => {
  const { appState: ownState, isBehindPage } = activity.get();
  return isBehindPage && browserSession.get() ? "background" : ownState;
};

export const appState: AppStateService = {
  current,
  onChange: listener => {
    let last = current();
    const report = () => {
      const next = current();
      if (next !== last) {
        last = next;
        listener(next);
      }
    };
    const ends = [activity.subscribe(report), browserSession.subscribe(report)];
    return () => {
      for (const end of ends) {
        end();
      }
    };
  }
};
