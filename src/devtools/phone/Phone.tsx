/** The app on the simulated phone. */
import { Root } from "@/app/root/Root";
import { startPhoneClock } from "@/platform/simulated/clock";
import { phoneControls } from "./controls";
import { SystemUi } from "./SystemUi";

startPhoneClock();
window.simulatedPhone = phoneControls;

export const Phone = () => (
  <>
    <Root />
    <SystemUi />
  </>
);
