import type { Action } from "@reduxjs/toolkit";
import {
  UserDataProcessingStatusEnum as Status,
  type UserDataProcessing,
  type UserDataProcessingChoice
} from "@/api/backend/userData";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { clearCache } from "./profileActions";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  resetDeleteUserDataProcessing,
  resetUserDataProcessingRequest,
  upsertUserDataProcessing
} from "./userDataProcessingActions";

/** A held value that is absent: the backend has no request of this kind. */
type Entry = pot.Pot<UserDataProcessing | undefined, Error>;
export type UserDataProcessingState = Readonly<Record<UserDataProcessingChoice, Entry>>;

const initialState: UserDataProcessingState = { DOWNLOAD: pot.none, DELETE: pot.none };

export const userDataProcessingReducer = (
  state: UserDataProcessingState = initialState,
  action: Action
): UserDataProcessingState => {
  const set = (choice: UserDataProcessingChoice, entry: Entry) => ({ ...state, [choice]: entry });
  const heldIn = (choice: UserDataProcessingChoice) => pot.toUndefined(state[choice]);
  if (loadUserDataProcessing.request.match(action)) {
    return set(action.payload, pot.toLoading(state[action.payload]));
  }
  if (loadUserDataProcessing.success.match(action)) {
    return set(action.payload.choice, pot.some(action.payload.value));
  }
  if (
    upsertUserDataProcessing.request.match(action) ||
    deleteUserDataProcessing.request.match(action)
  ) {
    return set(action.payload, pot.toUpdating(state[action.payload], heldIn(action.payload)));
  }
  if (upsertUserDataProcessing.success.match(action)) {
    return set(action.payload.choice, pot.some(action.payload));
  }
  if (deleteUserDataProcessing.success.match(action)) {
    const { choice } = action.payload;
    const held = heldIn(choice);
    return set(choice, pot.some(held && { ...held, status: Status.ABORTED }));
  }
  if (
    loadUserDataProcessing.failure.match(action) ||
    upsertUserDataProcessing.failure.match(action) ||
    deleteUserDataProcessing.failure.match(action)
  ) {
    const { choice, error } = action.payload;
    return set(choice, pot.toError(state[choice], error));
  }
  if (resetUserDataProcessingRequest.match(action)) {
    return set(action.payload, pot.none);
  }
  if (resetDeleteUserDataProcessing.match(action)) {
    return set("DELETE", pot.some(heldIn("DELETE")));
  }
  return clearCache.match(action) ? initialState : state;
};

export const isUnderWay = ({ status }: UserDataProcessing) =>
  status === Status.PENDING || status === Status.WIP;
/** A failed one counts: the backend still has to deal with it. */
export const isOpen = ({ status }: UserDataProcessing) =>
  status !== Status.CLOSED && status !== Status.ABORTED;
/** As far as is known: also after a failure. */
export const isRequestOpen = (entry: Entry) => {
  const held = pot.toUndefined(entry);
  return held !== undefined && isOpen(held);
};

export const userDataProcessingSelector = (state: GlobalState) => state.userDataProcessing;
export const isUserDataProcessingDeleteLoadingSelector = (state: GlobalState) =>
  pot.isLoadingOrUpdating(state.userDataProcessing.DELETE);
export const isUserDataProcessingDeleteErrorSelector = (state: GlobalState) =>
  pot.isError(state.userDataProcessing.DELETE);
