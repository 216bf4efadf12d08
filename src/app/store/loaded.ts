/**
 * Reducers of what a family of actions loads. Each holds a member of its own:
 *
 *     export const walletReducer = combineReducers({ initiatives: loadedBy(varekWalletGet) });
 *
 * What ends for a whole feature, such as a citizen's stay, is dealt with once, in the feature's reducer.
 */
import type { Action, Reducer } from "@reduxjs/toolkit";
import type { AsyncAction } from "@/core/actions";
import * as pot from "@/core/pot";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";

interface Options<Answer, Value> {
  /** What is kept of an answer. Without it, the answer itself. */
  readonly read?: (answer: Answer) => Value;
  /** what empties it, besides a cancel */
  readonly emptiedBy?: ReadonlyArray<{ readonly match: (action: Action) => boolean }>;
}

interface PotOptions<Request, Answer, Value, E> extends Options<Answer, Value> {
  /** gets what is held too, as for a list to which each answer adds a page */
  readonly read?: (answer: Answer, held?: Value) => Value;
  /** Whether what is held shows on until the answer comes. It must not where that may be of another thing. */
  readonly isKept?: (held: NoInfer<Value>, request: Request) => boolean;
  readonly initial?: pot.Pot<NoInfer<Value>, E>;
}

/** Each request is about another thing. */
export const never = () => false;

// a value of another type than the answer's is known by the `read` that makes it
const itself = <Answer, Value>(answer: Answer) => answer as unknown as Value;

export const loadedBy =
  <Request, Answer, E, Value = Answer>(
    { request, success, failure, cancel }: AsyncAction<Request, Answer, E>,
    {
      read = itself,
      isKept = () => true,
      initial = pot.none,
      emptiedBy = []
    }: PotOptions<Request, Answer, Value, E> = {}
  ): Reducer<pot.Pot<NoInfer<Value>, E>> =>
  (state = initial, action) => {
    if (request.match(action)) {
      return pot.isSome(state) && isKept(state.value, action.payload)
        ? pot.toLoading(state)
        : pot.noneLoading;
    }
    if (success.match(action)) {
      return pot.some(read(action.payload, pot.toUndefined(state)));
    }
    if (failure.match(action)) {
      return pot.toError(state, action.payload);
    }
    return [cancel, ...emptiedBy].some(end => end.match(action)) ? pot.none : state;
  };

/** The same for a value that is forgotten at each request. */
export const remoteLoadedBy =
  <Request, Answer, E, Value = Answer>(
    { request, success, failure, cancel }: AsyncAction<Request, Answer, E>,
    { read = itself, emptiedBy = [] }: Options<Answer, Value> = {}
  ): Reducer<RemoteValue<NoInfer<Value>, E>> =>
  (state = remoteUndefined, action) => {
    if (request.match(action)) {
      return remoteLoading;
    }
    if (success.match(action)) {
      return remoteReady(read(action.payload));
    }
    if (failure.match(action)) {
      return remoteError(action.payload);
    }
    return [cancel, ...emptiedBy].some(end => end.match(action)) ? remoteUndefined : state;
  };

type Members<State> = {
  readonly [Member in keyof State]?: (
    state: State[Member] | undefined,
    action: Action
  ) => State[Member];
};

/** For a record whose other members change otherwise: `others` is their reducer, and comes first. */
export const withLoaded =
  <State extends object>(others: Reducer<State>, loaded: Members<State>): Reducer<State> =>
  (state, action) => {
    let next = others(state, action);
    for (const member in loaded) {
      const value = loaded[member]?.(next[member], action) as State[keyof State];
      if (value !== next[member]) {
        next = { ...next, [member]: value };
      }
    }
    return next;
  };
