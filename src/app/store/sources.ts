/**
 * What screens show of a backend, and when it is to be asked for again. A source stands beside the state that
 * it fills, and names there what makes it old: no screen needs to know who changed it.
 *
 *     export const savedWallets = createSource(fetchWallets, { changedBy: [paymentCompletedSuccess] });
 *
 * A screen says `useSource(savedWallets)`, and leaves the asking to it.
 */
import { type Action, createAction } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { AsyncAction } from "@/core/actions";

interface Matcher {
  readonly match: (action: Action) => boolean;
}

/** What an action tells of a source. */
export type News = "asked" | "loaded" | "failed" | "left" | "changed";

export interface Source {
  /** the same for all who show it */
  readonly key: string;
  readonly request: () => Action;
  readonly newsIn: (action: Action) => News | undefined;
  /** How long what is known stays true: 0 when it may change at any time, Infinity when it is final. */
  readonly lastsMs: (state: GlobalState) => number;
}

const MINUTE_MS = 60_000;

interface Options<Request, Success, Failure> {
  /** of the request */
  readonly payload?: Request;
  /** a failure that tells what there is: nothing, for instance */
  readonly isAnswer?: (error: Failure) => boolean;
  /** tells several sources of one operation apart */
  readonly id?: string;
  /** Whether an action's payload is of this source. Needed where there is an `id`. */
  readonly isOwn?: (payload: Request | Success | Failure) => boolean;
  /** what makes it old at once */
  readonly changedBy?: ReadonlyArray<Matcher>;
  readonly lastsMs?: (state: GlobalState) => number;
}

type Operation<Request, Success, Failure> = Omit<
  AsyncAction<Request, Success, Failure>,
  "cancel"
> & { readonly cancel?: Matcher };

export const createSource = <Request, Success, Failure>(
  { request, success, failure, cancel }: Operation<Request, Success, Failure>,
  {
    payload,
    id,
    isAnswer = () => false,
    isOwn = () => true,
    changedBy = [],
    lastsMs = () => MINUTE_MS
  }: Options<Request, Success, Failure> = {}
): Source => {
  // the payload's type decides between the variants of a creator, which a type parameter can't do
  const ask = request as unknown as (payload?: Request) => Action;
  const is = (creator: Matcher, action: Action) =>
    creator.match(action) && isOwn((action as Action & { payload: never }).payload);
  return {
    key: id === undefined ? request.type : `${request.type}/${id}`,
    request: () => ask(payload),
    newsIn: action => {
      if (is(request, action)) {
        return "asked";
      }
      if (is(success, action)) {
        return "loaded";
      }
      if (is(failure, action)) {
        return isAnswer((action as Action & { payload: Failure }).payload) ? "loaded" : "failed";
      }
      if (cancel?.match(action)) {
        return "left";
      }
      return changedBy.some(({ match }) => match(action)) ? "changed" : undefined;
    },
    lastsMs
  };
};

/** A screen that shows it is in front. */
export const sourceShown = createAction<Source>("SOURCE_SHOWN");
/** That screen is no longer in front. */
export const sourceHidden = createAction<Source>("SOURCE_HIDDEN");
