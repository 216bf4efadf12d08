import { section } from "@/platform/simulated/phone";
import type { SplashScreen } from "@/platform/types";

export const isSplashVisible = section("splash", true, { transient: true });

export const splash: SplashScreen = {
  keep: () => isSplashVisible.set(true),
  hide: () => isSplashVisible.set(false)
};
