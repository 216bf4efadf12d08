import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync
} from "expo-brightness";
import { os } from "@/platform/os";
import type { Brightness } from "@/platform/types";

export const brightness: Brightness = {
  get: getBrightnessAsync,
  set: setBrightnessAsync,
  restore: former => (os.isAndroid ? restoreSystemBrightnessAsync() : setBrightnessAsync(former))
};
