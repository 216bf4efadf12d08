import { StackActions } from "@react-navigation/native";
import { call, select, take } from "typed-redux-saga";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import { updateMixpanelSuperProperties } from "@/analytics/superProperties";
import type { InitializedProfile } from "@/api/backend/profile";
import type { GlobalState } from "@/app/root/state";
import { ROUTES } from "@/app/store/routes";
import {
  trackNotificationsOptInPreviewStatus,
  trackNotificationsOptInReminderStatus
} from "@/features/notifications/analytics";
import { requestNotificationPermissions } from "@/features/notifications/permissions";
import {
  checkAndUpdateNotificationPermissionsIfNeeded,
  updateNotificationPermissionsIfNeeded
} from "@/features/notifications/saga/permissions";
import { notificationsInfoScreenConsent } from "@/features/notifications/store/notificationsActions";
import { isProfileFirstOnBoarding } from "@/features/profile/store/profile";
import { profileUpsert } from "@/features/profile/store/profileActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { popToTop, showOnboardingScreen } from "./navigation";

function* askForPreferences(profile: InitializedProfile) {
  yield* call(showOnboardingScreen, {
    screen: ROUTES.ONBOARDING_NOTIFICATIONS_PREFERENCES,
    params: { isFirstOnboarding: isProfileFirstOnBoarding(profile) }
  });
  while (true) {
    const { payload } = yield* take(profileUpsert.success);
    const { reminder_status, push_notifications_content_type } = payload.newValue;
    if (reminder_status && push_notifications_content_type) {
      trackNotificationsOptInPreviewStatus(push_notifications_content_type);
      trackNotificationsOptInReminderStatus(reminder_status);
      return;
    }
  }
}

/** The citizen has chosen how to be notified, and the system lets the app do so or was asked. */
export function* profileAndSystemNotificationsPermissions(profile: InitializedProfile) {
  const arePreferencesMissing =
    !profile.reminder_status || !profile.push_notifications_content_type;
  if (arePreferencesMissing) {
    yield* call(askForPreferences, profile);
  }
  if (!(yield* call(checkAndUpdateNotificationPermissionsIfNeeded))) {
    const isGranted = yield* call(requestNotificationPermissions);
    yield* call(updateNotificationPermissionsIfNeeded, isGranted);
    if (!isGranted && arePreferencesMissing) {
      yield* call(showOnboardingScreen, {
        screen: ROUTES.ONBOARDING_NOTIFICATIONS_INFO_SCREEN_CONSENT
      });
      yield* take(notificationsInfoScreenConsent);
      yield* call(NavigationService.dispatchNavigationAction, StackActions.pop());
    }
  }
  const state = yield* select((global: GlobalState) => global);
  yield* call(updateMixpanelSuperProperties, state);
  yield* call(updateMixpanelProfileProperties, state);
  if (arePreferencesMissing) {
    yield* call(popToTop);
  }
}
