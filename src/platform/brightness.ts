import { section } from "@/platform/simulated/phone";
import type { Brightness } from "@/platform/types";

export const screenBrightness = section("brightness", 0.6);

export const brightness: Brightness = {
  get: async () => screenBrightness.get(),
  set: async value => screenBrightness.set(Math.min(Math.max(value, 0), 1))
};
