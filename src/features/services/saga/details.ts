/** Reads the services that screens ask for, and reads and writes the citizen's preferences for them. */
import type { Action } from "@reduxjs/toolkit";
import { call, put, race, select, take } from "typed-redux-saga";
import type { ServicePreference } from "@/api/backend/services";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { sharingAnswers, takeEvery, takeLatest } from "@/app/saga/watch";
import { PathTraversalSafePathParam } from "@/core/codecs/strings";
import { getNetworkError } from "@/core/errors";
import { trackKorvelPushSettings } from "@/features/korvel/analytics";
import { tellFailure } from "@/features/services/failureToast";
import {
  type Channels,
  channelsCleared,
  clearedChannelsSelector
} from "@/features/services/store/clearedChannels";
import {
  isServicePreferenceResponseSuccess,
  serviceMetadataInfoSelector,
  servicePreferenceResponseSuccessSelector
} from "@/features/services/store/details";
import {
  loadServiceDetail,
  loadServicePreference,
  noSuchService,
  type ServicePreferenceResponse,
  type ServicePreferenceValue,
  upsertServicePreference
} from "@/features/services/store/detailsActions";
import { outcome, request } from "@/session/saga/request";
import type { Session } from "@/session/session";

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
    answers: { 200: loadServiceDetail.success, 404: () => failure(noSuchService) },
    failure,
    repeat: action
  });
}

const mapKinds = { 409: "conflictingVersion", 404: "notFound", 429: "tooManyRequests" } as const;

const answered = (id: string, value: ServicePreference): ServicePreferenceResponse => ({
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

const statusReason = ({ status }: { readonly status: number }) => `response status code ${status}`;

const askForPreference = (session: Session, id: string) => () =>
  session.client.getServicePreference({ service_id: id });

const readingOf = (id: string) => {
  const refusal = (status: keyof typeof mapKinds) => () =>
    loadServicePreference.success({ id, kind: mapKinds[status] });
  return {
    answers: {
      200: (value: ServicePreference) => loadServicePreference.success(answered(id, value)),
      404: refusal(404),
      409: refusal(409),
      429: refusal(429)
    },
    failure: (error: Error) => loadServicePreference.failure({ ...getNetworkError(error), id }),
    reason: statusReason
  };
};

export function* handleGetServicePreference(
  session: Session,
  action: ReturnType<typeof loadServicePreference.request>
) {
  const id = action.payload;
  if (!PathTraversalSafePathParam.is(id)) {
    const error = getNetworkError(new Error(UNSAFE_ID));
    yield* put(loadServicePreference.failure({ ...error, id }));
    return;
  }
  yield* request(session, askForPreference(session, id), { ...readingOf(id), repeat: action });
}

/**
 * Switching the inbox off takes every channel. Switching it on brings them back as the citizen had chosen or, where
 * nobody knows, push and read confirmation.
 */
export const calculateUpdatingPreference = (
  current: ServicePreferenceValue,
  wanted: ServicePreferenceValue,
  cleared?: Channels
): ServicePreference => {
  const isSwitchedOn = !current.inbox && wanted.inbox;
  const channels = isSwitchedOn
    ? (cleared ?? { push: true, email: current.email, can_access_message_read_status: true })
    : wanted;
  return {
    is_inbox_enabled: wanted.inbox,
    is_webhook_enabled: wanted.inbox && channels.push,
    is_email_enabled: wanted.inbox && channels.email,
    can_access_message_read_status: wanted.inbox && channels.can_access_message_read_status,
    settings_version: wanted.settings_version
  };
};

function* trackKorvelPushNotificationSettings(id: string, isPushEnabled: boolean) {
  const info = yield* select(serviceMetadataInfoSelector, id);
  if (info.isSpecialService && info.customSpecialFlow === "korvel") {
    trackKorvelPushSettings(isPushEnabled);
  }
}

const channels = ["inbox", "push", "email", "can_access_message_read_status"] as const;

/** Whether what the citizen changed is as they want it, whoever else has changed what. */
const holdsChange = (
  held: ServicePreferenceValue,
  wanted: ServicePreferenceValue,
  before: ServicePreferenceValue
) =>
  channels.every(
    channel => wanted[channel] === before[channel] || wanted[channel] === held[channel]
  );

type ServiceSwitch = ReturnType<typeof upsertServicePreference.request>;

const switchFailed = (id: string) => (error: Error) =>
  upsertServicePreference.failure({ ...getNetworkError(error), id });

/** Gives how it ended. */
function* savePreference(session: Session, action: ServiceSwitch, before: ServicePreferenceValue) {
  const { id, isToldElsewhere, ...wanted } = action.payload;
  const cleared = yield* select(clearedChannelsSelector, id);
  const body = calculateUpdatingPreference(before, wanted, cleared);
  if (before.inbox && !wanted.inbox) {
    const { inbox, ...channels } = before;
    yield* put(channelsCleared({ id, channels }));
  }
  const save = () => session.client.upsertServicePreference({ service_id: id, body });
  return yield* outcome(session, save, {
    answers: { 200: value => upsertServicePreference.success(answered(id, value)) },
    failure: switchFailed(id),
    reason: statusReason,
    repeat: action,
    // another device may also have been faster
    *ifLost(lost) {
      const read = yield* askWhatHolds(function* () {
        const ask = askForPreference(session, id);
        const held = yield* outcome(session, ask, readingOf(id));
        return loadServicePreference.success.match(held) ? held : undefined;
      }, lost);
      const held = read?.payload;
      if (
        held &&
        isServicePreferenceResponseSuccess(held) &&
        holdsChange(held.value, wanted, before)
      ) {
        return upsertServicePreference.success(held);
      }
      if (read) {
        yield* put(read);
      }
      return undefined;
    }
  });
}

/** After a login nothing is held any more, though the inbox may have channels to bring back: they are read first. */
function* readAndSavePreference(session: Session, action: ServiceSwitch) {
  const { id } = action.payload;
  const read = yield* outcome(session, askForPreference(session, id), {
    answers: { 200: value => loadServicePreference.success(answered(id, value)) },
    failure: switchFailed(id),
    reason: statusReason,
    repeat: action
  });
  return loadServicePreference.success.match(read) &&
    isServicePreferenceResponseSuccess(read.payload)
    ? yield* savePreference(session, action, read.payload.value)
    : read;
}

export function* handleUpsertServicePreference(session: Session, action: ServiceSwitch) {
  const { id, push, isToldElsewhere } = action.payload;
  yield* trackKorvelPushNotificationSettings(id, push);
  if (!PathTraversalSafePathParam.is(id)) {
    yield* put(switchFailed(id)(new Error(UNSAFE_ID)));
    return;
  }
  // still the value from before the request
  const before = (yield* select(servicePreferenceResponseSuccessSelector, id))?.value;
  const answer = before
    ? yield* savePreference(session, action, before)
    : yield* readAndSavePreference(session, action);
  yield* put(answer);
  // not by the screen: the citizen may look at another service by then
  if (upsertServicePreference.failure.match(answer) && !isToldElsewhere) {
    tellFailure();
  }
}

/** Another switch of the same service takes its place. Those of other services go on. */
function* switchUntilNext(session: Session, action: ServiceSwitch) {
  const isNext = (next: Action) =>
    upsertServicePreference.request.match(next) && next.payload.id === action.payload.id;
  yield* race({
    isOver: call(handleUpsertServicePreference, session, action),
    next: take(isNext)
  });
}

export function* watchServicesDetailsSaga(session: Session) {
  yield* takeEvery(loadServiceDetail.request, sharingAnswers(handleServiceDetails), session);
  yield* takeLatest(loadServicePreference.request, handleGetServicePreference, session);
  yield* takeEvery(upsertServicePreference.request, switchUntilNext, session);
}
