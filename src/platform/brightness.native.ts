import { getBrightnessAsync, setBrightnessAsync } from "expo-brightness";
import type { Brightness } from "@/platform/types";

export const brightness: Brightness = { get: getBrightnessAsync, set: setBrightnessAsync };
