/*
 * Keeps, for each kind of request a citizen can make about their data, a pot with the last known
 * request and the state of its loading or updating. The load, upsert and delete actions each
 * change the one entry that their payload names, and the selectors and predicates read from it. A
 * withdrawal is also remembered beside the entries, because a later load may still report the
 * withdrawn request as pending. A login or a cleared cache starts everything over.
 */
import type { Action } from "@reduxjs/toolkit";
import {
  UserDataProcessingStatusEnum as Status,
  type UserDataProcessing,
  type UserDataProcessingChoice
} from "@/api/backend/userData";
import type { GlobalState } from "@/app/root/state";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import * as pot from "@/core/pot";
import { loginSuccess } from "@/session/store/authenticationActions";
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
export interface UserDataProcessingState extends Readonly<Record<UserDataProcessingChoice, Entry>> {
  /** by the citizen, since the login or the app's start, who hasn't asked for it again */
  readonly withdrawn?: UserDataProcessingChoice;
  /** Since the login the backend has told whether the account is about to be removed. */
  readonly isRemovalRead?: boolean;
}

const initialState: UserDataProcessingState = { DOWNLOAD: pot.none, DELETE: pot.none };

export const userDataProcessingReducer = (
  state: UserDataProcessingState = initialState,
  action: Action
): UserDataProcessingState => {
  // Replaces one entry and keeps the rest of the state, `withdrawn` and `isRemovalRead` included.
  const set = (choice: UserDataProcessingChoice, entry: Entry) => ({ ...state, [choice]: entry });
  const heldIn = (choice: UserDataProcessingChoice) => pot.toUndefined(state[choice]);
  if (loadUserDataProcessing.request.match(action)) {
    return set(action.payload, pot.toLoading(state[action.payload]));
  }
  if (loadUserDataProcessing.success.match(action)) {
    const { choice, value } = action.payload;
    // not all of the backend knows of a withdrawal at once
    const isFormer = choice === state.withdrawn && value?.status === Status.PENDING;
    // An outdated answer leaves the held value in place: with DELETE withdrawn and held as
    // ABORTED, a load that brings PENDING keeps ABORTED, while another status or no value replaces
    // it. `isRemovalRead` is set by the first successful load of DELETE, and loads of DOWNLOAD
    // leave it as it was.
    return {
      ...set(choice, pot.some(isFormer ? heldIn(choice) : value)),
      isRemovalRead: state.isRemovalRead || choice === "DELETE"
    };
  }
  if (
    upsertUserDataProcessing.request.match(action) ||
    deleteUserDataProcessing.request.match(action)
  ) {
    const choice = action.payload;
    // Forgets the withdrawal when the same kind is asked for again; otherwise the PENDING of the
    // new request would be taken for the old one and dropped. A withdrawal passes here too, and
    // its success sets `withdrawn` again.
    return {
      ...set(choice, pot.toUpdating(state[choice], heldIn(choice))),
      withdrawn: choice === state.withdrawn ? undefined : state.withdrawn
    };
  }
  if (upsertUserDataProcessing.success.match(action)) {
    return set(action.payload.choice, pot.some(action.payload));
  }
  if (deleteUserDataProcessing.success.match(action)) {
    const { choice } = action.payload;
    const held = heldIn(choice);
    // The success names only the kind, so the held request is marked ABORTED here instead of being
    // read from the answer. If none was held, the value stays absent.
    return {
      ...set(choice, pot.some(held && { ...held, status: Status.ABORTED })),
      withdrawn: choice
    };
  }
  if (
    loadUserDataProcessing.failure.match(action) ||
    upsertUserDataProcessing.failure.match(action) ||
    deleteUserDataProcessing.failure.match(action)
  ) {
    const { choice, error } = action.payload;
    // Built on the current entry, so that the last known request can still be read beside the
    // error.
    return set(choice, pot.toError(state[choice], error));
  }
  if (resetUserDataProcessingRequest.match(action)) {
    return set(action.payload, pot.none);
  }
  if (resetDeleteUserDataProcessing.match(action)) {
    // Ends an error or a running update but keeps the last known request, unlike the reset above,
    // which forgets it.
    return set("DELETE", pot.some(heldIn("DELETE")));
  }
  return clearCache.match(action) || loginSuccess.match(action) ? initialState : state;
};

/**
 * The requests themselves and `withdrawn` are not stored, so after a start they are unknown until
 * loaded again.
 */
export const userDataProcessingPersistConfig: PersistConfig = {
  path: ["userDataProcessing"],
  key: "userDataProcessing",
  storage: keyValueStorage,
  whitelist: ["isRemovalRead"]
};

export const isUnderWay = ({ status }: UserDataProcessing) =>
  status === Status.PENDING || status === Status.WIP;
/** A failed one counts: the backend still has to deal with it. */
export const isOpen = ({ status }: UserDataProcessing) =>
  status !== Status.CLOSED && status !== Status.ABORTED;
/** As far as is known: also after a failure. */
export const isRequestOpen = (entry: Entry) => {
  // `undefined` stands both for nothing loaded yet and for a known absence, and neither counts as
  // open.
  const held = pot.toUndefined(entry);
  return held !== undefined && isOpen(held);
};

/** It can still be withdrawn. */
export const isRemovalPendingSelector = (state: GlobalState) =>
  pot.toUndefined(state.userDataProcessing.DELETE)?.status === Status.PENDING;

export const isRemovalReadSelector = (state: GlobalState) =>
  state.userDataProcessing.isRemovalRead === true;

export const userDataProcessingSelector = (state: GlobalState) => state.userDataProcessing;
export const isUserDataProcessingDeleteLoadingSelector = (state: GlobalState) =>
  pot.isLoadingOrUpdating(state.userDataProcessing.DELETE);
export const isUserDataProcessingDeleteErrorSelector = (state: GlobalState) =>
  pot.isError(state.userDataProcessing.DELETE);
