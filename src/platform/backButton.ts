import { backHandlers } from "@/platform/backHandlers";
import { os } from "@/platform/os";
import { alerts, dismissAlert } from "@/platform/simulated/alerts";
import { moveAppTo, onReset } from "@/platform/simulated/phone";
import type { BackButton } from "@/platform/types";

onReset(backHandlers.clear);

export const backButton: BackButton = { onPress: backHandlers.add, press: () => pressBack() };

/** What the system does when the citizen presses Android's back control. */
export const pressBack = () => {
  if (alerts.get().length > 0) {
    dismissAlert();
  } else if (!backHandlers.ask() && os.isAndroid) {
    moveAppTo("background");
  }
};
