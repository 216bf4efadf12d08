import { holdable } from "@/platform/heldAlerts";
import { os } from "@/platform/os";
import { alerts } from "@/platform/simulated/alerts";

let lastId = 0;

export const alert = holdable(
  (title, message = "", buttons = [], { cancelable = false, onDismiss } = {}) => {
    const opened = {
      id: ++lastId,
      title,
      message,
      buttons,
      isCancelable: cancelable && os.isAndroid,
      onDismiss
    };
    alerts.update(open => [...open, opened]);
  }
);
