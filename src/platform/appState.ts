import { browserSession } from "@/platform/loginSession";
import { os } from "@/platform/os";
import { activity } from "@/platform/simulated/phone";
import type { AppStateService } from "@/platform/types";

/** Android's browser is an app of its own: this one is behind it, until it is called forward. */
const current = () =>
  os.isAndroid && browserSession.get()?.over === activity.get()
    ? "background"
    : activity.get().appState;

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
