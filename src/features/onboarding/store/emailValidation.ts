/** What the screens share that wait for the citizen to confirm an e-mail address. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never, withLoaded } from "@/app/store/loaded";
import * as pot from "@/core/pot";
import {
  acknowledgeOnEmailValidation,
  emailValidationPollingStart,
  emailValidationPollingStop,
  setEmailCheckAtStartupFailure,
  startEmailValidation
} from "@/features/profile/store/profileActions";

export interface EmailValidationState {
  /** asks the backend to mail the confirmation message */
  readonly sendEmailValidationRequest: pot.Pot<void, Error>;
  readonly acknowledgeOnEmailValidated?: boolean;
  /** True while the start asks about the address, false once that is settled. */
  readonly emailCheckAtStartupFailed?: boolean;
  /** the profile is reloaded every few seconds */
  readonly isEmailValidationPollingRunning: boolean;
}

const initialState: EmailValidationState = {
  sendEmailValidationRequest: pot.none,
  isEmailValidationPollingRunning: false
};

const checksReducer = (
  state: EmailValidationState = initialState,
  action: Action
): EmailValidationState => {
  if (acknowledgeOnEmailValidation.match(action)) {
    return { ...state, acknowledgeOnEmailValidated: action.payload };
  }
  if (setEmailCheckAtStartupFailure.match(action)) {
    return { ...state, emailCheckAtStartupFailed: action.payload };
  }
  if (emailValidationPollingStart.match(action)) {
    return { ...state, isEmailValidationPollingRunning: true };
  }
  return emailValidationPollingStop.match(action)
    ? { ...state, isEmailValidationPollingRunning: false }
    : state;
};

export const emailValidationReducer = withLoaded(checksReducer, {
  sendEmailValidationRequest: loadedBy(startEmailValidation, { isKept: never })
});

export const emailValidationSelector = (state: GlobalState) => state.emailValidation;
export const isEmailCheckDoneSelector = (state: GlobalState) =>
  emailValidationSelector(state).emailCheckAtStartupFailed === false;
