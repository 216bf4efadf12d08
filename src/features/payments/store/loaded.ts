import type { Action } from "@reduxjs/toolkit";
import type { AsyncAction } from "@/core/actions";
import * as pot from "@/core/pot";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";

/** What a family of actions loads for one citizen. `isKept` tells whether the old value shows meanwhile. */
export const loadedBy =
  <Request, Value, E>(
    { request, success, failure, cancel }: AsyncAction<Request, Value, E>,
    isKept: (value: Value, payload: Request) => boolean = () => false,
    initial: pot.Pot<Value, E> = pot.noneLoading
  ) =>
  (state: pot.Pot<Value, E> = initial, action: Action): pot.Pot<Value, E> => {
    if (request.match(action)) {
      return pot.isSome(state) && isKept(state.value, action.payload)
        ? pot.toLoading(state)
        : pot.noneLoading;
    }
    if (success.match(action)) {
      return pot.some(action.payload);
    }
    if (failure.match(action)) {
      return pot.toError(state, action.payload);
    }
    if (cancel.match(action)) {
      return pot.none;
    }
    return clearCache.match(action) || differentProfileLoggedIn.match(action) ? initial : state;
  };
