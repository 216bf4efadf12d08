/** Reducers for each kind of method that is first found at the banks, and then added one by one. */
import type { Action, PayloadAction } from "@reduxjs/toolkit";
import {
  isLoading,
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";

interface Creator<Payload> {
  match(action: unknown): action is PayloadAction<Payload>;
}
interface Start {
  match(action: Action): boolean;
}
interface Operation<Request, Success, Failure> {
  readonly request: Creator<Request>;
  readonly success: Creator<Success>;
  readonly failure: Creator<Failure>;
}

/** the bank of the last search; none for all of them */
export const abiSelectedReducer =
  (start: Start, search: { readonly request: Creator<string | undefined> }) =>
  (state: string | null = null, action: Action): string | null => {
    if (search.request.match(action)) {
      return action.payload ?? null;
    }
    return start.match(action) ? null : state;
  };

interface Adding<Item, Method, Failure> {
  /** also after a failure, for another try */
  readonly selected?: Item;
  readonly addingResult: RemoteValue<Method, Failure>;
}

export const addingReducer = <Item, Method, Failure>(
  start: Start,
  search: { readonly request: Start },
  add: Operation<Item, Method, Failure>
) => {
  type State = Adding<Item, Method, Failure>;
  const initialState: State = { addingResult: remoteUndefined };
  return (state: State = initialState, action: Action): State => {
    if (start.match(action) || search.request.match(action)) {
      return initialState;
    }
    if (add.request.match(action)) {
      return { selected: action.payload, addingResult: remoteLoading };
    }
    if (!isLoading(state.addingResult)) {
      // the answer comes late, to a search that was left
      return state;
    }
    if (add.success.match(action)) {
      return { ...state, addingResult: remoteReady(action.payload) };
    }
    return add.failure.match(action)
      ? { ...state, addingResult: remoteError(action.payload) }
      : state;
  };
};

/** since the start, in their order */
export const addedReducer =
  <Method>(start: Start, add: { readonly success: Creator<Method> }) =>
  (state: ReadonlyArray<Method> = [], action: Action): ReadonlyArray<Method> => {
    if (start.match(action)) {
      return [];
    }
    return add.success.match(action) ? [...state, action.payload] : state;
  };
