/** The workers of the messages, as long as the session lasts. */
import { fork, takeEvery, takeLatest } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import { startProcessingMessageArchivingAction } from "@/features/messages/store/archivingActions";
import {
  downloadAttachment,
  getMessageDataAction,
  loadMessageById,
  loadMessageDetails,
  loadThirdPartyMessage,
  removeCachedAttachment,
  startPaymentStatusTracking,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import { retrievingDataPreconditionStatusAction } from "@/features/messages/store/preconditionsActions";
import { handleMessageArchivingRestoring } from "./archive";
import { handleClearAttachment, handleDownloadAttachment } from "./attachments";
import { handleLoadMessageById, handleLoadMessageDetails } from "./message";
import { handleLoadMessageData } from "./opening";
import { watchPageLoads } from "./pages";
import { handlePaymentStatusForAnalyticsTracking, handlePaymentUpdateRequests } from "./payments";
import { handleMessagePrecondition } from "./preconditions";
import { resumeInterruptedWork } from "./resume";
import { raceUpsertMessageStatusAttributes } from "./status";
import { handleThirdPartyMessage } from "./thirdParty";

export function* watchMessagesSaga(client: BackendClient, sessionToken: string) {
  yield* fork(watchPageLoads, client.getMessages);
  yield* takeEvery(loadMessageById.request, handleLoadMessageById, client.getMessage);
  yield* takeEvery(loadMessageDetails.request, handleLoadMessageDetails, client.getMessage);
  yield* takeLatest(
    retrievingDataPreconditionStatusAction,
    handleMessagePrecondition,
    client.getThirdPartyMessagePrecondition
  );
  yield* takeEvery(
    loadThirdPartyMessage.request,
    handleThirdPartyMessage,
    client.getThirdPartyMessage
  );
  yield* takeEvery(
    upsertMessageStatusAttributes.request,
    raceUpsertMessageStatusAttributes,
    client.upsertMessageStatusAttributes
  );
  yield* takeLatest(startProcessingMessageArchivingAction, handleMessageArchivingRestoring);
  yield* takeLatest(downloadAttachment.request, handleDownloadAttachment, sessionToken);
  yield* takeEvery(removeCachedAttachment, handleClearAttachment);
  yield* fork(handlePaymentUpdateRequests, client.getVerificaRpt);
  yield* takeLatest(startPaymentStatusTracking, handlePaymentStatusForAnalyticsTracking);
  yield* takeLatest(getMessageDataAction.request, handleLoadMessageData);

  yield* fork(resumeInterruptedWork);
}
