/** The workers of the messages, as long as the session lasts. */
import { fork } from "typed-redux-saga";
import { forkGuarded, sharingAnswers, takeEvery, takeLatest } from "@/app/saga/watch";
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
import type { Session } from "@/session/session";
import { handleMessageArchivingRestoring } from "./archive";
import { handleClearAttachment, handleDownloadAttachment } from "./attachments";
import { handleLoadMessageById, handleLoadMessageDetails } from "./message";
import { watchMissedMarks } from "./missedMarks";
import { handleLoadMessageData } from "./opening";
import { watchPageLoads } from "./pages";
import { handlePaymentStatusForAnalyticsTracking, handlePaymentUpdateRequests } from "./payments";
import { handleMessagePrecondition } from "./preconditions";
import { handleUpsertMessageStatusAttributes } from "./status";
import { handleThirdPartyMessage } from "./thirdParty";

export function* watchMessagesSaga(session: Session) {
  yield* fork(watchPageLoads, session);
  yield* takeEvery(loadMessageById.request, sharingAnswers(handleLoadMessageById), session);
  yield* takeEvery(loadMessageDetails.request, sharingAnswers(handleLoadMessageDetails), session);
  yield* takeLatest(retrievingDataPreconditionStatusAction, handleMessagePrecondition, session);
  yield* takeEvery(loadThirdPartyMessage.request, sharingAnswers(handleThirdPartyMessage), session);
  yield* takeEvery(
    upsertMessageStatusAttributes.request,
    handleUpsertMessageStatusAttributes,
    session
  );
  yield* fork(watchMissedMarks);
  yield* takeLatest(startProcessingMessageArchivingAction, handleMessageArchivingRestoring);
  yield* takeLatest(downloadAttachment.request, handleDownloadAttachment, session);
  yield* takeEvery(removeCachedAttachment, handleClearAttachment);
  yield* forkGuarded(handlePaymentUpdateRequests, session);
  yield* takeLatest(startPaymentStatusTracking, handlePaymentStatusForAnalyticsTracking);
  yield* takeLatest(getMessageDataAction.request, handleLoadMessageData);
}
