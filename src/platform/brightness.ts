import { os } from "@/platform/os";
import { section } from "@/platform/simulated/phone";
import type { Brightness } from "@/platform/types";

/** what the citizen has set */
export const phoneBrightness = section("phoneBrightness", 0.6);
/** what Android shows instead while the app is open */
const appBrightness = section<number | null>("brightness", null);

export const brightness: Brightness = {
  get: async () => appBrightness.get() ?? phoneBrightness.get(),
  set: async value =>
    (os.isAndroid ? appBrightness : phoneBrightness).set(Math.min(Math.max(value, 0), 1)),
  restore: async former => (os.isAndroid ? appBrightness.set(null) : phoneBrightness.set(former))
};
