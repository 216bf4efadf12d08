import { createAction, type PayloadActionCreator } from "@reduxjs/toolkit";

/** The action creators of one asynchronous operation. */
export interface AsyncAction<Request, Success, Failure, Cancel = void> {
  readonly request: PayloadActionCreator<Request>;
  readonly success: PayloadActionCreator<Success>;
  readonly failure: PayloadActionCreator<Failure>;
  readonly cancel: PayloadActionCreator<Cancel>;
}

/**
 * `asyncAction("PROFILE_LOAD")<void, Profile, Error>()` makes creators of the types "PROFILE_LOAD_REQUEST",
 * "PROFILE_LOAD_SUCCESS", "PROFILE_LOAD_FAILURE" and "PROFILE_LOAD_CANCEL".
 */
export const asyncAction =
  (name: string) =>
  <Request, Success, Failure, Cancel = void>(): AsyncAction<Request, Success, Failure, Cancel> =>
    // the payload's type decides between the variants of a creator, which a type parameter can't do
    ({
      request: createAction(`${name}_REQUEST`),
      success: createAction(`${name}_SUCCESS`),
      failure: createAction(`${name}_FAILURE`),
      cancel: createAction(`${name}_CANCEL`)
    }) as unknown as AsyncAction<Request, Success, Failure, Cancel>;
