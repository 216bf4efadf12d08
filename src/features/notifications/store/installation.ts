/** Under which name and token the backend reaches this phone. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { clearCache } from "@/features/profile/store/profileActions";
import { random } from "@/platform/random";
import {
  leftSessionEnded,
  logoutRequest,
  sessionExpired,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { newPushNotificationsToken, pushNotificationsTokenUploaded } from "./installationActions";

export interface NotificationsInstallationState {
  readonly id: string;
  readonly token?: string;
  /** what the backend holds for the session in force */
  readonly registeredToken?: string;
}

export const generateInstallationId = () => `001${random.uuid().replaceAll("-", "")}`;

export const getInitialState = (): NotificationsInstallationState => ({
  id: generateInstallationId()
});

const endsRegistration = [
  sessionExpired,
  sessionInvalid,
  logoutRequest,
  clearCache,
  // a late logout may take the phone off the list on which a new login has put it
  leftSessionEnded
];

export const installationReducer = (
  state: NotificationsInstallationState = getInitialState(),
  action: Action
): NotificationsInstallationState => {
  if (newPushNotificationsToken.match(action)) {
    return { ...state, token: action.payload };
  }
  if (pushNotificationsTokenUploaded.match(action)) {
    return { ...state, registeredToken: action.payload };
  }
  return state.registeredToken !== undefined && endsRegistration.some(({ match }) => match(action))
    ? { ...state, registeredToken: undefined }
    : state;
};

export const notificationsInstallationSelector = (state: GlobalState) =>
  state.notifications.installation;
