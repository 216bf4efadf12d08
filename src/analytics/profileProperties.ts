import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { getPaymentsAnalyticsConfiguration } from "@/features/payments/store/methods";
import { tosVersionSelector } from "@/features/profile/store/profile";
import { getBiometricsType } from "@/session/biometrics";
import { idpSelector } from "@/session/store/authentication";
import { mixpanel } from "./client";
import {
  commonProperties,
  mixpanelOptInHandler,
  type PropertyOverride,
  withOverrides
} from "./propertyValues";

/** Describes the citizen's choices on the profile that the analytics service keeps of them. */
export const updateMixpanelProfileProperties = async (
  state: GlobalState,
  ...overrides: ReadonlyArray<PropertyOverride>
): Promise<void> => {
  if (!mixpanel) {
    return;
  }
  const properties = {
    LOGIN_METHOD: O.toUndefined(idpSelector(state))?.name ?? "not set",
    TOS_ACCEPTED_VERSION: tosVersionSelector(state) || "not set",
    BIOMETRIC_TECHNOLOGY: await getBiometricsType(),
    TRACKING: mixpanelOptInHandler(state),
    ...(await commonProperties(state)),
    SAVED_PAYMENT_METHOD: getPaymentsAnalyticsConfiguration(state).savedPaymentMethods
  };
  // the citizen may have refused while the phone answered
  mixpanel?.setProfileProperties(withOverrides(properties, overrides));
};
