import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync
} from "expo-brightness";
import { os } from "@/platform/os";
import type { Brightness } from "@/platform/types";

export const brightness: Brightness = {
  // Android may not tell the level that it sets by itself, and goes back to it without being told
  get: async () => (os.isAndroid ? 1 : getBrightnessAsync()),
  set: setBrightnessAsync,
  restore: former => (os.isAndroid ? restoreSystemBrightnessAsync() : setBrightnessAsync(former))
};
