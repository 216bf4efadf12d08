/** The app on the simulated phone, or that phone alone while the app is closed. */
import { Component, type PropsWithChildren } from "react";
import { Root } from "@/app/root/Root";
import { os } from "@/platform/os";
import { startPhoneClock } from "@/platform/simulated/clock";
import { holdFrames } from "@/platform/simulated/pageFrame";
import { isSplashVisible } from "@/platform/splash";
import { raiseScriptError } from "@/platform/uncaughtErrors";
import { isAppClosed, startAppLife } from "./appLife";
import { followClicks } from "./clicks";
import { phoneControls } from "./controls";
import { followCoveredScreens } from "./coveredScreens";
import { followFocus } from "./focus";
import { followKeyboard } from "./keyboard";
import { startMouseSwipes } from "./mouse";
import { SystemUi } from "./system/SystemUi";

startPhoneClock();
startAppLife();
holdFrames();
followClicks();
startMouseSwipes();
if (os.isIos) {
  void import("./backSwipes").then(({ startBackSwipes }) => startBackSwipes());
}
followCoveredScreens();
followFocus();
followKeyboard();
window.simulatedPhone = phoneControls;
// the desk around this page, if there is one, waits for it
window.frameElement?.dispatchEvent(new Event("phoneready"));

// the picture stands in the page itself, there before any script
const removeSplash = () => document.getElementById("splash")?.remove();
isSplashVisible.subscribe(removeSplash);
if (isAppClosed) {
  removeSplash();
}

/** An app that falls over leaves the phone standing. */
class AppWindow extends Component<PropsWithChildren, { hasFallen: boolean }> {
  override state = { hasFallen: false };

  static getDerivedStateFromError() {
    return { hasFallen: true };
  }

  override componentDidCatch(error: unknown) {
    removeSplash();
    raiseScriptError(error, true);
  }

  override render() {
    return !this.state.hasFallen && this.props.children;
  }
}

export const Phone = () => (
  <>
    {!isAppClosed && (
      <AppWindow>
        <Root />
      </AppWindow>
    )}
    <SystemUi />
  </>
);
