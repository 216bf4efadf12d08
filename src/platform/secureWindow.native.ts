import { requireNativeModule } from "expo";
import { allowScreenCaptureAsync, preventScreenCaptureAsync } from "expo-screen-capture";
import type { SecureWindow } from "@/platform/types";

/** the app's own native module, `modules/app-switcher` */
const appSwitcher = requireNativeModule<{ cover(): Promise<void> }>("AppSwitcher");

export const secureWindow: SecureWindow = {
  coverWhenLeft: () => void appSwitcher.cover(),
  activate: () => void preventScreenCaptureAsync(),
  deactivate: () => void allowScreenCaptureAsync()
};
