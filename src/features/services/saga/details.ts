/** Reads the services that screens ask for, and reads and writes the citizen's preferences for them. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { put, select, takeEvery, takeLatest } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { ServicePreference } from "@/api/backend/services";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { PathTraversalSafePathParam } from "@/core/codecs/strings";
import { convertUnknownToError, getNetworkError, type NetworkError } from "@/core/errors";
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
  type ServicePreferenceResponse,
  type ServicePreferenceValue,
  upsertServicePreference
} from "@/features/services/store/detailsActions";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";

type GetService = BackendClient["getService"];
type GetPreference = BackendClient["getServicePreference"];
type UpsertPreference = BackendClient["upsertServicePreference"];

const UNSAFE_ID = "Unable to decode ServiceId to PathTraversalSafePathParam";

export function* handleServiceDetails(
  getService: GetService,
  action: ReturnType<typeof loadServiceDetail.request>
) {
  const service_id = action.payload;
  try {
    if (!PathTraversalSafePathParam.is(service_id)) {
      throw new Error(UNSAFE_ID);
    }
    const result = yield* withRefreshApiCall(getService({ service_id }), action);
    if (E.isLeft(result)) {
      throw new Error(readablePrivacyReport(result.left));
    }
    if (result.right.status === 200) {
      yield* put(loadServiceDetail.success(result.right.value));
    } else if (result.right.status !== 401) {
      throw new Error(`response status ${result.right.status}`);
    }
  } catch (error) {
    yield* put(loadServiceDetail.failure({ service_id, error: convertUnknownToError(error) }));
  }
}

const mapKinds = { 409: "conflictingVersion", 404: "notFound", 429: "tooManyRequests" } as const;

const generic = (message: string): NetworkError => ({ kind: "generic", value: new Error(message) });

/** Undefined for an answer 401: the request is repeated once the session is valid again. */
const preferenceOutcome = (
  id: string,
  result: Awaited<ReturnType<GetPreference>>
): ServicePreferenceResponse | NetworkError | undefined => {
  if (E.isLeft(result)) {
    return generic(readablePrivacyReport(result.left));
  }
  const response = result.right;
  switch (response.status) {
    case 200:
      return {
        id,
        kind: "success",
        value: {
          inbox: response.value.is_inbox_enabled,
          push: response.value.is_webhook_enabled,
          email: response.value.is_email_enabled,
          can_access_message_read_status: response.value.can_access_message_read_status,
          settings_version: response.value.settings_version
        }
      };
    case 401:
      return undefined;
    case 404:
    case 409:
    case 429:
      return { id, kind: mapKinds[response.status] };
    default:
      return generic(`response status code ${response.status}`);
  }
};

function* handlePreference(
  family: typeof loadServicePreference | typeof upsertServicePreference,
  id: string,
  action: Action,
  ask: () => ReturnType<GetPreference>
) {
  try {
    const outcome = PathTraversalSafePathParam.is(id)
      ? preferenceOutcome(id, yield* withRefreshApiCall(ask(), action))
      : generic(UNSAFE_ID);
    if (outcome) {
      yield* put("id" in outcome ? family.success(outcome) : family.failure({ ...outcome, id }));
    }
  } catch (error) {
    yield* put(family.failure({ ...getNetworkError(error), id }));
  }
}

export function* handleGetServicePreference(
  getServicePreference: GetPreference,
  action: ReturnType<typeof loadServicePreference.request>
) {
  const service_id = action.payload;
  yield* handlePreference(loadServicePreference, service_id, action, () =>
    getServicePreference({ service_id })
  );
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
  upsertPreference: UpsertPreference,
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
  yield* handlePreference(upsertServicePreference, id, action, () =>
    upsertPreference({ service_id: id, body })
  );
}

export function* watchServicesDetailsSaga(client: BackendClient) {
  yield* takeEvery(loadServiceDetail.request, handleServiceDetails, client.getService);
  yield* takeLatest(
    loadServicePreference.request,
    handleGetServicePreference,
    client.getServicePreference
  );
  yield* takeLatest(
    upsertServicePreference.request,
    handleUpsertServicePreference,
    client.upsertServicePreference
  );
}
