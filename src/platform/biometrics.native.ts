import {
  AuthenticationType,
  authenticateAsync,
  cancelAuthenticate,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  type LocalAuthenticationError,
  SecurityLevel,
  supportedAuthenticationTypesAsync
} from "expo-local-authentication";
import { os } from "@/platform/os";
import type { Biometrics } from "@/platform/types";

const ERROR_NAMES: Partial<Record<LocalAuthenticationError, string>> = {
  authentication_failed: "AuthenticationFailed",
  // the system doesn't tell a lock for a while from one until the phone is unlocked
  lockout: "DeviceLocked",
  not_available: "FingerprintScannerNotAvailable",
  not_enrolled: "FingerprintScannerNotEnrolled",
  passcode_not_set: "PasscodeNotSet",
  system_cancel: "SystemCancel",
  timeout: "AuthenticationTimeout",
  user_cancel: "UserCancel",
  user_fallback: "UserFallback"
};

export const biometrics: Biometrics = {
  sensor: async () => {
    if (!(await hasHardwareAsync())) {
      return { failure: "NotSupported" };
    }
    if (!(await isEnrolledAsync())) {
      return { failure: "NotEnrolled" };
    }
    if (os.isAndroid) {
      return { type: "BIOMETRICS" };
    }
    const types = await supportedAuthenticationTypesAsync();
    return {
      type: types.includes(AuthenticationType.FACIAL_RECOGNITION) ? "FACE_ID" : "TOUCH_ID"
    };
  },
  authenticate: async ({ title, description, cancelLabel }) => {
    const result = await authenticateAsync({
      // iOS shows one text only
      promptMessage: os.isIos ? description : title,
      promptDescription: description,
      cancelLabel,
      fallbackLabel: "",
      disableDeviceFallback: true
    });
    if (!result.success) {
      const name = ERROR_NAMES[result.error] ?? "FingerprintScannerUnknownError";
      throw Object.assign(new Error(result.warning ?? result.error), { name });
    }
  },
  release: () => {
    if (os.isAndroid) {
      void cancelAuthenticate();
    }
  },
  isScreenLockSet: async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE
};
