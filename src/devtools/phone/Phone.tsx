/** The app on the simulated phone, or that phone alone while the app is closed. */
import { Root } from "@/app/root/Root";
import { startPhoneClock } from "@/platform/simulated/clock";
import { holdFrames } from "@/platform/simulated/pageFrame";
import { isAppClosed, startAppLife } from "./appLife";
import { phoneControls } from "./controls";
import { SystemUi } from "./SystemUi";

startPhoneClock();
startAppLife();
holdFrames();
window.simulatedPhone = phoneControls;
// the desk around this page, if there is one, waits for it
window.frameElement?.dispatchEvent(new Event("phoneready"));

export const Phone = () => (
  <>
    {!isAppClosed && <Root />}
    <SystemUi />
  </>
);
