/** Keeps the app's record of the system's notification permission in step with the system. */
import { call, put, select } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { applicationChangeState } from "@/app/store/applicationActions";
import { trackNotificationPermissionsStatus } from "@/features/notifications/analytics";
import { checkNotificationPermissions } from "@/features/notifications/permissions";
import { areNotificationPermissionsEnabled } from "@/features/notifications/store/notifications";
import { updateSystemNotificationsEnabled } from "@/features/notifications/store/notificationsActions";

export function* updateNotificationPermissionsIfNeeded(isEnabled: boolean, skipTracking = false) {
  if ((yield* select(areNotificationPermissionsEnabled)) === isEnabled) {
    return;
  }
  if (!skipTracking) {
    trackNotificationPermissionsStatus(isEnabled);
  }
  yield* put(updateSystemNotificationsEnabled(isEnabled));
}

export function* checkAndUpdateNotificationPermissionsIfNeeded(skipTracking = false) {
  const isEnabled = yield* call(checkNotificationPermissions);
  yield* call(updateNotificationPermissionsIfNeeded, isEnabled, skipTracking);
  return isEnabled;
}

export function* checkNotificationPermissionsOnAppForegroundState({
  payload
}: ReturnType<typeof applicationChangeState>) {
  if (payload === "active") {
    yield* call(checkAndUpdateNotificationPermissionsIfNeeded);
  }
}

export function* notificationPermissionsListener() {
  yield* call(checkAndUpdateNotificationPermissionsIfNeeded, true);
  yield* takeLatest(applicationChangeState, checkNotificationPermissionsOnAppForegroundState);
}
