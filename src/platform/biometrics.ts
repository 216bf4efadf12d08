import {
  answerBiometricPrompt,
  biometricError,
  biometricState,
  openBiometricPrompt
} from "@/platform/simulated/biometricPrompt";
import type { Biometrics } from "@/platform/types";

export const biometrics: Biometrics = {
  sensor: async () => {
    const { sensor, isEnrolled } = biometricState.get();
    if (sensor === "none") {
      return { failure: "NotSupported" };
    }
    return isEnrolled ? { type: sensor } : { failure: "NotEnrolled" };
  },
  authenticate: async prompt => {
    const { sensor, isEnrolled } = biometricState.get();
    if (sensor === "none") {
      throw biometricError("FingerprintScannerNotAvailable", "The phone has no sensor to use");
    }
    if (!isEnrolled) {
      throw biometricError("FingerprintScannerNotEnrolled", "Nobody is enrolled");
    }
    await openBiometricPrompt(prompt);
  },
  release: () => {
    answerBiometricPrompt("interrupt");
  },
  isScreenLockSet: async () => biometricState.get().isScreenLockSet
};
