/** What the phone's sensor can do, and its prompts. */
import { isDebugBiometricIdentificationEnabled } from "@/app/config";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { biometrics } from "@/platform/biometrics";
import type { BiometricSensor } from "@/platform/types";
import { trackBiometricError } from "./analytics";

export type BiometricsType = BiometricSensor | "UNKNOWN" | "UNAVAILABLE";
export type BiometricState = "Available" | "NotEnrolled" | "NotSupported";

export const isBiometricsValidType = (type: BiometricsType): type is BiometricSensor =>
  type !== "UNKNOWN" && type !== "UNAVAILABLE";

export const getBiometricsType = async (): Promise<BiometricsType> => {
  const sensor = await biometrics
    .sensor()
    .catch((error: Error) => ({ failure: error.message || "unknown" }));
  if ("type" in sensor) {
    return sensor.type;
  }
  trackBiometricError(sensor.failure);
  return "UNAVAILABLE";
};

/** The citizen has refused it to the app, and only the phone's settings change that. */
export const isBiometricsRefused = async (): Promise<boolean> => {
  const sensor = await biometrics.sensor().catch(() => undefined);
  return sensor !== undefined && "failure" in sensor && sensor.failure === "NotAllowed";
};

export const getBometricState = async (): Promise<BiometricState> => {
  const sensor = await biometrics
    .sensor()
    .catch((): { failure: BiometricState } => ({ failure: "NotSupported" }));
  return "type" in sensor
    ? "Available"
    : sensor.failure === "NotEnrolled"
      ? "NotEnrolled"
      : "NotSupported";
};

export const isDevicePinSet = (): Promise<boolean> =>
  biometrics.isScreenLockSet().catch(() => false);

const promptTexts = () => ({
  title: I18n.t("identification.biometric.popup.title"),
  description: I18n.t("identification.biometric.popup.sensorDescription"),
  cancelLabel: I18n.t("global.buttons.cancel")
});

/** The phone has got to know other fingers or faces since the citizen let theirs in, or never heard of it. */
export const isPermissionLost = ({ name }: Error) => name === "PermissionLost";

/** Unlocks by biometrics, or confirms what `purpose` names; calls exactly one of the two. */
export const biometricAuthenticationRequest = async (
  onSuccess: () => void,
  onError: (error: Error) => void,
  purpose?: string
): Promise<void> => {
  const texts =
    purpose === undefined
      ? promptTexts()
      : { title: purpose, cancelLabel: I18n.t("global.buttons.cancel") };
  const failure = await biometrics.authenticate(texts).then(
    () => undefined,
    (error: Error) => error
  );
  if (!failure) {
    onSuccess();
    return;
  }
  trackBiometricError(failure.message || failure.name);
  if (isDebugBiometricIdentificationEnabled) {
    alert.show(I18n.t("identification.biometric.title"), `KO: ${failure.name}`);
  }
  onError(failure);
};

/**
 * Lets the fingers or faces that the phone knows now unlock the app. Call it only after the unlock code: some may be
 * other people's.
 */
export const mayUserActivateBiometric = async (): Promise<"ACTIVATED"> => {
  await biometrics.permit(promptTexts()).catch((error: Error) => {
    throw error.name === "FingerprintScannerNotAvailable" ? "PERMISSION_DENIED" : "AUTH_FAILED";
  });
  return "ACTIVATED";
};
