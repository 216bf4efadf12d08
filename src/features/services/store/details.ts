import { type Action, createSelector } from "@reduxjs/toolkit";
import { type ServicePublic, SpecialServiceMetadata } from "@/api/backend/services";
import type { GlobalState } from "@/app/root/state";
import { isSpreading } from "@/core/dates";
import type { NetworkError } from "@/core/errors";
import { type KeyedPots, readPot, toError, toLoading, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import { dodActivationStatus, dodUnsubscribe } from "@/features/bonus/store/dodActions";
import { isLoadingKorvelActivationSelector } from "@/features/korvel/store/korvel";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import { profileUpsert } from "@/features/profile/store/profileActions";
import {
  logoutSuccess,
  sessionExpired,
  sessionInvalid
} from "@/session/store/authenticationActions";
import {
  loadServiceDetail,
  loadServicePreference,
  noSuchService,
  type ServicePreferenceResponse,
  type ServicePreferenceValue,
  upsertServicePreference
} from "./detailsActions";

export interface ServicesDetailsState {
  readonly byId: KeyedPots<ServicePublic, Error>;
  /** of the service asked about last */
  readonly servicePreference: ServicePreferencePot;
  readonly preferenceServiceId?: string;
  /** The citizen has switched it since it was read. */
  readonly isSwitched?: boolean;
  /** The citizen's own change has failed, and nothing was read since. */
  readonly hasChangeFailed?: boolean;
  /** what the citizen has changed, by service, and by flow where that switches a special one */
  readonly changes?: Readonly<Record<string, Change>>;
}

interface Change {
  /** all that was chosen on the service's page; a switch tells of the inbox only */
  readonly value: Partial<ServicePreferenceValue>;
  readonly madeAt: number;
  /** to which it leads, once the service's preferences are known */
  readonly version?: number | undefined;
  /** to which the one before it led: what is held may be older */
  readonly earlier?: number | undefined;
}

type ServicePreferencePot = pot.Pot<
  ServicePreferenceResponse,
  NetworkError & { readonly id: string }
>;

const initialState: ServicesDetailsState = { byId: {}, servicePreference: pot.none };

/** One service's preferences never show on another: asking for another drops the value. */
const preferenceOf = (state: ServicesDetailsState, id: string): ServicePreferencePot =>
  state.preferenceServiceId === id ? state.servicePreference : pot.none;

/** What switches a special service, whichever page asks for it, and whether it is on then. */
const switchedBy = (action: Action): readonly [flow: string, isOn: boolean] | undefined => {
  if (korvelActivationUpsert.success.match(action)) {
    return ["korvel", action.payload];
  }
  if (dodUnsubscribe.success.match(action)) {
    return ["dod", false];
  }
  return dodActivationStatus.success.match(action) && action.payload.status === "SUCCESS"
    ? ["dod", true]
    : undefined;
};

/** What switches the service asked about last. */
const flowOf = ({ byId, preferenceServiceId = "" }: ServicesDetailsState) => {
  const metadata = pot.toUndefined(readPot(preferenceServiceId, byId))?.service_metadata;
  return SpecialServiceMetadata.is(metadata) ? metadata.custom_special_flow : undefined;
};

const withNewChange = (state: ServicesDetailsState, key: string, value: Change["value"]) => {
  const earlier = state.changes?.[key]?.version;
  const change = { value, madeAt: Date.now(), version: value.settings_version, earlier };
  return { ...state, changes: { ...state.changes, [key]: change } };
};

const versionAfter = (held: ServicePreferenceValue, { value, earlier = 0 }: Change) =>
  Math.max(held.settings_version, earlier) + (held.inbox === value.inbox ? 0 : 1);

/**
 * What contradicts a change is from before it, unless a newer version says that another phone made one. After a minute it
 * counts all the same: the backend has begun the record anew.
 */
const isAfter = (held: ServicePreferenceValue, { value, madeAt, version = 0 }: Change) =>
  Object.entries(value).every(([name, chosen]) => Reflect.get(held, name) === chosen) ||
  held.settings_version > version ||
  !isSpreading(madeAt);

/** The preferences of the service asked about last, as that change leaves them. */
const withChange = (state: ServicesDetailsState, key = ""): ServicesDetailsState => {
  const known = state.changes?.[key];
  const held = pot.toUndefined(state.servicePreference);
  if (!known || held?.kind !== "success") {
    return state;
  }
  const change = { ...known, version: known.version ?? versionAfter(held.value, known) };
  const next = { ...state, changes: { ...state.changes, [key]: change } };
  const changed = (former: ServicePreferenceResponse) =>
    former.kind === "success" ? { ...former, value: { ...former.value, ...change.value } } : former;
  return isAfter(held.value, change)
    ? next
    : {
        ...next,
        servicePreference: pot.map(state.servicePreference, changed),
        isSwitched: change.value.push === undefined
      };
};

const withSwitch = (state: ServicesDetailsState) => withChange(state, flowOf(state));

export const servicesDetailsReducer = (
  state: ServicesDetailsState = initialState,
  action: Action
): ServicesDetailsState => {
  if (loadServiceDetail.request.match(action)) {
    return { ...state, byId: toLoading(action.payload, state.byId) };
  }
  if (loadServiceDetail.success.match(action)) {
    const byId = toSome(action.payload.service_id, state.byId, action.payload);
    // only now is it known which switch concerns its preferences
    return withSwitch({ ...state, byId });
  }
  if (loadServiceDetail.failure.match(action)) {
    const { service_id, error } = action.payload;
    return { ...state, byId: toError(service_id, state.byId, error) };
  }
  const withPreference = (id: string, servicePreference: ServicePreferencePot, before = state) => ({
    ...before,
    servicePreference,
    preferenceServiceId: id,
    isSwitched: false,
    hasChangeFailed: false
  });
  if (loadServicePreference.request.match(action)) {
    const id = action.payload;
    const servicePreference = pot.toLoading(preferenceOf(state, id));
    return id === state.preferenceServiceId
      ? { ...state, servicePreference }
      : withPreference(id, servicePreference);
  }
  if (upsertServicePreference.request.match(action)) {
    const { id, ...value } = action.payload;
    return withPreference(
      id,
      pot.toUpdating(preferenceOf(state, id), { id, kind: "success", value })
    );
  }
  const isAsked = ({ id }: { readonly id: string }) => id === state.preferenceServiceId;
  const isWritten = upsertServicePreference.success.match(action);
  if (isWritten || loadServicePreference.success.match(action)) {
    const { payload } = action;
    const next =
      isWritten && payload.kind === "success"
        ? withNewChange(state, payload.id, payload.value)
        : state;
    return isAsked(payload)
      ? withSwitch(withChange(withPreference(payload.id, pot.some(payload), next), payload.id))
      : next;
  }
  if (
    loadServicePreference.failure.match(action) ||
    upsertServicePreference.failure.match(action)
  ) {
    return isAsked(action.payload)
      ? {
          ...state,
          servicePreference: pot.toError(state.servicePreference, action.payload),
          hasChangeFailed: state.hasChangeFailed || upsertServicePreference.failure.match(action)
        }
      : state;
  }
  const switched = switchedBy(action);
  if (switched) {
    const [flow, inbox] = switched;
    const next = withSwitch(withNewChange(state, flow, { inbox }));
    // it shows at once: the next read may fail
    return flowOf(state) === flow ? { ...next, isSwitched: true } : next;
  }
  if (profileUpsert.success.match(action)) {
    const { value, newValue } = action.payload;
    const isSame =
      value.service_preferences_settings.mode === newValue.service_preferences_settings.mode;
    // another way to choose begins all preferences anew
    return isSame ? state : { ...state, changes: undefined };
  }
  const isOver = [logoutSuccess, sessionExpired, sessionInvalid].some(end => end.match(action));
  return isOver ? initialState : state;
};

export const servicesByIdSelector = (state: GlobalState) => state.features.services.details.byId;
export const serviceByIdPotSelector = (state: GlobalState, id: string) =>
  readPot(id, servicesByIdSelector(state));
export const serviceByIdSelector = (state: GlobalState, id: string) =>
  pot.toUndefined(serviceByIdPotSelector(state, id));
export const isLoadingServiceByIdSelector = (state: GlobalState, id: string) =>
  pot.isLoading(serviceByIdPotSelector(state, id));
export const isErrorServiceByIdSelector = (state: GlobalState, id: string) =>
  pot.isError(serviceByIdPotSelector(state, id));
export const mayServiceReturnSelector = (state: GlobalState, id: string) => {
  const service = serviceByIdPotSelector(state, id);
  return pot.isError(service) && service.error !== noSuchService;
};
export const serviceMetadataByIdSelector = (state: GlobalState, id: string) =>
  serviceByIdSelector(state, id)?.service_metadata;

export type ServiceMetadataInfo =
  | { readonly isSpecialService: true; readonly customSpecialFlow: string | undefined }
  | { readonly isSpecialService: false };

export const serviceMetadataInfoSelector = createSelector(
  serviceMetadataByIdSelector,
  (metadata): ServiceMetadataInfo =>
    SpecialServiceMetadata.is(metadata)
      ? { isSpecialService: true, customSpecialFlow: metadata.custom_special_flow }
      : { isSpecialService: false }
);

export const servicePreferencePotSelector = (state: GlobalState) =>
  state.features.services.details.servicePreference;

export const isServicePreferenceResponseSuccess = (
  response: ServicePreferenceResponse
): response is Extract<ServicePreferenceResponse, { readonly kind: "success" }> =>
  response.kind === "success";

/** None until the service on the screen was asked for: the slot may hold another's. */
const preferenceOfService = (state: GlobalState, id: string) =>
  preferenceOf(state.features.services.details, id);

export const servicePreferenceResponseSuccessSelector = (state: GlobalState, id: string) => {
  const response = pot.toUndefined(preferenceOfService(state, id));
  return response && isServicePreferenceResponseSuccess(response) ? response : undefined;
};
export const isLoadingServicePreferenceSelector = (state: GlobalState, id: string) => {
  const preference = preferenceOfService(state, id);
  return pot.isStrictNone(preference) || pot.isLoadingOrUpdating(preference);
};
/** Not while one of the citizen's changes is saved. */
export const isReadingServicePreferenceSelector = (state: GlobalState, id: string) =>
  pot.isLoading(preferenceOfService(state, id));
export const isErrorServicePreferenceSelector = (state: GlobalState, id: string) => {
  const preference = preferenceOfService(state, id);
  return (
    pot.isError(preference) ||
    (pot.isStrictSome(preference) && !isServicePreferenceResponseSuccess(preference.value))
  );
};
/** What switches a service decides on its channels, too: only the next read tells them. */
export const areChannelsKnownSelector = (state: GlobalState) =>
  !state.features.services.details.isSwitched;
/** The last read has failed, or has brought what held before a switch. */
export const isServicePreferenceMissedSelector = (state: GlobalState, id: string) =>
  isErrorServicePreferenceSelector(state, id) ||
  (!areChannelsKnownSelector(state) && !isLoadingServicePreferenceSelector(state, id));
/** A read that fails beside the citizen's own switch is told by no words: how the switch ended is. */
export const isServiceSwitchedSelector = (state: GlobalState) =>
  isLoadingKorvelActivationSelector(state) ||
  !areChannelsKnownSelector(state) ||
  state.features.services.details.hasChangeFailed === true;
