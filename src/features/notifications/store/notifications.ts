import { type Action, combineReducers, createReducer, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { applicationInitialized } from "@/app/store/applicationActions";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { installationReducer, type NotificationsInstallationState } from "./installation";
import {
  clearNotificationPendingMessage,
  notificationsInfoScreenConsent,
  type PendingMessage,
  setEngagementScreenShown,
  updateNotificationsPendingMessage,
  updateSystemNotificationsEnabled
} from "./notificationsActions";

/** Of this run only. */
export interface NotificationsEnvironmentState {
  readonly applicationInitialized: boolean;
  readonly onboardingInstructionsShown: boolean;
  readonly systemNotificationsEnabled: boolean;
}
export interface NotificationsUserBehaviourState {
  /** once on this installation */
  readonly engagementScreenShown: boolean;
}
export interface NotificationsState {
  readonly environment: NotificationsEnvironmentState;
  readonly installation: NotificationsInstallationState;
  readonly pendingMessage: PendingMessage | null;
  readonly userBehaviour: NotificationsUserBehaviourState;
}

const environmentInitialState: NotificationsEnvironmentState = {
  applicationInitialized: false,
  onboardingInstructionsShown: false,
  systemNotificationsEnabled: false
};

export const environmentReducer = createReducer(environmentInitialState, builder =>
  builder
    .addCase(applicationInitialized, state => {
      state.applicationInitialized = true;
    })
    .addCase(notificationsInfoScreenConsent, state => {
      state.onboardingInstructionsShown = true;
    })
    .addCase(updateSystemNotificationsEnabled, (state, { payload }) => {
      state.systemNotificationsEnabled = payload;
    })
);

export const pendingMessageReducer = (
  state: PendingMessage | null = null,
  action: Action
): PendingMessage | null => {
  if (updateNotificationsPendingMessage.match(action)) {
    return action.payload;
  }
  // another citizen must not open what was sent to the one before; the first citizen of an
  // installation may have tapped a notification to get here
  return clearNotificationPendingMessage.match(action) ||
    (differentProfileLoggedIn.match(action) && !action.payload.isNewInstall)
    ? null
    : state;
};

export const userBehaviourReducer = createReducer<NotificationsUserBehaviourState>(
  { engagementScreenShown: false },
  builder =>
    builder.addCase(setEngagementScreenShown, state => {
      state.engagementScreenShown = true;
    })
);

export const notificationsReducer = combineReducers({
  environment: environmentReducer,
  installation: installationReducer,
  pendingMessage: pendingMessageReducer,
  userBehaviour: userBehaviourReducer
});

export const notificationsPersistConfig: PersistConfig = {
  path: ["notifications"],
  key: "notifications",
  storage: keyValueStorage,
  whitelist: ["installation", "pendingMessage", "userBehaviour"]
};

export const areNotificationPermissionsEnabled = (state: GlobalState) =>
  state.notifications.environment.systemNotificationsEnabled;
export const pendingMessageStateSelector = (state: GlobalState) =>
  state.notifications.pendingMessage;
export const shouldShowEngagementScreenSelector = createSelector(
  (state: GlobalState) => state.notifications.environment,
  (state: GlobalState) => state.notifications.userBehaviour,
  (environment, { engagementScreenShown }) =>
    !environment.systemNotificationsEnabled &&
    !engagementScreenShown &&
    environment.applicationInitialized &&
    !environment.onboardingInstructionsShown
);
