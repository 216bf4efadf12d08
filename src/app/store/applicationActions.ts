import { createAction } from "@reduxjs/toolkit";
import type { AppStateStatus } from "@/platform/types";

/** How a startup goes that is asked for while the app runs; nothing for an ordinary one. */
export interface StartApplicationInitialization {
  /** resumes a session whose token was just renewed */
  handleSessionExpiration?: boolean;
  /** false: the citizen has just unlocked and isn't asked again */
  showIdentificationModalAtStartup?: boolean;
  /** Nothing is left of what was loaded: workers and screens begin again, as at a launch. */
  isFromScratch?: boolean;
}

/** An action creator whose next action tells that a worker listens. */
export interface AwaitedAction {
  readonly type: string;
}

export const startApplicationInitialization = createAction<
  StartApplicationInitialization | undefined
>("START_APPLICATION_INITIALIZATION");

export const applicationInitialized = createAction<{
  actionsToWaitFor: ReadonlyArray<AwaitedAction>;
}>("APPLICATION_INITIALIZED_ACTION");

export const applicationChangeState = createAction<AppStateStatus>("APP_STATE_CHANGE_ACTION");
