/** Reads the services that screens ask for, and reads and writes the citizen's preferences for them. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { put, select, takeEvery, takeLatest } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { ServicePreference } from "@/api/backend/services";
import type { GlobalState } from "@/app/root/state";
import { decodedOrThrow, readablePrivacyReport } from "@/core/codecs/reporters";
import { PathTraversalSafePathParam } from "@/core/codecs/strings";
import { convertUnknownToError, getNetworkError } from "@/core/errors";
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
    const response = decodedOrThrow(yield* withRefreshApiCall(getService({ service_id }), action));
    if (response.status === 200) {
      yield* put(loadServiceDetail.success(response.value));
    } else if (response.status !== 401) {
      throw new Error(`response status ${response.status}`);
    }
  } catch (error) {
    yield* put(loadServiceDetail.failure({ service_id, error: convertUnknownToError(error) }));
  }
}

const mapKinds = { 409: "conflictingVersion", 404: "notFound", 429: "tooManyRequests" } as const;

const generic = (id: string, message: string) =>
  ({ id, kind: "generic", value: new Error(message) }) as const;

type Family = typeof loadServicePreference | typeof upsertServicePreference;

/** Undefined for an answer 401: the request is repeated once the session is valid again. */
const preferenceAnswer = (
  { success, failure }: Family,
  id: string,
  result: Awaited<ReturnType<GetPreference>>
) => {
  if (E.isLeft(result)) {
    return failure(generic(id, readablePrivacyReport(result.left)));
  }
  const { status, value } = result.right;
  switch (status) {
    case 200:
      return success({
        id,
        kind: "success",
        value: {
          inbox: value.is_inbox_enabled,
          push: value.is_webhook_enabled,
          email: value.is_email_enabled,
          can_access_message_read_status: value.can_access_message_read_status,
          settings_version: value.settings_version
        }
      });
    case 401:
      return undefined;
    case 404:
    case 409:
    case 429:
      return success({ id, kind: mapKinds[status] });
    default:
      return failure(generic(id, `response status code ${status}`));
  }
};

function* handlePreference(
  family: Family,
  id: string,
  action: Action,
  ask: () => ReturnType<GetPreference>
) {
  try {
    const answer = PathTraversalSafePathParam.is(id)
      ? preferenceAnswer(family, id, yield* withRefreshApiCall(ask(), action))
      : family.failure(generic(id, UNSAFE_ID));
    if (answer) {
      yield* put(answer);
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

/**
 * A renewed session had ended the workers at any line. Screens would wait for what these were asked for. A write
 * isn't repeated on a guess: what became of it is read.
 */
function* resumeInterruptedLoads() {
  const { byId, servicePreference, preferenceServiceId } = yield* select(
    ({ features }: GlobalState) => features.services.details
  );
  for (const [id, service] of Object.entries(byId)) {
    if (pot.isLoading(service)) {
      yield* put(loadServiceDetail.request(id));
    }
  }
  if (preferenceServiceId && pot.isLoadingOrUpdating(servicePreference)) {
    yield* put(loadServicePreference.request(preferenceServiceId));
  }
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
  yield* resumeInterruptedLoads();
}
