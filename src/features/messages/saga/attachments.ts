/** Brings attachments to the phone, one at a time, and deletes them. */
import * as E from "fp-ts/Either";
import { call, cancelled, delay, put, race, select, take } from "typed-redux-saga";
import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { NumberFromString } from "@/core/codecs/numbers";
import { findFirstCaseInsensitive } from "@/core/collections";
import { getError } from "@/core/errors";
import { fetchFile } from "@/core/http/download";
import { lollipopRequestInit } from "@/core/signing/requestInit";
import {
  trackThirdPartyMessageAttachmentBadFormat,
  trackThirdPartyMessageAttachmentDownloadFailed,
  trackThirdPartyMessageAttachmentUnavailable
} from "@/features/messages/analytics";
import {
  AttachmentsDirectoryPath,
  attachmentDownloadUrl,
  savePath
} from "@/features/messages/attachment";
import { isCalledOff } from "@/features/messages/store/downloads";
import {
  cancelPreviousAttachmentDownload,
  downloadAttachment,
  type removeCachedAttachment
} from "@/features/messages/store/messagesActions";
import { getServiceByMessageId } from "@/features/messages/store/paginatedById";
import { I18n } from "@/i18n/engine";
import { files } from "@/platform/files";
import { random } from "@/platform/random";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
import type { Session } from "@/session/session";

type Headers = Readonly<Record<string, string>>;
type DownloadRequest = ReturnType<typeof downloadAttachment.request>;

/** At least a second: a backend that names no time must not be asked without a pause. */
const getDelayMilliseconds = (headers: Headers): number | undefined => {
  const seconds = NumberFromString.decode(findFirstCaseInsensitive(headers)("retry-after")?.[1]);
  return E.isRight(seconds) && seconds.right >= 0 ? Math.max(1, seconds.right) * 1000 : undefined;
};

export const handleRequestInit = async (
  attachment: ThirdPartyAttachment,
  messageId: string,
  { token, keyInfo }: Session
) => {
  const attachmentFullUrl = attachmentDownloadUrl(messageId, attachment);
  const unsigned = { method: "GET", headers: { Authorization: `Bearer ${token()}` } } as const;
  try {
    const nonce = random.uuid();
    const { headers } = await lollipopRequestInit({ nonce }, keyInfo, attachmentFullUrl, unsigned);
    return { ...unsigned, attachmentFullUrl, headers };
  } catch {
    // without a usable key the session's token has to do
    return { ...unsigned, attachmentFullUrl };
  }
};

const trackFailureEvent = (
  status: number,
  { messageId, skipMixpanelTrackingOnFailure }: DownloadRequest["payload"],
  serviceId: string | undefined
) => {
  if (skipMixpanelTrackingOnFailure) {
    return;
  }
  if (status === 500) {
    trackThirdPartyMessageAttachmentUnavailable(messageId, serviceId);
  } else if (status === 415) {
    trackThirdPartyMessageAttachmentBadFormat(messageId, serviceId);
  } else if (status <= 200 || status >= 400) {
    trackThirdPartyMessageAttachmentDownloadFailed(messageId, serviceId);
  }
};

export function* downloadAttachmentWorker(session: Session, request: DownloadRequest) {
  const { payload } = request;
  const { attachment, messageId } = payload;
  const serviceId = yield* select(getServiceByMessageId, messageId);
  const path = savePath(messageId, attachment);
  const controller = new AbortController();
  try {
    while (true) {
      const ask = async () => {
        const { attachmentFullUrl, headers } = await handleRequestInit(
          attachment,
          messageId,
          session
        );
        const { signal } = controller;
        return E.right(await fetchFile({ url: attachmentFullUrl, headers, path, signal }));
      };
      const answer = E.toUnion(yield* withRefreshApiCall(session, ask, { repeat: request }));
      if (answer.status === 200) {
        yield* put(downloadAttachment.success({ attachment, messageId, path }));
        return;
      }
      if (answer.status !== 503) {
        trackFailureEvent(answer.status, payload, serviceId);
        const text = answer.status === 415 ? "badFormat" : "downloadFailed";
        const error = new Error(I18n.t(`messageDetails.attachments.${text}`));
        yield* put(downloadAttachment.failure({ attachment, messageId, error }));
        return;
      }
      const wait = getDelayMilliseconds(answer.headers);
      if (wait === undefined) {
        throw new Error("response status 503 without retry-after header");
      }
      yield* delay(wait);
    }
  } catch (error) {
    trackFailureEvent(0, payload, serviceId);
    yield* put(downloadAttachment.failure({ attachment, messageId, error: getError(error) }));
  } finally {
    if (yield* cancelled()) {
      controller.abort();
      yield* put(downloadAttachment.cancel({ attachment, messageId }));
    }
  }
}

export function* handleDownloadAttachment(session: Session, action: DownloadRequest) {
  const { messageId, attachment } = action.payload;
  yield* race({
    done: call(downloadAttachmentWorker, session, action),
    cancelled: take(isCalledOff(messageId, attachment.id))
  });
}

/** A download under way must leave nothing behind either. */
export function* handleClearAllAttachments() {
  yield* put(cancelPreviousAttachmentDownload());
  yield* call(files.remove, AttachmentsDirectoryPath);
}

export function* handleClearAttachment({ payload }: ReturnType<typeof removeCachedAttachment>) {
  if (payload.path) {
    yield* call(files.remove, payload.path);
  }
}
