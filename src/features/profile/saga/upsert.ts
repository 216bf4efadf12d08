/** Creates the citizen's profile on first use, and updates it afterwards. */
import { buffers } from "redux-saga";
import { actionChannel, call, fork, put, type SagaGenerator, select, take } from "typed-redux-saga";
import {
  AppVersion,
  type InitializedProfile,
  ServicesPreferencesModeEnum
} from "@/api/backend/profile";
import { EMAIL_ALREADY_TAKEN } from "@/app/config";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { onEachReconnection, takeEvery } from "@/app/saga/watch";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import * as pot from "@/core/pot";
import { getAppVersion } from "@/core/versions";
import { trackEmailForwardingMode, trackServiceContactMode } from "@/features/profile/analytics";
import { ProfileError } from "@/features/profile/errors";
import { changeableOf, holdsUpdate, profileSelector } from "@/features/profile/store/profile";
import {
  type ProfileUpdate,
  profileLoadRequest,
  profileUpdatesEnded,
  profileUpsert
} from "@/features/profile/store/profileActions";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { fromLocaleToPreferredLanguage, getLocalePrimaryWithFallback } from "@/i18n/locale";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
import type { Session } from "@/session/session";
import { loadProfile } from "./load";

/** The running version, when it has the form that the profile takes. */
export const profileAppVersion = (): AppVersion | undefined => {
  const version = getAppVersion();
  return AppVersion.is(version) ? version : undefined;
};

const updateBody = (held: InitializedProfile, update: ProfileUpdate) => ({
  ...changeableOf(held),
  is_email_already_taken: held.is_email_already_taken,
  version: held.version,
  preferred_languages: held.preferred_languages ?? [
    fromLocaleToPreferredLanguage(getLocalePrimaryWithFallback())
  ],
  last_app_version: held.last_app_version ?? profileAppVersion(),
  ...update
});

const firstBody = (held: InitializedProfile, update: ProfileUpdate, tosVersion: number) => ({
  service_preferences_settings: { mode: ServicesPreferencesModeEnum.LEGACY },
  is_inbox_enabled: false,
  is_webhook_enabled: false,
  is_email_validated: false,
  is_email_enabled: false,
  is_email_already_taken: held.is_email_already_taken,
  last_app_version: held.last_app_version ?? profileAppVersion(),
  ...update,
  accepted_tos_version: tosVersion,
  version: 0
});

const NO_TITLE =
  'Profile upsert: received successful non-200 HTTP response with no "title" parameter in the body';

/** The backend has said no, and done nothing. After any other failure nobody knows: the answer may have got lost. */
const isRefused = (status: number | undefined) =>
  status !== undefined && status >= 400 && status < 500 && status !== 409;

/** Gives why it failed. */
export function* createOrUpdateProfileSaga(
  session: Session,
  action: ReturnType<typeof profileUpsert.request>,
  isRepeated = false
): SagaGenerator<Error | undefined> {
  const { payload: update } = action;
  const profile = yield* select(profileSelector);
  if (!pot.isSome(profile)) {
    return undefined;
  }
  const held = profile.value;
  let status: number | undefined;
  try {
    const { tos_version } = yield* select(tosConfigSelector);
    const body = held.has_profile ? updateBody(held, update) : firstBody(held, update, tos_version);
    const ask = () => session.client.createOrUpdateProfile({ body });
    const response = decodedOrThrow(yield* withRefreshApiCall(session, ask, { isSentOnce: true }));
    ({ status } = response);
    switch (response.status) {
      case 200:
        yield* put(profileUpsert.success({ value: held, newValue: response.value }));
        return undefined;
      case 409:
        throw new ProfileError(response.value.title, "PROFILE_EMAIL_VALIDATION_ERROR");
      case 412:
        if (response.value.type === EMAIL_ALREADY_TAKEN) {
          throw new ProfileError(response.value.title, "PROFILE_EMAIL_IS_NOT_UNIQUE_ERROR");
        }
        throw new Error(response.value.title ?? NO_TITLE);
      default:
        throw new Error(response.value?.title ?? NO_TITLE);
    }
  } catch (thrown) {
    const newValue = isRefused(status)
      ? undefined
      : yield* askWhatHolds(() => loadProfile(session), thrown);
    if (newValue && holdsUpdate(newValue, update)) {
      yield* put(profileUpsert.success({ value: held, newValue }));
      return undefined;
    }
    // another phone was faster: what it has changed stays
    if (status === 409 && newValue && newValue.version !== held.version && !isRepeated) {
      return yield* createOrUpdateProfileSaga(session, action, true);
    }
    const error = convertUnknownToError(thrown);
    yield* put(profileUpsert.failure(error));
    return error;
  }
}

/** For workers: gives whether the profile then holds the update. */
export function* updateProfile(update: ProfileUpdate) {
  yield* put(profileUpsert.request(update));
  yield* take(profileUpdatesEnded);
  const profile = pot.toUndefined(yield* select(profileSelector));
  return profile !== undefined && holdsUpdate(profile, update);
}

export const handleProfileChangesSaga = ({
  payload: { value, newValue }
}: ReturnType<typeof profileUpsert.success>) => {
  if (value.is_email_enabled !== newValue.is_email_enabled) {
    trackEmailForwardingMode(newValue.is_email_enabled);
  }
  const { mode } = newValue.service_preferences_settings;
  if (value.service_preferences_settings.mode !== mode) {
    trackServiceContactMode(mode);
  }
};

/** Nobody may know what became of the last update. */
function* readAfterFailure() {
  if (pot.isError(yield* select(profileSelector))) {
    yield* put(profileLoadRequest());
  }
}

type ProfileRequest = ReturnType<typeof profileLoadRequest | typeof profileUpsert.request>;

/**
 * One after the other: an update is built from the profile as the one before left it, and no load brings back
 * what the profile was before an update.
 */
export function* watchProfileRequestsSaga(session: Session) {
  yield* takeEvery(profileUpsert.success, handleProfileChangesSaga);
  yield* fork(onEachReconnection, readAfterFailure);
  const waiting = buffers.expanding<ProfileRequest>();
  const requests = yield* actionChannel([profileLoadRequest, profileUpsert.request], waiting);
  while (true) {
    let failure: Error | undefined;
    try {
      do {
        const request = yield* take(requests);
        if (profileUpsert.request.match(request)) {
          failure = (yield* call(createOrUpdateProfileSaga, session, request)) ?? failure;
        } else {
          yield* call(loadProfile, session);
        }
        // what the answer leads to, such as another update, is asked for before this goes on
        yield* call(() => Promise.resolve());
      } while (!waiting.isEmpty());
    } finally {
      // also when the session ends: nobody waits for an answer then
      yield* put(profileUpdatesEnded(failure));
    }
  }
}
