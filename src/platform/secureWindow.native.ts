import { requireNativeModule } from "expo";
import { backgroundActivityTimeout } from "@/app/config";
import { appState } from "@/platform/appState";
import type { SecureWindow } from "@/platform/types";

/** the app's own native module, `modules/app-switcher` */
const appSwitcher = requireNativeModule<{
  /** Whoever was away for `lockAfterMs` finds the app covered on return, too. */
  cover(lockAfterMs: number): Promise<void>;
  uncover(): Promise<void>;
  /** Android */
  forbidCaptures(areForbidden: boolean): Promise<void>;
}>("AppSwitcher");

/** The system tells the app of a return later than its module. */
const LOCK_AFTER_MS = backgroundActivityTimeout * 1000 - 2000;
/** until the prompt for the unlock code, which is drawn at once, has reached the display */
const SHOWN_MS = 100;

let isWatching = false;

const uncoverOnReturn = () => {
  if (!isWatching) {
    isWatching = true;
    appState.onChange(state => {
      if (state === "active") {
        setTimeout(() => void appSwitcher.uncover(), SHOWN_MS);
      }
    });
  }
};

export const secureWindow: SecureWindow = {
  coverWhenLeft: () => {
    void appSwitcher.cover(LOCK_AFTER_MS);
    uncoverOnReturn();
  },
  activate: () => void appSwitcher.forbidCaptures(true),
  deactivate: () => void appSwitcher.forbidCaptures(false)
};
