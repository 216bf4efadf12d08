import { section } from "@/platform/simulated/phone";
import type { SecureWindow } from "@/platform/types";

export const isWindowSecure = section("secureWindow", false, { transient: true });
/** what the app switcher shows of an app that was left */
export const isCoveredWhenLeft = section("coveredWhenLeft", false, { transient: true });

export const secureWindow: SecureWindow = {
  coverWhenLeft: () => isCoveredWhenLeft.set(true),
  activate: () => isWindowSecure.set(true),
  deactivate: () => isWindowSecure.set(false)
};
