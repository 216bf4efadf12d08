import { createAction } from "@reduxjs/toolkit";

export const cieLoginEnableUat = createAction("CIE_LOGIN_ENABLE_UAT");
export const cieLoginDisableUat = createAction("CIE_LOGIN_DISABLE_UAT");
export const cieIDFeatureSetEnabled = createAction<{ readonly isCieIDFeatureEnabled: boolean }>(
  "PREFERENCES_CIE_ID_FEATURE_SET_ENABLED"
);
