/** The system dialogs that are open over the simulated phone, the newest last. */

import { section } from "@/platform/simulated/phone";
import type { AlertButton } from "@/platform/types";

export interface OpenAlert {
  readonly id: number;
  readonly title: string;
  readonly message: string;
  readonly buttons: ReadonlyArray<AlertButton>;
  readonly isCancelable: boolean;
  readonly onDismiss?: () => void;
}

export const alerts = section<ReadonlyArray<OpenAlert>>("alerts", [], { transient: true });

const close = ({ id }: OpenAlert) => alerts.update(open => open.filter(alert => alert.id !== id));

const newest = (): OpenAlert => {
  const alert = alerts.get().at(-1);
  if (!alert) {
    throw new Error("No alert is open");
  }
  return alert;
};

/** Presses the button with this text in the newest alert, or in the one given. */
export const pressAlertButton = (text: string, alert = newest()) => {
  const button = alert.buttons.find(candidate => candidate.text === text);
  if (!button) {
    const texts = alert.buttons.map(candidate => candidate.text).join(", ");
    throw new Error(`The alert has no button "${text}", only: ${texts}`);
  }
  close(alert);
  button.onPress?.();
};

/** A touch outside the newest alert, or the back control: closes it when it may be. */
export const dismissAlert = (alert = newest()) => {
  if (alert.isCancelable) {
    close(alert);
    alert.onDismiss?.();
  }
};
