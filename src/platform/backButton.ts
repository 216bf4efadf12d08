import { os } from "@/platform/os";
import { alerts, dismissAlert } from "@/platform/simulated/alerts";
import { moveAppTo, onReset } from "@/platform/simulated/phone";
import type { BackButton } from "@/platform/types";

const handlers: Array<() => boolean> = [];

onReset(() => {
  handlers.length = 0;
});

export const backButton: BackButton = {
  onPress: handler => {
    const own = () => handler();
    handlers.push(own);
    return () => {
      const index = handlers.indexOf(own);
      if (index !== -1) {
        handlers.splice(index, 1);
      }
    };
  },
  press: () => pressBack()
};

/** What the system does when the citizen presses Android's back control. */
export const pressBack = () => {
  if (alerts.get().length > 0) {
    dismissAlert();
  } else if (![...handlers].reverse().some(handler => handler()) && os.isAndroid) {
    moveAppTo("background");
  }
};
