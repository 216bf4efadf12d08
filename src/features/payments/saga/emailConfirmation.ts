/** The citizen confirms their e-mail address outside the app, which would go on asking for it. */
import { call, delay, put, race, select } from "typed-redux-saga";
import { isReturn } from "@/app/saga/sources";
import { takeLatest } from "@/app/saga/watch";
import * as pot from "@/core/pot";
import { emailConfirmationAwaited } from "@/features/payments/store/emailConfirmationActions";
import { askForProfile } from "@/features/profile/saga/load";
import { isProfileEmailValidatedSelector, profileSelector } from "@/features/profile/store/profile";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import type { Session } from "@/session/session";
import { isCoveredSelector } from "@/session/store/identification";

const LOOK_LIMIT_MS = 3000;

/** In silence: nobody has asked for the profile. */
function* look(session: Session) {
  const profile = yield* call(askForProfile, session);
  const held = pot.toUndefined(yield* select(profileSelector));
  // an update may have been faster
  if (profile && held && profile.version >= held.version) {
    yield* put(profileLoadSuccess(profile));
  }
}

/** The citizen, who has just pressed, waits for it. */
function* lookAndTell(
  session: Session,
  { payload: onEnd }: ReturnType<typeof emailConfirmationAwaited>
) {
  yield* race({ look: call(look, session), late: delay(LOOK_LIMIT_MS) });
  yield* call(onEnd);
}

function* lookAfterReturn(session: Session) {
  // whether the unlock code is due shows when all have heard of the return
  yield* delay(0);
  const state = yield* select();
  if (!isProfileEmailValidatedSelector(state) && !isCoveredSelector(state)) {
    yield* call(look, session);
  }
}

export function* watchEmailConfirmationSaga(session: Session) {
  yield* takeLatest(emailConfirmationAwaited, lookAndTell, session);
  yield* takeLatest(isReturn, lookAfterReturn, session);
}
