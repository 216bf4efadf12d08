/** The unlocking in progress, and how many wrong codes came before it. */
import { type Action, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { appCurrentStateSelector } from "@/app/store/appState";
import { DateISO8601Transform, keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { createPinSuccess } from "@/features/onboarding/store/onboardingActions";
import { isSessionOver } from "./authenticationActions";
import {
  type IdentificationStart,
  identificationCancel,
  identificationFailure,
  identificationForceLogout,
  identificationHideLockModal,
  identificationPinDue,
  identificationPinReset,
  identificationRequest,
  identificationReset,
  identificationStart,
  identificationSuccess
} from "./identificationActions";

/** wrong codes that end the session, and how many of them cost no wait */
export const maxAttempts = 8;
export const freeAttempts = 4;
/** seconds that each further wrong code adds to the wait */
export const deltaTimespanBetweenAttempts = 30;
const MAX_TIMESPAN = 90;
const LOCKED_ATTEMPTS = 3;

export type IdentificationResult = "cancel" | "pinreset" | "failure" | "success";

export interface IdentificationFailData {
  readonly nextLegalAttempt: Date;
  readonly remainingAttempts: number;
  /** seconds */
  readonly timespanBetweenAttempts: number;
  readonly showLockModal: boolean;
}

export type IdentificationProgress =
  | { readonly kind: "unidentified" }
  | ({ readonly kind: "started" } & IdentificationStart)
  | { readonly kind: "identified"; readonly isBiometric: boolean };

export interface IdentificationState {
  readonly progress: IdentificationProgress;
  /** From the moment it is asked for: the stored code is read before the prompt shows. */
  readonly isUnlockDue: boolean;
  readonly fail?: IdentificationFailData;
  /** The code was given up, but the phone may still hold it. Ends with a new code, or once the citizen gets in. */
  readonly isPinGivenUp?: boolean;
  /** Who has logged in has yet to choose a code. */
  readonly isPinDue?: boolean;
}

export const identificationInitialState: IdentificationState = {
  progress: { kind: "unidentified" },
  isUnlockDue: false,
  fail: undefined
};

const nextErrorData = (
  earlier: IdentificationFailData | undefined,
  now: number
): IdentificationFailData => {
  const remainingAttempts = Math.max(1, (earlier?.remainingAttempts ?? maxAttempts) - 1);
  const timespanBetweenAttempts =
    maxAttempts - remainingAttempts > freeAttempts
      ? Math.min(
          MAX_TIMESPAN,
          (earlier?.timespanBetweenAttempts ?? 0) + deltaTimespanBetweenAttempts
        )
      : 0;
  return {
    nextLegalAttempt: new Date(now + timespanBetweenAttempts * 1000),
    remainingAttempts,
    timespanBetweenAttempts,
    showLockModal: remainingAttempts <= LOCKED_ATTEMPTS
  };
};

const isCovered = ({ isUnlockDue, progress }: IdentificationState) =>
  isUnlockDue || progress.kind === "started";

export const identificationReducer = (
  state: IdentificationState = identificationInitialState,
  action: Action
): IdentificationState => {
  if (identificationRequest.match(action)) {
    return action.payload.isValidatingTask ? state : { ...state, isUnlockDue: true };
  }
  if (identificationStart.match(action)) {
    return {
      ...state,
      progress: { kind: "started", ...action.payload },
      isUnlockDue: !action.payload.isValidatingTask
    };
  }
  if (identificationCancel.match(action)) {
    return { ...state, progress: { kind: "unidentified" } };
  }
  if (identificationSuccess.match(action)) {
    return { progress: { kind: "identified", ...action.payload }, isUnlockDue: false };
  }
  if (createPinSuccess.match(action) && !isCovered(state)) {
    // who has just chosen the code needn't give it, until they leave the app
    return { progress: { kind: "identified", isBiometric: false }, isUnlockDue: false };
  }
  if (identificationPinReset.match(action) || identificationForceLogout.match(action)) {
    return { ...state, isPinGivenUp: true };
  }
  if (identificationPinDue.match(action)) {
    return { ...state, isPinDue: true };
  }
  if (identificationReset.match(action)) {
    const { isPinGivenUp, isPinDue } = state;
    return { ...identificationInitialState, isPinGivenUp, isPinDue };
  }
  if (isSessionOver(action)) {
    // nothing is left to unlock; the count of wrong codes stays with the code
    return state.progress.kind === "unidentified" && !state.isUnlockDue
      ? state
      : { ...state, progress: { kind: "unidentified" }, isUnlockDue: false };
  }
  if (identificationFailure.match(action)) {
    return { ...state, fail: nextErrorData(state.fail, action.meta.at) };
  }
  return identificationHideLockModal.match(action) && state.fail
    ? { ...state, fail: { ...state.fail, showLockModal: false } }
    : state;
};

/** The lock of an earlier run goes on for what is left of its time. */
export const fillShowLockModal = (fail: IdentificationFailData): IdentificationFailData => ({
  ...fail,
  showLockModal:
    fail.remainingAttempts <= LOCKED_ATTEMPTS &&
    Date.now() - fail.nextLegalAttempt.getTime() < fail.timespanBetweenAttempts * 1000
});

/**
 * Where a countdown begins; count on from there, not from the clock. Never longer than the wait itself: a
 * clock that was set back doesn't lock the citizen out.
 */
export const remainingLockMs = (fail: IdentificationFailData, now: number): number =>
  Math.min(Math.max(0, fail.nextLegalAttempt.getTime() - now), fail.timespanBetweenAttempts * 1000);

export const IDENTIFICATION_STATE_MIGRATION_VERSION = 0;

/** Written at once: killing the app must not give the tries back. */
export const identificationPersistConfig: PersistConfig = {
  path: ["identification"],
  key: "identification",
  storage: keyValueStorage,
  version: IDENTIFICATION_STATE_MIGRATION_VERSION,
  blacklist: ["progress", "isUnlockDue"],
  transforms: [DateISO8601Transform],
  urgent: true,
  migrations: {
    0: stored =>
      stored.fail
        ? { ...stored, fail: fillShowLockModal(stored.fail as IdentificationFailData) }
        : {}
  }
};

export const progressSelector = (state: GlobalState) => state.identification.progress;
export const isUnlockDueSelector = (state: GlobalState) => state.identification.isUnlockDue;
/** What has arrived from outside waits for this: its screen would lie over steps that aren't done. */
export const isUnlockedSelector = (state: GlobalState) =>
  isStartupLoaded(state) === StartupStatusEnum.AUTHENTICATED && !isUnlockDueSelector(state);
/** The same, in front: who comes back may have to unlock first, which shows once the app is active. */
export const isCitizenInSelector = (state: GlobalState) =>
  isUnlockedSelector(state) && appCurrentStateSelector(state) === "active";
/** Whether the citizen sees the app, wherever they are in it. */
export const isCitizenHereSelector = (state: GlobalState) =>
  appCurrentStateSelector(state) === "active" && !isCoveredSelector(state);
/** The prompt that is open authorises something, rather than unlocking the app. */
export const isConfirmingSelector = ({ identification: { progress } }: GlobalState) =>
  progress.kind === "started" && progress.isValidatingTask;
/** Nothing below the prompt is in reach: from the moment in which an unlock is due, before the prompt shows. */
export const isCoveredSelector = ({ identification }: GlobalState) => isCovered(identification);
export const isPinGivenUpSelector = ({ identification }: GlobalState) =>
  identification.isPinGivenUp === true;
export const isPinDueSelector = ({ identification }: GlobalState) =>
  identification.isPinDue === true;
export const identificationFailSelector = createSelector(
  (state: GlobalState) => state.identification.fail,
  O.fromNullable
);
