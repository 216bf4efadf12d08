import { createAction } from "@reduxjs/toolkit";
import type { DeviceCalendar } from "@/platform/types";

export const preferenceFingerprintIsEnabledSaveSuccess = createAction<{
  readonly isFingerprintEnabled: boolean;
}>("PREFERENCES_FINGERPRINT_SAVE_SUCCESS");
export const preferredCalendarSaveSuccess = createAction<{
  readonly preferredCalendar: DeviceCalendar;
}>("PREFERENCES_CALENDAR_SAVE_SUCCESS");
export const preferredCalendarRemoveSuccess = createAction("PREFERENCES_CALENDAR_REMOVE_SUCCESS");
export const preferredLanguageSaveSuccess = createAction<{ readonly preferredLanguage: string }>(
  "PREFERENCES_LANGUAGE_SAVE_SUCCESS"
);
export const serviceAlertDisplayedOnceSuccess = createAction<{
  readonly wasServiceAlertDisplayedOnce: boolean;
}>("SERVICE_ALERT_DISPLAYED_ONCE_SUCCESS");
export const preferencesTallixTestEnvironmentSetEnabled = createAction<{
  readonly isTallixTestEnabled: boolean;
}>("PREFERENCES_TALLIX_TEST_ENVIRONMENT_SET_ENABLED");
export const customEmailChannelSetEnabled = createAction<boolean>(
  "CUSTOM_EMAIL_CHANNEL_SET_ENABLED"
);
export const preferencesKorvelTestEnvironmentSetEnabled = createAction<{
  readonly isKorvelTestEnabled: boolean;
}>("PREFERENCES_KORVEL_TEST_ENVIRONMENT_SET_ENABLED");
export const preferencesVarekTestSetEnabled = createAction<{
  readonly isVarekTestEnabled: boolean;
}>("PREFERENCES_VAREK_TEST_SET_ENABLED");
export const preferencesDesignSystemSetEnabled = createAction<{
  readonly isDesignSystemEnabled: boolean;
}>("PREFERENCES_DESIGN_SYSTEM_SET_ENABLED");
