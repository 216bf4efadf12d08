import { hide, preventAutoHideAsync } from "expo-splash-screen";
import type { SplashScreen } from "@/platform/types";

export const splash: SplashScreen = { keep: () => void preventAutoHideAsync(), hide };
