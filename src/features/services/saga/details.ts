/** Reads the services that screens ask for, and reads and writes the citizen's preferences for them. */
import type { Action } from "@reduxjs/toolkit";
import { put, select } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { ServicePreference } from "@/api/backend/services";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { PathTraversalSafePathParam } from "@/core/codecs/strings";
import { getNetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { trackKorvelPushSettings } from "@/features/korvel/analytics";
import {
  isServicePreferenceResponseSuccess,
  serviceMetadataInfoSelector,
  servicePreferencePotSelector
} from "@/features/services/store/details";
import {
  loadServiceDetail,
  loadServicePreference,
  type ServicePreferenceValue,
  upsertServicePreference
} from "@/features/services/store/detailsActions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

type GetPreference = BackendClient["getServicePreference"];

const UNSAFE_ID = "Unable to decode ServiceId to PathTraversalSafePathParam";

export function* handleServiceDetails(
  session: Session,
  action: ReturnType<typeof loadServiceDetail.request>
) {
  const service_id = action.payload;
  const failure = (error: Error) => loadServiceDetail.failure({ service_id, error });
  if (!PathTraversalSafePathParam.is(service_id)) {
    yield* put(failure(new Error(UNSAFE_ID)));
    return;
  }
  yield* request(session, () => session.client.getService({ service_id }), {
    answers: { 200: loadServiceDetail.success },
    failure,
    repeat: action
  });
}

const mapKinds = { 409: "conflictingVersion", 404: "notFound", 429: "tooManyRequests" } as const;

type Family = typeof loadServicePreference | typeof upsertServicePreference;

function* handlePreference(
  session: Session,
  { success, failure }: Family,
  action: Action,
  { id, ask }: { readonly id: string; readonly ask: () => ReturnType<GetPreference> }
) {
  const fail = (error: Error) => failure({ ...getNetworkError(error), id });
  const refusal = (status: keyof typeof mapKinds) => () => success({ id, kind: mapKinds[status] });
  if (!PathTraversalSafePathParam.is(id)) {
    yield* put(fail(new Error(UNSAFE_ID)));
    return;
  }
  yield* request(session, ask, {
    answers: {
      200: value =>
        success({
          id,
          kind: "success",
          value: {
            inbox: value.is_inbox_enabled,
            push: value.is_webhook_enabled,
            email: value.is_email_enabled,
            can_access_message_read_status: value.can_access_message_read_status,
            settings_version: value.settings_version
          }
        }),
      404: refusal(404),
      409: refusal(409),
      429: refusal(429)
    },
    failure: fail,
    reason: ({ status }) => `response status code ${status}`,
    repeat: action
  });
}

export function* handleGetServicePreference(
  session: Session,
  action: ReturnType<typeof loadServicePreference.request>
) {
  const service_id = action.payload;
  yield* handlePreference(session, loadServicePreference, action, {
    id: service_id,
    ask: () => session.client.getServicePreference({ service_id })
  });
}

/** Switching the inbox on brings push and read confirmation with it; switching it off takes every channel. */
export const calculateUpdatingPreference = (
  current: ServicePreferenceValue | undefined,
  wanted: ServicePreferenceValue
): ServicePreference => {
  const isSwitchedOn = current !== undefined && !current.inbox && wanted.inbox;
  return {
    is_inbox_enabled: wanted.inbox,
    is_webhook_enabled: isSwitchedOn || (wanted.inbox && wanted.push),
    is_email_enabled: wanted.inbox && (isSwitchedOn ? current.email : wanted.email),
    can_access_message_read_status:
      isSwitchedOn || (wanted.inbox && wanted.can_access_message_read_status),
    settings_version: wanted.settings_version
  };
};

function* trackKorvelPushNotificationSettings(id: string, isPushEnabled: boolean) {
  const info = yield* select(serviceMetadataInfoSelector, id);
  if (info.isSpecialService && info.customSpecialFlow === "korvel") {
    trackKorvelPushSettings(isPushEnabled);
  }
}

export function* handleUpsertServicePreference(
  session: Session,
  action: ReturnType<typeof upsertServicePreference.request>
) {
  const { id, ...wanted } = action.payload;
  yield* trackKorvelPushNotificationSettings(id, wanted.push);
  // still the value from before the request
  const current = pot.toUndefined(yield* select(servicePreferencePotSelector));
  const body = calculateUpdatingPreference(
    current && isServicePreferenceResponseSuccess(current) ? current.value : undefined,
    wanted
  );
  yield* handlePreference(session, upsertServicePreference, action, {
    id,
    ask: () => session.client.upsertServicePreference({ service_id: id, body })
  });
}

export function* watchServicesDetailsSaga(session: Session) {
  yield* takeEvery(loadServiceDetail.request, handleServiceDetails, session);
  yield* takeLatest(loadServicePreference.request, handleGetServicePreference, session);
  yield* takeLatest(upsertServicePreference.request, handleUpsertServicePreference, session);
}
