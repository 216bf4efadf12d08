import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  type LocalAuthenticationError,
  SecurityLevel,
  supportedAuthenticationTypesAsync
} from "expo-local-authentication";
import {
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY
} from "expo-secure-store";
import { os } from "@/platform/os";
import type { Biometrics, BiometricTexts } from "@/platform/types";

/** What only an enrolled finger or face can read. The system throws it away once others are enrolled. */
const PERMISSION = "biometricPermission";

const protection = ({ title, description = title }: BiometricTexts) => ({
  requireAuthentication: true,
  // both show one text only
  authenticationPrompt: os.isIos ? description : title,
  keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY
});

const failure = (name: string, message: string) => Object.assign(new Error(message), { name });

/** An iPhone whose sensor is locked still has somebody enrolled, but recognises nobody. */
const isLockedOut = async (message: string) =>
  os.isIos
    ? (await isEnrolledAsync()) &&
      (await getEnrolledLevelAsync()) !== SecurityLevel.BIOMETRIC_STRONG
    : /lockout/i.test(message);

/** The store tells only in words why it stayed closed. */
const readable = async (error: unknown) => {
  const message = error instanceof Error ? error.message : String(error);
  if (await isLockedOut(message)) {
    return failure("DeviceLocked", message);
  }
  return failure(/user canceled/i.test(message) ? "UserCancel" : "AuthenticationFailed", message);
};

const FACE_ID_FAILURES: Partial<Record<LocalAuthenticationError, string>> = {
  not_available: "FingerprintScannerNotAvailable",
  user_cancel: "UserCancel"
};

const askForFaceId = async ({ title, description = title, cancelLabel }: BiometricTexts) => {
  const result = await authenticateAsync({
    promptMessage: description,
    cancelLabel,
    fallbackLabel: "",
    disableDeviceFallback: true
  });
  if (!result.success) {
    throw failure(FACE_ID_FAILURES[result.error] ?? "AuthenticationFailed", result.error);
  }
};

/** Where only a weak sensor is, there is nothing to enrol. */
const sensorOfAndroid = async (): ReturnType<Biometrics["sensor"]> => {
  const level = await getEnrolledLevelAsync();
  if (level === SecurityLevel.BIOMETRIC_STRONG) {
    return { type: "BIOMETRICS" };
  }
  const hasFingerprint = (await supportedAuthenticationTypesAsync()).includes(
    AuthenticationType.FINGERPRINT
  );
  return {
    failure:
      level === SecurityLevel.BIOMETRIC_WEAK && !hasFingerprint ? "NotSupported" : "NotEnrolled"
  };
};

const sensorOfIphone = async () =>
  (await supportedAuthenticationTypesAsync()).includes(AuthenticationType.FACIAL_RECOGNITION)
    ? "FACE_ID"
    : "TOUCH_ID";

export const biometrics: Biometrics = {
  sensor: async () => {
    if (!(await hasHardwareAsync())) {
      // once the citizen has refused it, an iPhone's sensor counts as missing, but its type is still told
      const isRefused = os.isIos && (await supportedAuthenticationTypesAsync()).length > 0;
      return { failure: isRefused ? "NotAllowed" : "NotSupported" };
    }
    if (os.isAndroid) {
      return sensorOfAndroid();
    }
    return (await isEnrolledAsync())
      ? { type: await sensorOfIphone() }
      : { failure: "NotEnrolled" };
  },
  permit: async prompt => {
    if (os.isIos && (await sensorOfIphone()) === "FACE_ID") {
      await askForFaceId(prompt);
    }
    // to replace it, an iPhone would ask for those who were permitted before
    await deleteItemAsync(PERMISSION);
    try {
      await setItemAsync(PERMISSION, "permitted", protection(prompt));
    } catch (error) {
      throw await readable(error);
    }
  },
  authenticate: async prompt => {
    let permission: string | null;
    try {
      permission = await getItemAsync(PERMISSION, protection(prompt));
    } catch (error) {
      throw await readable(error);
    }
    if (permission === null) {
      throw failure("PermissionLost", "Others are enrolled than those who were permitted");
    }
  },
  isScreenLockSet: async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE
};
