/**
 * Opening a message: its record, its service, its text and what the sender keeps are gathered, from the state where
 * it has them. Each step that fails is named, but only one without which there is nothing to show ends the opening.
 */
import type { Action, PayloadAction } from "@reduxjs/toolkit";
import { all, call, delay, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import type { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import { euCovidCertificateEnabled, maximumItemsFromAPI, pageSize } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { trackKorvelPushOpened } from "@/features/korvel/analytics";
import { isKorvelEnabledSelector } from "@/features/korvel/store/korvel";
import {
  trackMessageDataLoadFailure,
  trackMessageDataLoadPending,
  trackMessageDataLoadRequest,
  trackMessageDataLoadSuccess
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
  messageWithdrawn,
  noMessage,
  type OpenMessage,
  reloadAllMessages,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import {
  isInboxAwaitedSelector,
  messageCountForCategorySelector,
  messagePagePotFromCategorySelector,
  paginatedMessageFromIdForCategorySelector
} from "@/features/messages/store/paginated";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import { thirdPartyFromIdSelector } from "@/features/messages/store/thirdParty";
import { withdrawnMessagesSelector } from "@/features/messages/store/withdrawn";
import { serviceByIdPotSelector } from "@/features/services/store/details";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { isEndOfStatusChange } from "./status";

const PENDING_INTERVAL_MS = 500;
/** how long a text is held back for the inbox, and for what comes with it */
const PATIENCE_MS = 5000;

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
 * Asks and takes what the state then holds; nothing after a failure. The failure of a request that was already under
 * way doesn't count: it may have begun long ago, without a network.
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

function* heldOrLoaded<T, Err>(
  ask: Action,
  answers: Answers,
  read: (state: GlobalState) => pot.Pot<T, Err>
) {
  const held = yield* select(read);
  return pot.isHeld(held) ? held.value : yield* load(ask, answers, read);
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

const detailsOf = (id: string) =>
  [
    loadMessageDetails.request({ id }),
    answersFor(loadMessageDetails, id),
    (state: GlobalState) => messageDetailsByIdSelector(state, id)
  ] as const;

export function* getMessageDetails(id: string) {
  return yield* heldOrLoaded(...detailsOf(id));
}

const askForContent = ({ id, serviceId, category: { tag } }: UIMessage) =>
  loadThirdPartyMessage.request({ id, serviceId, tag });

export function* getThirdPartyDataMessage(message: UIMessage) {
  return yield* load(askForContent(message), answersFor(loadThirdPartyMessage, message.id), state =>
    thirdPartyFromIdSelector(state, message.id)
  );
}

/** False when the backend didn't take it. */
export function* setMessageReadIfNeeded(message: UIMessage) {
  if (message.isRead) {
    return true;
  }
  const { request, success } = upsertMessageStatusAttributes;
  const mark = { message, update: { tag: "reading" } } as const;
  yield* put(request(mark));
  const answer: Action = yield* take(isEndOfStatusChange(mark));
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
  { messageId, fromPushNotification }: OpenMessage,
  reason?: { readonly blockedFromPushNotificationOpt?: boolean; readonly isWithdrawn?: boolean }
) {
  trackMessageDataLoadFailure(fromPushNotification, phase);
  yield* put(getMessageDataAction.failure({ messageId, phase, ...reason }));
  return undefined;
}

function* inboxLoaded() {
  while (yield* select(isInboxAwaitedSelector)) {
    yield* take();
  }
}

function* waitForInbox(fromPushNotification: boolean) {
  while (yield* select(isInboxAwaitedSelector)) {
    trackMessageDataLoadPending(fromPushNotification);
    yield* race({ loaded: call(inboxLoaded), late: delay(PENDING_INTERVAL_MS) });
  }
}

/** Asks beforehand for what an opening then finds in the state. */
export function* prepareMessage(id: string) {
  // the inbox's first load empties what is known of each message
  while (!pot.isSome(yield* select(messagePagePotFromCategorySelector("INBOX")))) {
    yield* take();
  }
  const message = yield* call(getPaginatedMessage, id);
  if (message) {
    yield* all([call(getServiceDetails, message.serviceId), call(getMessageDetails, id)]);
  }
}

/** For what a text can do without: it may still come when the message is open. */
const inPatience = (
  fromPushNotification: boolean,
  phase: MessageGetStatusFailurePhase,
  step: () => Generator
) =>
  function* () {
    const { loaded } = yield* race({ loaded: call(step), late: delay(PATIENCE_MS) });
    if (!loaded) {
      trackMessageDataLoadFailure(fromPushNotification, phase);
    }
  };

/** What only a notification has told of may still be on its way: it isn't listed. */
const isWithdrawnSelector = (state: GlobalState, { id, isArchived }: UIMessage) => {
  const details = messageDetailsByIdSelector(state, id);
  const list = isArchived ? "ARCHIVE" : "INBOX";
  return (
    pot.isError(details) &&
    details.error === noMessage.message &&
    (withdrawnMessagesSelector(state).includes(id) ||
      paginatedMessageFromIdForCategorySelector(state, id, list) !== undefined)
  );
};

/** Whether a message whose text couldn't be had was withdrawn. Then its list is read anew. */
function* leaveIfWithdrawn(message: UIMessage) {
  const isWithdrawn = yield* select(isWithdrawnSelector, message);
  if (isWithdrawn) {
    const { id, isArchived } = message;
    const list = isArchived ? "ARCHIVE" : "INBOX";
    const rows = yield* select(messageCountForCategorySelector, list);
    yield* put(messageWithdrawn({ id }));
    yield* put(
      reloadAllMessages.request({
        // whoever has scrolled keeps their place
        pageSize: Math.min(Math.max(rows, pageSize), maximumItemsFromAPI),
        filter: { getArchived: isArchived },
        fromUserAction: false
      })
    );
  }
  return isWithdrawn;
}

/** For callers to whom the backend has refused another part of the message. */
export function* askIfWithdrawn(message: UIMessage) {
  yield* load(...detailsOf(message.id));
  return yield* call(leaveIfWithdrawn, message);
}

/** Nothing when there is nothing to show, or nothing that may be shown yet. */
function* loadText(message: UIMessage, opening: OpenMessage) {
  const { fromPushNotification } = opening;
  const details = yield* call(getMessageDetails, message.id);
  if (!details) {
    const isWithdrawn = yield* call(leaveIfWithdrawn, message);
    return yield* commonFailureHandling("messageDetails", opening, { isWithdrawn });
  }

  const isKorvel = message.category.tag === "KORVEL";
  if (fromPushNotification && (isKorvel || message.hasPrecondition)) {
    // the citizen must have read what opening it means
    if (isKorvel) {
      trackKorvelPushOpened();
    }
    return yield* commonFailureHandling("preconditions", opening, {
      blockedFromPushNotificationOpt: true
    });
  }

  const loadContent = () => getThirdPartyDataMessage(message);
  if (isKorvel && !(yield* call(loadContent))) {
    return yield* commonFailureHandling("thirdPartyMessageDetails", opening);
  }
  if (!isKorvel && details.hasThirdPartyData) {
    const isKnown = pot.isSome(yield* select(thirdPartyFromIdSelector, message.id));
    yield* isKnown
      ? // what is known shows at once, and is loaded anew meanwhile
        put(askForContent(message))
      : call(inPatience(fromPushNotification, "thirdPartyMessageDetails", loadContent));
  }
  return details;
}

export function* loadMessageData(opening: OpenMessage): SagaGenerator<UIMessage | undefined> {
  const { messageId, fromPushNotification } = opening;
  trackMessageDataLoadRequest(fromPushNotification);
  yield* race({ loaded: call(waitForInbox, fromPushNotification), late: delay(PATIENCE_MS) });

  const message = yield* call(getPaginatedMessage, messageId);
  if (!message) {
    return yield* commonFailureHandling("paginatedMessage", opening);
  }
  const loadService = () => getServiceDetails(message.serviceId);
  const { details } = yield* all({
    // side by side, so that a text that is there waits for the slower of them only
    service: call(inPatience(fromPushNotification, "serviceDetails", loadService)),
    details: call(loadText, message, opening)
  });
  if (!details) {
    return undefined;
  }
  const content = pot.toUndefined(yield* select(thirdPartyFromIdSelector, messageId));
  trackMessageDataLoadSuccess(fromPushNotification);
  yield* call(dispatchSuccessAction, message, details, content);
  return message;
}

export function* handleLoadMessageData({
  payload
}: ReturnType<typeof getMessageDataAction.request>) {
  const { opened } = yield* race({
    opened: call(loadMessageData, payload),
    cancelled: take(cancelGetMessageDataAction)
  });
  if (opened && !(yield* call(setMessageReadIfNeeded, opened))) {
    trackMessageDataLoadFailure(payload.fromPushNotification, "readStatusUpdate");
  }
}
