/** Loads the part of a message that the service which sent it keeps. */
import * as O from "fp-ts/Option";
import { put, select } from "typed-redux-saga";
import type { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { isRecord } from "@/core/collections";
import {
  trackKorvelNotificationLoadError,
  trackKorvelNotificationLoadSuccess
} from "@/features/korvel/analytics";
import { toKorvelMessage } from "@/features/korvel/api/notification";
import {
  trackRemoteContentLoadFailure,
  trackRemoteContentLoadRequest,
  trackRemoteContentLoadSuccess,
  trackThirdPartyMessageAttachmentCount
} from "@/features/messages/analytics";
import { loadThirdPartyMessage } from "@/features/messages/store/messagesActions";
import { serviceByIdSelector } from "@/features/services/store/details";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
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

export function* handleThirdPartyMessage(
  session: Session,
  action: ReturnType<typeof loadThirdPartyMessage.request>
) {
  const { id, serviceId, tag } = action.payload;
  const service = yield* select(serviceByIdSelector, serviceId);
  const names = [
    service?.service_name,
    service?.organization_name,
    service?.organization_fiscal_code
  ] as const;
  trackRemoteContentLoadRequest(serviceId, ...names, tag);
  try {
    const response = decodedOrThrow(
      yield* withRefreshApiCall(
        session,
        () => session.client.getThirdPartyMessage()({ id }),
        action
      )
    );
    if (response.status === 401) {
      // asked again once the session is renewed: a failure would stay on screen over the answer
      return;
    }
    if (response.status !== 200) {
      throw new Error(`Response status ${response.status} - ${detailOf(response.value)}`);
    }
    trackRemoteContentLoadSuccess(service?.service_id, ...names, tag);
    trackContent(response.value, tag);
    yield* put(loadThirdPartyMessage.success({ id, content: response.value }));
  } catch (thrown) {
    const reason = unknownToReason(thrown);
    trackRemoteContentLoadFailure(service?.service_id, ...names, tag, reason);
    if (tag === "KORVEL") {
      trackKorvelNotificationLoadError(reason);
    }
    yield* put(loadThirdPartyMessage.failure({ id, error: new Error(reason) }));
  }
}
