/*
 * Shows a two-button alert and runs the action only from the confirming button; the other one has
 * no handler and merely closes it.
 */
import { ZelvoToast } from "@/design/toasts";
import { alert } from "@/platform/alert";

/** Asks before it acts, and may say that it has. */
export const actionWithAlert = ({
  title,
  body,
  cancelText,
  confirmText,
  onConfirmAction,
  completedFeedbackText
}: {
  title: string;
  body?: string;
  cancelText: string;
  confirmText: string;
  onConfirmAction: () => void;
  completedFeedbackText?: string;
}): void =>
  alert.show(
    title,
    body,
    [
      { text: cancelText },
      {
        text: confirmText,
        style: "cancel",
        // The toast follows as soon as `onConfirmAction` returns, so it doesn't wait for work
        // started there, and it is skipped if the call throws.
        onPress: () => {
          onConfirmAction();
          if (completedFeedbackText) {
            ZelvoToast.success(completedFeedbackText);
          }
        }
      }
    ],
    { cancelable: true }
  );
