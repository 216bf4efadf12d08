import { hide, preventAutoHideAsync } from "expo-splash-screen";
import type { SplashScreen } from "@/platform/types";

// only a call before the first screen keeps the picture up until `hide`
void preventAutoHideAsync();

export const splash: SplashScreen = { hide };
