/** The simulated sensor, and the prompt that waits for the gesture of a person, the panel or a test. */

import { activity, onReset, section } from "@/platform/simulated/phone";
import type { BiometricSensor, BiometricTexts } from "@/platform/types";

export interface BiometricState {
  readonly sensor: BiometricSensor | "none";
  readonly isEnrolled: boolean;
  /** to this app, by an iPhone's citizen */
  readonly isRefused?: boolean;
  /** another one with each finger or face that the phone gets to know */
  readonly enrolment?: number;
  readonly isScreenLockSet: boolean;
}

export const biometricState = section<BiometricState>("biometrics", {
  sensor: "BIOMETRICS",
  isEnrolled: true,
  isScreenLockSet: true
});

/** Somebody lets the phone know one more finger or face. */
export const enrol = () =>
  biometricState.update(({ enrolment = 0, ...state }) => ({
    ...state,
    isEnrolled: true,
    enrolment: enrolment + 1
  }));

const failures = {
  fail: { name: "AuthenticationFailed", message: "The citizen was not recognised" },
  cancel: { name: "UserCancel", message: "The citizen cancelled the prompt" },
  lock: { name: "DeviceLocked", message: "Too many attempts: the sensor is locked for a while" },
  lockForGood: {
    name: "DeviceLockedPermanent",
    message: "Too many attempts: the sensor is locked until the phone is unlocked"
  },
  interrupt: { name: "SystemCancel", message: "The system closed the prompt" }
};

export type BiometricGesture = "match" | keyof typeof failures;

/** what the phone shows over the app */
export const biometricPrompt = section<BiometricTexts | undefined>("biometricPrompt", undefined, {
  transient: true
});

export const biometricError = (name: string, message: string) =>
  Object.assign(new Error(message), { name });

let settle: { resolve: () => void; reject: (error: Error) => void } | undefined;

/** Answers the open prompt; false when there is none. */
export const answerBiometricPrompt = (gesture: BiometricGesture): boolean => {
  const waiting = settle;
  settle = undefined;
  biometricPrompt.set(undefined);
  if (gesture === "match") {
    waiting?.resolve();
  } else {
    const { name, message } = failures[gesture];
    waiting?.reject(biometricError(name, message));
  }
  return waiting !== undefined;
};

// the system takes it away from an app that leaves the screen
activity.subscribe(() => {
  if (activity.get().appState === "background") {
    answerBiometricPrompt("interrupt");
  }
});

export const openBiometricPrompt = (prompt: BiometricTexts): Promise<void> => {
  answerBiometricPrompt("interrupt");
  return new Promise((resolve, reject) => {
    settle = { resolve, reject };
    biometricPrompt.set(prompt);
  });
};

onReset(() => {
  answerBiometricPrompt("interrupt");
});
