import { ROUTES } from "@/app/store/routes";
import type { PlainScreen } from "@/navigation/service/screens";
import { getBometricState, isDevicePinSet } from "@/session/biometrics";

/** The question about biometrics that fits the phone as it stands; none where it could never recognise anybody. */
export const findBiometricScreen = async (): Promise<PlainScreen | undefined> => {
  const state = await getBometricState();
  if (state === "Available") {
    return ROUTES.ONBOARDING_FINGERPRINT;
  }
  if (!(await isDevicePinSet())) {
    return ROUTES.ONBOARDING_MISSING_DEVICE_PIN;
  }
  return state === "NotEnrolled" ? ROUTES.ONBOARDING_MISSING_DEVICE_BIOMETRIC : undefined;
};
