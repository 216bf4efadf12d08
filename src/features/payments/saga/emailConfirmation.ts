/** The citizen confirms their e-mail address outside the app, which would go on asking for it. */
import { call, delay, put, type SagaGenerator, select, take } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { GlobalState } from "@/app/root/state";
import { isReturn } from "@/app/saga/sources";
import { takeEvery, takeLatest, takeLeading } from "@/app/saga/watch";
import { appCurrentStateSelector } from "@/app/store/appState";
import * as pot from "@/core/pot";
import { startTimer } from "@/core/timers";
import {
  emailConfirmationAwaited,
  emailConfirmationLookedUp
} from "@/features/payments/store/emailConfirmationActions";
import { isProfileEmailValidatedSelector, profileSelector } from "@/features/profile/store/profile";
import { profileLoadFailure, profileLoadSuccess } from "@/features/profile/store/profileActions";
import { isRootModalOpenSelector } from "@/navigation/store/rootModal";
import { askWithCurrentToken, withRefreshApiCall } from "@/session/saga/refreshApiCall";
import { settled } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { isCoveredSelector } from "@/session/store/identification";

type Answer = Awaited<ReturnType<BackendClient["getProfile"]>>;

/** In silence: nobody has asked for the profile. */
function* look(ask: () => SagaGenerator<Answer>) {
  const answer = yield* settled(ask, {
    answers: { 200: profileLoadSuccess },
    failure: profileLoadFailure
  });
  const held = pot.toUndefined(yield* select(profileSelector));
  // an update may have been faster
  if (profileLoadSuccess.match(answer) && held && answer.payload.version >= held.version) {
    yield* put(answer);
  }
}

const LOOK_LIMIT_MS = 3000;

/** A question asked now would cover the prompt for the unlock code, or the reason why the session isn't renewed. */
const isAway = (state: GlobalState) =>
  appCurrentStateSelector(state) !== "active" || isRootModalOpenSelector(state);

/** The citizen has pressed and waits: each answer has a time limit, the session's renewal has none. */
function* lookForWhoWaits(session: Session) {
  const late = async () => {
    await startTimer(LOOK_LIMIT_MS);
    throw new Error("The profile came too late");
  };
  const read = () => Promise.race([session.client.getProfile({}), late()]);
  yield* look(() => withRefreshApiCall(session, read));
  while (yield* select(isAway)) {
    while (yield* select(isAway)) {
      yield* take();
      // the return may lock the app in the same moment
      yield* delay(0);
    }
    // they may have confirmed it meanwhile; who didn't want the session renewed isn't asked again
    yield* look(() => askWithCurrentToken(session, read));
  }
}

function* lookAfterReturn(session: Session) {
  // whether the unlock code is due shows when all have heard of the return
  yield* delay(0);
  const state = yield* select();
  if (!isProfileEmailValidatedSelector(state) && !isCoveredSelector(state)) {
    yield* look(() => askWithCurrentToken(session, () => session.client.getProfile({})));
  }
}

export function* watchEmailConfirmationSaga(session: Session) {
  let onEnd = () => () => {};
  let callOff = () => {};
  yield* takeEvery(emailConfirmationAwaited, ({ payload }) => {
    callOff();
    onEnd = payload;
  });
  yield* takeLeading(emailConfirmationAwaited, function* () {
    yield* lookForWhoWaits(session);
    yield* put(emailConfirmationLookedUp());
    callOff = yield* call(onEnd);
  });
  yield* takeLatest(isReturn, lookAfterReturn, session);
}
