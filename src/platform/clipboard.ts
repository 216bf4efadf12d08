import { section } from "@/platform/simulated/phone";
import type { Clipboard } from "@/platform/types";

export const clipboardText = section("clipboard", "", { transient: true });

export const clipboard: Clipboard = {
  setText: text => {
    clipboardText.set(text);
    if (typeof document !== "undefined") {
      // the browser may refuse its own clipboard; the phone's has the text
      void navigator.clipboard?.writeText(text).catch(() => undefined);
    }
  }
};
