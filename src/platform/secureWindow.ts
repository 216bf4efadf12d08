import { section } from "@/platform/simulated/phone";
import type { SecureWindow } from "@/platform/types";

export const isWindowSecure = section("secureWindow", false, { transient: true });

export const secureWindow: SecureWindow = {
  activate: () => isWindowSecure.set(true),
  deactivate: () => isWindowSecure.set(false)
};
