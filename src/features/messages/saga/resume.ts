/**
 * A renewed session starts the workers anew and ends the old ones at any line. What they had marked as
 * running would stay so for good: lists would refuse every load, and openings wait for them.
 */
import { put, select } from "typed-redux-saga";
import { isArchivingInProcessingModeSelector } from "@/features/messages/store/archiving";
import { interruptedLoadUncachedSelector } from "@/features/messages/store/interruptedLoad";
import { retryDataAfterFastLoginSessionExpirationSelector } from "@/features/messages/store/messageGetStatus";
import {
  getMessageDataAction,
  updatePaymentForMessage
} from "@/features/messages/store/messagesActions";
import { getServiceByMessageId } from "@/features/messages/store/paginatedById";
import { loadingPaymentsUncachedSelector } from "@/features/messages/store/payments";
import { isRetrievingPreconditionSelector } from "@/features/messages/store/preconditions";
import {
  retrievingDataPreconditionStatusAction,
  toRetrievingDataPayload
} from "@/features/messages/store/preconditionsActions";
import { savedPendingActionsSelector } from "@/session/store/tokenRefresh";
import { archivingFailure } from "./archive";
import { isPageLoadOf } from "./pages";

function* resumePageLoads() {
  const saved = yield* select(savedPendingActionsSelector);
  for (const category of ["INBOX", "ARCHIVE"] as const) {
    const load = yield* select(interruptedLoadUncachedSelector, category);
    if (load && !saved.some(isPageLoadOf(category))) {
      yield* put(load);
    }
  }
}

/** The screen then asks for them again. */
function* releasePayments() {
  const loading = yield* select(loadingPaymentsUncachedSelector);
  if (loading.length === 0) {
    return;
  }
  const notices = [];
  for (const notice of loading) {
    const serviceId = (yield* select(getServiceByMessageId, notice.messageId)) ?? "";
    notices.push({ ...notice, serviceId });
  }
  yield* put(updatePaymentForMessage.cancel(notices));
}

/** Needs the new workers to listen already. */
export function* resumeInterruptedWork() {
  yield* resumePageLoads();
  yield* releasePayments();
  if (yield* select(isArchivingInProcessingModeSelector)) {
    yield* put(archivingFailure());
  }
  const opening = yield* select(retryDataAfterFastLoginSessionExpirationSelector);
  if (opening) {
    yield* put(getMessageDataAction.request(opening));
  }
  if (yield* select(isRetrievingPreconditionSelector)) {
    yield* put(retrievingDataPreconditionStatusAction(toRetrievingDataPayload()));
  }
}
