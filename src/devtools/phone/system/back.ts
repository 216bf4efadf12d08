/** Android's return key, and Escape: what lies on top closes first, the app comes last. */
import { closePage } from "@/devtools/phone/appLife";
import { pressBack } from "@/platform/backButton";
import { shownOutside } from "@/platform/links";
import { answerCieIdApp, cieIdAppRequest, isPageInFront } from "@/platform/loginSession";
import { answerShareSheet, shareSheetState } from "@/platform/share";
import { alerts, dismissAlert } from "@/platform/simulated/alerts";
import { answerBiometricPrompt, biometricPrompt } from "@/platform/simulated/biometricPrompt";
import { activity, wake } from "@/platform/simulated/phone";
import { deskScreen, leaveDeskScreen } from "@/platform/supportDesk";

/** What the system has over the app, the topmost first. */
const layers: ReadonlyArray<[isOpen: () => boolean, close: () => void]> = [
  [() => biometricPrompt.get() !== undefined, () => answerBiometricPrompt("cancel")],
  [() => alerts.get().length > 0, () => dismissAlert()],
  [() => shareSheetState.get() !== undefined, () => answerShareSheet(false)],
  [() => cieIdAppRequest.get() !== undefined, () => void answerCieIdApp("cancel")],
  [isPageInFront, closePage],
  [() => deskScreen.get() !== undefined, leaveDeskScreen]
];

/** False when there was nothing to close. */
const closeTopmost = () => {
  const topmost = layers.find(([isOpen]) => isOpen());
  topmost?.[1]();
  return topmost !== undefined;
};

export const goBack = () => {
  if (shownOutside.get() !== undefined) {
    wake();
    return;
  }
  if (activity.get().appState !== "active" || closeTopmost()) {
    return;
  }
  if (document.querySelector("body > :not(.system) [aria-modal=true]")) {
    // a window of the app listens to this key itself
    document.dispatchEvent(new KeyboardEvent("keyup", { key: "Escape" }));
  } else {
    pressBack();
  }
};
