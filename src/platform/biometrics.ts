import {
  biometricError,
  biometricState,
  openBiometricPrompt
} from "@/platform/simulated/biometricPrompt";
import { section } from "@/platform/simulated/phone";
import type { Biometrics } from "@/platform/types";

/** who was enrolled when they were permitted */
const permission = section<{ readonly enrolment: number } | null>("biometricPermission", null);

const openSensor = () => {
  const { sensor, isEnrolled, enrolment = 0 } = biometricState.get();
  if (sensor === "none") {
    throw biometricError("FingerprintScannerNotAvailable", "The phone has no sensor to use");
  }
  return { sensor, isEnrolled, enrolment };
};

export const biometrics: Biometrics = {
  sensor: async () => {
    const { sensor, isEnrolled, isRefused = false } = biometricState.get();
    if (sensor === "none") {
      return { failure: "NotSupported" };
    }
    if (isRefused) {
      return { failure: "NotAllowed" };
    }
    return isEnrolled ? { type: sensor } : { failure: "NotEnrolled" };
  },
  permit: async prompt => {
    const { sensor, isEnrolled, enrolment } = openSensor();
    if (!isEnrolled) {
      throw biometricError("FingerprintScannerNotEnrolled", "Nobody is enrolled");
    }
    if (sensor !== "TOUCH_ID") {
      await openBiometricPrompt(prompt);
    }
    permission.set({ enrolment });
  },
  authenticate: async prompt => {
    const { isEnrolled, enrolment } = openSensor();
    if (!isEnrolled || permission.get()?.enrolment !== enrolment) {
      throw biometricError(
        "PermissionLost",
        "The phone knows others than those who were permitted"
      );
    }
    await openBiometricPrompt(prompt);
  },
  isScreenLockSet: async () => biometricState.get().isScreenLockSet
};
