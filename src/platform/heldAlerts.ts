/**
 * The system's dialogs stand over whatever the app shows, the prompt for the unlock code included, and a phone
 * closes none for it. So nobody answers one while that prompt is open: the question is asked again after it.
 */
import type { AlertService } from "@/platform/types";

/** the questions that wait; none while answers count */
let held: Array<() => void> | undefined;

export const holdAlerts = () => {
  held ??= [];
};

/** `areDue`: whoever now has the app in front of them is the one who was asked. */
export const releaseAlerts = (areDue: boolean) => {
  const questions = held ?? [];
  held = undefined;
  if (areDue) {
    for (const ask of questions) {
      ask();
    }
  }
};

/** `open`: the phone's own way to show a dialog */
export const holdable = (open: AlertService["show"]): AlertService => ({
  show: (title, message, given = [], { isForAnyone = false, ...options } = {}) => {
    // a list without buttons would leave Android's dialog without a way out
    const buttons = given.length > 0 ? given : [{ text: "OK" }];
    const unlessHeld = (act?: () => void) => () => {
      if (held && !isForAnyone) {
        held.push(ask);
      } else {
        act?.();
      }
    };
    const ask = unlessHeld(() =>
      open(
        title,
        message,
        buttons.map(button => ({ ...button, onPress: unlessHeld(button.onPress) })),
        // Android also closes a dialog when another one comes
        { ...options, onDismiss: unlessHeld(options.onDismiss) }
      )
    );
    ask();
  }
});
