/** Switches the legal notifications on or off. Whoever asks learns how it ended. */
import * as E from "fp-ts/Either";
import { call, put, select } from "typed-redux-saga";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { getError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  trackKorvelServiceStatusChangeError,
  trackKorvelServiceStatusChangeSuccess
} from "@/features/korvel/analytics";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import { isKorvelTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import {
  isServicePreferenceResponseSuccess,
  servicePreferencePotSelector
} from "@/features/services/store/details";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
import type { Session } from "@/session/session";

/** `fallback`: what holds as far as one knows without the service's preferences. */
function* reportKorvelServiceStatusOnFailure(fallback: boolean) {
  const preference = yield* select(servicePreferencePotSelector);
  trackKorvelServiceStatusChangeError(
    pot.isSome(preference)
      ? isServicePreferenceResponseSuccess(preference.value) && preference.value.value.inbox
      : fallback
  );
}

/** Nothing when nobody can tell. */
function* readActivation(session: Session, isTest: boolean, lost: unknown) {
  const ask = () => session.client.getKorvelActivation({ isTest });
  const answer = yield* askWhatHolds(() => withRefreshApiCall(session, ask), lost);
  return answer && E.isRight(answer) && answer.right.status === 200
    ? answer.right.value.activation_status
    : undefined;
}

/** Gives the failure, if it is one. */
function* activate(session: Session, value: boolean) {
  const isTest = yield* select(isKorvelTestEnabledSelector);
  try {
    const answer = yield* call(session.client.upsertKorvelActivation, {
      isTest,
      body: { activation_status: value }
    });
    if (E.isLeft(answer)) {
      return new Error(readablePrivacyReport(answer.left));
    }
    const { status } = answer.right;
    if (status === 204) {
      return undefined;
    }
    yield* reportKorvelServiceStatusOnFailure(!value);
    return new Error(`response status ${status}`);
  } catch (thrown) {
    // no answer came: the work may be done all the same
    if ((yield* readActivation(session, isTest, thrown)) === value) {
      return undefined;
    }
    yield* reportKorvelServiceStatusOnFailure(!value);
    return getError(thrown);
  }
}

export function* handleKorvelActivation(
  session: Session,
  { payload }: ReturnType<typeof korvelActivationUpsert.request>
) {
  const { value, onSuccess, onFailure } = payload;
  const failure = yield* activate(session, value);
  if (failure) {
    yield* put(korvelActivationUpsert.failure(failure));
    onFailure?.();
  } else {
    trackKorvelServiceStatusChangeSuccess(value);
    yield* put(korvelActivationUpsert.success(value));
    onSuccess?.();
  }
}
