/*
 * Declares the asynchronous actions that load, place and withdraw a request about the citizen's
 * data, and two plain ones that reset what is held of it. Their results name the kind of request,
 * since the reducer keeps one entry for each.
 */
import { createAction } from "@reduxjs/toolkit";
import type { UserDataProcessing, UserDataProcessingChoice } from "@/api/backend/userData";
import { asyncAction } from "@/core/actions";

/**
 * Without `choice` the reducer couldn't tell which entry the error belongs to.
 */
interface Failure {
  readonly choice: UserDataProcessingChoice;
  readonly error: Error;
}

export const loadUserDataProcessing = asyncAction("LOAD_USER_DATA_PROCESSING")<
  UserDataProcessingChoice,
  /** no value: the backend has no request of this kind */
  { readonly choice: UserDataProcessingChoice; readonly value?: UserDataProcessing },
  Failure
>();

export const upsertUserDataProcessing = asyncAction("UPSERT_USER_DATA_PROCESSING")<
  UserDataProcessingChoice,
  UserDataProcessing,
  Failure
>();

/**
 * The success carries no request; the reducer marks the held one as aborted.
 */
export const deleteUserDataProcessing = asyncAction("DELETE_USER_DATA_PROCESSING")<
  UserDataProcessingChoice,
  { readonly choice: UserDataProcessingChoice },
  Failure
>();

export const resetUserDataProcessingRequest = createAction<UserDataProcessingChoice>(
  "RESET_USER_DATA_PROCESSING_REQUEST"
);
export const resetDeleteUserDataProcessing = createAction("RESET_DELETE_USER_DATA_PROCESSING");
