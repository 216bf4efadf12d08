import { os } from "@/platform/os";
import { alerts } from "@/platform/simulated/alerts";
import type { AlertService } from "@/platform/types";

let lastId = 0;

export const alert: AlertService = {
  show: (title, message = "", buttons = [], { cancelable = false, onDismiss } = {}) => {
    const opened = {
      id: ++lastId,
      title,
      message,
      buttons: buttons.length > 0 ? buttons : [{ text: "OK" }],
      isCancelable: cancelable && os.isAndroid,
      onDismiss
    };
    alerts.update(open => [...open, opened]);
  }
};
