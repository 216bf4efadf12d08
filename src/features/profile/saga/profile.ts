/** What follows a loaded profile, the confirmation of the e-mail address, and the removal of the account. */
import { call, put, select } from "typed-redux-saga";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import type { GlobalState } from "@/app/root/state";
import { forkGuarded, takeEvery, takeLatest } from "@/app/saga/watch";
import * as pot from "@/core/pot";
import { isDODEnabledSelector } from "@/features/bonus/store/bonus";
import { dodDetailSelector } from "@/features/bonus/store/dod";
import { dodDetails } from "@/features/bonus/store/dodActions";
import { trackProfileLoadSuccess } from "@/features/profile/analytics";
import { profileSelector } from "@/features/profile/store/profile";
import {
  loadBonusBeforeRemoveAccount,
  profileLoadSuccess,
  profileUpsert,
  removeAccountMotivation,
  startEmailValidation
} from "@/features/profile/store/profileActions";
import { upsertUserDataProcessing } from "@/features/profile/store/userDataProcessingActions";
import { navigateToRemoveAccountSuccess } from "@/navigation/service/actions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { profileAppVersion } from "./upsert";

export function* startEmailValidationProcessSaga(session: Session) {
  yield* request(session, () => session.client.startEmailValidationProcess({}), {
    answers: { 202: () => startEmailValidation.success() },
    failure: startEmailValidation.failure
  });
}

/** Records the running version in the profile. */
function* upsertAppVersionSaga() {
  // a load that this very update asked for must not lead to the next one
  const profile = pot.getOrElseWithUpdating(yield* select(profileSelector), undefined);
  const version = profileAppVersion();
  if (profile && version !== undefined && profile.last_app_version !== version) {
    yield* put(profileUpsert.request({ last_app_version: version }));
  }
}

function* checkLoadedProfile({ payload: profile }: ReturnType<typeof profileLoadSuccess>) {
  const state = yield* select((global: GlobalState) => global);
  yield* forkGuarded(trackProfileLoadSuccess, state);
  if (profile.accepted_tos_version) {
    yield* call(upsertAppVersionSaga);
  }
}

export function* handleRemoveAccount() {
  yield* put(upsertUserDataProcessing.request(UserDataProcessingChoiceEnum.DELETE));
}

/**
 * Not part of the request's own wait: when the citizen had to log in anew meanwhile, the request is
 * repeated, and they must still see how it ended.
 */
export function* showRemovedAccount({
  payload
}: ReturnType<typeof upsertUserDataProcessing.success>) {
  if (payload.choice === UserDataProcessingChoiceEnum.DELETE) {
    yield* call(navigateToRemoveAccountSuccess);
  }
}

/** Who still holds the youth card is reminded of it before the account goes. */
function* handleLoadBonusBeforeRemoveAccount() {
  const isKnown = pot.isSome(yield* select(dodDetailSelector));
  if (!isKnown && (yield* select(isDODEnabledSelector))) {
    yield* put(dodDetails.request());
  }
}

export function* watchProfile(session: Session) {
  yield* takeLatest(startEmailValidation.request, startEmailValidationProcessSaga, session);
  yield* takeLatest(profileLoadSuccess, checkLoadedProfile);
  yield* takeLatest(removeAccountMotivation, handleRemoveAccount);
  yield* takeLatest(loadBonusBeforeRemoveAccount, handleLoadBonusBeforeRemoveAccount);
  yield* takeEvery(upsertUserDataProcessing.success, showRemovedAccount);
}
