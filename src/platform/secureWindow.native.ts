import { requireNativeModule } from "expo";
import type { SecureWindow } from "@/platform/types";

/** the app's own native module, `modules/app-switcher` */
const appSwitcher = requireNativeModule<{
  cover(): Promise<void>;
  /** Android */
  forbidCaptures(areForbidden: boolean): Promise<void>;
}>("AppSwitcher");

export const secureWindow: SecureWindow = {
  coverWhenLeft: () => void appSwitcher.cover(),
  activate: () => void appSwitcher.forbidCaptures(true),
  deactivate: () => void appSwitcher.forbidCaptures(false)
};
