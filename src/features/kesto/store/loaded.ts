import type { Action } from "@reduxjs/toolkit";
import type { AsyncAction } from "@/core/actions";
import * as pot from "@/core/pot";
import { kestoClearStateRequest } from "./kestoActions";

interface End {
  readonly match: (action: Action) => boolean;
}

/** What a family of actions loads for one signing, until one of `ends` empties it. */
export const loadedBy =
  <Request, Value, E>(
    { request, success, failure }: AsyncAction<Request, Value, E>,
    ends: ReadonlyArray<End> = [kestoClearStateRequest]
  ) =>
  (state: pot.Pot<Value, E> = pot.none, action: Action): pot.Pot<Value, E> => {
    if (request.match(action)) {
      return pot.toLoading(state);
    }
    if (success.match(action)) {
      return pot.some(action.payload);
    }
    if (failure.match(action)) {
      return pot.toError(state, action.payload);
    }
    return ends.some(end => end.match(action)) ? pot.none : state;
  };

/** The same for what is another thing at each request: the one before is forgotten at once. */
export const loadedAnewBy = <Request, Value, E>(
  family: AsyncAction<Request, Value, E>,
  ends?: ReadonlyArray<End>
) => {
  const load = loadedBy(family, ends);
  return (state: pot.Pot<Value, E> | undefined, action: Action): pot.Pot<Value, E> =>
    load(family.request.match(action) ? pot.none : state, action);
};
