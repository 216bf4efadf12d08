/** Creates the citizen's profile on first use, and updates it afterwards. */
import * as E from "fp-ts/Either";
import { call, put, select } from "typed-redux-saga";
import {
  AppVersion,
  type InitializedProfile,
  ServicesPreferencesModeEnum
} from "@/api/backend/profile";
import { EMAIL_ALREADY_TAKEN } from "@/app/config";
import { takeLatest } from "@/app/saga/watch";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { isRecord } from "@/core/collections";
import { isDeepEqual } from "@/core/equality";
import { convertUnknownToError } from "@/core/errors";
import * as pot from "@/core/pot";
import { getAppVersion } from "@/core/versions";
import { trackEmailForwardingMode, trackServiceContactMode } from "@/features/profile/analytics";
import { ProfileError } from "@/features/profile/errors";
import { profileSelector } from "@/features/profile/store/profile";
import {
  type ProfileUpdate,
  profileLoadRequest,
  profileUpsert
} from "@/features/profile/store/profileActions";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { fromLocaleToPreferredLanguage, getLocalePrimaryWithFallback } from "@/i18n/locale";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
import type { Session } from "@/session/session";

/** The running version, when it has the form that the profile takes. */
export const profileAppVersion = (): AppVersion | undefined => {
  const version = getAppVersion();
  return AppVersion.is(version) ? version : undefined;
};

const updateBody = (held: InitializedProfile, update: ProfileUpdate) => ({
  service_preferences_settings: held.service_preferences_settings,
  is_inbox_enabled: held.is_inbox_enabled,
  is_webhook_enabled: held.is_webhook_enabled,
  is_email_enabled: held.is_email_enabled,
  is_email_validated: held.is_email_validated ?? false,
  is_email_already_taken: held.is_email_already_taken,
  version: held.version,
  email: held.email,
  preferred_languages: held.preferred_languages ?? [
    fromLocaleToPreferredLanguage(getLocalePrimaryWithFallback())
  ],
  blocked_inbox_or_channels: held.blocked_inbox_or_channels,
  accepted_tos_version: held.accepted_tos_version,
  last_app_version: held.last_app_version ?? profileAppVersion(),
  push_notifications_content_type: held.push_notifications_content_type,
  reminder_status: held.reminder_status,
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

const holds = (held: unknown, wanted: unknown): boolean =>
  isRecord(held) && isRecord(wanted)
    ? Object.entries(wanted).every(([member, value]) => holds(held[member], value))
    : isDeepEqual(held, wanted);

/**
 * An update whose answer got lost was sent again, with a version that is now the old one. Gives the profile
 * when it holds the update.
 */
function* alreadyUpdated({ client }: Session, update: ProfileUpdate) {
  try {
    const result = yield* call(() => client.getProfile({}));
    return E.isRight(result) && result.right.status === 200 && holds(result.right.value, update)
      ? result.right.value
      : undefined;
  } catch {
    return undefined;
  }
}

const NO_TITLE =
  'Profile upsert: received successful non-200 HTTP response with no "title" parameter in the body';

export function* createOrUpdateProfileSaga(
  session: Session,
  { payload: update }: ReturnType<typeof profileUpsert.request>
) {
  const profile = yield* select(profileSelector);
  if (!pot.isSome(profile)) {
    return;
  }
  const held = profile.value;
  try {
    const { tos_version } = yield* select(tosConfigSelector);
    const body = held.has_profile ? updateBody(held, update) : firstBody(held, update, tos_version);
    const response = decodedOrThrow(
      yield* withRefreshApiCall(session, () => session.client.createOrUpdateProfile({ body }), {
        skipThrowingError: true
      })
    );
    switch (response.status) {
      case 200:
        yield* put(profileUpsert.success({ value: held, newValue: response.value }));
        return;
      case 409: {
        const newValue = yield* call(alreadyUpdated, session, update);
        if (newValue) {
          yield* put(profileUpsert.success({ value: held, newValue }));
          return;
        }
        // the next update must carry the version that the backend holds
        yield* put(profileLoadRequest());
        throw new ProfileError(response.value.title, "PROFILE_EMAIL_VALIDATION_ERROR");
      }
      case 412:
        if (response.value.type === EMAIL_ALREADY_TAKEN) {
          throw new ProfileError(response.value.title, "PROFILE_EMAIL_IS_NOT_UNIQUE_ERROR");
        }
        throw new Error(response.value.title ?? NO_TITLE);
      default:
        throw new Error(response.value?.title ?? NO_TITLE);
    }
  } catch (error) {
    yield* put(profileUpsert.failure(convertUnknownToError(error)));
  }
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

export function* watchProfileUpsertRequestsSaga(session: Session) {
  yield* takeLatest(profileUpsert.request, createOrUpdateProfileSaga, session);
  yield* takeLatest(profileUpsert.success, handleProfileChangesSaga);
}
