/**
 * Opening a message: its record, its service, its text and what the service adds are gathered, from the state
 * where it has them. The first of these steps that fails ends the opening and is named.
 */
import type { Action, PayloadAction } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { all, call, delay, put, race, select, take } from "typed-redux-saga";
import type { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import type { ServicePublic } from "@/api/backend/services";
import { euCovidCertificateEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import * as pot from "@/core/pot";
import { trackKorvelPushOpened } from "@/features/korvel/analytics";
import { isKorvelEnabledSelector } from "@/features/korvel/store/korvel";
import {
  trackMessageDataLoadFailure,
  trackMessageDataLoadPending,
  trackMessageDataLoadRequest,
  trackMessageDataLoadSuccess,
  trackRemoteContentMessageDecodingWarning
} from "@/features/messages/analytics";
import { messageDetailsByIdSelector } from "@/features/messages/store/details";
import type { UIMessage, UIMessageDetails } from "@/features/messages/store/message";
import {
  cancelGetMessageDataAction,
  getMessageDataAction,
  loadMessageById,
  loadMessageDetails,
  loadThirdPartyMessage,
  type MessageGetStatusFailurePhase,
  type OpenMessage,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import {
  isLoadingOrUpdatingInbox,
  messagePagePotFromCategorySelector
} from "@/features/messages/store/paginated";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import {
  RemoteContentDetails,
  thirdPartyFromIdSelector
} from "@/features/messages/store/thirdParty";
import { serviceByIdPotSelector } from "@/features/services/store/details";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { isEndOfStatusChange } from "./status";

const PENDING_INTERVAL_MS = 500;

/** What ends the wait for one request; answers to others pass by. */
interface Answers {
  readonly isSuccess: (action: Action) => boolean;
  readonly isFailure: (action: Action) => boolean;
}

interface OfMessage {
  match(action: Action): action is PayloadAction<{ readonly id: string }>;
}
const answersFor = (
  { success, failure }: { readonly success: OfMessage; readonly failure: OfMessage },
  messageId: string
): Answers => ({
  isSuccess: action => success.match(action) && action.payload.id === messageId,
  isFailure: action => failure.match(action) && action.payload.id === messageId
});

/**
 * Asks and takes what the state then holds; nothing after a failure. One of a request that was under way before
 * doesn't count: it may have begun long ago, without a network.
 */
function* load<T, Err>(
  ask: Action,
  { isSuccess, isFailure }: Answers,
  read: (state: GlobalState) => pot.Pot<T, Err>
) {
  while (true) {
    const isUnderWay = pot.isLoadingOrUpdating(yield* select(read));
    yield* put(ask);
    const answer: Action = yield* take((action: Action) => isSuccess(action) || isFailure(action));
    if (isSuccess(answer)) {
      return pot.toUndefined(yield* select(read));
    }
    if (!isUnderWay) {
      return undefined;
    }
  }
}

/** What is there already, unless its last load failed. */
function* heldOrLoaded<T, Err>(
  ask: Action,
  answers: Answers,
  read: (state: GlobalState) => pot.Pot<T, Err>
) {
  const held = yield* select(read);
  return pot.isSome(held) && !pot.isError(held) ? held.value : yield* load(ask, answers, read);
}

export function* getPaginatedMessage(id: string) {
  return yield* heldOrLoaded(
    loadMessageById.request({ id }),
    answersFor(loadMessageById, id),
    state => getPaginatedMessageById(state, id)
  );
}

export function* getServiceDetails(id: string) {
  const { request, success, failure } = loadServiceDetail;
  return yield* heldOrLoaded(
    request(id),
    {
      isSuccess: action => success.match(action) && action.payload.service_id === id,
      isFailure: action => failure.match(action) && action.payload.service_id === id
    },
    state => serviceByIdPotSelector(state, id)
  );
}

export function* getMessageDetails(id: string) {
  return yield* heldOrLoaded(
    loadMessageDetails.request({ id }),
    answersFor(loadMessageDetails, id),
    state => messageDetailsByIdSelector(state, id)
  );
}

/** The sender's own text replaces the message's; one that can't be read is left aside. */
const decodeAndTrackThirdPartyMessageDetailsIfNeeded = (
  isKorvel: boolean,
  content: ThirdPartyMessageWithContent,
  service: ServicePublic,
  tag: string
) => {
  const { details } = content.third_party_message;
  if (isKorvel || !details) {
    return;
  }
  const decoded = RemoteContentDetails.decode(details);
  if (E.isLeft(decoded)) {
    trackRemoteContentMessageDecodingWarning(
      service.service_id,
      service.service_name,
      service.organization_name,
      service.organization_fiscal_code,
      tag,
      readablePrivacyReport(decoded.left)
    );
  }
};

export function* getThirdPartyDataMessage(
  id: string,
  isKorvel: boolean,
  service: ServicePublic,
  tag: string
) {
  const content = yield* load(
    loadThirdPartyMessage.request({ id, serviceId: service.service_id, tag }),
    answersFor(loadThirdPartyMessage, id),
    state => thirdPartyFromIdSelector(state, id)
  );
  if (content) {
    decodeAndTrackThirdPartyMessageDetailsIfNeeded(isKorvel, content, service, tag);
  }
  return content;
}

/** False when the backend didn't take it. */
export function* setMessageReadIfNeeded(message: UIMessage) {
  if (message.isRead) {
    return true;
  }
  const { request, success } = upsertMessageStatusAttributes;
  yield* put(request({ message, update: { tag: "reading" } }));
  const answer: Action = yield* take(isEndOfStatusChange(message.id, "reading"));
  return success.match(answer);
}

export function* dispatchSuccessAction(
  message: UIMessage,
  details: UIMessageDetails,
  content: ThirdPartyMessageWithContent | undefined
) {
  const isKorvel = message.category.tag === "KORVEL";
  const isKorvelEnabled = yield* select(isKorvelEnabledSelector);
  yield* put(
    getMessageDataAction.success({
      containsAttachments: (content?.third_party_message.attachments?.length ?? 0) > 0,
      containsPayment: isKorvel ? undefined : details.paymentData !== undefined,
      euCovidCerficateAuthCode: euCovidCertificateEnabled
        ? details.euCovidCertificate?.authCode
        : undefined,
      firstTimeOpening: !message.isRead,
      hasRemoteContent: content !== undefined,
      isKorvelMessage: isKorvelEnabled && isKorvel,
      messageId: message.id,
      organizationFiscalCode: message.organizationFiscalCode,
      organizationName: message.organizationName,
      serviceId: message.serviceId,
      serviceName: message.serviceName
    })
  );
}

export function* commonFailureHandling(
  phase: MessageGetStatusFailurePhase,
  fromPushNotification: boolean,
  isBlocked = false
) {
  trackMessageDataLoadFailure(fromPushNotification, phase);
  yield* put(
    getMessageDataAction.failure({
      phase,
      blockedFromPushNotificationOpt: isBlocked || undefined
    })
  );
}

function* waitForInbox() {
  while (yield* select(isLoadingOrUpdatingInbox)) {
    yield* take();
  }
}

/** Asks beforehand for what an opening then finds in the state. */
export function* prepareMessage(id: string) {
  // its first load empties what is known of each message
  while (!pot.isSome(yield* select(messagePagePotFromCategorySelector("INBOX")))) {
    yield* take();
  }
  const message = yield* call(getPaginatedMessage, id);
  if (message) {
    yield* all([call(getServiceDetails, message.serviceId), call(getMessageDetails, id)]);
  }
}

export function* loadMessageData({ messageId, fromPushNotification }: OpenMessage) {
  trackMessageDataLoadRequest(fromPushNotification);
  while (yield* select(isLoadingOrUpdatingInbox)) {
    trackMessageDataLoadPending(fromPushNotification);
    yield* race({ loaded: call(waitForInbox), late: delay(PENDING_INTERVAL_MS) });
  }

  const message = yield* call(getPaginatedMessage, messageId);
  if (!message) {
    return yield* commonFailureHandling("paginatedMessage", fromPushNotification);
  }
  const { service, details } = yield* all({
    service: call(getServiceDetails, message.serviceId),
    details: call(getMessageDetails, messageId)
  });
  if (!service) {
    return yield* commonFailureHandling("serviceDetails", fromPushNotification);
  }
  if (!details) {
    return yield* commonFailureHandling("messageDetails", fromPushNotification);
  }

  const { tag } = message.category;
  const isKorvel = tag === "KORVEL";
  if (fromPushNotification && (isKorvel || message.hasPrecondition)) {
    // the citizen must have read what opening it means
    if (isKorvel) {
      trackKorvelPushOpened();
    }
    return yield* commonFailureHandling("preconditions", fromPushNotification, true);
  }

  const isContentNeeded = details.hasThirdPartyData || isKorvel;
  const content = isContentNeeded
    ? yield* call(getThirdPartyDataMessage, messageId, isKorvel, service, tag)
    : undefined;
  if (isContentNeeded && !content) {
    return yield* commonFailureHandling("thirdPartyMessageDetails", fromPushNotification);
  }
  if (!(yield* call(setMessageReadIfNeeded, message))) {
    return yield* commonFailureHandling("readStatusUpdate", fromPushNotification);
  }
  trackMessageDataLoadSuccess(fromPushNotification);
  yield* call(dispatchSuccessAction, message, details, content);
}

export function* handleLoadMessageData({
  payload
}: ReturnType<typeof getMessageDataAction.request>) {
  yield* race({
    done: call(loadMessageData, payload),
    cancelled: take(cancelGetMessageDataAction)
  });
}
