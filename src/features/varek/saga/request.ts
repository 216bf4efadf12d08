/** How the workers of the initiatives ask their backend. A request waits where it stands for a session's renewal. */
import type { Action } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type * as t from "io-ts";
import { call, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { varekTestToken } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { askUntilClear } from "@/app/saga/lostAnswer";
import { NothingDoneError } from "@/core/http/fetch";
import type { DecodedResponse } from "@/core/http/request";
import { preferredLanguageSelector } from "@/features/profile/store/persistedPreferences";
import { fromLocaleToPreferredLanguage } from "@/i18n/locale";
import type { PreferredLanguageEnum } from "@/i18n/preferredLanguage";
import {
  isUnauthorized,
  ThirdPartyTokenError,
  withThirdPartyRefreshApiCall
} from "@/session/saga/refreshApiCall";
import { type Meanings, settled } from "@/session/saga/request";
import { bpdTokenSelector } from "@/session/store/authentication";

/** `citizen => client.getWallet(citizen)` */
export type VarekAsk<R extends DecodedResponse> = (citizen: {
  readonly bearerAuth: string;
  readonly "Accept-Language": PreferredLanguageEnum;
}) => Promise<t.Validation<R>>;

export interface VarekMeanings<R extends DecodedResponse> extends Omit<Meanings<R>, "reason"> {
  /** what the text of a failure says of a status without a meaning */
  readonly reason?: (status: number) => string;
}

const tokenSelector = (state: GlobalState) => varekTestToken ?? bpdTokenSelector(state);
const languageSelector = (state: GlobalState) =>
  fromLocaleToPreferredLanguage(O.toUndefined(preferredLanguageSelector(state)) ?? "it");

/** The citizen's token is refused, and no renewal of the session has changed that. */
export class VarekUnauthorizedError extends NothingDoneError {}

/** For a worker that reads the answer itself; `varekOutcome` serves those that tell the store. */
export function* varekAnswer<R extends DecodedResponse>(ask: VarekAsk<R>) {
  const language = yield* select(languageSelector);
  try {
    const answer = yield* withThirdPartyRefreshApiCall({
      token: tokenSelector,
      ask: bearerAuth => ask({ bearerAuth, "Accept-Language": language }),
      errorHandling: { skipThrowingError: true }
    });
    if (!isUnauthorized(answer)) {
      return answer;
    }
  } catch (thrown) {
    if (!(thrown instanceof ThirdPartyTokenError)) {
      throw thrown;
    }
  }
  throw new VarekUnauthorizedError();
}

const statusReason = (status: number) => `response status code ${status}`;

/** What the answer means. */
export function* varekOutcome<R extends DecodedResponse>(
  ask: VarekAsk<R>,
  { reason = statusReason, ...meanings }: VarekMeanings<R>
) {
  return yield* settled<R>(
    function* () {
      try {
        return yield* varekAnswer(ask);
      } catch (thrown) {
        const isRefused = thrown instanceof VarekUnauthorizedError;
        throw isRefused ? new VarekUnauthorizedError(reason(401)) : thrown;
      }
    },
    { ...meanings, reason: ({ status }) => reason(status) }
  );
}

/** The outcome counts only while somebody waits for it: later it would show for the next thing of its kind. */
export function* untilForgotten(
  work: () => SagaGenerator<Action>,
  forget: { readonly type: string }
) {
  const { outcome } = yield* race({ outcome: call(work), forgotten: take(forget.type) });
  if (outcome) {
    yield* put(outcome);
  }
}

export function* varekRequest<R extends DecodedResponse>(
  ask: VarekAsk<R>,
  meanings: VarekMeanings<R>
) {
  yield* put(yield* varekOutcome(ask, meanings));
}

/** Asks the backend what holds. Without an answer nobody knows. */
export type IsDone = () => SagaGenerator<boolean | undefined>;

/** What became of a change. When no answer says that it was done, it may be done all the same. */
export function* varekChange<R extends DecodedResponse>(
  ask: VarekAsk<R>,
  { reason = statusReason, ...meanings }: VarekMeanings<R>,
  done: Action,
  isDone: IsDone
): SagaGenerator<Action> {
  let isAnswered = false;
  return yield* varekOutcome(ask, {
    ...meanings,
    reason: status => {
      isAnswered = true;
      return reason(status);
    },
    *ifLost(lost) {
      const found = yield* askUntilClear(isDone, isFound => !isFound, lost, isAnswered);
      return found ? done : undefined;
    }
  });
}
