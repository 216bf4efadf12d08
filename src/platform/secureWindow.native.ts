import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync
} from "expo-screen-capture";
import { os } from "@/platform/os";
import type { SecureWindow } from "@/platform/types";

export const secureWindow: SecureWindow = {
  activate: () => {
    void preventScreenCaptureAsync();
    if (os.isIos) {
      void enableAppSwitcherProtectionAsync();
    }
  },
  deactivate: () => {
    void allowScreenCaptureAsync();
    if (os.isIos) {
      void disableAppSwitcherProtectionAsync();
    }
  }
};
