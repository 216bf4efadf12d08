import { biometrics } from "@/platform/biometrics";
import {
  answerBiometricPrompt,
  type BiometricGesture,
  biometricPrompt,
  biometricState
} from "@/platform/simulated/biometricPrompt";
import { resetPhone } from "@/platform/simulated/phone";
import {
  biometricAuthenticationRequest,
  getBiometricsType,
  getBometricState,
  isBiometricsValidType,
  isDevicePinSet,
  mayUserActivateBiometric
} from "./biometrics";

beforeEach(resetPhone);
afterEach(() => {
  jest.restoreAllMocks();
});

const prompted = async (gesture: BiometricGesture) => {
  while (!biometricPrompt.get()) {
    await new Promise(setImmediate);
  }
  answerBiometricPrompt(gesture);
};

it.each([
  ["none", true, "UNAVAILABLE", "NotSupported"],
  ["FACE_ID", false, "UNAVAILABLE", "NotEnrolled"],
  ["TOUCH_ID", true, "TOUCH_ID", "Available"]
] as const)("a sensor %s (enrolled: %s) is %s, %s", async (sensor, isEnrolled, type, state) => {
  biometricState.update(all => ({ ...all, sensor, isEnrolled }));
  expect(await getBiometricsType()).toBe(type);
  expect(isBiometricsValidType(type)).toBe(state === "Available");
  expect(await getBometricState()).toBe(state);
});

it("a phone that can't tell has neither sensor nor screen lock", async () => {
  jest.spyOn(biometrics, "sensor").mockRejectedValue(new Error("no answer"));
  jest.spyOn(biometrics, "isScreenLockSet").mockRejectedValue(new Error("no answer"));
  expect(await getBiometricsType()).toBe("UNAVAILABLE");
  expect(await getBometricState()).toBe("NotSupported");
  expect(await isDevicePinSet()).toBe(false);
});

it("an unlock calls back once, even when the caller fails", async () => {
  await Promise.all([mayUserActivateBiometric(), prompted("match")]);
  const onError = jest.fn();
  const unlock = biometricAuthenticationRequest(() => {
    throw new Error("the caller's own");
  }, onError);
  await Promise.all([expect(unlock).rejects.toThrow("the caller's own"), prompted("match")]);
  expect(onError).not.toHaveBeenCalled();

  const onSuccess = jest.fn();
  await Promise.all([biometricAuthenticationRequest(onSuccess, onError), prompted("lock")]);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ name: "DeviceLocked" }));
});

it("who refuses Face ID, or may not use it, has it off", async () => {
  biometricState.update(state => ({ ...state, sensor: "FACE_ID" }));
  const answers = await Promise.allSettled([mayUserActivateBiometric(), prompted("cancel")]);
  expect(answers[0]).toMatchObject({ reason: "AUTH_FAILED" });

  jest
    .spyOn(biometrics, "permit")
    .mockRejectedValue(Object.assign(new Error(), { name: "FingerprintScannerNotAvailable" }));
  await expect(mayUserActivateBiometric()).rejects.toBe("PERMISSION_DENIED");
});
