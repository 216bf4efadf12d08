import type { GlobalState } from "@/app/root/state";
import { getAppVersion } from "@/core/versions";
import { biometrics } from "@/platform/biometrics";
import { colorScheme } from "@/platform/colorScheme";
import { device } from "@/platform/device";
import { getBiometricsType } from "@/session/biometrics";
import { isScreenReaderEnabled } from "@/ui/accessibility";
import { mixpanel } from "./client";
import { commonProperties, type PropertyOverride, withOverrides } from "./propertyValues";

/** Describes phone and settings to the analytics service, which adds them to every later event. */
export const updateMixpanelSuperProperties = async (
  state: GlobalState,
  ...overrides: ReadonlyArray<PropertyOverride>
): Promise<void> => {
  if (!mixpanel) {
    return;
  }
  const properties = {
    isScreenReaderEnabled: await isScreenReaderEnabled(),
    fontScale: device.fontScale(),
    appReadableVersion: getAppVersion(),
    colorScheme: colorScheme.current(),
    biometricTechnology: await getBiometricsType(),
    isScreenLockSet: await biometrics.isScreenLockSet().catch(() => false),
    ...(await commonProperties(state))
  };
  // the citizen may have refused while the phone answered
  mixpanel?.registerSuperProperties(withOverrides(properties, overrides));
};
