/** Loads the part of a message that the service which sent it keeps. */

import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import { call, put, race, select, take } from "typed-redux-saga";
import type { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { isRecord } from "@/core/collections";
import * as pot from "@/core/pot";
import {
  trackKorvelNotificationLoadError,
  trackKorvelNotificationLoadSuccess
} from "@/features/korvel/analytics";
import { toKorvelMessage } from "@/features/korvel/api/notification";
import {
  type trackedService,
  trackRemoteContentLoadFailure,
  trackRemoteContentLoadRequest,
  trackRemoteContentLoadSuccess,
  trackRemoteContentMessageDecodingWarning,
  trackThirdPartyMessageAttachmentCount
} from "@/features/messages/analytics";
import {
  cancelGetMessageDataAction,
  loadThirdPartyMessage
} from "@/features/messages/store/messagesActions";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import {
  RemoteContentDetails,
  thirdPartyFromIdSelector
} from "@/features/messages/store/thirdParty";
import { updateNotificationsPendingMessage } from "@/features/notifications/store/notificationsActions";
import { serviceByIdSelector } from "@/features/services/store/details";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { unknownToReason } from "./request";

const detailOf = (problem: unknown) =>
  isRecord(problem) && typeof problem.detail === "string" && problem.detail !== ""
    ? problem.detail
    : "no detail field provided";

const trackContent = (content: ThirdPartyMessageWithContent, tag: string) => {
  if (tag !== "KORVEL") {
    trackThirdPartyMessageAttachmentCount(content.third_party_message.attachments?.length ?? 0);
    return;
  }
  const notification = toKorvelMessage(content);
  if (O.isSome(notification)) {
    trackKorvelNotificationLoadSuccess(notification.value);
  } else {
    trackKorvelNotificationLoadError();
  }
};

/** The sender's own text replaces the message's; one that can't be read is left aside. */
const decodeAndTrackThirdPartyMessageDetailsIfNeeded = (
  { third_party_message: { details } }: ThirdPartyMessageWithContent,
  tag: string,
  service: ReturnType<typeof trackedService>
) => {
  const text = RemoteContentDetails.decode(details);
  if (tag !== "KORVEL" && details && E.isLeft(text)) {
    trackRemoteContentMessageDecodingWarning(...service, tag, readablePrivacyReport(text.left));
  }
};

type Load = ReturnType<typeof loadThirdPartyMessage.request>;

function* loadContent(session: Session, action: Load) {
  const { id, serviceId, tag } = action.payload;
  const service = yield* select(serviceByIdSelector, serviceId);
  // the service may still be on its way
  const message = pot.toUndefined(yield* select(getPaginatedMessageById, id));
  const names = [
    service?.service_name ?? message?.serviceName,
    service?.organization_name ?? message?.organizationName,
    service?.organization_fiscal_code ?? message?.organizationFiscalCode
  ] as const;
  trackRemoteContentLoadRequest(serviceId, ...names, tag);
  yield* request(session, () => session.client.getThirdPartyMessage()({ id }), {
    answers: {
      200: content => {
        trackRemoteContentLoadSuccess(serviceId, ...names, tag);
        trackContent(content, tag);
        decodeAndTrackThirdPartyMessageDetailsIfNeeded(content, tag, [serviceId, ...names]);
        return loadThirdPartyMessage.success({ id, content });
      }
    },
    failure: error => {
      const reason = unknownToReason(error);
      trackRemoteContentLoadFailure(serviceId, ...names, tag, reason);
      if (tag === "KORVEL") {
        trackKorvelNotificationLoadError(reason);
      }
      return loadThirdPartyMessage.failure({ id, error: new Error(reason) });
    },
    reason: ({ status, value }) => `Response status ${status} - ${detailOf(value)}`,
    repeat: action,
    endsWithSession: tag === "KORVEL"
  });
}

/** A tapped message takes the place of the one that waits to be opened. */
const isLeft = (id: string) => (action: Action) =>
  cancelGetMessageDataAction.match(action) ||
  (updateNotificationsPendingMessage.match(action) && action.payload.id !== id);

/** A legal notification counts as received once it was fetched: nothing fetches it for who has left its message. */
export function* handleThirdPartyMessage(session: Session, action: Load) {
  const { id, tag } = action.payload;
  if (tag !== "KORVEL") {
    yield* call(loadContent, session, action);
    return;
  }
  const { left } = yield* race({
    loaded: call(loadContent, session, action),
    left: take(isLeft(id))
  });
  if (left && pot.isLoadingOrUpdating(yield* select(thirdPartyFromIdSelector, id))) {
    yield* put(loadThirdPartyMessage.failure({ id, error: new Error("left") }));
  }
}
