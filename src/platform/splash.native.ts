import { hide, preventAutoHideAsync, setOptions } from "expo-splash-screen";
import type { SplashScreen } from "@/platform/types";

export const splash: SplashScreen = {
  keep: () => {
    // only its mark goes: the first screen has the same ground
    setOptions({ fade: true, duration: 200 });
    void preventAutoHideAsync();
  },
  hide
};
