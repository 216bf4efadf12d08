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
 *   `failureOf` tells `onError` what went wrong. A change without an answer may be done all the same: `changeReply`
 *   asks what holds, and `isUnclear` tells that nobody knows. A step can use what other workers use, such as
 *   `varekChange` and `isLinkedNow`.
 * - `foo.ts`, where screens find the machine: a context, for the hooks of `flows.ts`.
 * - a provider in `navigation/`, which runs the machine beneath its stack and moves by `useHeldNavigator`: within
 *   that stack, whatever has opened above it.
 * - the stack, with `screenListeners={backThrough(actor)}` of `navigation/service/backThrough.ts`: header, key and
 *   swipe are one "back" each, and the screen stays until the machine moves on.
 */
import type { Store } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import type { SagaGenerator } from "typed-redux-saga";
import { fromPromise } from "xstate";
import type { GlobalState } from "@/app/root/state";
import { askUntilClear } from "@/app/saga/lostAnswer";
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

/** No answer has come to a change, and nothing has been done so far. */
export class NotDoneYetError extends Error {}

/** Ends a step with one of its flow's failures. */
export const fail = (code: string): never => {
  throw new FlowFailure(code);
};

/** Whether a change may have been done though its step failed. */
export const isUnclear = (error: unknown): boolean =>
  !(error instanceof FlowFailure || error instanceof NothingDoneError);

const codeOf = (error: unknown) => {
  const code = error instanceof VarekUnauthorizedError ? "SESSION_EXPIRED" : undefined;
  return error instanceof FlowFailure ? error.code : code;
};

/** Whether a step has ended with one of its flow's failures: the same again would end so, too. */
export const isRefusal = (codec: Pick<t.Mixed, "is">, error: unknown) => codec.is(codeOf(error));

/** The failure of an `onError` event: one that `codec` knows, or "GENERIC", as for a lost connection. */
export const failureOf = <Code extends string>(
  codec: t.Type<Code>,
  { error }: { readonly error: unknown }
): Code | "GENERIC" => {
  const code = codeOf(error);
  return codec.is(code) ? code : "GENERIC";
};

/** What the backend replies. Fails without a reply that can be read. */
export function* varekReply<R extends DecodedResponse>(ask: VarekAsk<R>): SagaGenerator<R> {
  return decodedOrThrow(yield* varekAnswer(ask));
}

/**
 * What the backend replies to a change. Without a reply `isDone` asks what holds: nothing is returned if the change
 * was done. Else this fails, with `failure` only if it is known that it wasn't.
 */
export function* changeReply<R extends DecodedResponse>(
  ask: VarekAsk<R>,
  failure: string,
  isDone: () => SagaGenerator<boolean>
): SagaGenerator<R | undefined> {
  let answer: t.Validation<R> | undefined;
  let lost: unknown;
  try {
    answer = yield* varekAnswer(ask);
  } catch (error) {
    if (!isUnclear(error)) {
      throw error;
    }
    lost = error;
  }
  const reply = answer && E.isRight(answer) ? answer.right : undefined;
  if (reply && reply.status < 500) {
    return reply;
  }
  const found = yield* askUntilClear(isDone, isFound => !isFound, lost, reply !== undefined);
  if (found) {
    return undefined;
  }
  if (found === false && answer) {
    fail(failure);
  }
  // the backend may be at work even now
  const Failure = found === false ? NotDoneYetError : Error;
  throw new Failure("No answer tells what became of the change");
}

/**
 * For what isn't one step, such as a callback that answers with events. Without a signal the work goes on when the
 * machine has ended.
 */
export const doFlowWork = <Output>(
  store: AppStore,
  work: (client: VarekClient) => SagaGenerator<Output>,
  signal = new AbortController().signal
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
