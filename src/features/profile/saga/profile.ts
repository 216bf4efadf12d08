/** What follows a loaded profile, the confirmation of the e-mail address, and the removal of the account. */
import { call, put, select, take } from "typed-redux-saga";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import type { GlobalState } from "@/app/root/state";
import { forkGuarded, takeEvery, takeLatest } from "@/app/saga/watch";
import * as pot from "@/core/pot";
import { trackProfileLoadSuccess } from "@/features/profile/analytics";
import { ProfileError } from "@/features/profile/errors";
import { profileSelector } from "@/features/profile/store/profile";
import {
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

/**
 * Records the running version in the profile. A conflict reloads the profile, which leads back here: it
 * is tried once more, then not before the next startup.
 */
const appVersionUpdate = () => {
  let conflicts = 0;
  return function* upsertAppVersionSaga() {
    const profile = yield* select(profileSelector);
    const version = profileAppVersion();
    if (
      conflicts > 1 ||
      !pot.isSome(profile) ||
      version === undefined ||
      profile.value.last_app_version === version
    ) {
      return;
    }
    yield* put(profileUpsert.request({ last_app_version: version }));
    const outcome = yield* take([profileUpsert.success, profileUpsert.failure]);
    if (
      profileUpsert.failure.match(outcome) &&
      outcome.payload instanceof ProfileError &&
      outcome.payload.type === "PROFILE_EMAIL_VALIDATION_ERROR"
    ) {
      conflicts += 1;
    }
  };
};

const checkLoadedProfile = (upsertAppVersion: ReturnType<typeof appVersionUpdate>) =>
  function* checkLoadedProfileSaga({ payload: profile }: ReturnType<typeof profileLoadSuccess>) {
    const state = yield* select((global: GlobalState) => global);
    yield* forkGuarded(trackProfileLoadSuccess, state);
    if (profile.accepted_tos_version) {
      yield* call(upsertAppVersion);
    }
  };

export function* handleRemoveAccount() {
  yield* put(upsertUserDataProcessing.request(UserDataProcessingChoiceEnum.DELETE));
}

/**
 * Not part of the request's own wait: when the session had to be renewed meanwhile, the request is
 * repeated after a restart, and the citizen must still see how it ended.
 */
export function* showRemovedAccount({
  payload
}: ReturnType<typeof upsertUserDataProcessing.success>) {
  if (payload.choice === UserDataProcessingChoiceEnum.DELETE) {
    yield* call(navigateToRemoveAccountSuccess);
  }
}

export function* watchProfile(session: Session) {
  yield* takeLatest(startEmailValidation.request, startEmailValidationProcessSaga, session);
  yield* takeLatest(profileLoadSuccess, checkLoadedProfile(appVersionUpdate()));
  yield* takeLatest(removeAccountMotivation, handleRemoveAccount);
  yield* takeEvery(upsertUserDataProcessing.success, showRemovedAccount);
}
