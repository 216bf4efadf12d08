/**
 * What the machines of the flows share: joining an initiative, setting it up, paying with it. A flow consists of
 *
 * - `machine/fooMachine.ts`, the definition, and `machine/foo.ts`, its steps:
 *
 *       getFoo: flowActor(store, function* (client, fooId: string) {
 *         const answer = yield* varekReply(citizen => client.getFoo({ ...citizen, fooId }));
 *         return answer.status === 200 ? answer.value : fail(FooFailure.GONE);
 *       })
 *
 *   A worker of the session runs such a step. After an answer 401 it waits where it stands, asks again with the
 *   new token, and so needs no state in the machine. When the machine leaves a step, what wasn't sent never is.
 *   `failureOf` tells `onError` what went wrong. A change without an answer may be done all the same
 *   (`isUnclear`): ask what holds. A step can use what other workers use, such as `varekChange` and `isLinkedNow`.
 * - `foo.ts`, where screens find the machine: a context, for the hooks of `flows.ts`.
 * - a provider in `navigation/`, which runs the machine beneath its stack and moves by `useHeldNavigator`: within
 *   that stack, whatever has opened above it.
 * - the stack, with `screenListeners={backThrough(actor)}` of `navigation/service/backThrough.ts`: header, key and
 *   swipe are one "back" each, and the screen stays until the machine moves on.
 */
import type { Store } from "@reduxjs/toolkit";
import type * as t from "io-ts";
import type { SagaGenerator } from "typed-redux-saga";
import { fromPromise } from "xstate";
import type { GlobalState } from "@/app/root/state";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { NothingDoneError } from "@/core/http/fetch";
import type { DecodedResponse } from "@/core/http/request";
import type { VarekClient } from "@/features/varek/api/client";
import { type VarekAsk, VarekUnauthorizedError, varekAnswer } from "@/features/varek/saga/request";
import { varekFlowWork } from "@/features/varek/store/flowActions";

export type AppStore = Store<GlobalState>;

class FlowFailure extends Error {
  override readonly name = "FlowFailure";

  constructor(readonly code: string) {
    super(code);
  }
}

/** Ends a step with one of its flow's failures. */
export const fail = (code: string): never => {
  throw new FlowFailure(code);
};

/** Whether a change may have been done though its step failed. */
export const isUnclear = (error: unknown): boolean =>
  !(error instanceof FlowFailure || error instanceof NothingDoneError);

/** The failure of an `onError` event: one that `codec` knows, or "GENERIC", as for a lost connection. */
export const failureOf = <Code extends string>(
  codec: t.Type<Code>,
  { error }: { readonly error: unknown }
): Code | "GENERIC" => {
  const code = error instanceof VarekUnauthorizedError ? "SESSION_EXPIRED" : undefined;
  const failure = error instanceof FlowFailure ? error.code : code;
  return codec.is(failure) ? failure : "GENERIC";
};

/** What the backend replies. Fails without a reply that can be read. */
export function* varekReply<R extends DecodedResponse>(ask: VarekAsk<R>): SagaGenerator<R> {
  return decodedOrThrow(yield* varekAnswer(ask));
}

/** For what isn't one step, such as a callback that answers with events. */
export const doFlowWork = <Output>(
  store: AppStore,
  work: (client: VarekClient) => SagaGenerator<Output>,
  signal: AbortSignal
): Promise<Output> =>
  new Promise((resolve, onFailure) => {
    const finish = function* (client: VarekClient) {
      resolve(yield* work(client));
    };
    store.dispatch(varekFlowWork({ work: finish, signal, onFailure }));
  });

export const flowActor = <Output, Input = void>(
  store: AppStore,
  work: (client: VarekClient, input: Input) => SagaGenerator<Output>
) =>
  fromPromise<Output, Input>(({ input, signal }) =>
    doFlowWork(store, client => work(client, input), signal)
  );
